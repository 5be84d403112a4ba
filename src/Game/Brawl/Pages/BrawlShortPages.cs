// The pages in this file are shown by the brawl view for two seconds or a little longer.

/// <summary>
/// A page with a few large words over the street. They fade when a choice or the champion's page opens. After a defeat they stay until the ranking
/// covers them.
/// </summary>
public abstract class BrawlWordUI(string opens, string leaves) : BaseUI
{
    /// <summary>Frames that the words stay when the champion's page opens, because its avatar must be dressed first.</summary>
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

    /// <summary>Says whether this round is a quarter-final, a semi-final or the final.</summary>
    public MultipleTextLabel m_Stage = null!;

    /// <summary>The player's own portrait. The portraits of the other players are its copies.</summary>
    public BrawlRoundFace m_Face = null!;

    /// <summary>The cup above the last two players. Shown in the final only.</summary>
    public SceneObject m_Prize = null!;

    readonly List<BrawlRoundFace> m_Faces = [];

    /// <summary>The words and portraits disappear when the search for the opponent opens over this page.</summary>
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

    /// <summary>
    /// Shows the portraits of all players, in the final only of the last two. They are sorted, so that a player keeps his place from round to round,
    /// even when he is out.
    /// </summary>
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

    /// <summary>
    /// Places for a honeycomb of three, two and three portraits. It suggests no pairs, because the server pairs the players only later.
    /// </summary>
    static Vector2 PlaceOf(int face) =>
        new Vector2(206, 184) * (face switch { < 3 => new(face - 1, 1), < 5 => new(face - 3.5f, 0), _ => new Vector2(face - 6, -1) });

    /// <summary>Hides the gun and the buttons while this page covers them, so that they don't show again before the fight.</summary>
    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        WorldRoot.Instance.FightWorld?.BattleView.HandleViewAction(new BattleViewActionBrawlHideWP());
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("BrawlRoundStartUIClose");
}

/// <summary>The portrait of one of the players who began the brawl, cracked and dark when that player is out.</summary>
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

/// <summary>The page after a round that was won, lost or drawn. Each of the three has a template of its own.</summary>
public sealed class BrawlWinLoseUI() : BrawlWordUI("Open", "Close")
{
    /// <summary>Where the words stand. After a won final they are higher, so that they don't cover the crowd in the street.</summary>
    static readonly Vector2 s_aboveCrowd = new(0, 445), s_inStreet = new(0, 150);

    public string m_UIName = "";

    /// <summary>The stripe with the words. This stripe, m_Round, m_Final and m_Cup are only on the page of a won round.</summary>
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

    /// <summary>Leaves out the event for the guides, because none of them waits for this page.</summary>
    protected override void DidOpen(object?[] param) { }
}
