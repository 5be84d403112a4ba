/// <summary>What happens to a deed's request.</summary>
/// <param name="Times">How many requests in a row are spoiled. After three the game asks the player whether to try again.</param>
/// <param name="Late">Seconds by which the answers are late.</param>
/// <param name="Closes">Whether the player then closes the game and opens it again.</param>
/// <param name="Spreads">Whether the request that follows meets the same, whatever it asks for.</param>
sealed record Trouble(string Name, Fault Fault, int Times = 1, float Late = 0, bool Closes = false, bool Spreads = false)
{
    /// <summary>The other troubles must end as this one does.</summary>
    public static readonly Trouble None = new("none", Fault.None);

    public static readonly Trouble[] All =
    [
        new("never arrives", Fault.NeverArrives, 3),
        new("never arrives, game closed", Fault.NeverArrives, 3, Closes: true),
        new("answer lost", Fault.AnswerLost),
        new("answer lost three times", Fault.AnswerLost, 3),
        new("answer lost, game closed", Fault.AnswerLost, 3, Closes: true),
        new("refused", Fault.Refused),
        new("refused, the next too", Fault.DiskFull, Spreads: true),
        new("server error", Fault.ServerError),
        new("late", Fault.None, Late: 2),
        new("late, game closed", Fault.None, Late: 2, Closes: true),
        new("too late", Fault.None, Late: 7),   // the game has sent the request again by then
    ];
}
