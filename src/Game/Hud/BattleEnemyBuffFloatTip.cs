/// <summary>Shows tips about the opponent's buffs and reloads: up to three, the newest on top, each kind only once.</summary>
public sealed class BattleEnemyBuffFloatTip : Component
{
    public SceneObject m_TipClass = null!;

    /// <summary>The places of the tips. The first one is for the newest tip.</summary>
    public List<UiRect> m_Poses = [];

    /// <summary>The tips, newest first.</summary>
    readonly List<BattleEnemyBuffLabel> m_Tips = [];

    /// <summary>How many tips are seen.</summary>
    public int Count => m_Tips.Count(static tip => !tip.free);

    protected override void OnEnable() => m_TipClass.SetActive(false);

    protected override void OnDisable()
    {
        foreach (var tip in m_Tips) tip.Object.SetActive(false);
        foreach (var tip in m_Tips) tip.free = true;
    }

    public void HideAll()
    {
        foreach (var tip in m_Tips) tip.Hide();
    }

    public void ShowTip(BattleBuffId id)
    {
        if (App.GameConfigManager.GetConfigValue<TblFightBuff>(((int)id).ToString()) is not { } data || m_Tips.Exists(tip => tip.Shows(data))) return;
        var tip = GetFreeTip();
        tip.Object.SetActive(true);
        tip.SetData(data);
        tip.Transform.Position = m_Poses[0].Position;
        tip.Transform.LocalScale = Vector3.One;
        tip.PlayState("Show");
        for (int i = 1; i < m_Tips.Count; i++)
            if (i < m_Poses.Count) m_Tips[i].MoveDown(m_Poses[i]);
            else m_Tips[i].Hide();
    }

    BattleEnemyBuffLabel GetFreeTip()
    {
        var tip = m_Tips.Find(t => t.free);
        if (tip != null) m_Tips.Remove(tip);
        else tip = SceneObject.Instantiate(m_TipClass, m_TipClass.Transform.Parent).GetComponent<BattleEnemyBuffLabel>()!;
        m_Tips.Insert(0, tip);
        return tip;
    }
}

public sealed class BattleEnemyBuffLabel : Component
{
    const int ReloadStatus = 5200011;

    public Label m_Label = null!;
    public Image m_Icon = null!;

    /// <summary>The colours for good and for bad buffs of the opponent, each at the top and at the bottom of the letters.</summary>
    public Color m_PositiveColor, m_PositiveColorBottom, m_NegativeColor, m_NegativeColorBottom;

    /// <summary>Whether the tip is hidden and may be used again.</summary>
    [NonSerialized] public bool free;
    bool m_InHiding;
    int m_Shown;
    Tween? m_Move;

    CanvasGroup Group => Object.GetOrAddComponent<CanvasGroup>();

    public bool Shows(TblFightBuff data) => !free && !m_InHiding && m_Shown == data.logicId;

    public void SetData(TblFightBuff data)
    {
        free = m_InHiding = false;
        m_Shown = data.logicId;
        Group.Alpha = 1;
        if (data.logicId == ReloadStatus) SetText("enemy_reload", good: true);
        else if (data.subType == BattlePropSubType.NegativeBuff) SetText("enemy_buff_702", good: false);
        else if (data.subType == BattlePropSubType.PositiveBuff) SetText("enemy_buff_701", good: true);
        m_Icon.Sprite = App.GameResManager.GetInstSprite($"{Assets.Root}Textures/Buffer/icon_{data.logicId}.png");
        App.TimeManager.OnceTimer(2, Hide);
    }

    void SetText(string key, bool good)
    {
        m_Label.SetKey(key);
        m_Label.Color = good ? m_PositiveColor : m_NegativeColor;
        m_Label.BottomColor = good ? m_PositiveColorBottom : m_NegativeColorBottom;
    }

    public void Hide()
    {
        if (m_InHiding || IsDestroyed) return;
        m_InHiding = true;
        StopAnimator();
        Group.FadeTo(0, 0.25f).SetEase(Ease.OutSine).OnComplete(() =>
        {
            free = true;
            Object.SetActive(false);
        });
    }

    public void MoveDown(UiRect pos)
    {
        if (m_InHiding) return;
        StopAnimator();
        m_Move?.Kill();
        m_Move = new Sequence().Append(Transform.MoveLocalTo(pos.LocalPosition, 0.25f)).Join(Transform.ScaleTo(pos.LocalScale, 0.25f)).SetEase(Ease.OutSine);
    }

    void StopAnimator()
    {
        if (GetComponent<Animator>() is { } animator) animator.Enabled = false;
    }
}
