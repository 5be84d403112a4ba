namespace Engine;

/// <summary>Either way to show a figure.</summary>
public interface ISkeletonView
{
    SkeletonPlayer Player { get; }

    /// <summary>One unit of the figure in the object's own units.</summary>
    float UnitSize { get; }
}

/// <summary>On a canvas, where a unit of the figure is a canvas unit; the feet stand at the pivot.</summary>
public sealed partial class SkeletonGraphic : Graphic, ISkeletonView, IAnimated
{
    readonly SkeletonMesh _mesh = new();
    readonly Func<Material?, SkeletonMesh.Look> _look;
    SkeletonPlayer? _player;

    public SkeletonData? Data;
    public string StartAnimation = "";
    public bool StartLoop = true;

    /// <summary>Names of skins, worn from the first picture on.</summary>
    public List<string> StartSkins = [];

    public SkeletonGraphic() => _look = _ => new(Shown, Color.Clear);

    public float UnitSize => 1;

    public SkeletonPlayer Player => SkeletonStart.PlayerOf(ref _player, Data, StartSkins, StartAnimation, StartLoop);

    void IAnimated.Animate(float seconds) => Player.Advance(seconds);

    /// <summary>The figure is larger than its rectangle: 600 units from the feet to the crown, and thrown about when it is hit.</summary>
    internal override Area Bounds => new(-700, -400, 1400, 1600);

    internal override void Draw(Painter painter) => _mesh.Draw(painter, Player, UnitSize, Material, _look);
}

static class SkeletonStart
{
    static readonly SkeletonData s_none = new() { Name = "(no figure)" };

    /// <summary>Made when first asked for, and anew when the data has been exchanged.</summary>
    public static SkeletonPlayer PlayerOf(ref SkeletonPlayer? player, SkeletonData? data, List<string> skins, string animation, bool loop)
    {
        data ??= s_none;
        if (player?.Data == data) return player;
        player = new(data);
        if (skins.Count > 0)
        {
            player.Skin = new("start");
            foreach (var name in skins)
                if (data.FindSkin(name) is { } skin) player.Skin.Merge(skin);
                else Log.Error($"{data.Name} has no skin {name}");
        }
        if (animation.Length > 0) player.Play(0, animation, loop);
        player.Advance(0);
        return player;
    }
}
