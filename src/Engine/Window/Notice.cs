using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Tells the player something when the game has no window for it.</summary>
public static partial class Notice
{
    /// <summary>Programs that show a message on desktops of Linux. Usually one of them is installed.</summary>
    static readonly string[][] s_boxes = [["zenity", "--error", "--no-markup", "--text"], ["kdialog", "--error"], ["xmessage", "-center"]];

    /// <summary>Whether another program reads the errors that the game writes. Then there may be nobody who could close a message.</summary>
    public static bool IsHeard => OperatingSystem.IsLinux()
        ? new FileInfo("/proc/self/fd/2").LinkTarget?.StartsWith("pipe:", StringComparison.Ordinal) == true   // desktops give files and sockets
        : Console.IsErrorRedirected && HasConsole;

    /// <summary>Windows gives the game no console, even if it is started from one.</summary>
    static bool HasConsole => Console.OpenStandardError() != Stream.Null;

    /// <summary>Writes to the console. If nobody can read it there, a box of the system shows the text.</summary>
    /// <param name="asked">Whether the player asked for the text. Otherwise it says why the game can't go on.</param>
    public static void Show(string text, bool asked = false)
    {
        (asked ? Console.Out : Console.Error).WriteLine(text);
        if (OperatingSystem.IsWindows() ? !HasConsole : !asked && Console.IsErrorRedirected && !IsHeard) ShowBox(text, asked);
    }

    public static void ShowBox(string text, bool asked = false)
    {
        const uint Failure = 0x10, Information = 0x40;
        if (OperatingSystem.IsWindows()) _ = MessageBoxW(0, text, AppDomain.CurrentDomain.FriendlyName, asked ? Information : Failure);
        else _ = s_boxes.Any(box => Start([.. box, text]));
    }

    /// <summary>Returns false if the program isn't installed. Otherwise waits until the player has closed it.</summary>
    static bool Start(string[] command)
    {
        try
        {
            // Its errors are dropped, because without a display it would only repeat that there is none.
            using var box = Process.Start(new ProcessStartInfo(command[0], command[1..]) { RedirectStandardError = true })!;
            box.StandardError.ReadToEnd();
            box.WaitForExit();
            return true;
        }
        catch (Win32Exception) { return false; }
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)] private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
