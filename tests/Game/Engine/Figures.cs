using System.Numerics;
using Engine;

namespace EngineTests;

/// <summary>Reads the game's avatar from content/.</summary>
static class Figures
{
    public static string Content { get; } = FindContent();

    public static SkeletonData Avatar(Func<string, Sprite?> picture) =>
        SkeletonData.Read("avatar.json", file => File.ReadAllText(Path.Combine(Content, "Character", file)), picture);

    /// <summary>Returns a white sprite that is as large as the SVG drawing at this path.</summary>
    public static Sprite Box(string path)
    {
        string head = File.ReadLines(Path.Combine(Content, "Character", path + ".svg")).First();
        float Number(string name) => float.Parse(head.Split($" {name}=\"")[1].Split('"')[0], System.Globalization.CultureInfo.InvariantCulture);
        return new() { Name = path, Texture = Texture.White, Size = new Vector2(Number("width"), Number("height")) };
    }

    static string FindContent()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Game.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "content");
    }
}
