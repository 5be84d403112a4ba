using System.Globalization;

/// <summary>
/// The badge of a step of the season's ladder: the level's picture, the medal's number and, where the badge is the page's main thing, decoration.
/// </summary>
public class RankIcon : Component
{
    const string Pictures = Assets.Root + "Textures/ReputationUIIcon/HZ_icon_big_";

    public Image? m_IconImg, m_IconImg2, m_IconNum;
    public Label? m_PowerTxt, m_MaxTxt;

    /// <summary>Parts of the badge that are hidden while another page lies over the badge's page.</summary>
    public List<SceneObject> m_NotTopCloseList = [];
    public bool m_ResetImageSize = true;

    BaseUI? m_ParentUI;
    bool m_NeedEffect;

    /// <param name="effect">Whether the badge has its moving decoration.</param>
    /// <param name="power">The player's strength, or -1 to hide it.</param>
    public void SetData(string serverId, bool effect, bool showNum, int power)
    {
        var level = App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(serverId)!;
        bool isTop = App.GameConfigExt.IsMaxPrestigeLevel(level);
        m_IconImg?.SetPicture($"{Pictures}{level.level}.png", m_ResetImageSize);
        m_IconImg2?.SetPicture($"{Pictures}{level.level}.png", m_ResetImageSize);
        bool hasMedal = showNum && !isTop;
        m_IconNum?.Object.SetActive(hasMedal);
        if (hasMedal) m_IconNum?.SetPicture($"{Pictures}medal_{level.medal}.png", m_ResetImageSize);
        m_PowerTxt?.Object.SetActive(power != -1);
        if (m_PowerTxt != null) m_PowerTxt.Text = power.ToString(CultureInfo.InvariantCulture);

        m_NeedEffect = effect;
        if (effect) GetComponent<Animator>()?.Play("RankIconBth_idle");
        else HideDecoration();
        m_MaxTxt?.Object.SetActive(isTop);
    }

    void HideDecoration()
    {
        foreach (var below in Transform.Children)
            if (below.Object != m_IconImg?.Object && below.Object != m_IconNum?.Object && below.Object != m_PowerTxt?.Object)
                below.Object.SetActive(false);
    }

    /// <summary>Sets the scales of the badge and of the medal on it. They don't depend on each other.</summary>
    public void SetScale(Vector3 iconScale, Vector3 iconNumScale)
    {
        Transform.LocalScale = iconScale;
        if (m_IconNum != null) m_IconNum.Transform.LocalScale = new(iconNumScale.X / iconScale.X, iconNumScale.Y / iconScale.Y, 1);
    }

    public void OpenPageNotices(object?[] param)
    {
        if (IsOther(param, "OpenPageNotices")) OpenOtherUI();
    }

    public void ClosePageNotices(object?[] param)
    {
        if (IsOther(param, "ClosePageNotices")) CloseOtherUI();
    }

    bool IsOther(object?[] param, string notice)
    {
        if (param.Length == 0) return false;
        for (var above = Transform; m_ParentUI == null && above != null; above = above.Parent)
            if (above.Parent != null) m_ParentUI = above.Object.GetComponent<BaseUI>();
        if (m_ParentUI == null) return false;
        string page = m_ParentUI.GetType().ToString();
        LogUtil.Instance?.Log(notice + " baseUI.GetType().ToString():", page, "uiName:", param[0]);
        return page != param[0] as string;
    }

    public void OpenOtherUI() => ShowDecoration(false);

    public void CloseOtherUI() => ShowDecoration(true);

    void ShowDecoration(bool show)
    {
        if (m_NeedEffect)
            foreach (var one in m_NotTopCloseList) one.SetActive(show);
    }
}
