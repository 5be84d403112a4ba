using System.Globalization;

/// <summary>Collects the experience for guns and equipment that flies into the lobby, and lets a strip show one gain after the other.</summary>
public sealed class EquipExpGotListener : Component
{
    /// <summary>Milliseconds in which all icons of a gain land. Only the first icon is handled, because the whole gain is read then.</summary>
    const int Batch = 3000;

    public EquipExpGotUI m_ExpUI = null!;

    public MainUIBackPopQueue m_Stage = null!;

    readonly Queue<Gain> m_gainList = [];
    readonly Dictionary<int, int> m_BeforeChangeExps = [];
    long m_ActiveTime;

    /// <summary>How much experience of each kind the player had before the gains that aren't shown yet.</summary>
    public IReadOnlyDictionary<int, int> BeforeChangeExps => m_BeforeChangeExps;

    protected override void OnEnable()
    {
        this.Hear("Mainui:IconFlyed", OnExpGot);
        this.Hear("MainUI:ToggleOut", Drop);
        this.Hear("MainUI:PushSideView", Drop);   // forgets the gains, because the player may have spent them on the side page
    }

    void OnExpGot(object?[] args)
    {
        long now = App.TimeManager.HttpLocalMilliTimeStamp;
        if (now - m_ActiveTime < Batch) return;
        m_ActiveTime = now;
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        foreach (var (item, count) in assets.CurrentGainInfo.ServerInfo?.resourceList ?? [])
        {
            if (!GameEnum.IsEquipExpItem(item) || EquipExpGotUI.ReceiverOf(item) == null) continue;
            m_BeforeChangeExps.TryAdd(item, assets.GetOwnCount(item) - count);
            m_gainList.Enqueue(new(item.ToString(CultureInfo.InvariantCulture), count));
        }
        m_Stage.Ask(Tell);
    }

    void Drop(object?[] args)
    {
        m_gainList.Clear();
        m_BeforeChangeExps.Clear();
        m_ExpUI.Object.SetActive(false);
    }

    public Promise? Tell()
    {
        if (m_gainList.Count > 0 && App.GuideManager.IsGuiding) return m_Stage.AskLater(Tell);
        if (!m_gainList.TryDequeue(out var gain)) return null;
        m_ExpUI.Object.SetActive(true);
        var told = m_ExpUI.Play(gain, this);
        if (m_gainList.Count == 0) m_BeforeChangeExps.Clear();
        else m_BeforeChangeExps[int.Parse(gain.id, CultureInfo.InvariantCulture)] += gain.count;
        return told.Then(() => Tell() ?? PromiseUtil.Resolved());
    }
}
