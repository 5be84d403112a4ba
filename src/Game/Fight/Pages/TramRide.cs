/// <summary>Chooses the passengers and the adverts in the tram of the loading page, so that each ride differs from the one before.</summary>
public sealed class TramRide : Component
{
    /// <summary>How far both seats are from the middle, in widths of the picture.</summary>
    const float Seat = 0.2867f;

    public UiRect m_Lady = null!, m_Reader = null!, m_Listener = null!, m_Angler = null!;
    public List<SceneObject> m_Adverts = [];

    /// <summary>An orange that has fallen out of the lady's net. It's there only when she rides along.</summary>
    public SceneObject m_Orange = null!;

    /// <summary>The cat sleeps, except when the angler rides along: what he has caught keeps it awake.</summary>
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

    /// <summary>
    /// The number of the player's duels so far. One more on the way to the shooting range, so that this ride differs from the one to the next duel.
    /// </summary>
    static int Number => (App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo?.pvpCnt ?? 0)
        + (WorldRoot.Instance?.FightWorld?.BattleType == BattleType.kPvE ? 1 : 0);
}
