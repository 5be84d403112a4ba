namespace Engine;

/// <summary>A component that shows a figure, in the world or on a canvas.</summary>
public interface ISkeletonView
{
    SkeletonPlayer Player { get; }

    /// <summary>The size of one unit of the figure, in the object's own units.</summary>
    float UnitSize { get; }
}

/// <summary>Draws a figure on a canvas. One unit of the figure is one canvas unit, and the feet stand at the pivot.</summary>
public sealed partial class SkeletonGraphic : Graphic, ISkeletonView, IAnimated
{
    readonly SkeletonMesh _mesh = new();
    readonly Func<Material?, SkeletonMesh.Look> _look;
    SkeletonPlayer? _player;

    public SkeletonData? Data;
    public string StartAnimation = "";
    public bool StartLoop = true;

    /// <summary>The names of the skins that the figure wears at first.</summary>
    public List<string> StartSkins = [];

    public SkeletonGraphic() => _look = _ => new(Shown, Color.Clear);

    public float UnitSize => 1;

    public SkeletonPlayer Player => SkeletonStart.PlayerOf(ref _player, Data, StartSkins, StartAnimation, StartLoop);

    void IAnimated.Animate(float seconds) => Player.Advance(seconds);

    /// <summary>Larger than the object's rectangle, because the figure is 600 units high and is thrown about when it is hit.</summary>
    internal override Area Bounds => new(-700, -400, 1400, 1600);

    internal override void Draw(Painter painter) => _mesh.Draw(painter, Player, UnitSize, Material, _look);
}

static class SkeletonStart
{
    static readonly SkeletonData s_none = new() { Name = "(no figure)" };

    /// <summary>Returns the figure's player. It is made on the first call, and again when the data has been exchanged.</summary>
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
