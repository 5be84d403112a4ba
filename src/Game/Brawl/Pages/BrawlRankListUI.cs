using System.Globalization;

/// <summary>
/// The ranking on the result page of a brawl. Each player has a row from the start, and all rows are always visible: with little room their height
/// shrinks. Players who still fight stand at the top in no special order. When a place is decided, its row turns over.
/// </summary>
public sealed class BrawlRankListUI : Component
{
    const float GAP = 8;

    /// <summary>The first row; the others are its copies.</summary>
    public SceneObject m_ItemClass = null!;
    public UiRect m_Container = null!;

    readonly List<SceneObject> m_ItemPool = [];

    /// <summary>What the rows show, from top to bottom. Null until the ranking has appeared.</summary>
    List<BrawlRank>? m_Ranks;

    /// <summary>A row's height in the template, and its height now: less if many rows must fit.</summary>
    float m_FullHeight, m_RowHeight;

    protected override void Awake() => m_FullHeight = m_RowHeight = ((UiRect)m_ItemClass.Transform).Height;

    protected override void OnEnable()
    {
        m_Ranks = null;
        m_ItemClass.SetActive(false);
        foreach (var row in m_ItemPool) row.SetActive(false);
    }

    /// <param name="list">The players whose places are known, best first.</param>
    public void Expand(List<BrawlRank> list, List<BrawlRank> fighting)
    {
        m_Ranks = [];
        Show(list, fighting, BrawlRankItem.BetweenRows);
    }

    /// <summary>Called often. Does nothing while <paramref name="list"/> has no more places than before.</summary>
    public void RefreshListAgain(List<BrawlRank> list, List<BrawlRank> fighting)
    {
        if (m_Ranks == null || m_Ranks.Count(static one => one.rank != 0) == list.Count) return;
        Show(list, fighting, 0);
        App.AudioPlayer.PlaySound("brawl_rank_list.ogg");
    }

    void Show(List<BrawlRank> list, List<BrawlRank> fighting, float between)
    {
        var old = m_Ranks!;
        m_Ranks = [.. Arrange(fighting), .. list];
        MakeRows(m_Ranks.Count);
        // The last player in the brawl has nobody left to fight.
        string doing = fighting.Count == 1 ? "brawl_result_last" : "brawl_result_fighting";
        for (int i = 0; i < m_Ranks.Count; i++)
        {
            var row = m_ItemPool[i].GetComponent<BrawlRankItem>()!;
            row.m_Fighting.SetKey(doing);
            if (i >= old.Count || (old[i].uid, old[i].rank) != (m_Ranks[i].uid, m_Ranks[i].rank)) row.Flip(m_Ranks[i], i * between);
        }
    }

    /// <summary>
    /// Players who still fight keep their rows. A player whose row is needed for a decided place moves to a row that has become free.
    /// </summary>
    IEnumerable<BrawlRank> Arrange(List<BrawlRank> fighting)
    {
        var standing = m_Ranks!.Take(fighting.Count).Select(old => fighting.Find(one => one.uid == old.uid)).ToList();
        var moved = new Queue<BrawlRank>(fighting.Except(standing.OfType<BrawlRank>()));
        return Enumerable.Range(0, fighting.Count).Select(i => standing.ElementAtOrDefault(i) ?? moved.Dequeue());
    }

    void MakeRows(int count)
    {
        if (m_ItemPool.Count == 0) m_ItemPool.Add(m_ItemClass);
        while (m_ItemPool.Count < count) m_ItemPool.Add(SceneObject.Instantiate(m_ItemClass, m_Container));
        for (int i = 0; i < m_ItemPool.Count; i++) m_ItemPool[i].SetActive(i < count);
        PlaceRows();
    }

    void PlaceRows()
    {
        for (int i = 0; i < m_ItemPool.Count; i++)
        {
            m_ItemPool[i].GetComponent<BrawlRankItem>()!.SetHeight(m_RowHeight, m_FullHeight);
            ((UiRect)m_ItemPool[i].Transform).AnchoredPosition = new(0, m_RowHeight / 2 - (m_RowHeight + GAP) * (i + 1));
        }
    }

    protected override void LateUpdate()
    {
        if (m_Ranks is not { Count: > 0 }) return;
        float height = MathF.Min(m_FullHeight, (((UiRect)Transform).Height - GAP) / m_Ranks.Count - GAP);
        if (height == m_RowHeight) return;
        m_RowHeight = height;
        PlaceRows();
    }

    /// <summary>The height of the list with so many rows of full height.</summary>
    public float HeightOf(int amount) => GAP + (m_FullHeight + GAP) * amount;

    public void Hide() { }
}

public sealed class BrawlRankItem : Component
{
    const int FirstGun = 1001001;
    public const float BetweenRows = 0.05f;

    public Label m_Label = null!, m_Kill = null!;
    public Image m_Avatar = null!, m_Weapon = null!, m_bg = null!, m_Plate = null!;
    public Sprite? m_OtherBg, m_SelfBg, m_OtherPlate, m_SelfPlate;
    public Transform m_HeadPlace = null!, m_GunPlace = null!;

    /// <summary>The background of the champion's row.</summary>
    public SceneObject m_FirstBg = null!;

    /// <summary>Visible once the player's place is known. Until then <see cref="m_Fighting"/> is.</summary>
    public SceneObject m_Score = null!;
    public Label m_Fighting = null!;

    Animator Moves => GetComponent<Animator>()!;

    public static bool IsSelf(BrawlRank data) => data.uid == App.ModelManager.GetModel<PlatUserModel>().Uid;

    void SetData(BrawlRank data)
    {
        bool isSelf = IsSelf(data), isFirst = !isSelf && data.rank == 1;
        m_FirstBg.SetActive(isFirst);
        m_bg.Object.SetActive(!isFirst);
        m_bg.Sprite = isSelf ? m_SelfBg : m_OtherBg;
        m_Plate.Sprite = isSelf ? m_SelfPlate : m_OtherPlate;
        m_Avatar.SetHead(data.avatar);
        bool isFighting = data.rank == 0;
        m_Score.SetActive(!isFighting);
        m_Kill.Object.SetActive(!isFighting);
        m_Fighting.Object.SetActive(isFighting);
        m_Label.Text = isFighting ? data.name : $"{data.rank.ToString(CultureInfo.InvariantCulture)}. {data.name}";
        if (isFighting) return;
        m_Weapon.SetPicture(GunPicture(data.weaponId, data.skin), nativeSize: true);
        m_Kill.Text = data.winCnt.ToString(CultureInfo.InvariantCulture);
    }

    /// <param name="skin">The look of the gun; 0 when it's unknown.</param>
    public static string GunPicture(int weaponId, int skin)
    {
        int shown = skin != 0 ? skin : weaponId != 0 ? weaponId : FirstGun;
        return $"{Assets.Root}Textures/BattleResultUI/CJ_wuqi_{shown.ToString(CultureInfo.InvariantCulture)}.png";
    }

    /// <summary>Sets the row's height. Portrait and gun shrink with the row, but its texts keep their size.</summary>
    public void SetHeight(float height, float full)
    {
        var row = (UiRect)Transform;
        row.SizeDelta = row.SizeDelta with { Y = height };
        m_HeadPlace.LocalScale = m_GunPlace.LocalScale = new(height / full);
    }

    void Hide()
    {
        GetComponent<ItemLabelConverge>()!.Disable();
        Moves.Enabled = false;
        Object.GetOrAddComponent<CanvasGroup>().Alpha = 0;
    }

    public void Flip(BrawlRank data, float delay)
    {
        SetData(data);
        if (delay == 0)
        {
            DoFilp();
            return;
        }
        Hide();
        this.After(delay, DoFilp);
    }

    void DoFilp()
    {
        GetComponent<ItemLabelConverge>()!.Disable();
        Moves.Enabled = true;
        Moves.Play("Flip");
    }

    /// <summary>
    /// Lets the row's labels be drawn together with those of the other rows. Called by the row's animation after the row has stopped moving.
    /// </summary>
    public void ConvergeLabels()
    {
        Moves.Enabled = false;
        GetComponent<ItemLabelConverge>()!.Enable();
    }
}
