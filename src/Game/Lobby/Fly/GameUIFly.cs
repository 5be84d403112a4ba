/// <summary>One flight of an item's icons from where it was gained to its place in the lobby.</summary>
public sealed partial class GameUIFly
{
    const float Pulse = 1.25f, PulseTime = 0.2f;

    readonly List<SceneObject> m_FlyIcons = [];
    Transform m_Layer = null!;
    IReadOnlyList<UiRect> m_Targets = [];
    UiRect m_FlyTarget = null!, m_OriginNode = null!;

    /// <summary>A pulsing copy of the lobby's icon to which the items fly.</summary>
    SceneObject? m_TargetImage;
    Vector3 m_TargetScale;
    Action<UiRect>? m_OnComplete;
    Action? m_OnComplete1;
    GameUIFlyParams m_FlyParams = null!;
    int m_Amount, m_Total, m_AppearCount, m_ArrivedCount, m_ExactAmount;
    bool m_IsUnseen;

    public bool Flying { get; private set; }

    /// <summary>Whether the player sees the flight, or after it the new sum in the bar over the page.</summary>
    public bool IsSeen => !IsFree && !m_IsUnseen;

    public int ItemId { get; private set; }

    /// <summary>The amount that still flies. It's 0 as soon as the first icon has landed, because the lobby then counts the whole amount.</summary>
    public int OnTheWay => Flying && m_ArrivedCount == 0 ? m_Amount : 0;

    public void UpdateFlyLayer(Transform layer, IReadOnlyList<UiRect> targets)
    {
        m_Layer = layer;
        m_Targets = targets;
        if (m_TargetImage.Alive()) SceneObject.Destroy(m_TargetImage);
        m_TargetImage = null;
    }

    public void Play(int itemId, UiRect startNode, int amount, Action<UiRect>? onComplete, Action? onComplete1, GameUIFlyParams? flyParams,
        int exactAmount, Image? leavesAs)
    {
        ItemId = itemId;
        (m_Amount, m_AppearCount, m_ArrivedCount, m_ExactAmount) = (amount, 0, 0, exactAmount);
        m_Total = Math.Min(amount, FlyTargets.MostIcons(itemId));
        (m_OriginNode, m_OnComplete, m_OnComplete1) = (startNode, onComplete, onComplete1);
        Flying = true;
        m_IsUnseen = App.GameUIManager.isUIShow(FightPages.LobbyMatch);
        int index = FlyTargets.IndexOf(itemId);
        bool resource = FlyTargets.IsResource(itemId);
        m_FlyParams = flyParams ?? GameUIFlyParams.Default(resource);
        if (amount < 1 || !startNode.Object.ActiveInHierarchy || index < 0 || index >= m_Targets.Count)
        {
            AllEnd();
            return;
        }
        if (!m_IsUnseen) App.GameUIManager.EnableLayerTouchMask();
        m_FlyTarget = m_Targets[index];
        var leaving = leavesAs is { Enabled: true } && !FlyTargets.Rains(itemId) ? leavesAs : null;
        PlaySounds(leaving == null ? m_FlyParams.appearTime : BreathTime);
        SceneObject.Destroy(m_TargetImage);
        m_TargetImage = null;
        bool isLocked = m_FlyTarget.Object.GetComponentInParent<LevelUnlockTarget>() is { Unlock: false };   // a locked target's copy would look open
        if (!isLocked && !FlyTargets.AnswersItself(index)) PlaceTargetImage();
        if (FlyTargets.HasBar(index) && !m_IsUnseen) LiftBar();
        if (leaving != null) Leave(leaving);
        else Fly(PictureOf(index), resource);
    }

    Sprite? PictureOf(int index)
    {
        var targetPicture = m_FlyTarget.Object.GetComponent<Image>()?.Sprite;
        return FlyTargets.UsesTargetPicture(index) ? targetPicture
            : App.GameResManager.GetInstSprite(GameEnum.GetItemIconPathS(GameEnum.GetIconId(ItemId))) ?? targetPicture;
    }

    void PlaceTargetImage()
    {
        m_TargetImage = SceneObject.Instantiate(m_FlyTarget.Object, m_Layer);
        m_TargetImage.Transform.Position = m_FlyTarget.Position;
        m_TargetImage.Transform.LocalScale = m_TargetScale = m_FlyTarget.WorldScale / m_Layer.WorldScale;
        // Some targets are transparent, because the lobby has a moving icon in the same place. The copy must be visible.
        if (m_TargetImage.GetComponent<Image>() is { } image) (image.PointerTarget, image.Color) = (false, Color.White);
        m_TargetImage.SetActive(false);
    }

    void Fly(Sprite? picture, bool resource)
    {
        for (int i = 0; i < m_Total; i++)
        {
            var icon = Icon(i, picture, m_OriginNode.Position + m_FlyParams.appearOffset, Vector3.One);
            if (resource) AppearTween(i, icon);
            else AppearTweenProp(i, icon);
        }
    }

    void Leave(Image picture)
    {
        var scale = picture.Rect.WorldScale / m_Layer.WorldScale;
        for (int i = 0; i < m_Total; i++)
        {
            var icon = Icon(i, picture.Sprite, picture.Rect.Position, scale);
            icon.LocalScale = scale * (picture.Rect.Width / icon.Width);   // the page may show the picture larger or smaller
            LeaveTween(i, icon);
        }
    }

    UiRect Icon(int i, Sprite? picture, Vector3 place, Vector3 scale)
    {
        while (m_FlyIcons.Count <= i) m_FlyIcons.Add(new SceneObject("FlyIcon", m_Layer, ui: true));
        var icon = m_FlyIcons[i];
        icon.SetActive(true);
        var image = icon.GetOrAddComponent<Image>();
        (image.Sprite, image.Color, image.PointerTarget, image.Enabled) = (picture, Color.White, false, !m_IsUnseen);
        image.SetNativeSize();
        icon.Transform.SetParent(m_Layer, keepWorld: false);
        icon.Transform.LocalScale = scale;
        icon.Transform.Position = place;
        return icon.Rect;
    }

    /// <summary>Hides the flight when the player starts a fight. The gain still arrives and is counted.</summary>
    public void Hide()
    {
        m_IsUnseen = true;
        foreach (var icon in m_FlyIcons) icon.GetComponent<Image>()!.Enabled = false;
        m_TargetImage.OrNull()?.SetActive(false);
        LowerBar();
    }

    void MoveEnd()
    {
        if (m_TargetImage.Alive() && !m_IsUnseen)
        {
            m_TargetImage.SetActive(true);
            m_TargetImage.Transform.SetAsLastSibling();
            Tween.KillAll(m_TargetImage.Transform);
            m_TargetImage.Transform.LocalScale = m_TargetScale * Pulse;
            m_TargetImage.Transform.ScaleTo(m_TargetScale, PulseTime);
        }
        if (++m_ArrivedCount == 1) Announce("Mainui:IconFlyed");
        if (m_ArrivedCount == m_Total) AllEnd();
    }

    void AllEnd()
    {
        Flying = false;
        LowerBarWhenRead();
        var (from, landed) = (m_OriginNode, m_OnComplete);
        (m_Targets, m_FlyTarget, m_OriginNode, m_OnComplete) = ([], null!, null!, null);   // so that no destroyed lobby stays in memory
        landed?.Invoke(from);
        foreach (var icon in m_FlyIcons) icon.SetActive(false);
        m_OnComplete1?.Invoke();
        var pulsing = m_TargetImage;
        App.TimeManager.OnceTimer(0.4f, () => pulsing.OrNull()?.SetActive(false));
    }

    void Announce(string eventName) => App.EventManager.Fire(eventName, ItemId, m_ExactAmount);
}
