using System.Numerics;
using System.Text;
using Engine;
using Xunit;

namespace EngineTests;

/// <summary>Tests what authors can write in templates.</summary>
public sealed class TemplateTests : IDisposable
{
    const string Row = """<Widget size="30"><Object Image.Color="#FF0000"><Object name="Text" Label.Size="$size"/><Children/></Object></Widget>""";

    readonly HeadlessHost _host = new();
    readonly string _folder = Directory.CreateTempSubdirectory("templates").FullName;

    public void Dispose()
    {
        _host.Dispose();
        Bundle.UnloadAll(withObjects: true);
        TemplateFiles.Forget();
        Directory.Delete(_folder, recursive: true);
    }

    void Pack(string page)
    {
        var bundle = new BundleWriter();
        bundle.Add($"{Assets.Root}Prefabs/Page.prefab", AssetKind.Data, Encoding.UTF8.GetBytes(page));
        bundle.Add($"{Assets.Root}Widgets/Row.xml", AssetKind.Data, Encoding.UTF8.GetBytes(Row));
        File.WriteAllBytes(Path.Combine(_folder, "all.u"), bundle.ToFile());
        Assets.OpenFolder(_folder);
    }

    SceneObject Open(string page)
    {
        Pack(page);
        return Assets.Load<Template>("Prefabs/Page.prefab")!.Instantiate();
    }

    [Theory]
    [InlineData("fill 10 20", 10, 20, 380, 260)]
    [InlineData("center 0 -80 100 40", 150, 50, 100, 40)]
    [InlineData("bottom-right 40 30 100 50", 260, 30, 100, 50)]
    [InlineData("top-bar 5 60 20", 20, 235, 360, 60)]
    [InlineData("part 0 0.5 1 1", 0, 150, 400, 150)]
    [InlineData("column 200 40 10", 100, 10, 200, 250)]
    public void PlacesFollowTheirWords(string words, float left, float bottom, float width, float height)
    {
        var child = Open($"""<Object rect="center 400 300"><Object name="A" rect="{words}" pivot="0 1"/></Object>""").Transform.Find("A")!.Object.Rect;
        var corner = child.Parent!.ToLocal(child.ToWorld(new(child.Area.X, child.Area.Y, 0)));
        Assert.Equal(new Vector4(left, bottom, width, height), new(corner.X + 200, corner.Y + 150, child.Width, child.Height));
    }

    [Fact]
    public void AWidgetsPartsAreItsOwnAndReferencesFindTheNearest()
    {
        var page = Open("""
            <Object Slider.Fill="#Second/Text" Slider.Handle="#Inside">
              <Row name="First" size="40"/> <Row name="Second"> <Object name="Inside"/> </Row>
            </Object>
            """);
        var slider = page.GetComponent<Slider>()!;
        Assert.Equal(["Text", "Inside"], page.Transform.Find("Second")!.Children.Select(c => c.Object.Name));
        Assert.Equal(30, slider.Fill!.Object.GetComponent<Label>()!.Size);
        Assert.Equal(40, page.Transform.Find("First/Text")!.Object.GetComponent<Label>()!.Size);
        Assert.Same(page.Transform.Find("Second/Inside"), slider.Handle);
    }

    [Theory]
    [InlineData("""<Object Label.Sise="3"/>""", "Label has no Sise; is it Size?")]
    [InlineData("""<Object Lable.Size="3"/>""", "there is no component Lable; is it Label?")]
    [InlineData("""<Object Slider.Fill="#Fil"/>""", "there is no object #Fil")]
    [InlineData("""<Object Image.Type="Slicd"/>""", "Slicd is no ImageType; is it Sliced?")]
    [InlineData("""<Object Image.Sprite="hat.png"/>""", "there is no asset hat.png")]
    [InlineData("""<Object Image.Sprite="Prefabs/Pgae.prefab"/>""", "there is no asset Prefabs/Pgae.prefab; is it Page.prefab?")]
    [InlineData("""<Object rect="centre 10 10"/>""", "there is no place centre")]
    [InlineData("""<Object><Roww/></Object>""", "there is no widget Roww")]
    [InlineData("""<Object><Row size="huge"/></Object>""", "huge")]
    [InlineData("""<Object name=Hat/>""", "unexpected token")]
    public void ASlipIsToldWithItsPlace(string page, string fault)
    {
        Pack("\n" + page);
        Assert.Contains(TemplateFiles.Check(), said =>
            said.StartsWith("content/Prefabs/Page.xml(2): ", StringComparison.Ordinal) && said.Contains(fault, StringComparison.Ordinal));
    }
}
