using System.Collections.Concurrent;
using System.Diagnostics;

namespace Engine;

/// <summary>This part lets other threads paint the pixels, and copies them to the GPU.</summary>
sealed partial class LateTexture
{
    /// <summary>
    /// How long each frame may copy textures to the GPU: those that weren't needed yet, and those that were missing when the frame was drawn.
    /// </summary>
    static readonly TimeSpan s_share = TimeSpan.FromMilliseconds(2), s_shareOfMissed = TimeSpan.FromMilliseconds(5);

    static readonly ConcurrentQueue<LateTexture> s_made = new();

    /// <summary>Textures that were missing when this frame was drawn.</summary>
    static readonly HashSet<LateTexture> s_missed = [];

    static int s_coming, s_painting;

    /// <summary>
    /// Whether some of the requested textures aren't on the GPU yet. Always false in runs with fixed steps: to look the same each time, they wait for
    /// a texture when they draw it.
    /// </summary>
    public static bool AreComing => Host.Current.Options.Step == 0 && (s_coming > 0 || !s_made.IsEmpty);

    /// <summary>
    /// Waits until all requested textures are painted. Called before a bundle is closed, because a texture that can't be read any more would stay
    /// grey.
    /// </summary>
    public static void Finish() => SpinWait.SpinUntil(() => s_coming == 0 && s_painting == 0);

    static Task<T> PaintAside<T>(Func<T> paint)
    {
        Interlocked.Increment(ref s_painting);
        return Task.Run(() =>
        {
            try { return paint(); }
            finally { Interlocked.Decrement(ref s_painting); }
        });
    }

    /// <summary>Copies some of the painted textures to the GPU. Called once a frame.</summary>
    public static void LoadSome()
    {
        long begun = Stopwatch.GetTimestamp();
        foreach (var missed in s_missed)
            while (missed._coming is { IsCompleted: true } && Stopwatch.GetElapsedTime(begun) < s_shareOfMissed && missed.LoadMore()) { }
        s_missed.Clear();
        while (s_made.TryPeek(out var next) && next._coming is not { IsCompleted: false } && Stopwatch.GetElapsedTime(begun) < s_share)
            if (!next.LoadMore()) s_made.TryDequeue(out _);
    }

    private protected override void BeforeUse()
    {
        if (!Host.Current.HasWindow || IsDestroyed) return;
        Come();
        while (LoadMore()) { }
    }

    /// <summary>Copies the next piece to the GPU, and waits for the pixels if necessary. Returns false when nothing is left to do.</summary>
    bool LoadMore()
    {
        if (_coming is not { } coming) return false;
        var upload = coming.GetAwaiter().GetResult();
        if (!IsDestroyed && upload.Next()) return true;
        if (IsDestroyed) upload.Dispose();
        else Handle = upload.Take();
        lock (_lock) _coming = null;
        return false;
    }

    Task<Upload> Come()
    {
        lock (_lock)
        {
            if (_coming != null) return _coming;
            Interlocked.Increment(ref s_coming);
            return _coming = Task.Run(PaintForGpu);
        }
    }

    async Task<Upload> PaintForGpu()
    {
        try
        {
            var upload = new Upload(PaintWithCopies(), Width, Height, HasSmallerCopies);
            await upload.DoAside();
            s_made.Enqueue(this);
            return upload;
        }
        finally
        {
            Interlocked.Decrement(ref s_coming);
        }
    }

    PixelMemory PaintWithCopies()
    {
        var memory = new PixelMemory((HasSmallerCopies ? Qoi.LengthWithCopies(Width, Height) : Width * Height) * 4);
        Paint(memory.Span[..(Width * Height * 4)]);
        if (HasPixels) NoteShape(new(memory.Span, Width, Height));
        else Filled = new(memory.Span, Width, Height);
        if (HasSmallerCopies) Qoi.AddSmallerCopies(memory.Span, Width, Height);
        return memory;
    }
}
