/// <summary>Shows the player's buffs as a column of icons. When one disappears, the others close the gap.</summary>
public sealed class BattleBuffBar : Component
{
    /// <summary>The icon that is copied. Its place is that of the first icon, and its height is the distance to the next one.</summary>
    public SceneObject m_IconClass = null!;
    readonly List<BattleBuffIcon> m_IconList = [];

    public void Add(BattleBuffId id)
    {
        int index = GetActiveCount();
        var icon = GetFreeIcon();
        icon.Object.SetActive(true);
        (icon.Index, icon.Id) = (index, id);
        icon.Image.Sprite = App.GameResManager.GetInstSprite($"{Assets.Root}Textures/Buffer/icon_{(int)id}.png");
        icon.Transform.SetParent(Transform);
        icon.Transform.LocalScale = Vector3.One;
        icon.Rect.AnchoredPosition = new(0, HeightOf(index));
        PlayFadeIn(icon);
    }

    public void Remove(BattleBuffId id)
    {
        // A buff may come back while its old icon still fades, so the newest icon is taken.
        if (m_IconList.Where(i => i.Id == id && i.Object.ActiveSelf).MaxBy(i => i.Index) is not { } icon) return;
        App.AudioPlayer.PlaySound("duel_buff_off.ogg");
        PlayFadeOut(icon);
    }

    static void PlayFadeIn(BattleBuffIcon icon)
    {
        Tween.KillAll(icon.Image);
        icon.Image.Color = icon.Image.Color with { A = 0 };
        icon.Image.FadeTo(1, 0.5f);
    }

    void PlayFadeOut(BattleBuffIcon icon)
    {
        Tween.KillAll(icon.Image);
        icon.Image.FadeTo(0, 0.5f).OnComplete(() =>
        {
            icon.Object.SetActive(false);
            ReArrange();
        });
    }

    public void HideAll()
    {
        foreach (var icon in m_IconList) icon.Object.SetActive(false);
    }

    public int GetActiveCount() => m_IconList.Count(i => i.Object.ActiveSelf);

    BattleBuffIcon GetFreeIcon()
    {
        if (m_IconList.Find(i => !i.Object.ActiveSelf) is { } free) return free;
        var icon = SceneObject.Instantiate(m_IconClass, Transform).GetOrAddComponent<BattleBuffIcon>();
        m_IconList.Add(icon);
        return icon;
    }

    /// <summary>Closes the gaps between the shown icons, which keep their order.</summary>
    void ReArrange()
    {
        var shown = m_IconList.Where(i => i.Object.ActiveSelf).OrderBy(i => i.Index).ToList();
        for (int i = 0; i < shown.Count; i++) PlayMove(shown[i], i);
    }

    void PlayMove(BattleBuffIcon icon, int index)
    {
        icon.Index = index;
        icon.Tween?.Kill();
        icon.Tween = icon.Rect.AnchorTo(icon.Rect.AnchoredPosition with { Y = HeightOf(index) }, 0.3f).SetEase(Ease.OutSine);
    }

    float HeightOf(int index) => m_IconClass.Rect.AnchoredPosition.Y + m_IconClass.Rect.Height * index;
}

public sealed class BattleBuffIcon : Component
{
    [NonSerialized] public BattleBuffId Id;
    [NonSerialized] public int Index;
    [NonSerialized] public Tween? Tween;

    public Image Image => GetComponent<Image>()!;
}
