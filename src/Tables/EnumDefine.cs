using System.Reflection;

public static class EnumDefine
{
    /// <summary>What opens a head picture.</summary>
    public static class HeadCondition
    {
        public const string USER_LEVELUP = "USER_LEVELUP";
        public const string PVP_WIN = "PVP_WIN";
    }

    /// <summary>What drones and skills can do. Icons and texts go by these names.</summary>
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
    /// <summary>In the order of declaration.</summary>
    public static T[] GetValues<T>() where T : struct, Enum =>
        [.. typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static).Select(member => (T)member.GetValue(null)!)];
}
