using System.Numerics;

namespace Engine;

/// <summary>Draws a figure in the world. 100 units of the figure are 1 world unit.</summary>
public sealed partial class SkeletonRenderer : Renderer, ISkeletonView, IAnimated
{
    /// <summary>Used for pictures that have no material.</summary>
    static readonly Material s_plain = new(Shader.Plain);

    readonly SkeletonMesh _mesh = new();
    readonly Func<Material?, SkeletonMesh.Look> _look;
    readonly List<Material> _materials = [];
    readonly List<PropertyBlock?> _blocks = [];
    SkeletonPlayer? _player;
    Vector3? _stood;
    bool _drawsApart, _wasSeen;
    (Skin? Skin, int Version) _materialsOf;

    public SkeletonData? Data;
    public string StartAnimation = "";
    public bool StartLoop = true;

    /// <summary>The names of the skins that the figure wears at first.</summary>
    public List<string> StartSkins = [];

    /// <summary>A colour that covers the figure's own ones. Its alpha says how much; 0 is not at all.</summary>
    public Color Overlay = Color.Clear;

    /// <summary>
    /// The material for a figure in strong light, while "_OverlayColor" is above 0. It keeps the figure's lines dark. Without it the figure turns
    /// white.
    /// </summary>
    public Material? Lit;

    public SkeletonRenderer() => _look = LookOf;

    public float UnitSize => 0.01f;

    public SkeletonPlayer Player => SkeletonStart.PlayerOf(ref _player, Data, StartSkins, StartAnimation, StartLoop);

    /// <summary>The materials of all worn pictures, each once.</summary>
    public IReadOnlyList<Material> Materials
    {
        get
        {
            var skin = Player.Skin;
            if (_materialsOf == (skin, skin?.Version ?? 0)) return _materials;
            _materialsOf = (skin, skin?.Version ?? 0);
            _materials.Clear();
            foreach (var entry in skin?.Entries ?? [])
            {
                var material = entry.Attachment.Material ?? Material ?? s_plain;
                if (!_materials.Contains(material)) _materials.Add(material);
            }
            return _materials;
        }
    }

    /// <summary>
    /// Sets values for all pictures that are drawn with one of the <see cref="Materials"/>. "_Alpha", "_OverlayColor" (0 to 1, towards white) and
    /// "_Color" work with every material; other values are passed to its shader.
    /// </summary>
    public void SetProperties(PropertyBlock? block, int material)
    {
        while (_blocks.Count <= material) _blocks.Add(null);
        _blocks[material] = block;
    }

    void IAnimated.Animate(float seconds)
    {
        // Where the figure stood before, in its own coordinates, because it may be mirrored.
        var before = Transform.ToLocal(_stood ?? Transform.Position) / UnitSize;
        _stood = Transform.Position;
        Player.Advance(seconds, new(-before.X, -before.Y));
    }

    protected internal override void OnDisable() => _wasSeen = false;

    internal override void Draw(Painter painter)
    {
        float own = Faded(), page = painter.Alpha, shown = own * page;
        if (shown <= 0 || !_wasSeen && !Drawing.Lasts && !IsDressed()) return;
        _wasSeen = true;
        if (shown >= 1 || Targets.Masked) DrawMesh(painter);
        else
        {
            (_drawsApart, painter.Alpha) = (own < 1, 1);
            Drawing.DrawApart(painter, shown, () => DrawMesh(painter));
            (_drawsApart, painter.Alpha) = (false, page);
        }
    }

    /// <summary>
    /// Whether all textures of the outfit are loaded. The figure stays invisible until then. After a later change of clothes it doesn't vanish again:
    /// the frame waits for the new textures.
    /// </summary>
    bool IsDressed()
    {
        bool all = true;
        for (int slot = 0; slot < Player.SlotCount; slot++)
            if (Player.TryGetShown(slot, out var sprite, out _, out _, out _)) all &= sprite.Texture.IsAtHand;
        return all;
    }

    void DrawMesh(Painter painter) => _mesh.Draw(painter, Player, UnitSize, Material, _look);

    /// <summary>Returns the "_Alpha" of the whole figure, or 1 if its materials have different ones.</summary>
    float Faded()
    {
        float? all = null;
        for (int i = 0; i < Materials.Count; i++)
        {
            float alpha = AlphaOf(i < _blocks.Count ? _blocks[i] : Properties);
            if (alpha != (all ??= alpha)) return 1;
        }
        return all ?? 1;
    }

    static float AlphaOf(PropertyBlock? block) => block?.Values.Find("_Alpha")?.Vector.X ?? 1;

    SkeletonMesh.Look LookOf(Material? material)
    {
        int index = _materials.IndexOf(material ?? s_plain);
        var block = index >= 0 && index < _blocks.Count ? _blocks[index] : Properties;
        if (block == null) return new(Color, Overlay);
        var tint = block.Values.Find("_Color")?.Vector is { } c ? Color * new Color(c.X, c.Y, c.Z, c.W) : Color;
        float alpha = _drawsApart ? 1 : AlphaOf(block), white = block.Values.Find("_OverlayColor")?.Vector.X ?? 0;
        tint = tint with { A = tint.A * alpha };
        return white > 0 && Lit != null ? new(tint, Overlay, block, Lit) : new(tint, white > 0 ? Color.White with { A = white } : Overlay, block);
    }
}

/// <summary>Contains the points that the drawn figure covers. If slots are named, only these count.</summary>
public sealed partial class SkeletonCollider : Collider
{
    public SkeletonRenderer? Figure;
    public List<string> Slots = [];

    /// <summary>Slots that are ignored, such as a gun before the chest, so that the body behind them can be hit.</summary>
    public List<string> Through = [];

    public override bool Contains(Vector2 worldPoint)
    {
        if (Figure.OrNull() is not { IsActiveAndEnabled: true } figure) return false;
        var p = figure.Transform.ToLocal(new(worldPoint, figure.Transform.Position.Z)) / figure.UnitSize;
        return figure.Player.Hit(new(p.X, p.Y), Through) is { } slot && (Slots.Count == 0 || Slots.Contains(slot));
    }
}
