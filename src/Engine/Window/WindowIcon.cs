using Raylib_cs;

namespace Engine;

/// <summary>Sets the icon for task bars and window lists. The desktop gets several sizes and chooses one.</summary>
static unsafe class WindowIcon
{
    /// <summary>
    /// The largest picture of the icon file that the window gets, in pixels. Larger ones are for shortcuts to the program, and some displays can't
    /// take them.
    /// </summary>
    const int Largest = 128;

    /// <summary>Reads an .ico file with PNGs. If it doesn't exist, the desktop shows an icon of its own.</summary>
    public static void Set(string file)
    {
        if (!File.Exists(file)) return;
        byte[] icon = File.ReadAllBytes(file);
        var images = new List<Raylib_cs.Image>();
        for (int entry = 6; entry < 6 + 16 * icon[4]; entry += 16)
        {
            if (icon[entry] is 0 or > Largest) continue;   // 0 stands for 256
            int length = BitConverter.ToInt32(icon, entry + 8), at = BitConverter.ToInt32(icon, entry + 12);
            images.Add(Raylib.LoadImageFromMemory(".png", icon[at..(at + length)]));
        }
        fixed (Raylib_cs.Image* all = images.ToArray()) Raylib.SetWindowIcons(all, images.Count);
        images.ForEach(Raylib.UnloadImage);
    }
}
