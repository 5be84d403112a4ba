/// <summary>Shows something of the current language and follows when the language changes.</summary>
public abstract class LocalizeComponent : Component
{
    public string m_Key = "";

    protected abstract void Refresh();

    protected void Follow()
    {
        Refresh();
        this.HearAlsoHidden("GE:LangUpdate", _ => Refresh());
    }

    protected Sprite? FindSprite() =>
        m_Key.Length == 0 ? null
            : App.GameResManager.GetInstSprite($"{Assets.Root}Sprites/Location/{App.LocalizeManager.Locate}/{m_Key}");
}

/// <summary>A label in the language's own font.</summary>
public sealed class LocalizeTMP : LocalizeComponent
{
    protected override void Awake() => Follow();

    protected override void Refresh()
    {
        var label = GetComponent<Label>()!;
        var texts = App.LocalizeManager;
        if (texts.TMPFont.Alive()) label.Font = texts.TMPFont;
        if (m_Key.Length > 0) label.Text = texts.GetText(m_Key) ?? "";
    }
}

/// <summary>A label with the font and size that its text asks for.</summary>
public sealed class LocalizeText : LocalizeComponent
{
    protected override void Start() => Follow();

    protected override void Refresh()
    {
        if (m_Key.Length > 0) TextUtil.SetText(GetComponent<Label>()!, m_Key);
    }
}

public sealed class LocalizeImage : LocalizeComponent
{
    protected override void Awake() => Follow();

    protected override void Refresh()
    {
        if (FindSprite() is { } sprite) GetComponent<Image>()!.Sprite = sprite;
    }
}

public sealed class LocalizeSprite : LocalizeComponent
{
    protected override void Start() => Follow();

    protected override void Refresh()
    {
        if (FindSprite() is { } sprite) GetComponent<SpriteRenderer>()!.Sprite = sprite;
    }
}
