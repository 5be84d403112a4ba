using System.Globalization;
using ResultGraph;

/// <summary>
/// One item on the graphs panel, with a bar that shows how much it did. Its animation calls <see cref="Roll"/>, which counts the value up.
/// </summary>
public class BattleResultGraphCell : Component
{
    const float m_PrgressMax = 925, m_PrgressWidth = 185, RollSeconds = 0.4f;

    const float Faint = 0.45f;

    /// <summary>The size for which the parts of a tile are laid out. Larger and smaller tiles are scaled.</summary>
    const float TileSize = 110;

    public Label m_TxtLv = null!, m_TxtValue = null!;

    /// <summary>Says that an empty slot is free, or at which level it opens.</summary>
    public Label m_TxtSays = null!;
    public Image m_IconGun = null!, m_IconProp = null!, m_Progress = null!;

    /// <summary>The bar's colour for each statistic. The first one is for statistics without a colour of their own.</summary>
    public Color[] m_ProgressColors = [];
    public bool m_IsLeft = true;
    public SceneObject m_ObjFinisher = null!;

    /// <summary>The card's background: golden if no other item did more, faint if this one did nothing.</summary>
    public AlterableImage m_Plate = null!;

    /// <summary>The portrait of the gun's owner. It takes the gun's place when the value is the owner's: what he took or healed.</summary>
    public Image m_ImgOwner = null!;

    /// <summary>Shows what an empty slot is for: a skill or a drone.</summary>
    public AlterableImage m_ImgKind = null!;

    CellData? m_CellData;
    Tween? m_RollValue, m_RollProgress, m_Come;

    QOAnimator Moves => GetComponent<QOAnimator>()!;

    string Side => m_IsLeft ? "L" : "R";

    public void Refresh(CellData data)
    {
        KillCurRoll();
        m_CellData = data;
        Moves.Play(data.isOwner ? "Owner" : "Item", 3);
        if (data.sid != -1)
        {
            Moves.Play("StateN", 1);
            RefreshStateN(data);
            return;
        }
        m_ImgKind.Alter(data.type == CellType.Prop ? 0 : 1);
        bool isLocked = data.unlockLevel != -1;
        Moves.Play(isLocked ? "StateD" : "StateE", 1);
        m_TxtSays.Text = isLocked ? App.LocalizeManager.GetText("result_graph_cell_desc2", data.unlockLevel)
            : App.LocalizeManager.GetText("result_graph_cell_desc1");
    }

    public void RefreshStateN(CellData data)
    {
        m_TxtLv.SetKey("user_level_txt", data.level);
        data.ShowIcon(m_IconGun, m_IconProp);
        if (data.isOwner) m_ImgOwner.SetHead(data.avatar);
        m_TxtValue.Text = "0";
        SetBar(0);
        m_Progress.Color = m_ProgressColors[(int)data.curSumType < m_ProgressColors.Length ? (int)data.curSumType : 0];
        m_Progress.GetComponent<AlterableImage>()?.Alter((int)data.curSumType);
        m_Plate.Alter(data.isMost ? 1 : 0);
        m_Plate.GetComponent<Image>()!.Color = Color.White with { A = data.curValue > 0 ? 1 : Faint };
        m_ObjFinisher.SetActive(data.showsLastBlow);
    }

    /// <summary>The place in the list where the cell stands, or to which it's moving.</summary>
    public Vector2 Spot { get; private set; }

    /// <summary>Shows the item as a card with its value.</summary>
    /// <param name="corner">The card's upper left corner, from the upper left corner of the list.</param>
    public void Place(Vector2 corner, Vector2 size)
    {
        Place(corner, size, 1);
        Moves.Play((size.Y >= 290 ? "Tall" : size.Y >= 200 ? "Big" : size.Y >= 100 ? "Low" : size.Y >= 80 ? "Flat" : "Thin") + Side, 2);
    }

    /// <summary>Shows the item as a small tile, because it did nothing.</summary>
    public void PlaceTile(Vector2 corner, float size)
    {
        Place(corner, new(TileSize), size / TileSize);
        Moves.Play("Tile", 2);
    }

    /// <summary>Shows an empty slot.</summary>
    public void PlaceEmpty(Vector2 corner, Vector2 size)
    {
        Place(corner, size, 1);
        Moves.Play("Tile", 2);
    }

    void Place(Vector2 corner, Vector2 size, float scale)
    {
        m_Come?.Kill();
        Spot = new(corner.X + size.X * scale / 2, -corner.Y - size.Y * scale / 2);
        Rect.SizeDelta = size;
        Rect.LocalScale = new(scale);
        Rect.AnchoredPosition = Spot;
    }

    /// <summary>Moves the cell from another place to its own.</summary>
    public void ComeFrom(Vector2 spot)
    {
        Rect.AnchoredPosition = spot;
        m_Come = Rect.AnchorTo(Spot, 0.25f).SetEase(Ease.OutQuad);
    }

    public void PlayOpen() => Moves.Play("Open" + Side);

    public void PlaySwitch() => Moves.Play("Switch" + Side);

    public void Roll()
    {
        KillCurRoll();
        if (m_CellData is not { sid: not -1, curValue: >= 1 and var value }) return;
        float shown = 0;
        m_RollValue = Tween.Value(() => shown, v => m_TxtValue.Text = Text((int)(shown = v)), value, RollSeconds);
        SetBar(0);
        m_RollProgress = Tween.Value(() => m_Progress.Rect.SizeDelta.X, SetBar, MathF.Min(1, value / MathF.Min(m_PrgressMax, m_CellData.mostValue)) * m_PrgressWidth, RollSeconds);
    }

    void SetBar(float width) => m_Progress.Rect.SizeDelta = new Vector2(width, m_Progress.Rect.SizeDelta.Y);

    public void KillCurRoll()
    {
        m_RollValue?.Kill();
        m_RollProgress?.Kill();
        m_RollValue = m_RollProgress = null;
    }

    protected override void OnDisable()
    {
        KillCurRoll();
        m_Come?.Kill();
        m_CellData = null;
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
