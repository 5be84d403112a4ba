/// <summary>Who rides along, and past which adverts. No ride is like the one before.</summary>
public sealed class TramRide : Component
{
    /// <summary>Of both seats from the middle, in widths of the picture.</summary>
    const float Seat = 0.2867f;

    public UiRect m_Lady = null!, m_Reader = null!, m_Listener = null!, m_Angler = null!;
    public List<SceneObject> m_Adverts = [];

    /// <summary>Out of the lady's net.</summary>
    public SceneObject m_Orange = null!;

    /// <summary>What the angler has caught keeps it awake.</summary>
    public SceneObject m_Cat = null!, m_CatAwake = null!;

    protected override void OnEnable()
    {
        (UiRect Left, UiRect Right)[] pairs =
            [(m_Lady, m_Reader), (m_Listener, m_Angler), (m_Reader, m_Listener), (m_Angler, m_Lady), (m_Lady, m_Listener), (m_Reader, m_Angler)];
        int ride = Number;
        var (left, right) = pairs[ride % pairs.Length];
        foreach (var passenger in (ReadOnlySpan<UiRect>)[m_Lady, m_Reader, m_Listener, m_Angler])
        {
            passenger.Object.SetActive(passenger == left || passenger == right);
            float x = passenger == left ? -Seat : Seat;
            (passenger.AnchorMin, passenger.AnchorMax) = (new(x, 0), new(x + 1, 1));
        }
        for (int i = 0; i < m_Adverts.Count; i++) m_Adverts[i].SetActive(i == ride % m_Adverts.Count);
        m_Orange.SetActive(m_Lady.Object.ActiveSelf);
        m_CatAwake.SetActive(m_Angler.Object.ActiveSelf);
        m_Cat.SetActive(!m_CatAwake.ActiveSelf);
    }

    /// <summary>The duels so far; whoever goes to the range before the next one rides with others.</summary>
    static int Number => (App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo?.pvpCnt ?? 0)
        + (WorldRoot.Instance?.FightWorld?.BattleType == BattleType.kPvE ? 1 : 0);
}
