namespace FightNet;

/// <summary>What a request to the fight server is about.</summary>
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
