using System.Net.Sockets;

namespace Engine;

/// <summary>On Linux raylib crashes without an X server, so that is asked for first.</summary>
static class Display
{
    const string Advice = "start it on a desktop, or with: xvfb-run -a ./play";

    public static void Check()
    {
        if (!OperatingSystem.IsLinux()) return;
        string name = Environment.GetEnvironmentVariable("DISPLAY") ?? "";
        if (name.Length == 0) throw new NoWindowException($"The game needs a display, and there is none: {Advice}");
        if (name[0] != ':') return;
        string socket = $"/tmp/.X11-unix/X{name[1..].Split('.')[0]}";
        try
        {
            using var client = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
            client.Connect(new UnixDomainSocketEndPoint(socket));
        }
        catch (SocketException)
        {
            throw new NoWindowException($"The game needs a display, and {name} doesn't answer: {Advice}");
        }
    }
}
