using System.Globalization;
using Engine;
using Kx;

/// <summary>The chosen gun; unfolded, all guns in a column above it. The owner decides when it folds.</summary>
public sealed class BattlePrepareChooseGun : Component
{
    const float AppearStep = 0.1f;

    public UiRect m_ChooseList = null!;

    /// <summary>The first cell; the others are its copies.</summary>
    public SceneObject m_ChooseCellTemplate = null!;
    public UiRect m_Bg = null!;
    public float m_ChooseCellSpaceV = 120, m_ChooseCellMoveDt = 0.15f;

    readonly List<BattlePrepareWeaponCell> m_Cells = [];
    readonly List<Tween> m_ChooseSequence = [];

    public string ChoosingSid { get; set; } = "";

    public Action<bool, BattlePrepareChooseGun>? OnToggleChooseCallback { get; set; }

    public bool IsChoosing { get; private set; }

    public void SetChoosing(bool isChoosing)
    {
        IsChoosing = isChoosing;
        InitList();
        foreach (var tween in m_ChooseSequence) tween.Kill();
        m_ChooseSequence.Clear();
        if (isChoosing) PlayListShow();
        else PlayListHide();
        m_Bg.Object.SetActive(isChoosing);
        m_Bg.SizeDelta = m_Bg.SizeDelta with { Y = (m_Cells.Count - 1) * m_ChooseCellSpaceV + 10 };
    }

    void InitList()
    {
        if (m_Cells.Count == 0)
            foreach (var gun in App.GameConfigManager.GetConfigObjList<TblWeaponData>().OrderBy(gun => gun.index))
            {
                var cell = (m_Cells.Count == 0 ? m_ChooseCellTemplate : SceneObject.Instantiate(m_ChooseCellTemplate, m_ChooseList)).GetComponent<BattlePrepareWeaponCell>()!;
                cell.WeaponConf = gun;
                cell.GetComponent<QOButton>()!.StateCallback += OnOpenChoose;
                m_Cells.Add(cell);
            }
        foreach (var cell in m_Cells) cell.Refresh(App.ModelManager.GetModel<EquipModel>().GetOne(cell.WeaponConf.serverId)?.equipLevel ?? 1, cell.WeaponConf.serverId == ChoosingSid);
    }

    void PlayListShow()
    {
        App.AudioPlayer.PlaySound("duel_prepare_gun.ogg");
        foreach (var (i, cell) in m_Cells.Index())
        {
            cell.Object.SetActive(i == 0);
            cell.Rect.AnchoredPosition = cell.Rect.AnchoredPosition with { Y = i * m_ChooseCellSpaceV };
            if (i > 0) m_ChooseSequence.Add(new Sequence().AppendInterval(i * AppearStep).AppendCallback(() => cell.Object.SetActive(true)));
        }
    }

    void PlayListHide()
    {
        foreach (var (i, cell) in m_Cells.Index())
        {
            if (!cell.Object.ActiveSelf)
            {
                Fold(cell);
                continue;
            }
            m_ChooseSequence.Add(cell.Rect.AnchorTo(cell.Rect.AnchoredPosition with { Y = 0 }, m_ChooseCellMoveDt * (m_Cells.Count - 1 - i)).OnComplete(() => Fold(cell)));
        }
    }

    void Fold(BattlePrepareWeaponCell cell)
    {
        cell.Rect.AnchoredPosition = cell.Rect.AnchoredPosition with { Y = 0 };
        cell.Object.SetActive(cell.WeaponConf.serverId == ChoosingSid);
    }

    void OnOpenChoose(QOButton button, QOButton.PointerState state)
    {
        if (state != QOButton.PointerState.PointerClick) return;
        if (!IsChoosing) OnToggleChooseCallback?.Invoke(false, this);
        else App.TimeManager.OnceFrame(1, () => OnChooseOne(button.GetComponent<BattlePrepareWeaponCell>()!));
    }

    void OnChooseOne(BattlePrepareWeaponCell cell)
    {
        cell.OnClick();
        bool changed = cell.WeaponConf.serverId != ChoosingSid;
        ChoosingSid = cell.WeaponConf.serverId;
        if (changed) TakeInHand(int.Parse(ChoosingSid, CultureInfo.InvariantCulture));
        OnToggleChooseCallback?.Invoke(changed, this);
    }

    static void TakeInHand(int gun)
    {
        var dress = App.ModelManager.GetModel<DressModel>();
        int look = dress.GetWeaponClothPartId(gun);
        if (App.GameConfigManager.GetConfigValue<TblClothPart>(look) is not { } part) return;
        dress.PutOnClothPart(part);
        dress.AfterDressUp();
        App.EventManager.Fire("MainUI:BtnAlterCloth", new DressAction(DressAction.ActionType.PutOn, part.type, look));
    }
}

public sealed class BattlePrepareWeaponCell : Component
{
    public Image m_ImgWeapon = null!;
    public Label m_TxtLv = null!;

    /// <summary>Around the chosen one.</summary>
    public SceneObject m_SelectBg = null!;

    public TblWeaponData WeaponConf { get; set; } = null!;

    public void Refresh(int level, bool isChoosing)
    {
        int look = App.ModelManager.GetModel<DressModel>().GetWeaponClothPartId(int.Parse(WeaponConf.serverId, CultureInfo.InvariantCulture));
        m_ImgWeapon.SetPicture($"{Assets.Root}Textures/Equip/icon_{look.ToString(CultureInfo.InvariantCulture)}.png", nativeSize: true);
        m_TxtLv.Text = App.LocalizeManager.GetText("user_level_txt", level);
        m_SelectBg.SetActive(isChoosing);
    }

    public void OnClick() => App.AudioPlayer.PlaySound($"duel_fire_{WeaponConf.serverId}.ogg");
}
