using System.Numerics;
using Engine;

namespace Sample;

/// <summary>A press on a figure hits it: the figure flashes, and stars, a number and a sound come in the same frame.</summary>
sealed class ShootingRange : Component, IPointerDown
{
    public List<Walker> Targets = [];

    public void OnPointerDown(PointerEvent e)
    {
        var at = Camera.Main!.ScreenToWorld(e.Position);
        Sounds.Play("duel_fire_1001001");
        foreach (var target in Targets)
        {
            if (!target.GetComponent<SkeletonCollider>()!.Contains(new(at.X, at.Y))) continue;
            bool head = at.Y > target.Transform.Position.Y + 4.1f * target.Transform.LocalScale.Y;
            target.Strike(head);
            Show(new(at.X, at.Y, -1), target.Transform.LocalScale.X, head);
            return;
        }
    }

    void Show(Vector3 at, float size, bool head)
    {
        Sounds.Play(head ? "duel_hit_head" : "duel_hit_body");
        var stars = new SceneObject("Stars");
        stars.Transform.Position = at;
        stars.Transform.LocalScale = new(size);
        var effect = stars.AddComponent<FrameEffect>();
        effect.SortingLayer = "Effect";
        effect.Effect = head ? "FX/HitHead/effect.json" : "FX/HitBody/effect.json";
        effect.Play();
        SceneObject.Destroy(stars, 1);
        FlyNumber(Camera.Main!.WorldToScreen(at), head ? -48 : -17, head);
    }

    /// <summary>The number appears beside the hit, then rises and fades.</summary>
    void FlyNumber(Vector2 screen, int number, bool head)
    {
        var canvas = Object.GetComponentInParent<Canvas>()!;
        var rect = Kit.Place("Number", canvas.Transform,
            (screen - new Vector2(canvas.PixelWidth, canvas.PixelHeight) / 2) / canvas.ScaleFactor + new Vector2(110, 40), new(300, 100));
        rect.LocalEuler = new(0, 0, 8);
        var group = rect.Object.AddComponent<CanvasGroup>();
        Kit.Text($"{number}", head ? 96 : 64, rect, Kit.Gold);
        if (head) Kit.Text("HEADSHOT!", 40, Kit.Place("Word", rect, new(10, -58), new(300, 50)), Color.Parse("#F0563E"));
        rect.LocalScale = new(0.3f);
        rect.ScaleTo(1, 0.2f).SetEase(Ease.OutBack);
        rect.AnchorTo(rect.AnchoredPosition + new Vector2(20, 90), 0.9f);
        group.FadeTo(0, 0.3f).SetDelay(0.6f);
        SceneObject.Destroy(rect.Object, 1);
    }
}
