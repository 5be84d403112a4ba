using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>
/// The few OpenGL functions that raylib doesn't offer: for the stencil, for render targets that have one, and for changing parts of a texture. Load
/// needs an open window.
/// </summary>
static unsafe class Gl
{
    public const uint StencilTest = 0x0B90, StencilBufferBit = 0x400, Keep = 0x1E00, Incr = 0x1E02, Decr = 0x1E03, Equal = 0x202;
    public const uint Framebuffer = 0x8D40, Renderbuffer = 0x8D41, Depth24Stencil8 = 0x88F0, DepthStencilAttachment = 0x821A, Complete = 0x8CD5;
    public const uint Texture2D = 0x0DE1, Rgba = 0x1908, UnsignedByte = 0x1401, Renderer = 0x1F01;

    public static delegate* unmanaged<uint, void> Enable, Disable, Clear;
    public static delegate* unmanaged<int, void> ClearStencil;
    public static delegate* unmanaged<uint, int, uint, void> StencilFunc;
    public static delegate* unmanaged<uint, uint, uint, void> StencilOp;
    public static delegate* unmanaged<int, uint*, void> GenRenderbuffers;
    public static delegate* unmanaged<uint, uint, void> BindRenderbuffer, BindFramebuffer;
    public static delegate* unmanaged<uint, uint, int, int, void> RenderbufferStorage;
    public static delegate* unmanaged<uint, uint, uint, uint, void> FramebufferRenderbuffer;
    public static delegate* unmanaged<uint, uint> CheckFramebufferStatus;

    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage2D;

    /// <summary>Makes the driver begin with the commands that it has received.</summary>
    public static delegate* unmanaged<void> Flush;

    /// <summary>
    /// Whether the processor draws, because there is no graphics card. Then each pixel costs time, and frames don't follow the monitor's refresh.
    /// </summary>
    public static bool DrawsInSoftware { get; private set; }

    static nint s_library;
    static delegate* unmanaged<byte*, nint> s_windowsLookup;

    public static void Load()
    {
        s_library = NativeLibrary.Load(OperatingSystem.IsWindows() ? "opengl32.dll"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1");
        if (OperatingSystem.IsWindows()) s_windowsLookup = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(s_library, "wglGetProcAddress");
        Enable = (delegate* unmanaged<uint, void>)Find("glEnable");
        Disable = (delegate* unmanaged<uint, void>)Find("glDisable");
        Clear = (delegate* unmanaged<uint, void>)Find("glClear");
        ClearStencil = (delegate* unmanaged<int, void>)Find("glClearStencil");
        StencilFunc = (delegate* unmanaged<uint, int, uint, void>)Find("glStencilFunc");
        StencilOp = (delegate* unmanaged<uint, uint, uint, void>)Find("glStencilOp");
        GenRenderbuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenRenderbuffers");
        BindRenderbuffer = (delegate* unmanaged<uint, uint, void>)Find("glBindRenderbuffer");
        BindFramebuffer = (delegate* unmanaged<uint, uint, void>)Find("glBindFramebuffer");
        RenderbufferStorage = (delegate* unmanaged<uint, uint, int, int, void>)Find("glRenderbufferStorage");
        FramebufferRenderbuffer = (delegate* unmanaged<uint, uint, uint, uint, void>)Find("glFramebufferRenderbuffer");
        CheckFramebufferStatus = (delegate* unmanaged<uint, uint>)Find("glCheckFramebufferStatus");
        TexSubImage2D = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Find("glTexSubImage2D");
        Flush = (delegate* unmanaged<void>)Find("glFlush");
        string driver = Marshal.PtrToStringAnsi(((delegate* unmanaged<uint, nint>)Find("glGetString"))(Renderer)) ?? "";
        DrawsInSoftware = driver.Contains("llvmpipe") || driver.Contains("softpipe");
    }

    static nint Find(string name)
    {
        if (s_windowsLookup != null)
        {
            nint found;
            fixed (byte* text = Encoding.ASCII.GetBytes(name + "\0")) found = s_windowsLookup(text);
            if (found is < -1 or > 3) return found;   // -1 to 3 mean "not found": the oldest functions are exported by the library itself
        }
        return NativeLibrary.GetExport(s_library, name);
    }
}
