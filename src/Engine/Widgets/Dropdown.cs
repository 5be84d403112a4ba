namespace Engine;

/// <summary>A button that opens a list of choices below itself.</summary>
public sealed partial class Dropdown : Selectable, IPointerClick
{
    [Saved] int _value;
    SceneObject? _list;

    public List<string> Options = [];
    public Label Caption = null!;
    public Signal<int> ValueChanged { get; } = new();

    public int Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
            bool changed = value != _value;
            _value = value;
            ShowCaption();
            if (changed) ValueChanged.Raise(value);
        }
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (_list.Alive()) Close();
        else if (CanBeUsed) Open();
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        ShowCaption();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    void ShowCaption()
    {
        if (Caption.Alive()) Caption.Text = _value < Options.Count ? Options[_value] : "";
    }

    /// <summary>The list becomes the last child of the canvas, so that it lies over everything else.</summary>
    void Open()
    {
        _list = new SceneObject("Options", Transform, ui: true);
        _list.Rect.Pivot = new(0.5f, 1);
        _list.Rect.LocalPosition = new(Rect.Area.Center.X, Rect.Area.Y, 0);
        _list.Rect.SizeDelta = new(Rect.Width, Rect.Height * Options.Count);
        for (int i = 0; i < Options.Count; i++) AddRow(i);
        if (Object.GetComponentInParent<Canvas>() is { } canvas) _list.Transform.SetParent(canvas.Transform);
    }

    void AddRow(int index)
    {
        var row = new SceneObject($"Option{index}", _list!.Transform, ui: true);
        row.Rect.SizeDelta = new(Rect.Width, Rect.Height);
        row.Rect.LocalPosition = new(0, -(index + 0.5f) * Rect.Height, 0);
        row.AddComponent<Image>().Color = Color.Parse(index == _value ? "#6D6BB0" : "#4B448E");
        var label = SceneObject.Instantiate(Caption, row.Transform);
        label.Text = Options[index];
        label.PointerTarget = false;
        row.AddComponent<Button>().Click.Add(() =>
        {
            Close();
            Value = index;
        });
    }

    void Close()
    {
        if (_list.Alive()) SceneObject.Destroy(_list);
        _list = null;
    }
}
