using System.Reflection;

public static class EnumDefine
{
    /// <summary>The conditions that unlock a portrait.</summary>
    public static class HeadCondition
    {
        public const string USER_LEVELUP = "USER_LEVELUP";
        public const string PVP_WIN = "PVP_WIN";
    }

    /// <summary>The values of drones and skills that pages show. The names of their icons and texts contain these words.</summary>
    public static class GearAttri
    {
        public const string COUNT_DOWN = "count_down";
        public const string DAMAGE = "damage";
        public const string DURATION = "duration";
        public const string BARRAGE_AMOUNT = "barrage_amount";
        public const string BARRAGE_HP = "barrage_hp";
        public const string LEVEL = "level";
        public const string AFFECT_RANGE = "affect_range";
        public const string BUFF_DURATION = "buff_duration";
        public const string BENEFIT = "benefit";
        public const string ACTIFVE_DELAY = "active_delay";
        public const string ATTACK_FREQUENCY = "attack_frequency";
        public const string FLY_DURACTION = "fly_duration";
        public const string HP = "hp";
        public const string BUFF_RATE = "buff_rate";
    }
}

public static class EnumUtil
{
    /// <summary>Returns the members in the order of declaration.</summary>
    public static T[] GetValues<T>() where T : struct, Enum =>
        [.. typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static).Select(member => (T)member.GetValue(null)!)];
}
