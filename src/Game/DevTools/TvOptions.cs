/// <summary>What testers can switch.</summary>
public static class TvOptions
{
    public static TvOptionsLocalInfo LocalInfo { get; set; } = new();
}

public sealed class TvOptionsLocalInfo
{
    /// <summary>Off, testers see no guides.</summary>
    public bool EnableGuide = true;
}
