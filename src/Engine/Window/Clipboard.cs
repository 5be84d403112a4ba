using Raylib_cs;

namespace Engine;

/// <summary>The desktop's clipboard. Without a window the game has one of its own.</summary>
public static class Clipboard
{
    static string s_text = "";

    public static string Text
    {
        get => Host.Current.HasWindow ? Raylib.GetClipboardText_() ?? "" : s_text;   // null if a picture was copied
        set
        {
            s_text = value;
            if (Host.Current.HasWindow) Raylib.SetClipboardText(value);
        }
    }
}
