using System.Globalization;
using Kx;

/// <summary>
/// Hides a gun's new look at first: the gun's cell and the avatar show the old one until the player has taken the new one on the reward page.
/// </summary>
public sealed partial class EquipUI
{
    EquipModel.Equip? m_Surprise;

    /// <summary>
    /// Listens for the moment when the player takes the gun's new look, because the avatar gets it before the reward page has closed.
    /// </summary>
    protected override void OnEnable()
    {
        this.Hear("GetUI:Taken", _ => RevealNewLook());
        this.Hear("Gb:ClosePage", args =>
        {
            if (args.FirstOrDefault() is UiNameDefine.Main.GetUI) RevealNewLook();
        });
    }

    void HideNewLook(EquipModel.Equip gun)
    {
        EndSurprise();
        m_Surprise = gun;
        gun.pictureBefore = m_EquipModel.LevelUpingEquip?.Picture;
        Dress.TakeUnseen(int.Parse(gun.equipSid, CultureInfo.InvariantCulture));
        if (gun.equipLevelConf is TblWeaponLevel { clothPartId: var look }) GetItem.Expect(new Gain(look, 1));
    }

    void ShowGains()
    {
        App.ModelManager.GetModel<UserAssetModel>().HandleGainInfo();
        if (!App.GameUIManager.isUIShow(UiNameDefine.Main.GetUI)) RevealNewLook();
    }

    /// <summary>Shows the gun's new look at last. The avatar holds the gun up, unless the player has chosen another look for it.</summary>
    void RevealNewLook()
    {
        string? before = m_Surprise?.pictureBefore;
        if (EndSurprise() is not { } gun) return;
        if (CellOf(gun) is { } cell)
        {
            cell.Refresh();
            cell.GetComponent<Animator>()?.SetTrigger("LevelUp");
        }
        if (gun.Picture != before) App.EventManager.Fire("MainUI:PlayerWeaponLevelUp");
    }

    EquipModel.Equip? EndSurprise()
    {
        if (m_Surprise is not { } gun) return null;
        m_Surprise = null;
        gun.pictureBefore = null;
        Dress.ShowGunInHand();
        return gun;
    }
}
