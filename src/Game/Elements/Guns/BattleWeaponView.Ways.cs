using static GunPosture;
using static Kx.Battle.BattleShotReload;

/// <summary>
/// What the player does with the gun. Filling: one round or all rounds are put in. Shut: loading is over and the gun is being closed, until the
/// closing sound is played.
/// </summary>
enum GunPosture { Lowered, Aimed, Open, Filling, Shut }

// Input and the fight's records say which posture the gun shall have and in what time. The gun gets there through one movement after the other. Each
// begins as soon as the one before allows it (LetsGo). A movement is the animator state of the same name in content/Weapons/Base/FirstPersonGun.xml;
// a gun can have its own, with the gun's number behind the name. So a new gun needs its own states Open, Close and either Round (played for each
// round) or Fill (played once for all rounds). Each state must begin as the one before ends. Its length doesn't matter, because the gun's records in
// Config/weaponlevel.json say how long loading takes. With a RecoilStart of its own the gun has its own kick, otherwise that of all guns.
// src/Battle/README.md says what else a new gun needs.
public sealed partial class BattleWeaponView
{
    const string LoadSpeed = "LoadSpeed";

    /// <summary>
    /// Seconds in which a gun is closed where the rules give no time: Quick after a manual or interrupted reload, AtRest after the fight.
    /// </summary>
    const float Quick = 0.15f, AtRest = 0.4f;

    /// <summary>Seconds until a kick is over. From then on the gun only returns to rest, so loading may begin.</summary>
    const float KickIsOver = 0.08f;

    /// <summary>The posture to which the newest movement leads.</summary>
    GunPosture m_At;

    GunPosture m_Wanted;

    /// <summary>The time at which the gun shall have the wanted posture.</summary>
    float m_Until;

    bool IsLoading => m_Wanted is Open or Filling;

    /// <param name="Over">How long the old movement blends into this one, as a part of the old one's length.</param>
    readonly record struct Way(string Movement, GunPosture To, float Over = 0);

    /// <summary>
    /// The next movement towards the wanted posture, or null when none is needed. If you add a movement, give it a posture of its own here, and a
    /// condition in <see cref="LetsGo"/> if the one before it must end first.
    /// </summary>
    Way? NextWay => (m_At, m_Wanted) switch
    {
        (not Aimed, Aimed) => new("AimStart", Aimed, 0.05f),
        (Aimed, Lowered) => new("AimEnd", Lowered, 0.05f),
        (not (Open or Filling), Open or Filling) => new("Open", Open, 0.4f),
        (Open, Filling) => new("Fill", Filling),
        (Filling, Open) => new("Round", Open),
        (Open or Filling, Lowered) => new("Close", Shut),
        _ => null,
    };

    public void ShowLoading(BattleViewActionElemReload told)
    {
        var reload = weaponData.reload!;
        int missing = m_GunImg.Missing = told.bulletMax - told.bulletLeft;
        float round = told.isAutoReload ? reload.finalSingleCostDt / 1000f : reload.TimeByHand(1);
        bool begins = told.step is EStep.Forward or EStep.ManualReloadStart;
        if (!begins && !IsLoading) return;
        if (told.step == EStep.Forward) Want(Open, reload.finalReloadForwardDt / 1000f);
        else if (missing == 0) Want(Lowered, told.isAutoReload ? round + reload.finalReloadBackwardDt / 1000f : Quick);
        else if (m_Animator.HasState(ClipOf("Fill"))) Want(Filling, round * missing);
        else
        {
            if (!begins) m_At = Filling;   // lets the movement Round play for the round that was counted
            Want(Open, round);
        }
    }

    /// <summary>
    /// Called when the fight is over. Lowers the gun. If it is being loaded, it is closed here, because no more records will come for that.
    /// </summary>
    public void Rest()
    {
        StopAim(0);
        if (IsLoading) Want(Lowered, AtRest);
    }

    void Want(GunPosture posture, float seconds = 0)
    {
        (m_Wanted, m_Until) = (posture, Time.Now + seconds);
        // The running movement already leads to this posture, so it only gets the new time.
        if (m_At == posture && m_Animator.Current() is { NormalizedTime: < 1 } now) Pace(LoadSpeed, now.Length * (1 - now.NormalizedTime), seconds);
        GoOn();
    }

    void GoOn()
    {
        var now = m_Animator.Current();
        if (NextWay is not var (movement, to, over) || !LetsGo(now, to)) return;
        string clip = ClipOf(movement);
        float length = LengthOf(clip), left = m_Until - Time.Now;
        // The closing movement begins with the hand where loading ends. If the hand isn't there yet, the two movements blend for longer.
        if (to == Shut && (now.Loop || now.NormalizedTime < 0.9f) && now.Length > 0) over = Math.Max(0, left) / 3 / now.Length;
        Pace(LoadSpeed, length, to == Open && m_Wanted == Filling ? Math.Min(length, left / 3) : left);
        if (to is not (Aimed or Lowered)) LeaveBolt();
        m_At = to;
        Begin(clip, over);
    }

    /// <summary>
    /// Whether the running movement may give way to one that leads to this posture. The kick of the fight's last shot always plays to its end. Apart
    /// from that, aiming and lowering never wait, loading waits for the end of a kick or a gun change, and filling waits until the gun is open.
    /// </summary>
    static bool LetsGo(StateInfo now, GunPosture to)
    {
        if (now.Name == LastKick) return false;
        if (to is Aimed or Lowered) return true;
        float whole = to == Filling || now.Name.StartsWith("GunChange", StringComparison.Ordinal) ? now.Length
            : now.Name.StartsWith(Kick, StringComparison.Ordinal) ? KickIsOver : 0;
        return now.NormalizedTime * now.Length >= whole;
    }

    /// <summary>Starts the movement within this call, so that the animator reports it as the current one from now on.</summary>
    void Begin(string clip, float over = 0)
    {
        m_Animator.CrossFade(clip, over);
        m_Animator.Advance(0);
    }

    void Pace(string speed, float length, float seconds) => m_Animator.SetFloat(speed, length / Math.Max(0.05f, seconds));

    /// <summary>Returns the gun's own animator state for a movement, or the state that all guns share.</summary>
    string ClipOf(string movement, int layer = 0)
    {
        string own = movement + weaponData.levelConfig.weaponId;
        return m_Animator.HasState(own, layer) ? own : movement;
    }

    /// <summary>Returns seconds, or 0 when there is no such clip. The animator logs a missing clip when it shall play it.</summary>
    float LengthOf(string clip) => m_Animator.Clips.FirstOrDefault(c => c.Name == clip)?.Length ?? 0;
}
