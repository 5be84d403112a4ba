namespace Engine;

/// <summary>Messages of Windows that can't wait until raylib's poll returns.</summary>
static class UrgentMessages
{
    const uint SessionEnds = 0x16;

    /// <summary>Called for every message of the window.</summary>
    public static void See(uint message, nint first)
    {
        if (message == SessionEnds && first != 0) (Host.Current as WindowHost)?.EndWithSession();
    }
}
