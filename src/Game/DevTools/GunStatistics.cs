using System.Globalization;

/// <summary>The results of one gun over many fights.</summary>
[Serializable]
public sealed class GunStatistics
{
    public string GunServerId = "";
    public int Times, WinTimes;

    /// <summary>The duration of all fights together, in seconds.</summary>
    public float TotalDt;
    public long TotalDamage;
    public int ShootTimes, ShootHitTimes, ShootHitHeadTimes;

    public void AddOther(GunStatistics b)
    {
        Times += b.Times;
        WinTimes += b.WinTimes;
        TotalDt += b.TotalDt;
        TotalDamage += b.TotalDamage;
        ShootTimes += b.ShootTimes;
        ShootHitTimes += b.ShootHitTimes;
        ShootHitHeadTimes += b.ShootHitHeadTimes;
    }

    public float WinRate() => Times < 1 ? 0 : WinTimes / (float)Times;

    public float HitRate() => ShootTimes < 1 ? 0 : ShootHitTimes / (float)ShootTimes;

    public float HitHeadRate() => ShootTimes < 1 ? 0 : ShootHitHeadTimes / (float)ShootTimes;
}

/// <summary>Keeps the statistics of all guns, separately for each player of this device.</summary>
public sealed class GunStatisticsModel : BaseModel
{
    public const string GunStatisticsKey = "GunStatistics.", GunStatisticsNameListKey = "GunStatistics.NameList";

    readonly Dictionary<string, GunStatistics> m_DicStatistics = [];
    readonly List<string> m_ListNames = [];

    public IReadOnlyList<string> Names => m_ListNames;

    public override void InitData()
    {
        if (UserStorage.GetString(GunStatisticsNameListKey) is { Length: > 0 } names) m_ListNames.AddRange(JsonMapper.ToObject<List<string>>(names));
        foreach (string name in m_ListNames.ToArray())
        {
            if (UserStorage.GetString(GunStatisticsKey + name) is { Length: > 0 } one)
                m_DicStatistics[name] = JsonMapper.ToObject<GunStatistics>(one);
            else m_ListNames.Remove(name);
        }
        m_ListNames.Sort(StringComparer.Ordinal);
    }

    public override void InfoChange(object?[] obj) { }

    public void AddOne(GunStatistics statistics)
    {
        string id = statistics.GunServerId;
        if (m_DicStatistics.TryGetValue(id, out var known)) known.AddOther(statistics);
        else
        {
            m_DicStatistics[id] = statistics;
            m_ListNames.Add(id);
            m_ListNames.Sort(StringComparer.Ordinal);
        }
        UserStorage.SetString(GunStatisticsNameListKey, JsonMapper.ToText(m_ListNames));
        UserStorage.SetString(GunStatisticsKey + id, JsonMapper.ToText(m_DicStatistics[id]));
    }

    public GunStatistics? GetOne(string name) => m_DicStatistics.GetValueOrDefault(name);

    public GunStatistics GetSum()
    {
        var sum = new GunStatistics();
        foreach (var one in m_DicStatistics.Values) sum.AddOther(one);
        return sum;
    }

    public void Clear()
    {
        foreach (string name in m_ListNames) UserStorage.DeleteKey(GunStatisticsKey + name);
        UserStorage.DeleteKey(GunStatisticsNameListKey);
        m_DicStatistics.Clear();
        m_ListNames.Clear();
    }
}

/// <summary>A row that shows the statistics of one gun.</summary>
public sealed class GunStatisticsCell : Component
{
    public Label m_TxtName = null!, m_TxtTimes = null!, m_TxtDt = null!, m_TxtShootTimes = null!, m_TxtHitHead = null!;

    public void Refresh(GunStatistics statistics, TblWeaponData? weapon)
    {
        if (weapon != null) m_TxtName.SetKey(weapon.name);
        m_TxtTimes.Text = $"{statistics.Times}\n({Percent(statistics.WinRate())})";
        m_TxtDt.Text = string.Create(CultureInfo.InvariantCulture,
            $"{statistics.TotalDt / statistics.Times:#0.0s}\n({statistics.TotalDamage / statistics.TotalDt:#0.0})");
        m_TxtShootTimes.Text = $"{statistics.ShootTimes}\n({Percent(statistics.HitRate())})";
        m_TxtHitHead.Text = Percent(statistics.HitHeadRate());
    }

    static string Percent(float part) => part.ToString("#0.0%", CultureInfo.InvariantCulture);
}
