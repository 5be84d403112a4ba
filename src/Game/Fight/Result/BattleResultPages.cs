/// <summary>
/// The part of a result page that shows the hats of the shooting range. Those that the player got back appear and are counted one by one; the others
/// stay on a duck.
/// </summary>
public sealed class RangeHats : Component
{
    const float Begins = 1.4f, Apart = 0.12f;

    public Transform m_Row = null!;
    public Label m_Count = null!, m_Time = null!;

    /// <summary>The hat that drops onto the player's portrait when all hats are back. Null on the page "lost".</summary>
    public UiRect? m_Worn;

    /// <param name="secondsLeft">How much of the player's time was left.</param>
    public void Show((int Back, int All) hats, int secondsLeft)
    {
        Count(0, hats.All);
        foreach (var (i, hat) in m_Row.Children.Index())
        {
            Show(hat, isBack: false);
            if (i < hats.Back) WhileSeen(Begins + i * Apart, () => ComeBack(hat, hats.All));
        }
        m_Worn?.Object.SetActive(false);
        if (m_Worn != null) WhileSeen(Begins + hats.All * Apart + 0.2f, PutOn);
        if (secondsLeft > 0) m_Time.SetKey("ui_range_time_left", secondsLeft);
        else m_Time.SetKey("battle_time_up");
    }

    /// <summary>Runs the action after some seconds, unless the player has gone home by then.</summary>
    void WhileSeen(float after, Action action) => this.After(after, () =>
    {
        if (Object.ActiveInHierarchy) action();
    });

    void Count(int back, int all) => m_Count.SetKey("ui_range_hats", back, all);

    static bool IsBack(Transform hat) => hat.Find("Hat")!.Object.ActiveSelf;

    static void Show(Transform hat, bool isBack)
    {
        hat.Find("Duck")!.Object.SetActive(!isBack);
        hat.Find("Hat")!.Object.SetActive(isBack);
    }

    void ComeBack(Transform hat, int all)
    {
        Show(hat, isBack: true);
        Count(m_Row.Children.Count(IsBack), all);   // counted anew, because in a slow frame two hats can appear in the wrong order
        hat.LocalScale = new(1.6f);
        hat.ScaleTo(1, 0.25f).SetEase(Ease.OutBack);
        App.AudioPlayer.PlaySound("duel_hat.ogg");
    }

    /// <summary>Lets the hat drop onto the player's portrait.</summary>
    void PutOn()
    {
        const float high = 420, falls = 0.3f;
        m_Worn!.Object.SetActive(true);
        m_Worn.AnchoredPosition = new(0, high);
        m_Worn.AnchorTo(default, falls).SetEase(Ease.OutBounce).OnComplete(static () => App.AudioPlayer.PlaySound("duel_hat.ogg"));
    }
}

/// <summary>A result page with the winner's gun, which fires while the page opens.</summary>
public abstract class BattleResultGunUI : BattleResultUI
{
    /// <summary>Holds a picture for each kind of gun.</summary>
    public Transform m_ImgGun = null!;

    /// <summary>Says with which gun the player was beaten, and with which skill or drone, if one dealt the last blow.</summary>
    public Label? m_GunName;
    public RangeHats m_Hats = null!;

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
        m_Hats.Object.SetActive(IsRange);
        if (IsRange) m_Hats.Show(Hats(world), world.SecondsLeft);
        if (Winner(world)?.weapon is not { } gun || !BattleResultUICell.WEAPON_TYPES.TryGetValue(gun.config.serverId, out string? name)) return;
        if (m_ImgGun.Find(name) is not { } shown) return;
        shown.Object.SetActive(true);
        m_GunName?.Object.SetActive(true);
        if (m_GunName != null) SayBeatenBy(world, App.LocalizeManager.GetText(gun.config.name));
        shown.Object.GetComponent<Image>()!.SetPicture(GameEnum.GetGunPath(gun.clothPartId), nativeSize: true);
    }

    /// <summary>Names the gun, and also the skill or drone that dealt the last blow, if one did.</summary>
    void SayBeatenBy(BattleModel world, string gun)
    {
        if (Finisher(world) is { } finisher) m_GunName!.SetKey("ui_result_beaten_by_both", gun, App.LocalizeManager.GetText(finisher));
        else m_GunName!.SetKey("ui_result_beaten_by", gun);
    }

    /// <summary>The name of the winner's skill or drone that dealt the last blow. Null if it was the gun.</summary>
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
    protected override string PagePath => Pages + "LoseUI.prefab";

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
