using System.Globalization;
using QoCore.Dc;

/// <summary>The loadout page: the gun and the set for the player's next duel, and the ammunition and health that he has with them.</summary>
public sealed class MainSetUpUI : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/Main/UI/MainSetUpUI.prefab";

    public BattlePrepareChooseGun m_ChooseGun = null!;
    public BattleSelfAmmoBar m_AmmoBar = null!;
    public BattleSelfHealthBar m_HealthBar = null!;
    public SceneObject m_SetTabObj = null!;

    static UserInfo User => App.GameDataManager.GetInfo<UserInfo>();

    static EquipModel Equipment => App.ModelManager.GetModel<EquipModel>();

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_SetTabObj.SetActive(User.ServerInfo.userLevel >= ConfigConst.GetCommonConfig().setUnlockLevel);
    }

    protected override Promise WillOpen(object?[] param)
    {
        LogUtil.Instance?.Log("MainSetUpUI WillOpen: frameCount:", Time.Frame);
        m_ChooseGun.ChoosingSid = User.ServerInfo.weaponId.ToString(CultureInfo.InvariantCulture);
        m_ChooseGun.OnToggleChooseCallback = OnToggleChooseGun;
        m_ChooseGun.SetChoosing(false);
        ShowAmmo();
        int health = Equipment.EquipHealthTotal();
        m_HealthBar.RefreshHealth(health, health, false, true);
        return AwaitPlayAnimation("MainPrepareIn");
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        App.ModelManager.GetModel<GearModel>().EnterSetupUI();
        App.EventManager.Fire("RedPoint:RedPointOnceClose", RedPointConst.kHomeSetup);
        App.DCModel.CreateDcData<GearSetupShowDCData>();
        App.DCModel.Send<GearSetupShowDCData>();
    }

    void ShowAmmo()
    {
        if (TblWeaponLevel.FromWeaponSid(App.GameConfigManager, User.ServerInfo.weaponId,
            Equipment.GetOne(m_ChooseGun.ChoosingSid)?.equipLevel ?? 1) is not { } gun)
            return;
        if (App.GameConfigManager.GetConfigValue<TblWeaponData>(gun.weaponId) is { } kind) m_AmmoBar.SetRounds(kind);
        m_AmmoBar.RefreshBullets(gun.bulletCapacity, gun.bulletCapacity, true, true);
    }

    /// <summary>The server is told of another gun only when the player confirms the page.</summary>
    void OnToggleChooseGun(bool changed, BattlePrepareChooseGun picker)
    {
        if (changed)
        {
            App.ModelManager.GetModel<UserModel>().ChooseWeapon(int.Parse(picker.ChoosingSid, CultureInfo.InvariantCulture));
            ShowAmmo();
        }
        picker.SetChoosing(!picker.IsChoosing);
    }

    protected override void OnClick(Button button)
    {
        LogUtil.Instance?.Log("player miss main prepare:", button.Object.Name);
        if (button.Object.Name == "ConfirmBtn") GetComponent<MainSetUpCheckUI>()!.Confirm(Leave);
    }

    void Leave()
    {
        GetComponent<MainSetUpCheckUI>()!.Save();
        App.GameUIManager.PopPage(Path);
        App.EventManager.Fire("MainUI:BackToMain");
        WeaponClothChoose();
    }

    /// <summary>Tells the server of the chosen gun, if it has changed.</summary>
    public void WeaponClothChoose() => App.ModelManager.GetModel<UserModel>().SendWeaponChoose();

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("MainSetUIOut");
}
