using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Tells the player something when there is no window for it.</summary>
public static partial class Notice
{
    /// <summary>Writes to the console. Windows gives the game none, even if it is started from one; then a box shows the text.</summary>
    /// <param name="asked">Whether the player asked for the text. Otherwise it says why the game can't go on.</param>
    public static void Show(string text, bool asked = false)
    {
        (asked ? Console.Out : Console.Error).WriteLine(text);
        if (!OperatingSystem.IsWindows() || (asked ? Console.OpenStandardOutput() : Console.OpenStandardError()) != Stream.Null) return;
        const uint Failure = 0x10, Information = 0x40;
        _ = MessageBoxW(0, text, AppDomain.CurrentDomain.FriendlyName, asked ? Information : Failure);
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)] private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
