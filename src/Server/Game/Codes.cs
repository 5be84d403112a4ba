namespace Server;

/// <summary>Codes that the client knows. Any other makes a request fail and nothing more.</summary>
static class Codes
{
    // Of the whole answer. Most numbers below 400 send the player back to login; 100 (other servers), 106 (a newer application) and 201 don't.
    public const int SessionLost = 102, ApplicationTooOld = 106;

    /// <summary>Only fail the request.</summary>
    public const int UnknownMethod = 201, Forbidden = 403, InternalError = 500;

    // Of the method.
    public const int Success = 200;
    public const int TooPoor = 681001, AccountUsed = 681023, LoginExpired = 681005;
    public const int NameTooSoon = 681015, NameContent = 681017, NameLength = 681022;
    public const int GoodsGone = 681018, GoodsLimit = 681020;
    public const int NotInRoom = 681027, LevelTooLow = 681028, WrongStatus = 681029, TargetNotMachine = 681031;
    public const int TaskNotFinished = 681050;

    /// <summary>What an honest client doesn't ask for.</summary>
    public const int NotAllowed = 681099;
}

/// <summary>Ends a method without any effect; the client gets the code.</summary>
sealed class Refusal(int code) : Exception($"refused: {code}")
{
    public int Code => code;
}
