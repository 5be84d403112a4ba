using System.Numerics;

namespace Engine;

/// <summary>A scroll view for many rows, which has objects only for the visible ones.</summary>
public sealed partial class RecyclingScrollView : ScrollView
{
    readonly Dictionary<int, SceneObject> _shown = [];
    readonly Stack<SceneObject> _spare = [];
    readonly List<float> _starts = [];
    readonly Stack<int> _leaving = [];
    float _gap;
    Tween? _way;

    /// <summary>The content's position when the visible cells were last chosen.</summary>
    Vector2 _shownFor;

    /// <summary>The view's size when the rows were measured.</summary>
    Vector2 _measuredFor;

    public SceneObject Cell = null!;
    public float Spacing;

    /// <summary>
    /// If set, rows of equal size stand a little further apart when the view would end between two of them. The last visible row is then cut off,
    /// which shows the player that the list goes on.
    /// </summary>
    public bool ShowsNext;

    /// <summary>The number of cells side by side in a row.</summary>
    public int Columns = 1;

    /// <summary>If set, a vertical list has as many columns of at least this width as fit, and they share its whole width.</summary>
    public float LeastColumn;
    public Func<int> Count = () => 0;
    public Action<int, SceneObject> Fill = (_, _) => { };

    /// <summary>
    /// Returns a row's length in the direction of scrolling; the parameter is the index of the row's first cell. If null, all rows are as long as
    /// <see cref="Cell"/>.
    /// </summary>
    public Func<int, float>? SizeOf;
    public Action? BeginDrag;

    /// <summary>Fills the list anew at once: calls <see cref="Count"/>, <see cref="SizeOf"/> and <see cref="Fill"/> again.</summary>
    public void Reload(bool toStart = false)
    {
        if (Cell.Transform.Parent != null) Cell.SetActive(false);
        foreach (int index in _shown.Keys.ToArray()) Drop(index);
        Measure();
        if (toStart && Vertical) VerticalPosition = 1;
        else if (toStart) HorizontalPosition = 0;
        ShowCells();
    }

    /// <param name="toMiddle">Scrolls the row to the middle of the view instead of its start.</param>
    public void ScrollTo(int index, float seconds = 0, bool toMiddle = false)
    {
        if (_starts.Count < 2) return;
        int row = Math.Clamp(index / Columns, 0, _starts.Count - 2);
        float at = _starts[row];
        if (toMiddle) at -= (ViewLength - (_starts[row + 1] - _gap - at)) / 2;
        float to = Origin + Side * Math.Clamp(at, 0, MathF.Max(0, _starts[^1] - ViewLength));
        _way?.Kill();
        Velocity = Vector2.Zero;
        if (seconds <= 0)
        {
            MoveAlong(to);
            ShowCells();
            return;
        }
        _way = Tween.Value(() => Vertical ? Position.Y : Position.X, MoveAlong, to, seconds).SetEase(Ease.OutSine).SetLate();
        _way.Target = this;
    }

    /// <summary>Returns the object that shows this cell now, or null if the cell isn't visible.</summary>
    public SceneObject? CellAt(int index) => _shown.GetValueOrDefault(index);

    public override void OnBeginDrag(PointerEvent e)
    {
        _way?.Kill();
        base.OnBeginDrag(e);
        BeginDrag?.Invoke();
    }

    /// <summary>Shows other cells when the content has moved, no matter whether the player or other code has moved it.</summary>
    protected internal override void LateUpdate()
    {
        base.LateUpdate();
        if (_starts.Count == 0) return;
        if (_measuredFor != ViewSize) Refit();
        else if (_shownFor != Position) ShowCells();
    }

    /// <summary>Called when the view has got another size, because columns, gaps and even the number of cells may depend on it.</summary>
    void Refit()
    {
        Measure();
        foreach (var (index, cell) in _shown)
            if (cell.Alive() && index < Columns * (_starts.Count - 1)) Place(cell.Rect, index);
        ShowCells();
    }

    Vector2 ViewSize => new((Viewport ?? Rect).Width, (Viewport ?? Rect).Height);

    float ViewLength => Vertical ? ViewSize.Y : ViewSize.X;

    /// <summary>The direction in which the content moves when the player scrolls down or to the right.</summary>
    float Side => Vertical ? 1 : -1;

    /// <summary>The content's position when the first row stands at the view's start.</summary>
    float Origin => Vertical ? (Viewport ?? Rect).Area.Top - Content.Area.Top : (Viewport ?? Rect).Area.X - Content.Area.X;

    void MoveAlong(float to) => Position = Vertical ? Position with { Y = to } : Position with { X = to };

    void Measure()
    {
        _starts.Clear();
        _measuredFor = ViewSize;
        if (LeastColumn > 0)
        {
            Columns = Math.Max(1, (int)(ViewSize.X / LeastColumn));
            Cell.Rect.SetWidth(ViewSize.X / Columns);
        }
        int rows = (Count() + Columns - 1) / Columns;
        float at = 0, own = Vertical ? Cell.Rect.Height : Cell.Rect.Width;
        _gap = ShowsNext ? GapThatShowsNext(rows, own) : Spacing;
        for (int row = 0; row < rows; row++)
        {
            _starts.Add(at);
            at += (SizeOf?.Invoke(row * Columns) ?? own) + _gap;
        }
        _starts.Add(MathF.Max(0, at - _gap));
        if (Vertical) Content.SetHeight(_starts[^1]);
        else Content.SetWidth(_starts[^1]);
    }

    float GapThatShowsNext(int rows, float own)
    {
        float step = own + Spacing;
        if (rows * step - Spacing <= ViewLength) return Spacing;
        float whole = MathF.Floor((ViewLength - own / 2) / step);
        bool isCut = ViewLength - whole * step <= own * 0.8f;
        return whole < 1 || isCut ? Spacing : (ViewLength - own * 2 / 3) / whole - own;
    }

    void ShowCells()
    {
        _shownFor = Position;
        var (first, end) = InSight();
        foreach (int index in _shown.Keys)
            if (index < first || index >= end) _leaving.Push(index);
        while (_leaving.TryPop(out int index)) Drop(index);
        (first, end) = InSight();   // hiding a row may have run code that reloaded the list
        for (int index = first; index < Math.Min(Count(), end); index++)
            if (!_shown.ContainsKey(index)) Show(index);
    }

    /// <summary>Returns the first visible cell, and the first one behind the visible ones.</summary>
    (int First, int End) InSight()
    {
        float from = ((Vertical ? Position.Y : Position.X) - Origin) * Side, to = from + ViewLength;
        int first = 0, rows = _starts.Count - 1;
        while (first < rows - 1 && _starts[first + 1] <= from) first++;
        int last = first;
        while (last < rows && _starts[last] < to) last++;
        return (first * Columns, last * Columns);
    }

    void Show(int index)
    {
        var cell = _spare.TryPop(out var spare) && spare.Alive() ? spare : SceneObject.Instantiate(Cell, Content);
        _shown[index] = cell;
        cell.SetActive(true);
        Place(cell.Rect, index);
        Host.Guard(() => Fill(index, cell));
    }

    void Place(UiRect cell, int index)
    {
        if (LeastColumn > 0) cell.SetWidth(Cell.Rect.Width);
        var (area, content) = (cell.Area, Content.Area);
        float along = _starts[index / Columns], step = (Vertical ? area.Width : area.Height) + Spacing, all = Columns * step - Spacing;
        float across = index % Columns * step - all / 2;
        cell.LocalPosition = Vertical
            ? new(content.Center.X + across - area.X, content.Top - along - area.Top, 0)
            : new(content.X + along - area.X, content.Center.Y - across - area.Top, 0);
    }

    /// <summary>Hides the cell and keeps it for reuse, unless other code has moved it out of the list.</summary>
    void Drop(int index)
    {
        _shown.Remove(index, out var cell);
        if (!cell.Alive() || cell.Transform.Parent != Content) return;
        cell.SetActive(false);
        _spare.Push(cell);
    }
}
