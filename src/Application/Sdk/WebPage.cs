using System.ComponentModel;
using System.Diagnostics;

/// <summary>Opens web pages in the player's browser. Any other address, such as that of a file, is ignored.</summary>
static class WebPage
{
    public static void Open(string url)
    {
        if (!Host.Current.HasWindow || !Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) return;
        try { Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true }); }
        catch (Win32Exception e) { Log.Warning($"no browser for {address.Host}: {e.Message}"); }
    }
}
