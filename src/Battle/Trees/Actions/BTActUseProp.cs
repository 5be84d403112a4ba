using System.Numerics;
using Kx.Battle;
using Kx.StageEditor;

/// <summary>Lets the tree's element use a prop. If it doesn't have the prop, it gets one, unless <see cref="CheckCarryCount"/> is set.</summary>
public class BTActUseProp : BTActionNode
{
    public BattlePropId propType = BattlePropId.ThrowBomb;
    public PropTargetType targetType = PropTargetType.Player;
    public BTElement? presetElem;

    /// <summary>Whether a prop that the tree's element gets here has the values of its first level. Otherwise it has those below.</summary>
    public bool useConfig = true;

    /// <summary>The prop's delay and the duration of its effect, in milliseconds.</summary>
    public int delayDt, lastDt = 3000;
    public int affectRange;

    /// <summary>Whether the tree's element can use only props that it has. Otherwise it is given the prop that it lacks.</summary>
    public bool CheckCarryCount;
    public List<float> effectList = [], aiEffectList = [];

    public bool IsAffectRange => !useConfig && propType is BattlePropId.ThrowBomb or BattlePropId.FlashBomb or BattlePropId.GroupTreat;

    public override NodeResultType Execute(object?[] objects)
    {
        var world = objects.World();
        var carrier = objects.Carrier();
        if (carrier.IsOff(this, "节点未激活，不能使用道具") || carrier.HasStateTag(ElemStateTag.DisableUseProp)) return NodeResultType.kRunning;
        if (FindProp(world, carrier) is not { } prop) return NodeResultType.kFail;
        if (targetType == PropTargetType.PresetElem && presetElem == null)
        {
            LogUtil.Instance?.Warn("没有设置使用对象");   // "no target is set"
            return NodeResultType.kFail;
        }
        var target = targetType switch
        {
            PropTargetType.Player => world.SelfPlayerElement(),
            PropTargetType.PresetElem => world.GetElement(presetElem!.NodeInsId),
            _ => carrier,
        };
        carrier.nextUsePropFrame = world.FrameId + 1;
        LogUtil.Instance?.Log("使用道具 " + propType);   // "uses the prop"
        if (target == null || !target.gameObject.Active) return NodeResultType.kFail;
        world.AddInputAction(new BattleInputActionUseProp
        {
            elemInsId = carrier.insId,
            frameId = world.FrameId,
            propId = (int)propType,
            propIndex = prop.useIndex,
            targetInsId = target.insId,
            aimCenter = targetType == PropTargetType.Player ? new Vector3(target.transform3D.pos, 0) : Vector3.Zero,
        });
        return NodeResultType.kSuccess;
    }

    BattleProperty? FindProp(BattleModel world, BattleElement carrier)
    {
        var props = carrier.carryProps ??= [];
        foreach (var carried in props)
        {
            if (carried?.propId != propType || CheckCarryCount && carried.leftCount < 1) continue;
            if (!CheckCarryCount) carried.leftCount = 1;
            return carried;
        }
        if (CheckCarryCount)
        {
            LogUtil.Error(this, "检查到未携带道具");   // "the prop isn't carried"
            return null;
        }
        var given = Give(world, carrier, props.Count);
        props.Add(given);
        return given;
    }

    /// <summary>Makes a prop that is ready at once, because it's used now.</summary>
    BattleProperty Give(BattleModel world, BattleElement carrier, int index)
    {
        var level = TblPropertyLevel.FromPropSid(world.Config, (int)propType, 1)
            ?? throw new KeyNotFoundException($"no first level of prop {propType}");
        var prop = BattleSpawnerSystem.CreatePropFromConfig(world, carrier, index, level)!;
        prop.status = BattlePropStatus.Idle;
        if (useConfig) return prop;
        prop.delayDt = delayDt;
        prop.lastDt = lastDt;
        prop.delayFrame = world.Ms2Frame(delayDt);
        prop.lastFrame = world.Ms2Frame(lastDt);
        prop.affectRange = affectRange;
        prop.effectList = effectList;
        return prop;
    }
}
