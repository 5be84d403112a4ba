using System.Globalization;

/// <summary>With the winner's gun, which fires while the page opens.</summary>
public abstract class BattleResultGunUI : BattleResultUI
{
    const string Guns = Assets.Root + "Textures/Weapon/Side/icon_";

    /// <summary>Holds a picture for each kind of gun.</summary>
    public Transform m_ImgGun = null!;

    /// <summary>Says by what the player was beaten.</summary>
    public Label? m_GunName;

    protected abstract BattleElement? Winner(BattleModel world);

    protected override void ShowGun(BattleModel world)
    {
        for (int i = 0; i < m_ImgGun.ChildCount; i++)
        {
            var picture = m_ImgGun.GetChild(i).Object;
            picture.GetComponent<BattleResultWeaponSound>()?.Reset();
            picture.SetActive(false);
        }
        m_GunName?.Object.SetActive(false);
        if (Winner(world)?.weapon is not { } gun || !BattleResultUICell.WEAPON_TYPES.TryGetValue(gun.config.serverId, out string? name)) return;
        if (m_ImgGun.Find(name) is not { } shown) return;
        shown.Object.SetActive(true);
        m_GunName?.Object.SetActive(true);
        if (m_GunName != null) SayBeatenBy(world, App.LocalizeManager.GetText(gun.config.name));
        shown.Object.GetComponent<Image>()!.SetPicture($"{Guns}{gun.clothPartId.ToString(CultureInfo.InvariantCulture)}.png", nativeSize: true);
    }

    /// <summary>What dealt the last blow is named beside the gun, as it's marked among the graphs.</summary>
    void SayBeatenBy(BattleModel world, string gun)
    {
        if (Finisher(world) is { } finisher) m_GunName!.SetKey("ui_result_beaten_by_both", gun, App.LocalizeManager.GetText(finisher));
        else m_GunName!.SetKey("ui_result_beaten_by", gun);
    }

    /// <summary>The skill or drone of the winner that dealt the last blow.</summary>
    string? Finisher(BattleModel world)
    {
        if (Winner(world) is not { } winner) return null;
        int id = world.Result.finisherSumInsId;
        return winner.carryProps?.Find(skill => skill?.insId == id)?.propConf.name
            ?? world.GetPlayer(winner.userId)?.drones?.Find(drone => drone.insId == id)?.propConf.name;
    }

    public void PlayGunShotSound()
    {
        foreach (var sound in m_ImgGun.Object.GetComponentsInChildren<BattleResultWeaponSound>()) sound.Play();
    }
}

public class BattleWinUI : BattleResultGunUI
{
    protected override string PagePath => Pages + "WinUI.prefab";

    protected override BattleElement? Winner(BattleModel world) => world.GetPlayer(world.SelfUserId)?.elem;
}

public class BattleLoseUI : BattleResultGunUI
{
    static readonly Color s_stillThere = new(0.3f, 0.27f, 0.45f);

    /// <summary>Holds a picture for each hat of the shooting range, where nobody has a gun.</summary>
    public Transform m_Hats = null!;

    protected override string PagePath => Pages + "LoseUI.prefab";

    protected override void ShowGun(BattleModel world)
    {
        base.ShowGun(world);
        m_Hats.Object.SetActive(IsRange);
        if (!IsRange) return;
        var (back, all) = Hats(world);
        foreach (var (i, hat) in m_Hats.Children.Index()) hat.Object.GetComponent<Image>()!.Color = i < back ? Color.White : s_stillThere;
        m_GunName!.Object.SetActive(true);
        m_GunName.SetKey("ui_range_hats", back, all);
    }

    protected override BattleElement? Winner(BattleModel world) => world.GetPlayer(world.EnemyUserId)?.elem;
}

public class BattleDrawUI : BattleResultUI
{
    protected override string PagePath => Pages + "DrawUI.prefab";

    protected override string RangeWords(BattleModel world)
    {
        var (back, all) = Hats(world);
        return App.LocalizeManager.GetText("ui_range_draw", back, all);
    }

    public void PlayAvatarBroke() => App.AudioPlayer.PlaySound("duel_settle_avatar_broke.ogg");
}
