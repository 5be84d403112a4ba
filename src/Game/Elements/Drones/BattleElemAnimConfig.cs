using static ElemViewAniState;

/// <summary>One track of a figure: how its movements follow each other, and their names. An empty name clears the track.</summary>
public sealed record ElemViewSpineAniConfig(List<SpineAnimator.Transition> Transitions, Dictionary<ElemViewAniState, string> AnimationDict);

/// <summary>How elements move that have no class of their own.</summary>
public static class BattleElemAnimConfig
{
    /// <summary>The smaller, the stronger.</summary>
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

    /// <summary>Its wings never rest, and its face has a mind of its own.</summary>
    static readonly ElemViewSpineAniConfig AniConfig1100050_0 = new([Now(ElemViewAniType.appear, loop: true)], new() { [appear] = "fly_fx" }),
        AniConfig1100050_1 = AniConfig1100045,
        AniConfig1100050_2 = new([Now(ElemViewAniType.cast, loop: true)],
            new() { [cast] = "attack_face", [idle] = "", [move] = "", [destroy] = "" });

    /// <summary>By the element's template; one for each track.</summary>
    public static readonly Dictionary<int, List<ElemViewSpineAniConfig>> ElemViewSpineAniConfigDict = new()
    {
        [1100045] = [AniConfig1100045], [1100046] = [AniConfig1100045], [1100050] = [AniConfig1100050_0, AniConfig1100050_1, AniConfig1100050_2],
    };

    static SpineAnimator.Transition Now(ElemViewAniType type, bool loop = false) => new() { DstState = (int)type, InterruptSrc = true, Loop = loop };

    static SpineAnimator.Transition Next(ElemViewAniType type) => new() { DstState = (int)type, Loop = true };
}
