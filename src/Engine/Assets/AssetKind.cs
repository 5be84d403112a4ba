using System.Numerics;

namespace Engine;

/// <summary>The form in which an asset is stored in its bundle. How Data is read depends on the ending of its path.</summary>
public enum AssetKind : byte { Data, Page, Sprite, Atlas, Manifest }

/// <summary>Where a sprite lies on its texture page (in pixels), and how large it is shown (in canvas units).</summary>
public readonly record struct SpriteRecord(
    string Page, ushort X, ushort Y, ushort Width, ushort Height, ushort PageWidth, ushort PageHeight, Vector2 Size, Area Drawn, Vector4 Border)
{
    public void Write(BinaryWriter to)
    {
        to.Write(Page);
        foreach (ushort n in (ReadOnlySpan<ushort>)[X, Y, Width, Height, PageWidth, PageHeight]) to.Write(n);
        foreach (float f in (ReadOnlySpan<float>)[Size.X, Size.Y, Drawn.X, Drawn.Y, Drawn.Width, Drawn.Height, Border.X, Border.Y, Border.Z,
            Border.W])
            to.Write(f);
    }

    public static SpriteRecord Read(BinaryReader from)
    {
        ushort N() => from.ReadUInt16();
        float F() => from.ReadSingle();
        return new(from.ReadString(), N(), N(), N(), N(), N(), N(), new(F(), F()), new(F(), F(), F(), F()), new(F(), F(), F(), F()));
    }
}
