using System.Numerics;

namespace Kx.Battle;

public partial class BattleAiSystem
{
    /// <summary>In world units: a miss lands at least MissGap beside the target, and up to half of MissSpread further away.</summary>
    const float MissGap = 0.1f, MissSpread = 1.5f;

    static Vector2 Aim(BattleModel world, BattleElement elem, BattleAi ai, BattleElement target)
    {
        var body = target.transform3D.BoundingBox;
        float draw = world.Random.NextFloat(0, 1);
        float accuracy = elem.shootAccuracyFactor > 0 ? (float)(draw / (float)(elem.shootAccuracyFactor / 100)) : 100;
        if (!ai.shootAccuracyRandom.CheckHit(accuracy))
            return new(Beside(world, body.X, body.X + body.Width), Beside(world, body.Y, body.Y + body.Height));

        var box = PickPart(world, ai, target) == BattlePlayerHitPart.Head ? target.transform3D.HeadBoundingBox : body;
        float x = (float)(world.Random.NextFloat(0.1f, 0.9f) * box.Width), y = (float)(world.Random.NextFloat(0.1f, 0.9f) * box.Height);
        return new(box.X + x, box.Y + y);
    }

    static float Beside(BattleModel world, float min, float max)
    {
        float offset = (float)(world.Random.NextFloat(0, 1) * MissSpread) - MissSpread / 2;
        return offset > 0 ? offset + max + MissGap : offset + min - MissGap;
    }

    /// <summary>Returns None if all weights are 0.</summary>
    static BattlePlayerHitPart PickPart(BattleModel world, BattleAi ai, BattleElement target)
    {
        int total = 0;
        for (var part = BattlePlayerHitPart.Head; part <= BattlePlayerHitPart.Limbs; part++) total += Weight(ai, target, part);
        if (total < 1) return BattlePlayerHitPart.None;
        int drawn = (int)MathF.Floor((float)(world.Random.NextFloat(0, 1) * total)), sum = 0;
        for (var part = BattlePlayerHitPart.Head; part <= BattlePlayerHitPart.Limbs; part++)
            if (drawn < (sum += Weight(ai, target, part))) return part;
        return BattlePlayerHitPart.None;
    }

    static int Weight(BattleAi ai, BattleElement target, BattlePlayerHitPart part)
    {
        int index = part - BattlePlayerHitPart.Head;
        return ai.shootPartAccuracyDict[part] * (index < target.bodyPartBeHitFactor?.Count ? target.bodyPartBeHitFactor[index] : 1);
    }
}
