using Kx.Battle;

/// <summary>The general values of a stage.</summary>
public class BTStageRoot
{
    public static readonly List<(string Label, LevelMode Value)> LevelModeValues = [("时间模式", LevelMode.kTime), ("收集模式", LevelMode.kCollection)];

    public LevelMode levelMode = LevelMode.kCollection;
    public int LevelServerId = -1;

    /// <summary>Number of the background, from 1.</summary>
    public int SceneBg = 1;
    public int PlayerCountMin = 1;
    public List<Role> Roles = [new() { Side = SideType.S1, RoleT = RoleType.Player }, new() { Side = SideType.S8, RoleT = RoleType.AI }];

    public void TryPlay() { }
}
