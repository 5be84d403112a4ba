using System.Globalization;
using Kx;

/// <summary>A gun's new look is a surprise: card and avatar keep the old one until the player has taken it from its page.</summary>
public sealed partial class EquipUI
{
    EquipModel.Equip? m_Surprise;

    /// <summary>The avatar has it in his hand before the page is gone.</summary>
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

    /// <summary>He holds it up, unless he has chosen another look for this gun.</summary>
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
