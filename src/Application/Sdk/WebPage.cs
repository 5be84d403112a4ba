using System.ComponentModel;
using System.Diagnostics;

/// <summary>Opens pages of the web in the player's browser, and nothing else.</summary>
static class WebPage
{
    public static void Open(string url)
    {
        if (!Host.Current.HasWindow || !Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) return;
        try { Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true }); }
        catch (Win32Exception e) { Log.Warning($"no browser for {address.Host}: {e.Message}"); }
    }
}
