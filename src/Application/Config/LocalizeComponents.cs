/// <summary>Base of components that show something in the player's language and change it with the language.</summary>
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

/// <summary>Gives its label the font of the player's language, and the text of its key if it has one.</summary>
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

/// <summary>Gives its label a text, in the font and size that the language table names for it.</summary>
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
