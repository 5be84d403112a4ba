// Pages that the brawl view shows for two seconds each.

/// <summary>A word over the street. It makes way for what comes in there; the ranks cover that of a defeat.</summary>
public abstract class BrawlWordUI(string opens, string leaves) : BaseUI
{
    /// <summary>He has to dress first.</summary>
    const int FramesUntilChampion = 2;

    Promise? m_Leaves;

    protected override void OnEnable() => this.Hear("Gb:OpenPageStart", args =>
    {
        if (args[0] is BrawlPages.Choice) Leave();
        else if (args[0] is BrawlPages.Champion) App.TimeManager.OnceFrame(FramesUntilChampion, Leave);
    });

    void Leave() => m_Leaves = AwaitPlayAnimation(leaves);

    protected override Promise WillOpen(object?[] param)
    {
        m_Leaves = null;
        return AwaitPlayAnimation(opens);
    }

    protected override Promise WillClose(object?[] param) => m_Leaves ?? AwaitPlayAnimation(leaves);
}

public sealed class BrawlStartUI() : BrawlWordUI("BrawlStartUIOpen", "BrawlStartUIClose");

public sealed class BrawlRoundStartUI : BaseUI
{
    public MultipleTextLabel m_TxtRound = null!;

    /// <summary>How far it is to the victory.</summary>
    public MultipleTextLabel m_Stage = null!;

    /// <summary>The player's own; the others are its copies.</summary>
    public BrawlRoundFace m_Face = null!;

    /// <summary>In the final it stands above the two who are left.</summary>
    public SceneObject m_Prize = null!;

    readonly List<BrawlRoundFace> m_Faces = [];

    /// <summary>It makes way for the search, which comes in over it.</summary>
    protected override void OnEnable() => this.Hear("Gb:OpenPageStart", args =>
    {
        if (args[0] is BrawlPages.Matching) this.PlayState("BrawlRoundStartUIClose");
    });

    protected override Promise WillOpen(object?[] param)
    {
        var info = App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo;
        m_TxtRound.SetText(App.LocalizeManager.GetText("brawl_round_title", info.round + 1));
        m_Stage.SetText(App.LocalizeManager.GetText(
            (info.memberMax >> info.round) switch { <= 2 => "brawl_round_final", <= 4 => "brawl_round_semifinal", _ => "brawl_round_quarterfinal" }));
        bool isFinal = App.ModelManager.GetModel<BrawlModel>().IsFinal;
        m_Prize.SetActive(isFinal);
        ShowFaces(info.memberAvatars ?? [], isFinal ? [] : info.outAvatars ?? [], isFinal);
        return AwaitPlayAnimation("BrawlRoundStartUIOpen");
    }

    /// <summary>Everybody keeps his place from round to round, whether he is still in or not.</summary>
    void ShowFaces(List<int> left, List<int> beaten, bool isFinal)
    {
        var others = left.Select(face => (face, isOut: false)).Concat(beaten.Select(face => (face, isOut: true))).OrderBy(one => one.face).ToList();
        if (m_Faces.Count == 0) m_Faces.Add(m_Face);
        while (m_Faces.Count <= others.Count) m_Faces.Add(SceneObject.Instantiate(m_Face.Object, m_Face.Transform.Parent).GetComponent<BrawlRoundFace>()!);
        m_Face.Show(App.GameDataManager.GetInfo<UserInfo>().ServerInfo.avatar, isOwn: true, isOut: false);
        for (int i = 0; i < m_Faces.Count; i++)
        {
            var place = (UiRect)m_Faces[i].Transform;
            place.AnchoredPosition = isFinal ? new(i == 0 ? -150 : 150, -170) : PlaceOf(i);
            place.LocalScale = new(isFinal ? 1.3f : 1);
            m_Faces[i].Object.SetActive(i <= others.Count);
            if (i > 0 && i <= others.Count) m_Faces[i].Show(others[i - 1].face, isOwn: false, others[i - 1].isOut);
        }
    }

    /// <summary>A honeycomb of three, two and three: nobody stands opposite another, since who meets whom is drawn only afterwards.</summary>
    static Vector2 PlaceOf(int face) =>
        new Vector2(206, 184) * (face switch { < 3 => new(face - 1, 1), < 5 => new(face - 3.5f, 0), _ => new Vector2(face - 6, -1) });

    /// <summary>Gun and buttons go unseen, so that nothing of them shows until the fight.</summary>
    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        WorldRoot.Instance.FightWorld?.BattleView.HandleViewAction(new BattleViewActionBrawlHideWP());
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("BrawlRoundStartUIClose");
}

/// <summary>One of those who have begun the brawl; cracked and dark when he is out.</summary>
public sealed class BrawlRoundFace : Component
{
    public Image m_Plate = null!, m_Front = null!, m_Head = null!;
    public SceneObject m_Crack = null!;
    public Sprite? m_OwnPlate, m_OtherPlate;
    public Color m_OutColor;

    public void Show(int avatar, bool isOwn, bool isOut)
    {
        m_Plate.Sprite = isOwn ? m_OwnPlate : m_OtherPlate;
        m_Head.SetHead(avatar);
        m_Plate.Color = m_Front.Color = m_Head.Color = isOut ? m_OutColor : Color.White;
        m_Crack.SetActive(isOut);
    }
}

/// <summary>Round won, lost or drawn: three templates.</summary>
public sealed class BrawlWinLoseUI() : BrawlWordUI("Open", "Close")
{
    /// <summary>Clear of the crowd that watches the final.</summary>
    static readonly Vector2 s_aboveCrowd = new(0, 445), s_inStreet = new(0, 150);

    public string m_UIName = "";

    /// <summary>Of a victory; the last one brings the cup.</summary>
    public UiRect? m_Band;
    public SceneObject? m_Round, m_Final, m_Cup;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        if (m_Band == null) return;
        bool isChampion = !App.ModelManager.GetModel<BrawlModel>().IsInBrawlOnServer;
        m_Band.AnchoredPosition = isChampion ? s_aboveCrowd : s_inStreet;
        m_Round!.SetActive(!isChampion);
        m_Final!.SetActive(isChampion);
        m_Cup!.SetActive(isChampion);
        m_Cup.Transform.LocalScale = Vector3.Zero;
        m_Cup.Transform.ScaleTo(1, 0.25f).SetDelay(0.3f).SetEase(Ease.OutBack);
    }

    /// <summary>No hint waits for these.</summary>
    protected override void DidOpen(object?[] param) { }
}
