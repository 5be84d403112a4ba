using System.Numerics;

/// <summary>A duel between machine players. Together these duels have every kind of gun, skill, drone and buff in them.</summary>
/// <param name="ByHand">Both players use their skills in turn, because machine players never choose the older ones.</param>
public sealed record RecordedFight(string Name, int Seed, Loadout Self, Loadout Other, bool ByHand = false)
{
    const int FramesBetweenSkills = 41;

    /// <summary>The distance from the target at which skills are aimed, so that a bomb's reach decides whether it hits.</summary>
    static readonly Vector2 s_beside = new(2.8f, 0);

    public static readonly RecordedFight[] All =
    [
        new("pistols", 11, new() { Gun = 1001001, Picks = [3400007] }, new() { Gun = 1002001, Picks = [3400002] }),
        new("swarms", 22, new() { Gun = 1003001, Props = [1100039, 1100040, 1100041], GearLevel = 1, Picks = [3400003] }, new()
        {
            Gun = 1005001, Props = [1100040, 1100042, 1100007], Level = 5, Picks = [3400005],
        }),
        new("hives", 67, new() { Gun = 1005001, Props = [1100039, 1100040], GearLevel = 1, Accuracy = 60 },
            new() { Gun = 1005001, Props = [1100040, 1100039], GearLevel = 3, Accuracy = 60 }),
        new("drones", 5, new() { Gun = 1004001, Drones = [1100045, 1100046, 1100047, 1100048], Picks = [3400004] }, new()
        {
            Gun = 1003001, Drones = [1100049, 1100050, 1100045, 1100048],
        }),
        new("potions", 14, new() { Props = [1100006, 1100009, 1100043] }, new() { Gun = 1002001, Props = [1100044, 1100007, 1100041] }),
        new("brawl", 15, new() { Picks = [3400001, 3400006, 3400008, 3400010, 3400011, 3400014] }, new()
        {
            Gun = 1004001, Picks = [3400009, 3400012, 3400013, 3400015, 3400016, 3400017],
        }),
        new("viper", 19, new() { Level = 10, GearLevel = 5, Props = [1100041, 1100042, 1100040], Drones = [1100049] },
            new() { Level = 10, GearLevel = 5, Character = GameContent.Tables.Need<TblAiPlayerData>(1310020), Props = [1100041, 1100039, 1100044] }),
        new("flashes", 7, new() { Gun = 1005001, Props = [1100003, 1100002, 1100005], Drones = [1100045, 1100046, 1100049] },
            new() { Props = [1100001, 1100004, 1100008], Drones = [1100047, 1100048, 1100049, 1100050] }, ByHand: true),
        new("dizzy", 8, new() { Gun = 1003001, Props = [1100042, 1100010, 1100044], Drones = [1100045, 1100046, 1100047], Accuracy = 40 },
            new() { Gun = 1002001, Props = [1100041, 1100039, 1100006], Drones = [1100048, 1100049, 1100050], Accuracy = 40 }, ByHand: true),
    ];

    /// <summary>Returns the hash of each logic frame.</summary>
    public List<ulong> Play(BattleServices services, Action<BattleModel>? look = null)
    {
        using var duel = new Duel(services, Duel.Stage(services, Seed, Self, Other));
        List<ulong> hashes = [];
        duel.Begin();
        while (!duel.IsOver)
        {
            if (ByHand && duel.World.FrameId % FramesBetweenSkills == 0) UseSkills(duel.World, duel.World.FrameId / FramesBetweenSkills);
            duel.Step();
            hashes.Add(duel.World.StateHash());
            look?.Invoke(duel.World);
        }
        return hashes;
    }

    static void UseSkills(BattleModel world, int turn)
    {
        foreach (var player in world.m_Players)
            world.AddInputAction(new BattleInputActionUseProp
            {
                elemInsId = player.elemInsId,
                propIndex = turn % player.elem.carryProps!.Count,
                aimCenter = new Vector3(world.GetEnemyPlayer(player.side)!.elem.transform3D.pos + s_beside, 0),
            });
    }
}
