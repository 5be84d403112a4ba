using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>A texture with all letters that were needed so far, side by side. When it is full, it is filled again from the start.</summary>
sealed unsafe class GlyphAtlas
{
    const int Width = 2048, Height = 1536;

    int _x, _y, _rowHeight, _filling, _generation;

    public Texture Texture { get; } = new() { Width = Width, Height = Height };

    /// <summary>Puts all letters of a text into the atlas. Does nothing if they are still there.</summary>
    public void Prepare(TextLayout layout)
    {
        if (layout.PreparedIn == _filling && _generation == Drawing.Generation) return;
        for (int round = 0, before = -1; round < 2 && before != _filling; round++)   // a second time if the atlas became full in between
        {
            before = _filling;
            foreach (var placed in layout.Glyphs)
                if (placed.Glyph != null) Prepare(placed.Glyph);
        }
        layout.PreparedIn = _filling;
    }

    /// <summary>Puts the letter into the atlas if it isn't there. Returns false for letters without a picture, such as spaces.</summary>
    public bool Prepare(Glyph glyph)
    {
        if (glyph.Empty) return false;
        if (_generation != Drawing.Generation) Create();
        if (glyph.Filling == _filling) return true;
        if (glyph.Face.Draw(glyph) is not var (field, width, height, box))
        {
            glyph.Empty = true;
            return false;
        }
        if (_x + width > Width) (_x, _y, _rowHeight) = (0, _y + _rowHeight, 0);
        if (_y + height > Height)
        {
            Drawing.Flush();
            (_x, _y, _rowHeight) = (0, 0, 0);
            _filling++;
        }
        fixed (byte* pixels = field) Rlgl.UpdateTexture(Texture.Handle, _x, _y, width, height, PixelFormat.UncompressedGrayscale, pixels);
        glyph.Box = box;
        glyph.Uv = new Vector4(_x, _y, _x + width, _y + height) / new Vector4(Width, Height, Width, Height);
        glyph.Filling = _filling;
        _x += width;
        _rowHeight = Math.Max(_rowHeight, height);
        return true;
    }

    void Create()
    {
        (_generation, _x, _y, _rowHeight) = (Drawing.Generation, 0, 0, 0);
        _filling++;
        var clear = new byte[Width * Height];
        fixed (byte* pixels = clear) Texture.Handle = Rlgl.LoadTexture(pixels, Width, Height, PixelFormat.UncompressedGrayscale, 1);
        Texture.Smooth(Texture.Handle, true);
    }
}
