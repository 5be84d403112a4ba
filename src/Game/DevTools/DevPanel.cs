using System.ComponentModel;
using System.Globalization;
using System.Reflection;
using Component = Engine.Component;

/// <summary>Opens and closes the testers' panel with F10.</summary>
public sealed class DevPanelKey : Component
{
    /// <summary>Makes F10 work for developers. Called when it's known whether the player is one.</summary>
    public static void Follow()
    {
        if (App.WhiteList) TvOptions.LoadFromLocal();
        App.Instance.Object.GetOrAddComponent<DevPanelKey>().Enabled = App.WhiteList;
    }

    protected override void Update()
    {
        if (!Input.KeyDown("F10")) return;
        if (App.GameUIManager.isUIShow(DevPanel.Path)) App.GameUIManager.PopPage(DevPanel.Path);
        else App.GameUIManager.PushPage(DevPanel.Path);
    }
}

/// <summary>
/// The page that lists the options and actions of <see cref="TvOptions"/> by category. A press changes an option or starts an action.
/// </summary>
public sealed class DevPanel : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/DevTools/DevPanel.prefab";

    /// <summary>The row that is copied for each option or action, and the heading that is copied for each category.</summary>
    public DevPanelRow m_Row = null!;
    public Label m_Heading = null!;

    bool m_IsBuilt;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        if (!m_IsBuilt) Build();
        foreach (var row in GetComponentsInChildren<DevPanelRow>(includeInactive: true)) row.Refresh();
    }

    void Build()
    {
        m_IsBuilt = true;
        var entries = typeof(TvOptions).GetMembers(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .ToLookup(member => member.GetCustomAttribute<CategoryAttribute>()?.Category);
        foreach (var (category, latin) in TvOptions.Categories)
        {
            var heading = SceneObject.Instantiate(m_Heading, m_Heading.Transform.Parent);
            heading.Object.SetActive(true);
            heading.Text = TestWords.Legible(category, latin);
            foreach (var entry in entries[category].OrderBy(entry => entry.IsDefined(typeof(FirstAttribute)) ? 0 : 1))
            {
                var row = SceneObject.Instantiate(m_Row, m_Row.Transform.Parent);
                row.Object.SetActive(true);
                row.SetEntry(entry);
            }
        }
    }

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "BtnClose") App.GameUIManager.PopPage(Path);
    }

    protected override void BeforeClose(object?[] param)
    {
        Apply();
        base.BeforeClose(param);
    }

    /// <summary>
    /// Makes the choices in the rows take effect. Only called when the panel closes or an action starts, because a change of the server environment
    /// deletes all stored data.
    /// </summary>
    public void Apply()
    {
        foreach (var row in GetComponentsInChildren<DevPanelRow>(includeInactive: true)) row.Apply();
    }
}

public sealed class DevPanelRow : Component
{
    public Label m_Name = null!, m_Value = null!;

    /// <summary>The field for options that are texts or numbers.</summary>
    public InputField m_Input = null!;

    MemberInfo m_Entry = null!;
    object? m_Chosen;

    PropertyInfo? Option => m_Entry as PropertyInfo;

    bool IsWritten => Option is { CanWrite: true } option && (option.PropertyType == typeof(string) || option.PropertyType == typeof(int));

    public void SetEntry(MemberInfo entry)
    {
        m_Entry = entry;
        Object.Name = entry.Name; // so that scripts find the row
        m_Name.Text = $"{TestWords.Legible(entry.GetCustomAttribute<DisplayNameAttribute>()!.DisplayName, "")} {entry.Name}".Trim();
        GetComponent<Button>()!.Click.Add(Press);
        m_Input.EndEdit.Add(Write);
        Refresh();
    }

    public void Refresh()
    {
        if (m_Entry == null) return;
        string text = Convert.ToString(m_Chosen ?? Option?.GetValue(TvOptions.Current), CultureInfo.InvariantCulture) ?? "";
        m_Value.Object.SetActive(!IsWritten);
        m_Input.Object.SetActive(IsWritten);
        m_Value.Text = Option == null ? ">" : text;
        m_Input.Text = text;
    }

    void Press()
    {
        if (m_Entry is MethodInfo action)
        {
            Object.GetComponentInParent<DevPanel>()?.Apply();
            action.Invoke(TvOptions.Current, null);
        }
        else if (Option is { CanWrite: true, PropertyType: var type } option && !IsWritten)
        {
            object now = m_Chosen ?? option.GetValue(TvOptions.Current)!;
            if (now is bool on) option.SetValue(TvOptions.Current, !on);
            else if (type.IsEnum)
            {
                var choices = Enum.GetValues(type).Cast<object>().Where(choice => choice is not ServerEnvironment.kNone).ToArray();
                m_Chosen = choices[(Array.IndexOf(choices, now) + 1) % choices.Length];
            }
        }
        Refresh();
    }

    public void Apply()
    {
        if (m_Chosen is { } chosen) Option!.SetValue(TvOptions.Current, chosen);
        m_Chosen = null;
    }

    void Write(string text)
    {
        if (Option!.PropertyType == typeof(string)) Option.SetValue(TvOptions.Current, text);
        else if (int.TryParse(text, CultureInfo.InvariantCulture, out int number)) Option.SetValue(TvOptions.Current, number);
        Refresh();
    }
}
