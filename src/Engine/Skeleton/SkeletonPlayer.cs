using System.Numerics;

namespace Engine;

/// <summary>A figure's pose, skin and running movements. SkeletonRenderer draws the figure in the world, SkeletonGraphic on a canvas.</summary>
public sealed partial class SkeletonPlayer
{
    readonly List<SkeletonTrack> _tracks = [];
    readonly List<SkeletonEvent> _happened = [], _raising = [];
    readonly BoneKeys[] _bones;
    readonly SlotLook[] _slots;
    readonly SkeletonPose _pose;
    readonly SkeletonSprings _springs;

    public SkeletonPlayer(SkeletonData data)
    {
        Data = data;
        _pose = new(data);
        _springs = new(data);
        _bones = new BoneKeys[data.Bones.Length];
        _slots = new SlotLook[data.Slots.Length];
        Update();
    }

    public SkeletonData Data { get; }

    public float TimeScale { get; set; } = 1;

    /// <summary>Fires when a movement, or one of its loops, has come to its end.</summary>
    public event Action<TrackEntry>? Completed;

    /// <summary>Fires for a movement that was replaced by another one, or whose track was cleared.</summary>
    public event Action<TrackEntry>? Ended;

    /// <summary>Fires for each event that a movement has, such as "walk_step".</summary>
    public event Action<TrackEntry, string>? EventRaised;

    public event Action? MeshUpdated;

    /// <summary>
    /// Plays a movement at once, instead of the running and the queued ones of its track. Returns null and logs an error if the figure doesn't have
    /// it.
    /// </summary>
    public TrackEntry? Play(int track, string animation, bool loop)
    {
        var entry = Make(track, animation, loop);
        if (entry != null) Track(track).Play(entry, _happened);
        return entry;
    }

    /// <summary>
    /// Plays a movement after the running and the queued ones of its track. If the one before it loops, its current loop is played to the end. The
    /// delay in seconds is counted from that end.
    /// </summary>
    public TrackEntry? Queue(int track, string animation, bool loop, float delay = 0)
    {
        var entry = Make(track, animation, loop);
        if (entry == null) return null;
        entry.Delay = delay;
        Track(track).Queue(entry);
        return entry;
    }

    public TrackEntry? Current(int track) => track < _tracks.Count ? _tracks[track].Current : null;

    public void ClearTrack(int track)
    {
        if (track < _tracks.Count) _tracks[track].Clear(_happened);
    }

    public void ClearTracks()
    {
        foreach (var track in _tracks) track.Clear(_happened);
    }

    /// <summary>Advances the movements, poses the figure, and then raises the events. With 0 seconds the movements stand still.</summary>
    public void Advance(float seconds) => Advance(seconds, Vector2.Zero);

    /// <param name="carried">How far the whole figure has moved since the last call, in its own units.</param>
    internal void Advance(float seconds, Vector2 carried)
    {
        _springs.Advance(_pose.World, seconds * TimeScale, carried);
        foreach (var track in _tracks) track.Advance(seconds * TimeScale, _happened);
        Update();
        if (_happened.Count == 0 || _raising.Count > 0) return;
        _raising.AddRange(_happened);
        _happened.Clear();
        foreach (var e in _raising) Raise(e);
        _raising.Clear();
    }

    void Raise(in SkeletonEvent e)
    {
        try
        {
            if (e.Kind == SkeletonEventKind.Event) EventRaised?.Invoke(e.Entry, e.Name);
            else (e.Kind == SkeletonEventKind.Completed ? Completed : Ended)?.Invoke(e.Entry);
        }
        catch (Exception x) { Log.Error($"{e.Kind} of {e.Entry.Animation}", x); }
    }

    /// <summary>Call this after a change of clothes or place, which must not make hair and tails swing.</summary>
    /// <param name="scale">How far hair and tails swing; 0 holds them still.</param>
    public void MeasureSprings(float scale) => _springs.Measure(scale);

    /// <summary>Lets each slot show the picture that has the slot's name, until a movement names another one.</summary>
    public void ResetSlots()
    {
        for (int i = 0; i < _slots.Length; i++) _slots[i] = new() { Picture = Data.Slots[i].Name, Colour = Vector4.One };
    }

    void Update()
    {
        _pose.Reset(_bones);
        ResetSlots();
        foreach (var track in _tracks) track.Apply(_bones, _slots);
        _pose.Place(_bones, _springs.Angles);
        if (MeshUpdated != null) Host.Guard(MeshUpdated);
    }

    SkeletonTrack Track(int index)
    {
        while (_tracks.Count <= index) _tracks.Add(new(_bones.Length));
        return _tracks[index];
    }

    TrackEntry? Make(int track, string animation, bool loop)
    {
        if (Data.Find(animation) is { } movement) return new()
        {
            Animation = animation, Track = track, Loop = loop, Movement = movement,
        };
        Log.Error($"{Data.Name} has no movement {animation}{Source.Guess(animation, Data.AnimationNames)}");
        return null;
    }
}
