using Protobuf;

namespace Server;

/// <summary>Checks what a player sends about the fight: only the player's own shots and props count, with lists of matching lengths.</summary>
static class FightInput
{
    const int MostHits = 64;

    public static bool IsSound(FightMsg message, long uid)
    {
        if (message.Shoot is { } shoot) return shoot.PlayerId == uid && shoot.BulletHitInfo is { } hit && IsSound(hit);
        if (message.UseProp is { } prop) return prop.PlayerId == uid;
        if (message.UsePropEnd is { } end) return end.PlayerId == uid;
        return message.Refill is { } refill && refill.PlayerId == uid;
    }

    static bool IsSound(BulletHitInfo hit)
    {
        int hits = hit.ShotPart.Count;
        return hits <= MostHits && hit.ShotPos.Count == 2 * hits && hit.ShotPlayerInsId.Count == hits && hit.ShotPos.All(float.IsFinite);
    }
}
