// This part lists what the loading page has to load.
public sealed partial class BattleWorldResHelper
{
    /// <summary>Templates that are kept for all fights until the player leaves.</summary>
    static readonly string[] s_kept =
    [
        "Prefabs/Battle/Base/World", "Prefabs/Battle/Effect/DamageNumberScene", "Prefabs/Battle/Effect/Blood", "Prefabs/Battle/Effect/ScreenBroken",
        "Weapons/Base/DeadShot", "Props/Bomb/EnemyBomb", "Props/Bomb/BombHole", "Props/Bomb/BooomTxt", "Props/Bomb/Bomb", "Props/Bomb/HpBomb",
        "Props/Bomb/DizzyBomb", "Props/Medicine/Medicine", "Props/Medicine/EnemyMedicine", "Props/FlashBomb/FlashBomb", "Props/Dizzy/EnemyDizzy",
        "Props/Dizzy/Dizzy", "Props/AtkUp/EnemyAtkUp", "Props/AtkUp/AtkUp", "Props/AtkSpeedUp/EnemyAtkSpeedUp", "Props/AtkSpeedUp/AtkSpeedUp",
        "Props/Dodge/DodgeScreen", "FX/Prefab/Scene_eff/5200401", "FX/Prefab/Scene_eff/5200402", "FX/Prefab/Scene_eff/5200403",
        "FX/Prefab/Scene_eff/Fx_ShiMing_enemy", "Weapons/Base/CritTxt", "Weapons/Base/MissTxt", "Drones/1100049/CounterTxt",
        "Drones/1100049/BulletTrailEnemyHit", "FX/Prefab/Scene_eff/Fx_Barrage_hit", "FX/Prefab/Scene_eff/Fx_BarrageHit_Self",
        "Prefabs/Battle/Base/HpBar", "Prefabs/Battle/Base/HpSmallBar", "FX/Prefab/Scene_eff/Fx_1100042", "FX/Prefab/Scene_eff/Fx_1100041",
        "Prefabs/Battle/UI/PropWarning", "Prefabs/Battle/UI/TimeUp", "Prefabs/Battle/UI/Dusk", "Props/Hiding/EnemyHiding", "Props/Treat/TreatTxt",
        "Props/Umbrella/Umbrella", "Props/Umbrella/EnemyUmbrella", "Props/AtkUp/Juice", "Props/AtkUp/Glove",
    ];

    /// <summary>Templates that are made anew when the player fights again.</summary>
    static readonly string[] s_renewed =
    [
        "Prefabs/Battle/UI/InputJoystick", "Prefabs/Battle/Base/PlayerShadowNoAddAlpha", "Prefabs/Battle/Base/PrepareFloatBox",
        "Prefabs/Battle/Target/PlayerSpine2", "Prefabs/Battle/Target/PlayerSection", "Weapons/Base/SpeedLineParticleCircle",
        "Weapons/Base/SpeedLineParticleLeft", "Weapons/Base/SpeedLineParticleRight", "Prefabs/Stage/enemy_1100045", "Prefabs/Stage/enemy_1100046",
        "Prefabs/Stage/enemy_1100047", "Prefabs/Stage/enemy_1100048", "Prefabs/Stage/enemy_1100049", "Prefabs/Stage/enemy_1100050",
        "Prefabs/Battle/Effect/EnemyLightSpawn", "Prefabs/Stage/barrage_1301115", "Prefabs/Stage/barrage_1301116", "Prefabs/Stage/enemy_1301115",
        "Prefabs/Stage/enemy_1301116", "FX/Prefab/Scene_eff/Fx_HitDodge", "FX/Prefab/Scene_eff/Fx_HitDodge_big",
    ];

    static readonly string[] s_brawl =
        ["Prefabs/Battle/UI/Brawl/SelectGun", "Prefabs/Battle/UI/Brawl/SelectProps", "Prefabs/Battle/UI/Brawl/SelectBuffer"];

    static string PathOf(string template) => $"{Assets.Root}{template}.prefab";

    /// <summary>Lists the templates that every fight needs, and for a brawl also those of its offers.</summary>
    public List<string> GetWorldPreloadResEnsure()
    {
        var fight = WorldRoot.Instance.FightWorld!;
        var list = new List<string>();
        foreach (string template in s_kept) AddBattleRes(PathOf(template), list, false);
        foreach (string template in s_renewed) AddBattleRes(PathOf(template), list, true);
        AddBattleRes(BattleBackgroundView.GetPrefabFile(fight.BattleModel), list, false);
        if (fight.BattleType == BattleType.kBrawl)
            foreach (string template in s_brawl) AddBattleRes(PathOf(template), list, true);
        return list;
    }

    /// <summary>
    /// The templates of the shooting range: its figures, the flying hat, and the celebration of the last hat. Empty for other fights.
    /// </summary>
    public List<string> GetWorldPreloadResUnsure()
    {
        var list = new List<string>();
        var fight = WorldRoot.Instance.FightWorld!;
        if (fight.BattleType != BattleType.kPvE) return list;
        var stage = fight.StageConfig!;
        var ids = stage.players.Concat(stage.elements)
            .Where(p => p.side != stage.selfSideType && p.player.prefabId != BattleTargetLayer.PlayerPrefabId)
            .Select(p => p.player.prefabId)
            .Concat(stage.makers.Select(m => int.Parse(m.playerId, System.Globalization.CultureInfo.InvariantCulture)));
        foreach (int id in ids.Distinct()) AddBattleRes(PathOf($"Prefabs/Stage/enemy_{id}"), list, false);
        AddBattleRes(BattleWorldView.AllHatsPath, list, false);
        AddBattleRes(BattleWorldView.HatPath, list, true);
        return list;
    }

    /// <summary>The guns and skill icons of all players in the fight.</summary>
    public List<string> GetFightStartRes()
    {
        var list = new List<string>();
        long self = App.ModelManager.GetModel<PlatUserModel>().Uid;
        foreach (var player in WorldRoot.Instance.FightWorld!.StageConfig!.players)
        {
            list.Add($"{Assets.Root}Weapons/{player.weapon!.weaponId}/{(player.userId == self ? "RefSelf" : "RefEnemy")}.asset");
            foreach (var prop in player.carryProps ?? [])
                if (prop != null) list.Add($"{Assets.Root}Textures/PropIcon/icon_{prop.resId}.png");
        }
        return list;
    }

    public List<string> GetStagePreloadRes() => [PathOf("Prefabs/Battle/UI/MainUI")];
}
