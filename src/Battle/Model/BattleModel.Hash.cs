namespace Kx.Battle;

public partial class BattleModel
{
    /// <summary>
    /// Computes a hash of the most important values that the rules read, to compare two worlds. Values that only the local input and the views read
    /// don't count.
    /// </summary>
    /// <param name="shared">
    /// Leaves out the state of persons' guns. Two devices rightly know it at different moments, because a shot is counted at once where it's fired.
    /// </param>
    public ulong StateHash(bool shared = false)
    {
        var hash = new StateHash();
        hash.Add(FrameId);
        hash.Add(m_InsId);
        hash.Add(Random.State);
        hash.Add(Result.winnerSide);
        hash.Add(m_BattleLevelInfo.gameTime);
        foreach (var elem in m_Elements) AddElement(ref hash, elem, shared);
        foreach (var player in m_Players)
        {
            hash.Add(player.phaseChargeIndex);
            hash.Add(player.phaseChargeCur);
            hash.Add(player.totalDamage);
            hash.Add(player.debuffLastMis);
            if (player.drones == null) continue;
            foreach (var drone in player.drones) hash.Add(drone.elemInsId);
        }
        return hash.Value;
    }

    static void AddElement(ref StateHash hash, BattleElement elem, bool shared)
    {
        hash.Add(elem.insId);
        hash.Add(elem.side);
        hash.Add((int)elem.lifeStep);
        hash.Add(elem.transform3D.pos3d);
        hash.Add(elem.health.cur);
        hash.Add(elem.health.max);
        bool ownGun = elem.ai == null;
        // The first tag, DisableAttack, is left out together with the gun's state, because reloading sets it.
        for (int tag = shared && ownGun ? 1 : 0; tag < elem.stateTags.Length; tag++) hash.Add(elem.stateTags[tag]);
        for (var part = BattlePlayerHitPart.Head; part <= BattlePlayerHitPart.Limbs; part++)
            hash.Add((float)(elem.defense.GetDefBaseFactor(part) + elem.defense.GetDefFactor(part)));
        hash.Add(elem.tauntValueFactor);
        hash.Add(elem.shootAccuracyFactor);
        hash.Add(elem.targetElemInsId);
        hash.Add(elem.moveAssist.hitBackXDir);
        if (elem.movement is { } movement)
        {
            hash.Add(movement.ruleIndex);
            hash.Add(movement.startFrame);
            hash.Add(movement.endFrame);
        }
        foreach (var buff in elem.buffList.buffs)
        {
            hash.Add(buff.BuffId);
            hash.Add(buff.m_StartFrame);
            hash.Add(buff.EndFrame);
        }
        if (elem.carryProps != null)
            foreach (var prop in elem.carryProps) AddProp(ref hash, prop);
        if (elem.nativeProps != null)
            foreach (var prop in elem.nativeProps.Values) AddProp(ref hash, prop);
        if (elem.weapon is not { } weapon) return;
        hash.Add(weapon.shot.modDamage);
        hash.Add(weapon.shot.dealDamageSum);
        if (shared && ownGun) return;
        hash.Add(weapon.shot.bulletLeft);
        hash.Add(weapon.shot.bulletShooted);
        hash.Add((int)(weapon.reload?.step ?? 0));
    }

    static void AddProp(ref StateHash hash, BattleProperty? prop)
    {
        if (prop == null) return;
        hash.Add((int)prop.status);
        hash.Add(prop.countDownFrameId);
        hash.Add(prop.currentCdFrame);
    }
}
