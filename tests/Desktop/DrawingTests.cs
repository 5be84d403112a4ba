using System.Numerics;
using Engine;
using Xunit;

namespace DesktopTests;

public sealed class DrawingTests : IDisposable
{
    static readonly Color s_red = new(1, 0, 0), s_green = new(0, 1, 0);
    static readonly (int, int, int, int) s_nothing = (0, 0, 0, 0);

    readonly Window _window = new();

    public void Dispose() => _window.Dispose();

    static string ContentFolder()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Game.slnx"))) folder = folder.Parent!;
        return Path.Combine(folder.FullName, "content");
    }

    [Fact]
    public void EveryShaderCompiles()
    {
        var errors = new List<string>();
        Log.Written += Note;
        foreach (var file in Directory.GetFiles(Path.Combine(ContentFolder(), "Shaders"), "*.shader"))
        {
            var shader = new Shader(Path.GetFileName(file), File.ReadAllText(file));
            for (int i = 0; i < shader.PassCount; i++) Assert.NotSame(shader.Pass(i), shader.Pass(i).Fading);
        }
        Log.Written -= Note;
        Assert.Empty(errors);

        void Note(LogLevel level, string text)
        {
            if (level >= LogLevel.Error) errors.Add(text);
        }
    }

    [Fact]
    public void AShaderThatCantFadeIsUsedAllTheSame()
    {
        var plain = new Shader("Taken", "void paint() { result = color; } void main() { paint(); }").Pass(0);
        Assert.Same(plain, plain.Fading);
    }

    [Theory]
    [InlineData("Aim a little higher: heads count double.", 0.6f)]
    [InlineData("Incomprehensibilities, all of them", 0.4f)]
    public void NoLastWordStandsAloneBelowAFullLine(string words, float leastPart)
    {
        var layout = new TextLayout();
        var oneLine = new TextWish(words, FontAsset.Default, 30, true, false, 0, 1, 0, true);
        layout.Update(oneLine);
        layout.Update(oneLine with { WrapWidth = layout.Size.X - 20 });
        Assert.Equal(2, layout.Lines.Count);
        Assert.Equal(' ', words[layout.Lines[0].End - 1]);
        Assert.True(layout.Lines[1].Width > leastPart * layout.Lines[0].Width, $"{layout.Lines[0].Width}, {layout.Lines[1].Width}");
    }

    [Fact]
    public void AWordIsMadeSmallerBeforeItIsBroken()
    {
        Label Card(string text)
        {
            var label = new SceneObject("Card", null, ui: true).AddComponent<Label>();
            (label.Text, label.Wrap, label.Size, label.MinSize) = (text, true, 40, 10);
            label.Rect.SizeDelta = new(150, 300);
            return label;
        }
        Label longWord = Card("Thunderjug +15%"), shortWords = Card("All of us");
        int[] LineEnds(Label label) => [.. label.Layout.Lines.Select(line => line.End)];
        Assert.Equal([11, 15], LineEnds(longWord));
        Assert.Equal(40, shortWords.Layout.Wish.Size);

        Label.ShrinkAlike([longWord, shortWords]);
        Assert.Equal(longWord.Layout.Wish.Size, shortWords.Layout.Wish.Size);
        longWord.Text = "Short";
        Label.ShrinkAlike([longWord, shortWords]);
        Assert.Equal(40, longWord.Layout.Wish.Size);
    }

    [Fact]
    public void ColoursFadeAndCoverInTheOrderOfTheHierarchy()
    {
        var under = _window.Add(0, 0, 60, 60, s_red);
        _window.Add(20, 0, 60, 60, s_green with { A = 0.5f });
        under.Object.AddComponent<CanvasGroup>().Alpha = 0.5f;
        var at = _window.Draw();
        Assert.Equal((128, 0, 0, 128), at(-20, 0));
        Assert.Equal((0, 128, 0, 128), at(45, 0));
        Assert.Equal((64, 128, 0, 192), at(10, 0));
        Assert.Equal(s_nothing, at(0, 60));
    }

    [Fact]
    public void AFigureInAStrongLightKeepsItsLinesAndItsColours()
    {
        var light = new Material(new Shader("Figure", File.ReadAllText(Path.Combine(ContentFolder(), "Shaders", "Figure.shader"))));
        light.Set("_OverlayColor", 1);
        _window.Add(-20, 0, 30, 30, new(0.11f, 0.09f, 0.22f)).Material = light;
        _window.Add(20, 0, 30, 30, new(0.6f, 0.4f, 0.2f)).Material = light;
        var at = _window.Draw();
        Assert.Equal((28, 23, 56, 255), at(-20, 0));
        var (red, green, blue, _) = at(20, 0);
        Assert.True(red > 200 && 3 * blue <= red + 3, $"{red}, {green}, {blue}");
    }

    [Fact]
    public void AGroupDrawnAsAWholeIsFinishedAsOnePicture()
    {
        var group = new SceneObject("Group", _window.Canvas.Transform, ui: true).AddComponent<CanvasGroup>();
        foreach (float x in (float[])[-10, 10]) _window.Add(x, 20, 40, 40, s_red, group.Transform);
        _window.Add(0, -60, 40, 40, s_red);
        var beside = new Material(new Shader("Beside", """
            void main() {
                float near = texture(_MainTex, uv + vec2(0.1, 0.0)).a;
                result = texture(_MainTex, uv) + vec4(0.0, 1.0, 0.0, 1.0) * near * (1.0 - texture(_MainTex, uv).a);
            }
            """));
        (group.AsWhole, group.Finish) = (true, _ => beside);
        var at = _window.Draw();
        Assert.Equal((0, 255, 0, 255), at(-35, 20));
        Assert.Equal((255, 0, 0, 255), at(-15, 20));
        Assert.Equal((255, 0, 0, 255), at(25, 20));
        Assert.Equal(s_nothing, at(35, 20));
        Assert.Equal(s_nothing, at(-25, -60));
        (group.Finish, group.Alpha) = (null, 0.5f);
        at = _window.Draw();
        Assert.All([at(-29, 38), at(0, 20), at(29, 2)], pixel => Assert.Equal((128, 0, 0, 128), pixel));
        Assert.Equal(s_nothing, at(-35, 20));
    }

    [Theory]
    [InlineData(false, 0), InlineData(false, 45), InlineData(true, 0)]
    public void MasksCutAwayWhatLiesOutside(bool byPicture, float turned)
    {
        var outer = _window.Add(0, 0, 80, 80, Color.White);
        var mask = outer.Object.AddComponent<Mask>();
        (mask.ShowShape, mask.UseImageShape) = (false, byPicture);
        if (byPicture) outer.Sprite = Sprite.Create(HalfCovered());
        outer.Rect.LocalEuler = new(0, 0, turned);
        var inner = _window.Add(0, 0, 40, 300, Color.White, outer.Transform).Object.AddComponent<Mask>();
        _window.Add(0, 0, 300, 300, s_red, inner.Transform);
        _window.Add(0, 90, 10, 10, s_green);
        var at = _window.Draw();
        Assert.Equal((255, 0, 0, 255), at(-10, 0));
        Assert.Equal(byPicture ? s_nothing : (255, 0, 0, 255), at(10, 0));
        Assert.Equal(turned == 0 ? s_nothing : (255, 0, 0, 255), at(-25, 25));
        Assert.Equal(s_nothing, at(30, 30));
        Assert.Equal((0, 255, 0, 255), at(0, 90));
    }

    [Theory]
    [InlineData(1f, 255, 0), InlineData(0.5f, 0, 0), InlineData(0f, 0, 255)]
    public void AListFadesOutWhereThereIsMoreOfIt(float position, int top, int bottom)
    {
        var list = _window.Add(0, 0, 80, 160, Color.Clear).Object.AddComponent<ScrollView>();
        list.Object.AddComponent<Mask>();
        list.Content = _window.Add(0, 0, 80, 600, s_red, list.Transform).Rect;
        _window.Add(0, 0, 10, 600, s_green, list.Content).Material = new(Shader.Plain);
        list.VerticalPosition = position;
        list.FadeEdges();
        var at = _window.Draw();
        Assert.Equal((255, 0, 0, 255), at(20, 0));
        Assert.InRange(at(20, 79).R, top - 3, top + 3);
        Assert.InRange(at(20, -80).R, bottom - 3, bottom + 3);
        Assert.Equal(at(20, 70).A, at(0, 70).G);
        Assert.Equal(top == 255, at(20, 62).R == 255);
        Assert.Equal(s_nothing, at(20, 81));
    }

    /// <summary>Returns a texture with a white left half and a transparent right half.</summary>
    static Texture HalfCovered()
    {
        var pixels = new byte[16 * 16 * 4];
        for (int i = 0; i < 256; i++)
            if (i % 16 < 8) pixels.AsSpan(i * 4, 4).Fill(255);
        return Texture.FromPixels(pixels, 16, 16, pointFilter: true);
    }

    [Fact]
    public void ASlicedPictureKeepsItsCornersAndARingIsFilledFromTheTop()
    {
        var pixels = new byte[30 * 30 * 4];
        for (int y = 0; y < 30; y++)
            for (int x = 0; x < 30; x++)
            {
                bool middle = x is >= 10 and < 20 && y is >= 10 and < 20;
                pixels[(y * 30 + x) * 4 + (middle ? 1 : 0)] = 255;
                pixels[(y * 30 + x) * 4 + 3] = 255;
            }
        var texture = Texture.FromPixels(pixels, 30, 30, pointFilter: true);
        var image = _window.Add(0, 0, 80, 180, Color.White);
        image.Sprite = new() { Texture = texture, Size = new(30, 30), Border = new(10) };
        image.Type = ImageType.Sliced;
        var at = _window.Draw();
        Assert.Equal((255, 0, 0, 255), at(-32, 0));
        Assert.Equal((0, 255, 0, 255), at(-28, 78));
        Assert.Equal((255, 0, 0, 255), at(-28, 82));
        (image.Type, image.FillMethod, image.FillAmount) = (ImageType.Filled, FillMethod.Radial360, 0.25f);
        at = _window.Draw();
        Assert.NotEqual(s_nothing, at(20, 40));
        Assert.Equal(s_nothing, at(20, -40));
        Assert.Equal(s_nothing, at(-20, 40));
        (image.Sprite, image.FillMethod) = (null, FillMethod.Horizontal);
        at = _window.Draw();
        Assert.Equal((255, 255, 255, 255), at(-30, 40));
        Assert.Equal(s_nothing, at(-10, 40));
    }

    [Fact]
    public void AnImageEffectGetsTheCamerasPicture()
    {
        var grey = new Material(new Shader("half", "uniform float _Part = 1; void main() { result = texture(_MainTex, uv) * _Part; }"));
        grey.Blend = Blend.Opaque;
        grey.Set("_Part", 0.5f);
        _window.Add(0, 50, 100, 100, s_red);
        _window.Camera.Effects.Add((source, target) => RenderTexture.Blit(source, target, grey));
        _window.Camera.Effects.Add((_, _) => { });
        var at = _window.Draw();
        Assert.Equal((128, 0, 0, 128), at(0, 50));
        Assert.Equal(s_nothing, at(0, -50));
    }

    /// <summary>An effect that frames the screen must reach the screen's edges, even if it's shifted, shrunk or turned.</summary>
    [Theory, InlineData(0, 26, 1, 0), InlineData(-16, 0, 0.94f, 0), InlineData(0, 0, 1.04f, 2.5f), InlineData(40, -300, 0.8f, -5)]
    public void AnEffectThatFramesTheScreenReachesItsEdges(float x, float y, float size, float turn)
    {
        var screen = new Vector2(750, 1334);
        var place = FrameEffect.Reaching(Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(x, y), screen);
        Assert.True(Matrix3x2.Invert(place, out var back));
        foreach (var corner in (Vector2[])[new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)])
        {
            var at = Vector2.Abs(Vector2.Transform(corner * screen / 2, back));
            Assert.True(at.X <= screen.X / 2 + 0.1f && at.Y <= screen.Y / 2 + 0.1f, $"{at}");
        }
        var still = Matrix3x2.CreateScale(1.1f);
        Assert.Equal(still, FrameEffect.Reaching(still, screen));
    }

    [Fact]
    public void OneRendererAloneIsDrawnWhereTheCameraSeesIt()
    {
        var sprite = Sprite.Create(Texture.White);
        var wanted = new SceneObject("Wanted").AddComponent<SpriteRenderer>();
        var other = new SceneObject("Other").AddComponent<SpriteRenderer>();
        (wanted.Sprite, wanted.Size, wanted.Color, other.Sprite, other.Size) = (sprite, new(0.2f, 0.2f), s_red, sprite, new(1, 2));
        wanted.Transform.Position = new(0.2f, 0.5f, 0);
        var target = RenderTexture.Get(Window.Width, Window.Height);
        _window.Camera.DrawOnly(wanted, target);
        var pixels = target.ReadPixels();
        int At(int x, int y) => pixels[((Window.Height / 2 - 1 - y) * Window.Width + Window.Width / 2 + x) * 4 + 3];
        Assert.Equal((255, 0, 0), (At(20, 50), At(0, 0), At(20, -50)));
    }

    [Fact]
    public void ALargePictureLooksTheSameInPieces()
    {
        const int Side = 400;
        var pixels = new byte[Side * Side * 4];
        for (int y = 0; y < Side; y++)
            for (int x = 0; x < Side; x++)
                if (Math.Abs((x - 200) * (x - 200) + (y - 170) * (y - 170) - 150 * 150) < 4000)
                    pixels.AsSpan((y * Side + x) * 4, 4).Fill((byte)(100 + x / 4));
        var texture = Texture.FromPixels(pixels, Side, Side);
        _window.Add(3, 5, 91, 167, Color.White).Sprite = Sprite.Create(texture);
        var whole = Picture();
        texture.Filled = new(pixels, Side, Side);
        Assert.InRange(texture.Filled.PiecesOf(new(0, 0, 1, 1))!.Length, 4, 40);
        Assert.All(whole.Zip(Picture()), pixel => Assert.InRange(pixel.First - pixel.Second, -1, 1));

        byte[] Picture()
        {
            _window.Draw();
            return _window.Camera.Target!.ReadPixels();
        }
    }

    [Fact]
    public void NothingLiesBetweenThePicturesOfAnOutfit()
    {
        var skin = new Skin("worn");
        foreach (var (i, side) in ((int[])[20, 12, 7]).Index())
        {
            var cloth = Texture.FromPixels([.. Enumerable.Repeat((byte)255, side * side * 4)], side, side);
            cloth.Pixels = [.. Enumerable.Repeat((byte)255, side * side * 4)];
            skin.Set(i, $"p{i}", new Attachment { Name = $"p{i}", Sprite = Sprite.Create(cloth) });
        }
        var packed = (LateTexture)SkinPacker.Pack(skin, "packed", _ => new(Shader.Plain)).Texture;
        var pixels = new byte[packed.Width * packed.Height * 4];
        pixels.AsSpan().Fill(85);   // as if the memory had been used before
        packed.Paint(pixels);
        Assert.Equal((20 * 20 + 12 * 12 + 7 * 7) * 4, pixels.Count(value => value == 255));
        Assert.DoesNotContain((byte)85, pixels);
    }

    [Fact]
    public void NothingIsAllocatedWhileNothingChanges()
    {
        for (int i = 0; i < 20; i++)
        {
            _window.Add(i, i, 30, 30, s_red).Object.AddComponent<Button>();
            var label = new SceneObject("Label", _window.Canvas.Transform, ui: true).AddComponent<Label>();
            (label.Text, label.OutlineWidth) = ($"Text {i}", 3);
        }
        var row = new SceneObject("Row", _window.Canvas.Transform, ui: true).AddComponent<HorizontalLayout>();
        _window.Add(0, 0, 10, 10, s_green, row.Transform);
        for (int i = 0; i < 50; i++) Frame();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static void Frame()
        {
            Input.BeginFrame();
            Canvases.Layout();
            Drawing.Draw();
        }
    }
}
