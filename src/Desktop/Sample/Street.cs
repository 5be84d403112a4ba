using System.Numerics;
using Engine;

namespace Sample;

/// <summary>A scene that shows what the engine can do. It appears with --sample, or when the content has no launcher.</summary>
static class Street
{
    /// <summary>
    /// The street's pictures are 1200 pixels wide. At the smallest scale the middle 1080 fill a phone's screen. Wide windows need a larger scale.
    /// </summary>
    static float Scale => MathF.Max(0.695f, Camera.Main!.Aspect * 1334 / 1170);

    static readonly (string Layer, float Drift)[] s_layers = [("back", 0.2f), ("near", 0.9f), ("light", 0.4f)];

    public static void Build()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.ClearColor = Color.Parse("#2B3A80");
        for (int i = 0; i < s_layers.Length; i++)
        {
            var layer = new SceneObject(s_layers[i].Layer).AddComponent<SpriteRenderer>();
            layer.Sprite = Assets.Load<Sprite>($"Prefabs/Battle/Bg/01/{s_layers[i].Layer}.png");
            layer.SortingLayer = s_layers[i].Layer == "near" ? "Front" : "Background";
            layer.SortingOrder = i;
            layer.Transform.LocalScale = new(Scale);
            layer.Object.AddComponent<Drift>().Share = s_layers[i].Drift;
        }
        var canvas = new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>();
        Figures.Build(canvas.Transform);
        Hud.Build(canvas.Transform);
        Sounds.Loop("duel_bgm");
    }
}

/// <summary>Moves a layer of the street against the pointer. Near layers move more than far ones.</summary>
sealed class Drift : Component
{
    public float Share;

    protected override void LateUpdate()
    {
        float middle = Host.Current.ScreenWidth / 2f, wanted = Math.Clamp((middle - Input.PointerPosition.X) / middle, -1, 1) * 0.14f * Share;
        var at = Transform.LocalPosition;
        Transform.LocalPosition = at with { X = at.X + (wanted - at.X) * MathF.Min(1, Time.Delta * 4) };
    }
}
