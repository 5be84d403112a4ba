using System.Numerics;

namespace Engine;

/// <summary>Draws a figure. Successive slots with the same texture and material need only one draw call.</summary>
sealed class SkeletonMesh
{
    UiVertex[] _vertices = [];
    int[] _indices = [];

    /// <summary>How the pictures of one material are coloured: by the figure's own values and by those that were set for the material.</summary>
    /// <param name="Plain">The material for pictures whose own one has no special shader or blend mode.</param>
    public readonly record struct Look(Color Tint, Color Overlay, PropertyBlock? Block = null, Material? Plain = null);

    public void Draw(Painter painter, SkeletonPlayer player, float unit, Material? material, Func<Material?, Look> lookOf)
    {
        Reserve(player.SlotCount);
        Texture? texture = null;
        Material? used = null;
        int count = 0;
        for (int slot = 0; slot < player.SlotCount; slot++)
        {
            if (!player.TryGetShown(slot, out var sprite, out var place, out var colour, out var own)) continue;
            own ??= material;
            if (count > 0 && (texture != sprite.Texture || used != own)) Flush();
            (texture, used) = (sprite.Texture, own);
            Add(sprite, place, unit, new(colour.X, colour.Y, colour.Z, colour.W), ref count);
        }
        if (count > 0) Flush();

        void Flush()
        {
            var look = lookOf(used);
            var drawn = used == null || used.Shader == Shader.Plain && used.Blend == Blend.Normal ? look.Plain : used;
            float kept = (1 - player.Flash) * (1 - look.Overlay.A), white = player.Flash * (1 - look.Overlay.A), over = look.Overlay.A;
            var tint = new Color(look.Tint.R * kept, look.Tint.G * kept, look.Tint.B * kept, look.Tint.A * player.Alpha);
            var dark = new Color(white + look.Overlay.R * over, white + look.Overlay.G * over, white + look.Overlay.B * over);
            painter.Mesh(texture!, _vertices.AsSpan(0, count * 4), _indices.AsSpan(0, count * 6), tint, drawn,
                drawn == null ? null : look.Block, dark);
            count = 0;
        }
    }

    void Add(Sprite sprite, in Matrix3x2 place, float unit, in Color colour, ref int count)
    {
        var drawn = sprite.Drawn;
        Vector2 low = new Vector2(drawn.X, drawn.Y) - sprite.Size / 2, high = low + new Vector2(drawn.Width, drawn.Height);
        var uv = sprite.Uv;
        int at = count++ * 4;
        _vertices[at] = new() { Position = Vector2.Transform(low, place) * unit, Uv = new(uv.X, uv.W), Color = colour };
        _vertices[at + 1] = new() { Position = Vector2.Transform(new(low.X, high.Y), place) * unit, Uv = new(uv.X, uv.Y), Color = colour };
        _vertices[at + 2] = new() { Position = Vector2.Transform(high, place) * unit, Uv = new(uv.Z, uv.Y), Color = colour };
        _vertices[at + 3] = new() { Position = Vector2.Transform(new(high.X, low.Y), place) * unit, Uv = new(uv.Z, uv.W), Color = colour };
    }

    void Reserve(int slots)
    {
        if (_vertices.Length >= slots * 4) return;
        _vertices = new UiVertex[slots * 4];
        _indices = new int[slots * 6];
        for (int i = 0; i < slots; i++) new[] { 0, 1, 2, 0, 2, 3 }.Select(k => i * 4 + k).ToArray().CopyTo(_indices, i * 6);
    }
}
