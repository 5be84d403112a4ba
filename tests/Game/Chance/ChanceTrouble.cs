/// <summary>
/// Decides by chance what a bad line does to a player's requests. Each answer is 0.2 to 2 seconds late. Now and then trouble begins, which meets one
/// request or several in a row.
/// </summary>
sealed class ChanceTrouble(int seed)
{
    /// <summary>The average number of requests without trouble between two troubles.</summary>
    const int Between = 12;

    /// <summary>After three failures in a row the game asks the player whether to try again.</summary>
    static readonly int[] s_lengths = [1, 1, 1, 2, 3, 4, 7];

    static readonly Fault[] s_faults =
        [Fault.NeverArrives, Fault.NeverArrives, Fault.AnswerLost, Fault.AnswerLost, Fault.Refused, Fault.DiskFull, Fault.ServerError];

    readonly Random _chance = new(seed);
    Fault _fault;
    int _left;

    public (Fault Fault, float Late) Next(string method)
    {
        if (_left == 0 && _chance.Next(Between) == 0) (_fault, _left) = (OneOf(s_faults), OneOf(s_lengths));
        float late = 0.2f + 1.8f * _chance.NextSingle();
        if (_left == 0) return (Fault.None, late);
        _left--;
        if (_fault == Fault.DiskFull && method.StartsWith("client_", StringComparison.Ordinal)) return (Fault.None, late);   // nothing is stored then
        bool timesOut = _fault is Fault.NeverArrives or Fault.AnswerLost && _chance.Next(2) == 0;
        return (_fault, timesOut ? float.MaxValue : late);
    }

    T OneOf<T>(T[] all) => all[_chance.Next(all.Length)];
}
