/*
 * Writes laid-out text as textured quads into the painter's batch, either for a label or centred
 * on the origin. Both ways first ask the shared atlas for the letters, because it sets the box and
 * texture coordinates that Letter reads. A label goes through Letters once per pass, while centred
 * text walks its glyphs itself. The outline's width doesn't change the quad but travels in the
 * vertices' Dark value.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws a label: first all shadows, then all outlines, then all letters, so that no letter's outline covers its neighbour.</summary>
static unsafe class TextPainter
{
    public static void Draw(Painter painter, Label label, TextLayout layout)
    {
        // Letters doesn't prepare glyphs itself, so the whole text must be in the atlas before the
        // first pass.
        FontAsset.Atlas.Prepare(layout);
        if (label.ShadowColor.A > 0 && label.ShadowOffset != Vector2.Zero)
            Letters(painter, label, layout, label.ShadowColor, label.ShadowColor, label.ShadowOffset, label.OutlineWidth, true);
        if (label.OutlineWidth > 0 && label.OutlineColor.A > 0)
            Letters(painter, label, layout, label.OutlineColor, label.OutlineColor, Vector2.Zero, label.OutlineWidth, true);
        Letters(painter, label, layout, label.Shown, label.BottomColor ?? label.Shown, Vector2.Zero, 0, false);
    }

    /// <summary>Draws a text with its middle at the origin and a dark outline.</summary>
    public static void DrawCentered(Painter painter, TextLayout layout, in Color color, float outline)
    {
        // A text of 100 by 40 starts at (-50, 20), and its pens go right and down from there.
        var corner = layout.Size * new Vector2(-0.5f, 0.5f);
        for (int pass = 0; pass < 2; pass++)
            foreach (var placed in layout.Glyphs)
            {
                // A full atlas flushes the batch and is then overwritten, so each letter is
                // prepared right before it is drawn. Spaces and sprites are skipped.
                if (placed.Glyph is not { } glyph || !FontAsset.Atlas.Prepare(glyph)) continue;
                uint tint = Batch.Pack(pass == 0 ? Color.Ink with { A = color.A } : color, painter.Alpha);
                Letter(painter, null, glyph, corner + placed.Pen, placed.Size, tint, tint, pass == 0 ? outline : 0);
            }
    }

    static void Letters(Painter painter, Label label, TextLayout layout, in Color top, in Color bottom, Vector2 offset, float outline, bool oneColor)
    {
        // Shadow and outline fade with the label's own alpha as well. These passes also leave out
        // sprites and the colours set by tags.
        float alpha = painter.Alpha * (oneColor ? label.Color.A : 1);
        uint high = Batch.Pack(top, alpha), low = Batch.Pack(bottom, alpha);
        var glyphs = CollectionsMarshal.AsSpan(layout.Glyphs);
        for (int line = 0; line < layout.Lines.Count; line++)
        {
            var (start, end, _) = layout.Lines[line];
            var at = label.StartOf(layout, line) + offset;
            for (int i = start; i < end; i++)
            {
                ref readonly var placed = ref glyphs[i];
                if (placed.Sprite != null && !oneColor) DrawSprite(painter, placed, at, label.Color.A);
                if (placed.Glyph is not { Empty: false } glyph) continue;
                var own = oneColor ? null : placed.Color;
                uint over = own is { } c ? Batch.Pack(c, alpha) : high;
                // A letter with a colour of its own uses it at both edges, so the label's gradient
                // doesn't show on it.
                Letter(painter, label.Material, glyph, at + placed.Pen, placed.Size, over, own == null ? low : over, outline);
            }
        }
    }

    static void Letter(Painter painter, Material? material, Glyph glyph, Vector2 pen, float size, uint high, uint low, float outline)
    {
        // Converts the outline from text units to pixels of the distance field, then to a share of
        // its reach. Outline 2 at size 40 is 0.05 em, which is 3 pixels if EmPixels is 60.
        float wider = outline / size * glyph.Face.EmPixels / DistanceField.Reach;
        // The share goes into the highest byte, at most 249 because of the limit of 0.98.
        uint dark = (uint)(Math.Clamp(wider, 0, 0.98f) * 255) << 24;
        var program = painter.ShapeOnly ? ShaderPass.Shape : material?.Shader.Pass(0) ?? ShaderPass.Text;
        painter.Batch.Reserve(FontAsset.Atlas.Texture.Handle, program, material, null, 4, 6, out var v, out var i, out int f);
        ref readonly var m = ref painter.World;
        // The matrix's first two rows are the text's x and y axes in the world, so the corners
        // need only additions.
        var ax = new Vector3(m.M11, m.M12, m.M13);
        var ay = new Vector3(m.M21, m.M22, m.M23);
        var o = m.Translation + ax * pen.X + ay * pen.Y;
        var (box, uv) = (glyph.Box * size, glyph.Uv);
        Vector3 left = o + ax * box.X, right = o + ax * box.Z, under = ay * box.Y, above = ay * box.W;
        v[0] = new Vertex { Position = left + above, Uv = new(uv.X, uv.Y), Color = high, Dark = dark };
        v[1] = new Vertex { Position = right + above, Uv = new(uv.Z, uv.Y), Color = high, Dark = dark };
        v[2] = new Vertex { Position = right + under, Uv = new(uv.Z, uv.W), Color = low, Dark = dark };
        v[3] = new Vertex { Position = left + under, Uv = new(uv.X, uv.W), Color = low, Dark = dark };
        i[0] = (ushort)f; i[1] = (ushort)(f + 1); i[2] = (ushort)(f + 2);
        i[3] = (ushort)f; i[4] = (ushort)(f + 2); i[5] = (ushort)(f + 3);
    }

    static void DrawSprite(Painter painter, in PlacedGlyph placed, Vector2 at, float alpha)
    {
        var sprite = placed.Sprite!;
        // Matches the advance that the layout reserved. A square sprite at size 20 has 22 units of
        // room, is 21 wide, and starts 0.6 to the right of the pen and 3.2 below the base line.
        float scale = placed.Size * 1.05f / sprite.Size.Y;
        var corner = at + placed.Pen + new Vector2(placed.Size * 0.03f, -placed.Size * 0.16f) + new Vector2(sprite.Drawn.X, sprite.Drawn.Y) * scale;
        painter.Quad(sprite.Texture, new(corner, corner.X + sprite.Drawn.Width * scale, corner.Y + sprite.Drawn.Height * scale), sprite.Uv,
            new(1, 1, 1, alpha));
    }
}
