using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A thread with its own OpenGL context, which shares the window's textures. Drivers that draw in software clear each new texture, and for a large
/// one that takes longer than a frame may. Used only with such drivers, and only on Linux, where they are common.
/// </summary>
static unsafe partial class SideContext
{
    const string Library = "libGL.so.1";
    const uint Rgba8 = 0x8058;
    const int ConfigId = 0x8013, DrawableType = 0x8010, CanBeBuffer = 4, RgbaType = 0x8014, BufferWidth = 0x8041, BufferHeight = 0x8040;

    static BlockingCollection<Task> s_work = [];
    static Thread? s_thread;
    static nint s_display, s_context, s_buffer;
    static bool s_refused;
    static volatile bool s_ready;

    /// <summary>
    /// Runs the work on the thread with its own context. The task completes when the work is done. Without such a thread the work is left out.
    /// </summary>
    public static Task Do(Action work)
    {
        if (!s_ready) return Task.CompletedTask;
        var task = new Task(() =>
        {
            work();
            glFinish();   // otherwise the window's context may not see the result yet
        });
        s_work.Add(task);
        return task;
    }

    /// <summary>Makes a texture. Only work that <see cref="Do"/> runs may call this. Returns 0 when the driver refuses.</summary>
    public static uint NewTexture(int width, int height, int levels)
    {
        uint texture = 0;
        glGenTextures(1, &texture);
        glBindTexture(Gl.Texture2D, texture);
        glTexStorage2D(Gl.Texture2D, levels, Rgba8, width, height);   // other calls that make a texture would hold up the window's thread
        if (glGetError() == 0) return texture;
        glDeleteTextures(1, &texture);
        return 0;
    }

    /// <summary>
    /// Called on the window's thread, which waits here and in <see cref="Close"/> while the other thread talks to the display. If both did so at
    /// once, they could wait for each other for ever.
    /// </summary>
    public static void Open()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.Load(Library), nameof(glTexStorage2D), out _)) return;
        if ((s_display = glXGetCurrentDisplay()) == 0) return;   // the window's context wasn't made through GLX
        if (!Gl.DrawsInSoftware) return;   // a graphics card doesn't need this thread
        // Without this handler, the process would end if the X server refused a request of this thread or of the texture thread.
        nint handler = XSetErrorHandler((nint)(delegate* unmanaged[Cdecl]<nint, nint, int>)&NoteRefusal);
        s_refused = false;
        s_ready = Make(glXGetCurrentContext()) && !WasRefused() && Begin() && !WasRefused();
        XSetErrorHandler(handler);
    }

    static bool WasRefused()
    {
        _ = XSync(s_display, 0);
        return s_refused;
    }

    static bool Begin()
    {
        s_work = [];
        s_thread = new(Work) { IsBackground = true, Name = "textures" };
        s_thread.Start();
        var taken = new Task<bool>(() => glXMakeContextCurrent(s_display, s_buffer, s_buffer, s_context) != 0);
        s_work.Add(taken);
        return taken.Result;
    }

    static bool Make(nint window)
    {
        int id, count, type = 0;
        if (glXQueryContext(s_display, window, ConfigId, &id) != 0) return false;
        int* wanted = stackalloc int[] { ConfigId, id, 0 }, size = stackalloc int[] { BufferWidth, 1, BufferHeight, 1, 0 };
        nint* configs = glXChooseFBConfig(s_display, XDefaultScreen(s_display), wanted, &count);
        if (configs == null) return false;
        nint config = configs[0];
        _ = XFree(configs);
        if (glXGetFBConfigAttrib(s_display, config, DrawableType, &type) != 0 || (type & CanBeBuffer) == 0) return false;
        s_context = glXCreateNewContext(s_display, config, RgbaType, window, 1);
        s_buffer = glXCreatePbuffer(s_display, config, size);
        return s_context != 0 && s_buffer != 0;
    }

    static void Work()
    {
        foreach (var task in s_work.GetConsumingEnumerable()) task.RunSynchronously();
        _ = glXMakeContextCurrent(s_display, 0, 0, 0);
    }

    /// <summary>Must be called before the window closes.</summary>
    public static void Close()
    {
        if (s_thread == null) return;
        s_ready = false;
        s_work.CompleteAdding();
        s_thread.Join();
        s_thread = null;
        glXDestroyContext(s_display, s_context);
        glXDestroyPbuffer(s_display, s_buffer);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int NoteRefusal(nint display, nint error)
    {
        s_refused = true;
        return 0;
    }

    [LibraryImport(Library)] private static partial nint glXGetCurrentDisplay();
    [LibraryImport(Library)] private static partial nint glXGetCurrentContext();
    [LibraryImport(Library)] private static partial int glXQueryContext(nint display, nint context, int what, int* value);
    [LibraryImport(Library)] private static partial nint* glXChooseFBConfig(nint display, int screen, int* wanted, int* count);
    [LibraryImport(Library)] private static partial int glXGetFBConfigAttrib(nint display, nint config, int what, int* value);
    [LibraryImport(Library)] private static partial nint glXCreateNewContext(nint display, nint config, int type, nint shared, int direct);
    [LibraryImport(Library)] private static partial nint glXCreatePbuffer(nint display, nint config, int* attributes);
    [LibraryImport(Library)] private static partial int glXMakeContextCurrent(nint display, nint draw, nint read, nint context);
    [LibraryImport(Library)] private static partial void glXDestroyContext(nint display, nint context);
    [LibraryImport(Library)] private static partial void glXDestroyPbuffer(nint display, nint buffer);
    [LibraryImport(Library)] private static partial void glGenTextures(int count, uint* textures);
    [LibraryImport(Library)] private static partial void glDeleteTextures(int count, uint* textures);
    [LibraryImport(Library)] private static partial void glBindTexture(uint target, uint texture);
    [LibraryImport(Library)] private static partial void glTexStorage2D(uint target, int levels, uint format, int width, int height);
    [LibraryImport(Library)] private static partial uint glGetError();
    [LibraryImport(Library)] private static partial void glFinish();
    [LibraryImport("libX11.so.6")] private static partial nint XSetErrorHandler(nint handler);
    [LibraryImport("libX11.so.6")] private static partial int XSync(nint display, int discard);
    [LibraryImport("libX11.so.6")] private static partial int XDefaultScreen(nint display);
    [LibraryImport("libX11.so.6")] private static partial int XFree(void* what);
}
