using Raylib_cs;

namespace Engine;

/// <summary>The desktop's clipboard; without a window one of the game's own.</summary>
public static class Clipboard
{
    static string s_text = "";

    public static string Text
    {
        get => Host.Current.HasWindow ? Raylib.GetClipboardText_() : s_text;
        set
        {
            s_text = value;
            if (Host.Current.HasWindow) Raylib.SetClipboardText(value);
        }
    }
}
