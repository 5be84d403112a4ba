namespace FightNet;

/// <summary>The kinds of requests to the fight server.</summary>
public enum RequestType
{
    kLogin = 1,
    kPlayReady = 2,
    kShoot = 3,
    kRefillBullet = 4,
    kUseProp = 5,
    kSyncFrame = 6,
    kFightEnd = 7,
    kHeartbeat = 8,
}
