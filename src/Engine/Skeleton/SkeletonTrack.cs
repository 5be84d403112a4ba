namespace Engine;

/// <summary>Plays the movements of one track, one after another.</summary>
sealed class SkeletonTrack
{
    const int MostMixed = 3;

    readonly Queue<TrackEntry> _queue = new();
    readonly BoneKeys[][] _spare;
    bool _fresh, _completed;

    public SkeletonTrack(int bones)
    {
        _spare = new BoneKeys[MostMixed][];
        for (int i = 0; i < MostMixed; i++) _spare[i] = new BoneKeys[bones];
    }

    public TrackEntry? Current { get; private set; }

    public void Play(TrackEntry entry, List<SkeletonEvent> happened)
    {
        _queue.Clear();
        Begin(entry, happened);
    }

    public void Queue(TrackEntry entry) => _queue.Enqueue(entry);

    public void Clear(List<SkeletonEvent> happened)
    {
        _queue.Clear();
        if (Current != null) happened.Add(new(SkeletonEventKind.Ended, Current));
        Current = null;
    }

    void Begin(TrackEntry entry, List<SkeletonEvent> happened)
    {
        if (Current != null) happened.Add(new(SkeletonEventKind.Ended, Current));
        entry.From = Current;
        Current = entry;
        (_fresh, _completed) = (true, false);
    }

    public void Advance(float seconds, List<SkeletonEvent> happened)
    {
        if (Current == null && _queue.Count > 0) Begin(_queue.Dequeue(), happened);
        if (Current == null) return;
        if (Current.Time > Time.LongRun && _queue.Count == 0) Current.Time = Current.TimeInLoop;
        float before = Current.Time;
        Current.Time += seconds * Current.Speed;
        Current.Mixed += seconds;
        for (var from = Current.From; from != null; from = from.From) from.Time += seconds * from.Speed;
        Collect(Current, before, happened);
        if (!_queue.TryPeek(out var next)) return;
        next.Room ??= EndAfter(Current, before);
        float over = (Current.Time - next.Room.Value) / MathF.Max(Current.Speed, 1e-6f) - next.Delay;
        if (over < 0) return;
        Begin(_queue.Dequeue(), happened);
        if (over > 0) Advance(MathF.Min(over, seconds), happened);
    }

    /// <summary>The time at which the movement, or its current loop, ends.</summary>
    static float EndAfter(TrackEntry entry, float time) =>
        entry.Loop && entry.Length > 0 ? entry.Length * MathF.Max(1, MathF.Ceiling(time / entry.Length)) : entry.Length;

    /// <summary>Collects the events since the time <paramref name="before"/>, and the end of the movement or of each of its loops.</summary>
    void Collect(TrackEntry entry, float before, List<SkeletonEvent> happened)
    {
        float length = entry.Length;
        bool first = _fresh;
        _fresh = false;
        int begun = entry.Loop && length > 0 ? (int)(before / length) : 0, last = entry.Loop && length > 0 ? (int)(entry.Time / length) : 0;
        for (int loop = begun; loop <= last; loop++)
        {
            foreach (var (time, name) in entry.Movement.Events)
            {
                float at = time + loop * length;
                if ((at > before || first && at == before) && at <= entry.Time) happened.Add(new(SkeletonEventKind.Event, entry, name));
            }
            bool ends = entry.Loop ? loop < last : entry.Time >= length && !_completed;
            if (!ends) continue;
            _completed = true;
            happened.Add(new(SkeletonEventKind.Completed, entry));
        }
    }

    public void Apply(BoneKeys[] bones, SlotLook[] slots)
    {
        if (Current == null) return;
        Apply(Current, bones, 0);
        Current.Movement.Apply(slots, Current.TimeInLoop);
    }

    /// <summary>Blends the keyed values of this movement with those of the movements that it replaces.</summary>
    void Apply(TrackEntry entry, BoneKeys[] bones, int depth)
    {
        if (entry.From == null || entry.Mixed >= entry.MixSeconds || depth == MostMixed)
        {
            entry.From = null;
            entry.Movement.Apply(bones, entry.TimeInLoop);
            return;
        }
        var old = _spare[depth];
        bones.CopyTo(old, 0);
        Apply(entry.From, old, depth + 1);
        // A movement whose values are added, such as a recoil, isn't faded in, because a short one would be over before that. Only the old movement
        // fades out.
        bool adds = entry.Movement.Add;
        if (!adds) entry.Movement.Apply(bones, entry.TimeInLoop);
        float part = entry.Mixed / entry.MixSeconds;
        for (int i = 0; i < bones.Length; i++) bones[i] = BoneKeys.Mix(old[i], bones[i], part);
        if (adds) entry.Movement.Apply(bones, entry.TimeInLoop);
    }
}

enum SkeletonEventKind { Event, Completed, Ended }

readonly record struct SkeletonEvent(SkeletonEventKind Kind, TrackEntry Entry, string Name = "");
