using Kx.Battle;

namespace Kx.StageEditor;

/// <summary>The values from which one can choose in a stage editor.</summary>
public static class Const
{
    public static readonly List<(string Label, OperatorType Value)> OperatorValues =
    [
        ("==", OperatorType.Equal), (">", OperatorType.Greater), (">=", OperatorType.GE), ("<", OperatorType.Less), ("<=", OperatorType.LE),
    ];

    public static readonly List<(string Label, HostType Value)> HostValues = [("拥有者", HostType.Carrier), ("预设元素", HostType.PresetElem)];

    public static readonly List<(string Label, BattlePropId Value)> PropIdValues =
    [
        ("炸弹", BattlePropId.ThrowBomb), ("治疗", BattlePropId.Medicine), ("闪光弹", BattlePropId.FlashBomb), ("隐身", BattlePropId.Hiding),
        ("群体治疗", BattlePropId.GroupTreat), ("攻击强化", BattlePropId.AddAttack), ("减伤", BattlePropId.DamageReduced),
        ("增加关卡时间", BattlePropId.AddLevelTime), ("攻击速度提升", BattlePropId.AddAttackSpeed),
    ];

    public static readonly List<(string Label, PropTargetType Value)> propTargetValues =
    [
        ("拥有者", PropTargetType.Carrier), ("预设元素", PropTargetType.PresetElem), ("游戏玩家", PropTargetType.Player),
    ];
}
