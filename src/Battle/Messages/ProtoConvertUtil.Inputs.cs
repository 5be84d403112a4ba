using Protobuf;

namespace Kx.Battle;

public static partial class ProtoConvertUtil
{
    /// <summary>Messages have the positions of prop uses in thousandths of a world unit.</summary>
    const float Thousand = 1000;

    /// <summary>Returns null for all actions but hits and prop uses, because no others are sent or saved.</summary>
    public static FightMsg? InputActionToProto(BattleInputAction inputAction) => inputAction.type switch
    {
        BattleInputActionType.UseProp => InputActionToProto_UseProp(inputAction),
        BattleInputActionType.BulletHit => InputActionToProto_BulletHit(inputAction),
        _ => null,
    };

    public static FightMsg InputActionToProto_BulletHit(BattleInputAction inputAction)
    {
        var input = (BattleInputActionBulletHit)inputAction;
        var hits = new BulletHitInfo { BulletInsId = input.bulletInsId, EmitPosX = input.center.X, EmitPosY = input.center.Y };
        foreach (var hit in input.hitInfos)
        {
            hits.ShotPart.Add((int)hit.hitPart);
            hits.ShotPos.Add(hit.emitAt.X);
            hits.ShotPos.Add(hit.emitAt.Y);
            hits.ShotPlayerInsId.Add(hit.hitElemInsId);
        }
        return new() { Shoot = new() { Frame = input.frameId, PlayerId = input.userId, BulletHitInfo = hits } };
    }

    public static FightMsg InputActionToProto_UseProp(BattleInputAction inputAction)
    {
        var input = (BattleInputActionUseProp)inputAction;
        return new()
        {
            UseProp = new()
            {
                Frame = input.frameId,
                PlayerId = input.userId,
                PropId = input.propId,
                PropHitInsId = input.targetInsId,
                Index = input.propIndex,
                PropHitPosX = (int)(float)(input.aimCenter.X * Thousand),
                PropHitPosY = (int)(float)(input.aimCenter.Y * Thousand),
            },
        };
    }
}
