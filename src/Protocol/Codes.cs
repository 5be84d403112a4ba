namespace QoCore;

/// <summary>What the game server answers. Any other code makes a request fail and nothing more.</summary>
public static class Codes
{
    // Of the whole answer. Other numbers below 400 send the player back to login.
    public const int OtherServers = 100, SessionLost = 102, ApplicationTooOld = 106;

    /// <summary>Only fail the request.</summary>
    public const int UnknownMethod = 201, Forbidden = 403, InternalError = 500;

    // Of the method.
    public const int Success = 200;
    public const int LogInAgain = 680321, SignedAnew = 680322, MovedAway = 680900;
    public const int TooPoor = 681001, AccountUsed = 681023, AccountNotUnbound = 681024, LoginExpired = 681005;
    public const int NameTooSoon = 681015, NameContent = 681017, NameLength = 681022;
    public const int GoodsGone = 681018, GoodsLimit = 681020;
    public const int NotInRoom = 681027, LevelTooLow = 681028, WrongStatus = 681029, PlayerNotMatching = 681030, TargetNotMachine = 681031;
    public const int NotChoosingProps = 681032, NotChoosingGun = 681033, NotChoosingBuff = 681034;
    public const int TaskNotFinished = 681050;

    /// <summary>Nothing that the player does can be kept.</summary>
    public const int DiskFull = 681060;

    /// <summary>What an honest client doesn't ask for.</summary>
    public const int NotAllowed = 681099;
}
