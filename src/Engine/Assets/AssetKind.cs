using System.Numerics;

namespace Engine;

/// <summary>How an asset lies in its bundle; data is read by its path's ending.</summary>
public enum AssetKind : byte { Data, Page, Sprite, Atlas, Manifest }

/// <summary>Where a picture lies on its page, and how large it is shown (canvas units).</summary>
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
