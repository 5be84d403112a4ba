using System.Text;

using Engine;
using Xunit;

public sealed class EffectFileTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory("effect-").FullName;
    readonly HeadlessHost m_Host;

    public EffectFileTests() => m_Host = new(new() { DataFolder = m_Folder });

    public void Dispose()
    {
        Bundle.UnloadAll(withObjects: true);
        m_Host.Dispose();
        Directory.Delete(m_Folder, recursive: true);
    }

    [Theory]
    [InlineData("""{ "name": "hat", "trun": 9 }""", "trun: has no meaning")]
    [InlineData("""{ "name": "hat", "turn": "9" }""", "turn: ")]
    [InlineData("""{ "name": "hat", "pictures": [], "spray": { "lifes": 9 } }""", "lifes: has no meaning")]
    [InlineData("""{ "name": "cap" }""", "hat: no part has this name", 2)]
    [InlineData("""{ "name": "hat", "picture": "top_hat" }""", "there is no picture FX/Try/top_hat.png")]
    public void AMistakeIsToldWithItsLine(string part, string mistake, int below = 0)
    {
        string text = $$$"""
            { "Flight": {
              "parts": [
                {{{part}}}],
              "states": { "Fly": { "length": 1, "moves": {
                "hat": { "at": [[0, 0, 0], [1, 9, 9]] } } } } } }
            """;
        var writer = new BundleWriter();
        writer.Add(Assets.Root + "FX/Try/effect.json", AssetKind.Data, Encoding.UTF8.GetBytes(text));
        string file = Path.Combine(m_Folder, "fx.u");
        File.WriteAllBytes(file, writer.ToFile());
        Bundle.Open(file);
        Assert.StartsWith($"content/FX/Try/effect.json({3 + below}): {mistake}", Assert.Single(TemplateFiles.Check()));
    }
}
