using static GunPosture;
using static Kx.Battle.BattleShotReload;

/// <summary>Filling: a round goes in, or all of them. Shut: loaded, and about to click.</summary>
enum GunPosture { Lowered, Aimed, Open, Filling, Shut }

// Finger and records say which posture the gun shall have, and in which time; it gets there by one way after the other, each as soon as the movement
// before lets go. A way's movement is the state of that name in content/Weapons/Base/FirstPersonGun.xml, a gun's own the one with its number behind.
// So a new gun has Open, Close and either Round (for each round) or Fill (for all) there, each beginning as the one before ends and of any length:
// its rows in Config/weaponlevel.json say how long loading takes. A RecoilStart of its own is its kick; without one it has that of all guns. For all
// else (tables, looks, sounds, the result pages) search for the numbers of another gun and of its look, 1005001 and 2819051: the build names what
// tables and texts lack, but neither pictures nor sounds.
public sealed partial class BattleWeaponView
{
    const string LoadSpeed = "LoadSpeed";

    /// <summary>Seconds in which a gun is closed, where the rules give none: after loading by hand, and after the fight.</summary>
    const float Quick = 0.15f, AtRest = 0.4f;

    /// <summary>Seconds into a kick: from here on the gun is only coming back.</summary>
    const float KickIsOver = 0.08f;

    /// <summary>Where the movement leads that was begun last.</summary>
    GunPosture m_At;

    GunPosture m_Wanted;

    /// <summary>When it shall be reached.</summary>
    float m_Until;

    bool IsLoading => m_Wanted is Open or Filling;

    /// <param name="Over">Part of the old movement's length in which it goes over into this one.</param>
    readonly record struct Way(string Movement, GunPosture To, float Over = 0);

    /// <summary>A further movement leads to a posture of its own here, and stands in <see cref="LetsGo"/> if the one before must end first.</summary>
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
            if (!begins) m_At = Filling;   // a round clicks in as it is counted
            Want(Open, round);
        }
    }

    /// <summary>The fight is over. Nobody counts rounds any more: a gun that is being loaded is shut, and no hand stays in the air.</summary>
    public void Rest()
    {
        StopAim(0);
        if (IsLoading) Want(Lowered, AtRest);
    }

    void Want(GunPosture posture, float seconds = 0)
    {
        (m_Wanted, m_Until) = (posture, Time.Now + seconds);
        // What leads there already keeps up with the rules.
        if (m_At == posture && m_Animator.Current() is { NormalizedTime: < 1 } now) Pace(LoadSpeed, now.Length * (1 - now.NormalizedTime), seconds);
        GoOn();
    }

    void GoOn()
    {
        var now = m_Animator.Current();
        if (NextWay is not var (movement, to, over) || !LetsGo(now, to)) return;
        string clip = ClipOf(movement);
        float length = LengthOf(clip), left = m_Until - Time.Now;
        // Closing begins where loading ends. A hand that is still on its way there goes over into it.
        if (to == Shut && (now.Loop || now.NormalizedTime < 0.9f) && now.Length > 0) over = Math.Max(0, left) / 3 / now.Length;
        Pace(LoadSpeed, length, to == Open && m_Wanted == Filling ? Math.Min(length, left / 3) : left);
        if (to is not (Aimed or Lowered)) LeaveBolt();
        m_At = to;
        Begin(clip, over);
    }

    /// <summary>
    /// The last shot is seen to its end, otherwise aiming waits for nothing. Before the gun is loaded one sees the blow of the shot that emptied it, and it
    /// is open before all rounds go in.
    /// </summary>
    static bool LetsGo(StateInfo now, GunPosture to)
    {
        if (now.Name == LastKick) return false;
        if (to is Aimed or Lowered) return true;
        float whole = to == Filling || now.Name.StartsWith("GunChange", StringComparison.Ordinal) ? now.Length
            : now.Name.StartsWith(Kick, StringComparison.Ordinal) ? KickIsOver : 0;
        return now.NormalizedTime * now.Length >= whole;
    }

    /// <summary>At once, so that whoever asks what is shown is told this.</summary>
    void Begin(string clip, float over = 0)
    {
        m_Animator.CrossFade(clip, over);
        m_Animator.Advance(0);
    }

    void Pace(string speed, float length, float seconds) => m_Animator.SetFloat(speed, length / Math.Max(0.05f, seconds));

    /// <summary>The gun's own, or that of all guns.</summary>
    string ClipOf(string movement, int layer = 0)
    {
        string own = movement + weaponData.levelConfig.weaponId;
        return m_Animator.HasState(own, layer) ? own : movement;
    }

    /// <summary>The animator says when there is none.</summary>
    float LengthOf(string clip) => m_Animator.Clips.FirstOrDefault(c => c.Name == clip)?.Length ?? 0;
}
