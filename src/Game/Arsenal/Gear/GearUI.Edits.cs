using QoCore.Dc;

/// <summary>Handles taps on items and slots. Puts items into the shown set and takes them out.</summary>
public sealed partial class GearUI
{
    public GearUIOperateTip m_OperateTip = null!;
    public QOButton m_AutoBtn = null!;

    GearUISets m_GearUISets = null!;
    GearUISetSwitch m_GearUISetSwitch = null!;

    int ShownSet => m_GearUISets.SetIndex;

    void OnGearClick(object?[] args)
    {
        switch (args[0])
        {
            case GearUIListItem { State: GearItemState.Switch }: CancelSwitch(m_GearUISetSwitch.ItemData); break;
            case GearUISetItem { State: GearItemState.Switch } slot: SwitchSet(m_GearUISetSwitch.ItemData, slot.Index); break;
            case GearUISetItem { Data: null }: App.GameUIManager.ShowToast(App.LocalizeManager.GetText("gearui_empty_slot"), atTop: true); break;
            case Component item when m_GearUISets.SetupInfo is { } set:
                m_OperateTip.Object.SetActive(true);
                m_OperateTip.SetItem(item, set);
                break;
        }
    }

    void OnAddClick(object?[] args)
    {
        HideTip(args);
        var item = (GearUIListItem)args[0]!;
        if (m_GearModel.IsSetFull(ShownSet, item.Data.data)) ShowSwitchMask(item);
        else m_GearModel.AddToSet(item.Data.data, ShownSet).Then(slot => RefreshSets(slot), _ => { });
    }

    /// <summary>Called when the set is full: the player chooses what the new item replaces.</summary>
    public void ShowSwitchMask(GearUIListItem item) => m_GearUISetSwitch.Show(item);

    void OnRemoveClick(object?[] args)
    {
        HideTip(args);
        m_GearModel.RemoveFromSet((IServerGearInfo)args[0]!, (int)args[1]!, ShownSet).Then(() => RefreshSets(-1, isStill: true), _ => { });
    }

    /// <summary>Fills the set with the best items. The player is asked first if that takes something out, because he can't undo it.</summary>
    void OnAutoClick()
    {
        if (m_GearUISets.SetupInfo is not { } set) return;
        if (!m_GearModel.AutoSetUnpacks(set))
        {
            bool isBest = m_GearModel.IsBest(set);
            if (isBest) App.GameUIManager.ShowToast(App.LocalizeManager.GetText("gearui_best_already"), atTop: true);
            PackBest(isHeard: !isBest);
            return;
        }
        var texts = App.LocalizeManager;
        MessageBoxUI.Show(new()
        {
            Message = texts.GetText("gearui_best_set", set.Index + 1), BtnYesText = texts.GetText("gearui_best_yes"), BtnNoText = texts.GetText("setup_leave"),
            Callback = yes =>
            {
                if (yes) PackBest(isHeard: true);
            },
            Unanswered = () => { },
        });
    }

    void PackBest(bool isHeard) => m_GearModel.AutoSet(ShownSet).Then(() =>
    {
        if (isHeard) App.AudioPlayer.PlaySound("game_equip.ogg");
        RefreshSets(-1);
    }, _ => { });

    public void SwitchSet(IServerGearInfo data, int slotIndex) => m_GearModel.SwitchSet(data, slotIndex, ShownSet).Then(() =>
    {
        m_GearUISetSwitch.Hide();
        RefreshSets(slotIndex);
    }, _ => m_GearUISetSwitch.Hide());

    public void CancelSwitch(IServerGearInfo data)
    {
        m_GearUISetSwitch.Hide();
        DCAddCancel(data);
    }

    void DCAddCancel(IServerGearInfo data)
    {
        if (m_GearUISets.SetupInfo is not { } set) return;
        var drones = set.Drones.ConvertAll(d => d?.droneLevelId ?? 0);
        var skills = set.Props.ConvertAll(p => p == null ? 0 : GearModel.GetPropLevelId(p));
        GearModel.DCAddToSet(data, set.Index, drones, drones, skills, skills, GearSetResult.GiveUp);
    }
}
