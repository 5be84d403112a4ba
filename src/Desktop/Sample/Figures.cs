using System.Numerics;
using Engine;

namespace Sample;

/// <summary>Two dressed figures that walk up and down and can be hit.</summary>
static class Figures
{
    static readonly string[][] s_outfits =
    [
        ["body/1nacked", "default/face_1", "top/2811005", "trousers/2812005", "shoes/2813005", "hair/2821001", "hat/2809001", "gun/rifle"],
        ["body/3nacked", "default/face_2", "top/2811002", "trousers/2812003", "shoes/2813002", "hair/2821004", "gun/rifle"],
    ];

    public static void Build(Transform canvas)
    {
        var data = Assets.Load<SkeletonData>("Character/avatar.json");
        if (data == null) return;
        var far = Add(data, "Far", s_outfits[1], new(-1.2f, -2.15f, 1), 0.5f, 1);
        var near = Add(data, "Opponent", s_outfits[0], new(0.4f, -3.25f, 0), 0.74f, -1);
        var street = Kit.Fill("Street", canvas).Object.AddComponent<Image>();
        street.Color = Color.Clear;
        var range = street.Object.AddComponent<ShootingRange>();
        range.Targets = [near, far];
    }

    /// <summary>Merges the skins of an outfit into one. Clothes have their pictures in files of their own.</summary>
    public static Skin Dressed(SkeletonData data, string[] outfit)
    {
        var skin = new Skin("outfit");
        foreach (var name in outfit) skin.Merge(data.FindSkin(name)!);
        foreach (var entry in skin.Entries.ToArray())
            if (entry.Attachment.Sprite == null && Assets.Load<Sprite>($"Character/{entry.Attachment.Path}.png") is { } sprite)
                skin.Set(entry.Slot, entry.Name, entry.Attachment.With(sprite));
        return skin;
    }

    static Walker Add(SkeletonData data, string name, string[] outfit, Vector3 at, float scale, int way)
    {
        var shadow = new SceneObject($"{name}Shadow").AddComponent<SpriteRenderer>();
        shadow.Sprite = Assets.Load<Sprite>("FX/Particles/shadow.png");
        var figure = new SceneObject(name).AddComponent<SkeletonRenderer>();
        figure.Transform.Position = at;
        figure.Transform.LocalScale = new(scale);
        figure.Data = data;
        figure.Player.Skin = Dressed(data, outfit);
        shadow.Transform.SetParent(figure.Transform, keepWorld: false);
        shadow.Transform.LocalPosition = new(0, 0.1f, 0.01f);
        var walker = figure.Object.AddComponent<Walker>();
        (walker.Way, walker.Middle) = (way, at.X);
        figure.Object.AddComponent<SkeletonCollider>().Figure = figure;
        return walker;
    }
}

sealed class Walker : Component
{
    /// <summary>
    /// The speed in units a second, at which the feet don't slide, and how far the figure walks to each side of <see cref="Middle"/>.
    /// </summary>
    const float Speed = 2.06f, Reach = 1.5f;

    SkeletonRenderer _figure = null!;
    float _struckUntil;

    public int Way = 1;
    public float Middle;

    public SkeletonPlayer Player => _figure.Player;

    protected override void Start()
    {
        _figure = GetComponent<SkeletonRenderer>()!;
        Walk();
    }

    void Walk() => Player.Play(0, Way > 0 ? "final/walk_r/longgun" : "final/walk_l/longgun", loop: true);

    protected override void Update()
    {
        if (Time.Now < _struckUntil) return;
        if (_struckUntil > 0)
        {
            _struckUntil = 0;
            Walk();
        }
        var at = Transform.Position;
        at.X += Way * Speed * Transform.LocalScale.X * Time.Delta;
        Transform.Position = at;
        if ((at.X - Middle) * Way < Reach) return;
        Way = -Way;
        Walk();
    }

    public void Strike(bool head)
    {
        _struckUntil = Time.Now + 0.5f;
        Player.Play(0, head ? "final/hit_head_r/longgun" : "final/hit_body_r/longgun", loop: false);
        Player.Flash = 1;
        Tween.Value(() => Player.Flash, f => Player.Flash = f, 0, 0.25f).SetEase(Ease.InQuad);
    }
}
