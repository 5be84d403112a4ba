namespace QoCore;

/// <summary>The codes in the game server's answers. A method's code that isn't listed here only makes the request fail.</summary>
public static class Codes
{
    // Codes of the whole answer. SessionLost and unknown ones below 400 send the player back to the login.
    public const int OtherServers = 100, SessionLost = 102, ApplicationTooOld = 106;

    /// <summary>Codes of the whole answer that only make the request fail.</summary>
    public const int UnknownMethod = 201, Forbidden = 403, InternalError = 500;

    // Codes that the called method returns.
    public const int Success = 200;
    public const int LogInAgain = 680321, SignedAnew = 680322, MovedAway = 680900;
    public const int TooPoor = 681001, AccountUsed = 681023, AccountNotUnbound = 681024, LoginExpired = 681005;
    public const int NameTooSoon = 681015, NameContent = 681017, NameLength = 681022;
    public const int GoodsGone = 681018, GoodsLimit = 681020;
    public const int NotInRoom = 681027, LevelTooLow = 681028, WrongStatus = 681029, PlayerNotMatching = 681030, TargetNotMachine = 681031;
    public const int NotChoosingProps = 681032, NotChoosingGun = 681033, NotChoosingBuff = 681034;
    public const int TaskNotFinished = 681050;

    /// <summary>The server's disk is full, so nothing that the player does can be saved.</summary>
    public const int DiskFull = 681060;

    /// <summary>The answer to requests that the game itself never sends.</summary>
    public const int NotAllowed = 681099;
}
