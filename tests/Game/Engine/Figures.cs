using System.Numerics;
using Engine;

namespace EngineTests;

/// <summary>Reads the game's figures from content/. Some of its files are written by authors, others by their programs (tools/Art).</summary>
static class Figures
{
    static readonly string s_repository = FindRepository();

    public static string Content { get; } = Path.Combine(s_repository, "content");

    static readonly string[] s_folders = [Content, Path.Combine(s_repository, "tools", "Art", "obj", "made")];

    public static SkeletonData Avatar(Func<string, Sprite?> picture) => Read("Character/avatar.json", picture);

    /// <param name="file">A path below content/.</param>
    /// <param name="picture">Gets a path below the figure's folder, without an ending.</param>
    public static SkeletonData Read(string file, Func<string, Sprite?> picture)
    {
        string folder = file[..file.LastIndexOf('/')];
        string TextOf(string name) => File.ReadAllText(Find($"{folder}/{name}") ?? throw new FileNotFoundException(name));
        return SkeletonData.Read(Path.GetFileName(file), TextOf, picture);
    }

    static string? Find(string file) => s_folders.Select(folder => Path.Combine(folder, file)).FirstOrDefault(File.Exists);

    /// <summary>Returns the names of the pictures in a folder of content/.</summary>
    public static IEnumerable<string> PicturesIn(string folder) =>
        s_folders.Select(root => Path.Combine(root, folder)).Where(Directory.Exists).SelectMany(Directory.GetFiles)
            .Where(file => Path.GetExtension(file) == Recording.Ending).Select(file => Path.GetFileNameWithoutExtension(file));

    /// <summary>Returns a white sprite that is as large as the picture at this path below content/Character.</summary>
    public static Sprite Box(string path) => new() { Name = path, Texture = Texture.White, Size = SizeOf($"Character/{path}") };

    static Vector2 SizeOf(string path)
    {
        var recording = Recording.FromFile(File.ReadAllBytes(Find(path + Recording.Ending) ?? throw new FileNotFoundException(path)));
        return new(recording.Width, recording.Height);
    }

    static string FindRepository()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Game.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
