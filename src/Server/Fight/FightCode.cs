namespace Server;

/// <summary>What the fight server answers. Codes up to 300 end the client's fight and his session, the larger ones don't.</summary>
public enum FightCode
{
    Success = 200,
    UnknownPlayer = 205,
    WrongSecret = 300,
    NotInRoom = 1100,
    NoRoom = 1101,
    BadInput = 1106,
    NotStarted = 1111,
    Ended = 1112,
    AlreadyReady = 1118,
}
