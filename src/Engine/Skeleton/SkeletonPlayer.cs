using System.Numerics;

namespace Engine;

/// <summary>A figure's pose, skin and running movements; drawn in the world (SkeletonRenderer) or on a canvas (SkeletonGraphic).</summary>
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

    /// <summary>The end of every loop.</summary>
    public event Action<TrackEntry>? Completed;

    /// <summary>Another movement has taken its place, or its track was cleared.</summary>
    public event Action<TrackEntry>? Ended;

    /// <summary>An event of the movement, such as "walk_step".</summary>
    public event Action<TrackEntry, string>? EventRaised;

    public event Action? MeshUpdated;

    /// <summary>At once, in place of what plays and waits. Null, and a line in the log, when the figure has no such movement.</summary>
    public TrackEntry? Play(int track, string animation, bool loop)
    {
        var entry = Make(track, animation, loop);
        if (entry != null) Track(track).Play(entry, _happened);
        return entry;
    }

    /// <summary>Behind what plays or is queued; behind a looping one at the end of its loop. The delay is counted from there.</summary>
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

    /// <summary>Moves on, poses the figure and then raises what happened; 0 seconds only pose.</summary>
    public void Advance(float seconds) => Advance(seconds, Vector2.Zero);

    /// <param name="carried">How far the whole figure has moved meanwhile, in its own units.</param>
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

    /// <summary>After a change of clothes or place: what swings begins anew, so far.</summary>
    public void MeasureSprings(float scale) => _springs.Measure(scale);

    /// <summary>Each slot shows the picture of its own name again, until a movement names another.</summary>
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
            Animation = animation, Track = track, Loop = loop, Length = movement.Length, Movement = movement,
        };
        Log.Error($"{Data.Name} has no movement {animation}");
        return null;
    }
}
