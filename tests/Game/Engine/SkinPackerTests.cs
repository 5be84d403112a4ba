using System.Numerics;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class SkinPackerTests : IDisposable
{
    readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>Returns the sprites of one texture: rectangles side by side, each in a colour of its own.</summary>
    static Sprite[] Paint(int width, int height, int count)
    {
        var pixels = new byte[width * count * height * 4];
        for (int i = 0; i < pixels.Length / 4; i++) (pixels[i * 4], pixels[i * 4 + 3]) = ((byte)(i % (width * count) / width + 1), 255);
        var texture = Texture.FromPixels(pixels, width * count, height);
        texture.Pixels = pixels;
        return [.. Enumerable.Range(0, count).Select(i => Sprite.Create(texture, new(i * width, 0, width, height)))];
    }

    static Skin Wear(Sprite[] sprites)
    {
        var skin = new Skin("worn");
        for (int i = 0; i < sprites.Length; i++) skin.Set(i, $"p{i}", new Attachment { Name = $"p{i}", Sprite = sprites[i], Offset = new(i, 0) });
        return skin;
    }

    [Theory]
    [InlineData(100, 60, 20, 2048)]
    [InlineData(500, 500, 12, 1024)] // the pictures must shrink to fit
    public void EveryPictureKeepsItsLookAndPlaceInOneTexture(int width, int height, int count, int largest)
    {
        var skin = Wear(Paint(width, height, count));
        var (packed, texture) = SkinPacker.Pack(skin, "repacked skin", _ => new(Shader.Plain), largest);

        Assert.Equal("repacked skin", packed.Name);
        Assert.True(texture.Width <= largest && texture.Height <= largest);
        var areas = new List<Vector4>();
        for (int i = 0; i < count; i++)
        {
            var sprite = packed.Get(i, $"p{i}")!.Sprite!;
            Assert.Same(texture, sprite.Texture);
            Assert.Equal((new Vector2(width, height), i), (sprite.Size, (int)packed.Get(i, $"p{i}")!.Offset.X));
            var a = sprite.Uv * new Vector4(texture.Width, texture.Height, texture.Width, texture.Height);
            int middle = ((int)(a.Y + a.W) / 2 * texture.Width + (int)(a.X + a.Z) / 2) * 4;
            Assert.Equal((i + 1, 255), (texture.Pixels![middle], texture.Pixels[middle + 3]));
            Assert.DoesNotContain(areas, b => a.X < b.Z + 9 && b.X < a.Z + 9 && a.Y < b.W + 9 && b.Y < a.W + 9);
            areas.Add(a);
        }
    }
}
