using System.Numerics;
using System.Text;

using Engine;
using Xunit;

public sealed class BundleTests : IDisposable
{
    readonly string m_Folder, m_File;
    readonly HeadlessHost m_Host;

    public BundleTests()
    {
        m_Folder = Directory.CreateTempSubdirectory("bundle-").FullName;
        m_File = Path.Combine(m_Folder, Path.GetRandomFileName() + ".u");
        m_Host = new(new() { DataFolder = m_Folder, Width = 540, Height = 960 });
    }

    public void Dispose()
    {
        Bundle.UnloadAll(withObjects: true);
        m_Host.Dispose();
        Directory.Delete(m_Folder, recursive: true);
    }

    static byte[] Packed()
    {
        var writer = new BundleWriter();
        writer.Add(Assets.Root + "a/text.json", AssetKind.Data, "{}"u8.ToArray());
        writer.Add(Assets.Root + "a/hat.png", new SpriteRecord("page", 2, 4, 6, 8, 16, 16, new(10, 10), new(1, 1, 3, 4), default));
        writer.Add("Pages/page", AssetKind.Page, Qoi.Encode(new byte[16 * 16 * 4], 16, 16));
        return writer.ToFile();
    }

    [Fact]
    public void AssetsComeAsWhatTheyAre()
    {
        File.WriteAllBytes(m_File, Packed());
        var bundle = Bundle.Open(m_File)!;
        Assert.Equal("{}", bundle.Load<TextAsset>(Assets.Root + "a/text.json")!.Text);
        Assert.Null(bundle.Load<Sprite>(Assets.Root + "a/text.json"));
        var hat = Assets.Load<Sprite>("a/hat.png")!;
        Assert.Equal(new Vector4(0.125f, 0.25f, 0.5f, 0.75f), hat.Uv);
        Assert.Same(hat, Assets.Load<EngineObject>("a/hat.png"));   // loading ahead asks for this type
        Assert.Equal(8, hat.Texture.Width);   // in a narrow window textures have half the pixels
        Assert.Equal((6, 8), (Assets.Load<Texture>("a/hat.png")!.Width * 2, Assets.Load<Texture>("a/hat.png")!.Height * 2));
    }

    /// <summary>After an update the launcher closes all bundles and opens the new ones. Their pictures must replace the old ones.</summary>
    [Fact]
    public void NewerResourcesBringTheirPictures()
    {
        string newer = m_File + "2.u";
        foreach (var (file, color) in new[] { (m_File, (byte)10), (newer, (byte)20) })
        {
            var writer = new BundleWriter();
            writer.Add(Assets.Root + "a/hat.png", new SpriteRecord("wear_1", 0, 0, 16, 16, 16, 16, new(16, 16), default, default));
            writer.Add("Pages/wear_1", AssetKind.Page, Qoi.Encode(Enumerable.Repeat(color, 16 * 16 * 4).ToArray(), 16, 16));
            File.WriteAllBytes(file, writer.ToFile());
        }
        var old = Bundle.Open(m_File)!;
        var texture = Assets.Load<Sprite>("a/hat.png")!.Texture;
        Assert.Equal(10, texture.Pixels![0]);
        old.Unload(withObjects: true);
        Bundle.Open(m_File);
        Assert.Same(texture, Assets.Load<Sprite>("a/hat.png")!.Texture);   // the same file needn't be unpacked again
        Bundle.Open(newer);
        Assert.Equal(20, Assets.Load<Sprite>("a/hat.png")!.Texture.Pixels![0]);
    }

    [Fact]
    public void NewerResourcesBringTheirEffects()
    {
        foreach (int length in (int[])[1, 2])
        {
            var writer = new BundleWriter();
            writer.Add(Assets.Root + "a/effect.json", AssetKind.Data,
                Encoding.UTF8.GetBytes($$"""{ "Bang": { "parts": [], "states": { "Bang": { "length": {{length}}, "moves": {} } } } }"""));
            File.WriteAllBytes(m_File, writer.ToFile());
            var bundle = Bundle.Open(m_File)!;
            var effect = new SceneObject("Effect").AddComponent<FrameEffect>();
            effect.Effect = "a/effect.json";
            Assert.Equal(length, effect.Length);
            bundle.Unload(withObjects: true);
        }
    }

    /// <summary>Other threads must find assets while the launcher opens and closes bundles, because they unpack pictures then, too.</summary>
    [Fact]
    public void OtherThreadsFindAssetsWhileBundlesComeAndGo()
    {
        File.WriteAllBytes(m_File, Packed());
        Bundle.Open(m_File);
        bool done = false, found = true;
        var looking = new Thread(() =>
        {
            try { while (found && !Volatile.Read(ref done)) found = Assets.Has("a/text.json"); }
            catch (Exception) { found = false; }
        });
        looking.Start();
        for (int i = 0; i < 3000; i++) Bundle.Open(m_File)!.Unload(withObjects: false);
        Volatile.Write(ref done, true);
        looking.Join();
        Assert.True(found);
    }

    [Fact]
    public void ScenesAreFoundWhateverTheirCase()
    {
        var writer = new BundleWriter();
        writer.Add(Assets.Root + "Scenes/Stage.prefab", AssetKind.Data, "<Node><Node name=\"Actor\"/></Node>"u8.ToArray());
        File.WriteAllBytes(m_File, writer.ToFile());
        Bundle.Open(m_File);
        Scenes.Load("stage");
        for (int i = 0; i < 3; i++) m_Host.Step();
        Assert.NotNull(SceneObject.Find("Actor"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(60)]
    [InlineData(-1)]
    public void ACutFileIsNoBundle(int length)
    {
        byte[] packed = Packed();
        File.WriteAllBytes(m_File, packed[..(length < 0 ? packed.Length - 1 : length)]);
        Assert.Null(Bundle.Open(m_File));
    }

    [Fact]
    public void NorIsAnOverwrittenOne()
    {
        File.WriteAllBytes(m_File, [.. Enumerable.Repeat(byte.MaxValue, 100)]);
        Assert.Null(Bundle.Open(m_File));
    }

    [Fact]
    public void PicturesComeBackAsTheyWere()
    {
        var random = new Random(7);
        var pixels = new byte[64 * 32 * 4];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = i % 300 < 200 ? (byte)(i / 40) : (byte)random.Next(256);
        byte[] file = Qoi.Encode(pixels, 64, 32);
        var unpacked = new byte[pixels.Length];
        Assert.Equal((64, 32), Qoi.SizeOf(file));
        Qoi.Decode(file, unpacked);
        Assert.Equal(pixels, unpacked);
        Assert.ThrowsAny<Exception>(() => Qoi.Decode(file.AsSpan(0, file.Length / 2), unpacked));
    }
}
