using System.Text.RegularExpressions;

/// <summary>
/// Things that a <see cref="ChancePlayer"/> can't meet or seldom meets, with the reasons. Other things that he never meets are worth a look.
/// </summary>
static class Unmet
{
    static readonly (string Why, Regex What)[] s_known =
    [
        ("Only another person brings them; see PairTests.", new("BattleMatching|BrawlMatch|BattleEnemyEscape|AvatarOut|opponent_left|brawl_match_|Avatar.prefab")),
        ("Developers and testers use them.", new("ViewTest|PropBtnStatus|scene_greeting|duel_clip_fill|Sprites/Location|LevelUnlockTarget|BtnAppId|Textures/Cloth")),
        ("Other platforms or accounts.", new("Huawei|Apple|Facebook|Guest$|icon (apple|facebook|guest|huawei)|BlackWhiteScreen")),
        ("A table's row has texts and pictures, and players get it only by luck.",
            new("^text ([a-z]+_)+[0-9_]+(_text)?$|^text (brawl|pvp|fight|obtain|task|tip)|AvatarXL|Weapon/First|^picture icon |Textures/Buffer|CJ_wuqi")),
        ("What the server may refuse, and what goes wrong on the way.", new("^text .*(error|failed|resign|need_res|name_edit)")),
        ("Each kind of button has all its states.", new("^picture .*_(pressed|disabled).png|button_[a-z]+.png")),
        ("They only measure, or copies without an origin stand for them.", new("AdaptionText|Scenes/Launcher.prefab|/MessageLayer$")),
        ("Nothing plays them as the tables, stages and templates stand, but others may.",
            new("[Ss]cope|duel_dry_|RewardCell|MainPrepareMoves|ReloadShow|(Flat|Thin)[LR]$|520040[23]|change_(eye|mouth|nose)|HitDodge_big|DialogExplain|exp_get_single"
                + "|(Proto|Particle)Right|(duck|snail).json (attack|move_)|barrier.json destroy|attack_face|final/click/")),
        ("They last less than the pace of the looks.", new("RewardMoves.controller Rest|RankLockMoves.controller Waiting|RecoilStart|enemy_1100048 idle")),
        ("Shared widgets light up only where a value grows, and winners have no cracked picture.", new("/Grown/|/Plate/Crack$|ShopLight1/Rays|TextDialog/Box/Right")),
    ];

    public static bool IsKnown(string thing) => s_known.Any(known => known.What.IsMatch(thing));
}
