public static class EnumDefine
{
    /// <summary>What opens a head picture.</summary>
    public static class HeadCondition
    {
        public const string USER_LEVELUP = "USER_LEVELUP";
        public const string PVP_WIN = "PVP_WIN";
    }
}

public static class EnumUtil
{
    /// <summary>In the order of declaration.</summary>
    public static T[] GetValues<T>() where T : struct, Enum => Enum.GetValues<T>();
}
