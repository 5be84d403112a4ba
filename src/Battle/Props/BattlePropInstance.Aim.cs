using System.Numerics;

namespace Kx.Battle;

public partial class BattlePropInstance
{
    /// <summary>Further away than anything in a fight.</summary>
    const float Far = 1000000;

    /// <summary>Returns the nearest element at the point at which the player last shot, or else the one that is closest to that point.</summary>
    public int GetCenterPlayer(BattleModel world, BattleElement player)
    {
        var point = player.input.shootCenter;
        int found = -1;
        bool contained = false;
        float depth = Far, distance = Far;
        foreach (var elem in world.m_Elements)
        {
            if (!elem.gameObject.Active || elem == player) continue;
            var at = elem.transform3D;
            var box = new BattleRect(at.pos.X - at.width / 2, at.pos.Y, at.width, at.height);
            if (DotUtil.IsDotInRectangle(box, point))
            {
                contained = true;
                if (at.pos3d.Z >= depth) continue;
                depth = at.pos3d.Z;
                found = elem.insId;
            }
            else if (!contained && DotUtil.DotToRectangle(box, point) is var away && away < distance)
            {
                distance = away;
                found = elem.insId;
            }
        }
        return found;
    }

    /// <summary>Returns the given element, and those of its allies whose feet, top, left edge or right edge is within the prop's range.</summary>
    public List<int> GetAffectTargets(BattleModel world, int centerId)
    {
        List<int> targets = [centerId];
        if (world.GetElement(centerId) is not { } center) return targets;
        foreach (var elem in world.m_Elements)
        {
            if (!elem.gameObject.Active || elem == center || elem.side != center.side) continue;
            var at = elem.transform3D;
            Vector3 foot = at.pos3d;
            float side = at.width / 2, middle = at.height / 2;
            if (InReach(center, foot) || InReach(center, new(foot.X - side, foot.Y + middle, foot.Z)) ||
                InReach(center, new(foot.X, foot.Y + at.height, foot.Z)) || InReach(center, new(foot.X + side, foot.Y + middle, foot.Z)))
                targets.Add(elem.insId);
        }
        return targets;
    }

    bool InReach(BattleElement center, Vector3 point)
    {
        var from = center.transform3D.pos3d;
        float dx = point.X - from.X, dy = point.Y - from.Y, dz = point.Z - from.Z;
        return MathF.Sqrt((float)((float)((float)(dx * dx) + (float)(dy * dy)) + (float)(dz * dz))) <= propData.affectRange;
    }
}
