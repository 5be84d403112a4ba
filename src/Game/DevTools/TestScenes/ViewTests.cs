using Component = Engine.Component;

/// <summary>Moves its object along a path in the street, and places and scales it by the street's perspective.</summary>
public sealed class AnimationCurveTest : Component
{
    const float Seconds = 10;

    /// <summary>The points of the path in world units: x, y and depth.</summary>
    public List<Vector3> m_Path = [];

    SceneObject m_Walker = null!;
    BTElementTransform m_Street = null!;

    protected override void Start()
    {
        m_Walker = new SceneObject("Walker");
        m_Street = new BTElementTransform(1);
    }

    protected override void Update()
    {
        if (m_Path.Count > 1 && m_Walker.Transform.Position == Vector3.Zero) Tween.Path(m_Walker.Transform, m_Path, Seconds).SetLoops(-1);
        var place = m_Walker.Transform.Position * 100;
        float scale = m_Street.Scale(place.Z);
        Transform.LocalScale = new(scale, scale, 1);
        Transform.Position = new(m_Street.ThreeW2TwoW(place), Transform.Position.Z);
    }
}

public sealed class AnimatorTest : Component
{
    public void Play()
    {
        var animator = GetComponent<QOAnimator>()!;
        animator.OnComplete += static _ => { };
        animator.Play("CameraSelfDie");
    }
}

public sealed class AudioTest : Component
{
    Animator? m_Animator;

    protected override void Start() => m_Animator = GetComponent<Animator>();

    public void ClickTest() => m_Animator?.Play("AudioTest");
}

/// <summary>Cuts a hole into a mask, at the place of its own object.</summary>
public sealed class ButtonPiercedTest : Component
{
    protected override void Start()
    {
        if (GetComponent<PiercedSprite>() is { } mask && GetComponent<Image>()?.Sprite is { } sprite) mask.SetPierced(Rect, sprite.Texture);
    }
}

public sealed class SpriteTest : Component
{
    protected override void Start() =>
        GetComponent<SpriteRenderer>()!.Sprite = Packaged.Load<Sprite>("SeparateAssetBundle/Sprites/Location/zh_cn/bg");
}

public sealed class TextTest : Component
{
    public void Test() => GetComponent<Label>()!.Font = Packaged.Load<FontAsset>(Packaged.TestFont);
}

public sealed class GlyphornTest : Component
{
    public SceneObject m_Referenced = null!;

    protected override void Start() =>
        // "it can be found", "it really can't be found"
        LogUtil.Instance?.Log(m_Referenced.Alive() && m_Referenced.GetComponent<Label>() != null ? "找得到啊" : "确实找不到");
}

public sealed class PositionTest : Component
{
    public void Move()
    {
        LogUtil.Instance?.Log("Move");
        Transform.Position = new(0, 4, 0);
    }
}

/// <summary>
/// Loads a template, picture or font by its path, without "Assets/Resources/" and the file ending. Returns null if it doesn't exist.
/// </summary>
static class Packaged
{
    public const string TestFont = "SeparateAssetBundle/Font/cyfz";

    static readonly string[] s_endings = [".prefab", ".png", ".ttf"];

    public static T? Load<T>(string path) where T : EngineObject =>
        Array.Find(s_endings, ending => Assets.Has($"Assets/Resources/{path}{ending}")) is { } found
            ? Assets.Load<T>($"Assets/Resources/{path}{found}") : null;
}

/// <summary>Takes pictures of a figure, even at graphics levels that normally go without them.</summary>
public sealed class PhotoTest : Component
{
    public PhotoGrab m_PhotoGrab = null!;
    public Camera m_Camera = null!;

    public void Photograph() => m_PhotoGrab.Draw(m_Camera, force: true);

    public void Stop() => m_PhotoGrab.Clear();
}

/// <summary>Switches on the previews of crosshairs whose tweens are stored as keyframes, and logs how many tweens each preview has.</summary>
public sealed class TweenPreview : Component
{
    protected override void OnEnable() => BattleAimCenterView.PreviewTweenEvent = Tell;

    protected override void OnDisable() => BattleAimCenterView.PreviewTweenEvent = null;

    static void Tell(List<Tween> tweens) => LogUtil.Instance?.Log("preview of tweens:", tweens.Count);
}
