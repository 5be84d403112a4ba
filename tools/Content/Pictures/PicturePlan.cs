using System.Text.RegularExpressions;

/// <summary>Decides which pictures share a page because they are needed together, and with how many pixels they are drawn.</summary>
static class PicturePlan
{
    /// <summary>Pixels for each canvas unit.</summary>
    const float Sharpness = 2;

    // The first rule that matches counts. Its number says how large the game shows the pictures: 0.5 is half the size in which they are drawn.
    // Pictures with an empty group aren't packed. A sign can follow the group's name: "!" its pages keep their full size in small windows, "~" its
    // pictures are also shown much smaller, "+" each picture has its own page.
    static readonly (Regex Path, string Group, float Shown)[] s_rules =
    [
        .. new (string, string, float)[]
        {
            (@"^Textures/Weapon/First/(\d+)_", "gun_$1", 1),
            ("^Textures/Launcher/icon", "", 0),   // IconFile writes it into a file of its own
            ("^Textures/Launcher/", "launcher", 1),
            (@"^Textures/Loading/(loading_\d+)", "$1", 1),   // each picture is on one page with the parts that move in it
            ("^Textures/Common/versus_", "versus~", 1),
            ("^Textures/Common/icon(large)?_", "signs~", 1),
            ("^Textures/Common/", "common", 1),
            (@"^Textures/MainBg/MainBg/TY_(\w+)", "tint_$1!", 0.5f),
            ("^Textures/MainBg/(bg_|Number)", "lobby_screen", 1),
            ("^Textures/MainBg/", "lobby", 1),
            (@"^Prefabs/Battle/Bg/(\d\d)/back", "place_$1", 1),
            (@"^Prefabs/Battle/Bg/(\d\d)/near", "near_$1", 1),
            (@"^Prefabs/Battle/Bg/(\d\d)/light", "light_$1!", 0.25f),
            ("^Weapons/Base/Aim/scope", "scope", 1),
            ("^Weapons/Base/Aim/(flash|shell)_(?!enemy)([A-Z][a-z]+)", "fire_$2", 1),
            ("^Weapons/Base/Aim/", "aim", 1),
            ("^Character/body/", "body", 1),
            (@"^Character/parts/(\d+)/", "wear_$1", 1),
            ("^FX/(Blind|Dizzy|SpeedLines)/(screen|after|white|circle|side)", "fx_$1!", 0.25f),
            (@"^FX/(\w+)/(screen\w*|bars|soot|jaw_\w+)$", "fx_$1!", 0.5f),
            (@"^FX/(Death|DizzyBomb)/(pop|near)", "fx_$2", 0.95f),
            ("^FX/DizzyBomb/whirl", "fx_near", 1.4f),
            (@"^FX/(Hit\w*|Particles|Words|Death|ScreenCrack|Warning|Win|Click|Explosion)/", "fx", 0.85f),
            (@"^FX/Drones/(\d+)/", "drones", 0.85f),
            (@"^FX/(\w+)/", "fx_$1", 0.85f),
            ("^PvE/Figures/ball/(orb_bad|bomb)", "range", 1.9f),   // shown larger because it comes close
            ("^PvE/", "range", 0.85f),
            ("^Textures/Avatar/", "heads~", 0.5f),
            ("^Textures/AvatarXL/", "portraits~+", 1.25f),
            ("^Textures/(PropIcon|DroneIcon|Buffer|GearAttributeIcon|EquipAttrIcon|Weapon/BulletIcon)/", "battle_icons~", 0.5f),
            ("^Textures/ItemIcon/S/", "items_small~", 1),
            ("^Textures/ItemIcon/L/", "items", 0.75f),
            ("^Textures/ItemIcon/XL/", "prizes~+", 1.3f),
            ("^Textures/Weapon/Side/", "gun_sides~", 0.75f),
            ("^Textures/BattleResultUI/champion_stage", "drum", 1),
            ("^Textures/BattleResultUI/", "result~", 0.27f),
            ("^Textures/ReputationUIIcon/", "badges~", 0.75f),
            ("^Textures/Shop/", "shop", 0.75f),
            ("^Textures/BrawlChooseWP/", "brawl", 1),
            ("^Textures/Cloth/", "dummy", 1),
            ("^Textures/(SettingUI/Account|ReputationUI|Weapon/First|Equip|MainUI)/", "more", 1),
            ("^(Sprites/Location|DressUI/Textures|UserGuide)/", "other", 1),
        }.Select(rule => (new Regex(rule.Item1, RegexOptions.Compiled), rule.Item2, rule.Item3)),
    ];

    /// <summary>What authors are told about a picture without a rule.</summary>
    public const string Missing =
        "the game wouldn't find this picture. Add a rule for its folder to tools/Content/Pictures/PicturePlan.cs, then start the game again";

    public static bool Knows(string picture) => s_rules.Any(rule => rule.Path.IsMatch(picture));

    /// <summary>Returns the group and the pixels for each unit. Pictures without a rule have an empty group, and aren't packed.</summary>
    public static (string Group, float Scale) Of(string picture)
    {
        foreach (var (path, group, shown) in s_rules)
            if (path.Match(picture) is { Success: true } match) return (group.Length == 0 ? "" : match.Result(group), shown * Sharpness);
        return ("", 0);
    }
}
