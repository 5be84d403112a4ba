using static ElemViewAniState;

/// <summary>
/// Describes one animation track of a figure: which movement may follow which, and the animation's name for each state. An empty name clears the
/// track.
/// </summary>
public sealed record ElemViewSpineAniConfig(List<SpineAnimator.Transition> Transitions, Dictionary<ElemViewAniState, string> AnimationDict);

/// <summary>The animation tables of elements that have no view class of their own.</summary>
public static class BattleElemAnimConfig
{
    /// <summary>A movement can't interrupt one that has a smaller number here.</summary>
    public static readonly Dictionary<ElemViewAniType, int> AniPriorityConfig = new()
    {
        [ElemViewAniType.destroy] = 1, [ElemViewAniType.hit] = 2, [ElemViewAniType.attack] = 4, [ElemViewAniType.appear] = 5,
        [ElemViewAniType.cast] = 7,
        [ElemViewAniType.end_cast] = 7, [ElemViewAniType.move] = 8, [ElemViewAniType.idle] = 10, [ElemViewAniType.none] = int.MaxValue,
    };

    static readonly ElemViewSpineAniConfig AniConfig1100045 = new(
        [Now(ElemViewAniType.appear), Next(ElemViewAniType.idle), Now(ElemViewAniType.move, loop: true), Now(ElemViewAniType.attack),
            Now(ElemViewAniType.hit), Now(ElemViewAniType.cast, loop: true), Now(ElemViewAniType.destroy)],
        new()
        {
            [appear] = "appear", [idle] = "idle", [move] = "move", [move_l] = "move", [move_r] = "move", [attack] = "attack",
            [hit_head] = "hit_head", [hit_body] = "hit_body",
            [cast] = "attack", [destroy] = "destroy",
        });

    /// <summary>
    /// Drone 1100050 has three tracks: its wings always move, its body moves like other drones, and its face moves only while it casts.
    /// </summary>
    static readonly ElemViewSpineAniConfig AniConfig1100050_0 = new([Now(ElemViewAniType.appear, loop: true)], new() { [appear] = "fly_fx" }),
        AniConfig1100050_1 = AniConfig1100045,
        AniConfig1100050_2 = new([Now(ElemViewAniType.cast, loop: true)],
            new() { [cast] = "attack_face", [idle] = "", [move] = "", [destroy] = "" });

    /// <summary>The key is the number of the element's template. The list has one config for each track.</summary>
    public static readonly Dictionary<int, List<ElemViewSpineAniConfig>> ElemViewSpineAniConfigDict = new()
    {
        [1100045] = [AniConfig1100045], [1100046] = [AniConfig1100045], [1100050] = [AniConfig1100050_0, AniConfig1100050_1, AniConfig1100050_2],
    };

    static SpineAnimator.Transition Now(ElemViewAniType type, bool loop = false) => new() { DstState = (int)type, InterruptSrc = true, Loop = loop };

    static SpineAnimator.Transition Next(ElemViewAniType type) => new() { DstState = (int)type, Loop = true };
}
