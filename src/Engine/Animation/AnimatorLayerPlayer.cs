namespace Engine;

/// <summary>The state that one layer of an animator plays, the time in this state, and the state that was asked for next.</summary>
sealed class AnimatorLayerPlayer(AnimatorLayer data, int index, Animator animator, AnimatorParameters parameters, AnimatedValues values)
{
    const int MostChanges = 8;

    readonly Dictionary<AnimatorState, AnimatedTrack[]> _bound = [];
    AnimatorState _state = AnimatorState.Rest;
    AnimatedTrack[] _tracks = [];
    float _time, _blend, _blended;
    bool _fresh, _settled;
    (AnimatorState State, float Time, float Blend)? _asked;

    public AnimatorLayer Data => data;
    public float Weight { get; } = data.Weight;
    public bool IsResting => _state.Name == AnimatorController.Empty;

    public StateInfo Info => new(_state.Name, _state.Tag, _state.Length, _state.Loop, SpeedNow,
        _state.Length > 0 ? _time / _state.Length : _time, index);

    float SpeedNow => _state.SpeedParameter.Length > 0 ? _state.Speed * parameters.GetFloat(_state.SpeedParameter) : _state.Speed;

    public void Start()
    {
        _asked = null;
        Change(data.Find(data.Start) ?? AnimatorState.Rest, 0, 0, null);
    }

    public void Enter(string state, float normalizedTime, float blend)
    {
        var next = data.Find(state)!;
        _asked = (next, normalizedTime * next.Length, blend);
    }

    public void Advance(float seconds, List<Happening> happened)
    {
        if (_asked is { } asked)
        {
            _asked = null;
            Change(asked.State, asked.Time, asked.Blend, happened);
        }
        else Follow(!_state.Loop && _time >= _state.Length, happened);

        float left = seconds;
        for (int i = 0; i < MostChanges && MoveOn(ref left, happened); i++) { }
        Write(seconds);
    }

    /// <summary>
    /// Advances the state. Returns true when it has ended and another state follows. <paramref name="seconds"/> is then the time left for that state,
    /// 0 after a transition.
    /// </summary>
    bool MoveOn(ref float seconds, List<Happening> happened)
    {
        if (_state is { Loop: true, Length: > 0 } && _time > Time.LongRun) _time %= _state.Length;
        float speed = SpeedNow, before = _time;
        _time += seconds * speed;
        CollectEvents(before, happened);
        if (_state.Loop)
            return _state.Length > 0 && (int)(_time / _state.Length) > (int)(before / _state.Length) && Follow(true, happened, ref seconds);
        // With 0 seconds no state ends, because code that has just played a state must first be able to listen for its end.
        if (seconds <= 0 || _time < _state.Length || IsResting) return false;
        float over = speed > 0 ? (_time - _state.Length) / speed : 0;
        if (Follow(true, happened, ref over))
        {
            seconds = over;
            return true;
        }
        if (_state.Next.Length > 0)
        {
            Finish();
            Change(data.Find(_state.Next) ?? AnimatorState.Rest, 0, 0, happened);
            seconds = MathF.Min(over, seconds);
            return true;
        }
        if (_state.Hold) return false;
        Finish();
        Change(data.Find(AnimatorController.Empty)!, 0, 0, happened);
        return false;
    }

    bool Follow(bool atEnd, List<Happening> happened, ref float seconds)
    {
        if (!Follow(atEnd, happened)) return false;
        seconds = 0;
        return true;
    }

    /// <summary>Takes the first transition whose conditions hold.</summary>
    bool Follow(bool atEnd, List<Happening> happened)
    {
        foreach (var t in data.Transitions)
        {
            if (t.AtEnd && !atEnd || t.From.Count > 0 && !t.From.Contains(_state.Name) || !parameters.Hold(t.Conditions)) continue;
            // Only a trigger can begin the running state anew. Other conditions would still be true afterwards, and it would begin again and again.
            if (t.To == _state.Name && !t.Conditions.Exists(static c => c.Kind == ConditionKind.Trigger)) continue;
            parameters.UseUp(t.Conditions);
            if (atEnd) Finish();
            Change(data.Find(t.To) ?? AnimatorState.Rest, 0, t.Blend, happened);
            return true;
        }
        return false;
    }

    /// <summary>Goes to another state. If <paramref name="happened"/> is null, nothing is reported.</summary>
    void Change(AnimatorState next, float time, float blend, List<Happening>? happened)
    {
        if (happened != null && !IsResting) happened.Add(new(HappeningKind.Exit, Info));
        bool rested = IsResting;
        (_state, _time, _blend, _blended) = (next, time, blend, 0);
        (_fresh, _settled) = (true, false);
        if (!_bound.TryGetValue(next, out var tracks))
            _bound[next] = tracks = [.. next.Tracks.Select(t => values.Bind(animator, t)).OfType<AnimatedTrack>()];
        _tracks = tracks;
        if (blend > 0) foreach (var track in _tracks) track.StartBlend();
        if (happened == null) return;
        if (!IsResting) happened.Add(new(HappeningKind.Entry, Info));
        else if (!rested) happened.Add(new(HappeningKind.Rest, Info));
    }

    /// <summary>Writes the state's last pose before another state takes over, because the time may have jumped past it.</summary>
    void Finish()
    {
        if (!_settled) Show(_state.Length, 1);
    }

    void Write(float seconds)
    {
        if (_settled) return;
        _blended += seconds;
        bool blending = _blended < _blend;
        float at = !_state.Loop ? MathF.Min(_time, _state.Length) : _state.Length > 0 ? _time % _state.Length : 0;
        Show(at, blending ? _blended / _blend : 1);
        _settled = !blending && !_state.Loop && _time >= _state.Length && Weight >= 1;
    }

    void Show(float at, float blend)
    {
        foreach (var track in _tracks) track.Show(at, blend, Weight);
    }

    /// <summary>
    /// Collects the events after the old time and up to the new one, for each loop. In a state that has just begun, events at the old time count,
    /// too.
    /// </summary>
    void CollectEvents(float before, List<Happening> happened)
    {
        bool first = _fresh;
        _fresh = false;
        if (_state.Events.Count == 0) return;
        int loops = _state.Loop && _state.Length > 0 ? (int)(_time / _state.Length) : 0;
        for (int loop = _state.Loop && _state.Length > 0 ? (int)(before / _state.Length) : 0; loop <= loops; loop++)
            foreach (var e in _state.Events)
            {
                float at = e.At + loop * _state.Length;
                if ((at > before || first && at == before) && at <= _time) happened.Add(new(HappeningKind.Event, default, e));
            }
    }

    /// <summary>
    /// Leaves the running state when the animator stops. A state that would have ended by itself is reported, because code may wait for its end.
    /// </summary>
    public void Abandon(List<Happening> happened)
    {
        if (_asked is { } asked) Change(asked.State, asked.Time, 0, happened);
        if (!IsResting && !_state.Loop && !_state.Hold) happened.Add(new(HappeningKind.Exit, Info));
        (_asked, _state, _tracks) = (null, AnimatorState.Rest, []);
    }
}
