namespace Engine;

/// <summary>
/// Runs tweens, pauses and callbacks one after another or together. An ease or a speed of the sequence changes the timing of everything in it.
/// </summary>
public sealed partial class Sequence() : Tween(0, Ease.Linear)
{
    sealed record Item(float Start, Tween? Tween, Action? Callback)
    {
        public bool Done { get; set; }
    }

    readonly List<Item> _items = [];
    float _lastStart, _at;
    int _loop;

    public Sequence Append(Tween tween) => Insert(Length, tween);

    /// <summary>The tween starts together with the tween or pause that was added last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    public Sequence Insert(float atSeconds, Tween tween)
    {
        Tweens.Remove(tween);
        _lastStart = atSeconds;
        Length = MathF.Max(Length, atSeconds + tween.TotalLength);
        return Add(new(atSeconds, tween, null));
    }

    public Sequence AppendInterval(float seconds)
    {
        _lastStart = Length;
        Length += seconds;
        return this;
    }

    public Sequence AppendCallback(Action callback) => Add(new(Length, null, callback));

    /// <summary>Sorts the items by their start times, so that one long frame runs them in the same order as many short ones.</summary>
    Sequence Add(Item item)
    {
        int at = _items.Count;
        while (at > 0 && _items[at - 1].Start > item.Start) at--;
        _items.Insert(at, item);
        return this;
    }

    private protected override void Show(float t, int loop, bool withCallbacks)
    {
        if (loop != _loop)
        {
            if (loop > _loop) Forward(Length, withCallbacks);
            _loop = loop;
            _at = 0;
            foreach (var item in _items) item.Done = false;
        }
        float to = t * Length;
        if (to < _at) Back(to);
        else Forward(to, withCallbacks);
        _at = to;
    }

    void Forward(float to, bool withCallbacks)
    {
        for (int i = 0; i < _items.Count; i++)
        {
            var item = _items[i];
            if (item.Start > to) return;
            if (item.Done || withCallbacks && !IsActive) continue;
            item.Done = item.Tween == null || to >= item.Start + item.Tween.TotalLength;
            if (item.Tween != null) item.Tween.MoveWithin(to - item.Start, withCallbacks);
            else if (withCallbacks) Host.Guard(item.Callback!);
        }
    }

    void Back(float to)
    {
        for (int i = _items.Count - 1; i >= 0; i--)
        {
            var item = _items[i];
            if (item.Tween == null || item.Start > _at || item.Start + item.Tween.TotalLength < to) continue;
            item.Done = false;
            item.Tween.MoveWithin(MathF.Max(to - item.Start, 0), withCallbacks: false);
        }
    }
}
