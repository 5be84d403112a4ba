/// <summary>
/// Small values on this device, stored for the current player or for the whole device. If the player has no value for a key, the device's value is
/// read. Main thread only.
/// </summary>
public static class UserStorage
{
    static readonly LocalUserData CommonUserData = new("");
    static LocalUserData? LocalUserData;

    /// <summary>Makes this player the current one. With an empty id there is no current player.</summary>
    public static void CreateLocalUser(string userId) => LocalUserData = userId.Length > 0 ? new LocalUserData(userId) : null;

    static LocalUserData ForWriting(bool device) => device ? CommonUserData : LocalUserData ?? CommonUserData;

    static LocalUserData ForReading(string key, bool device) =>
        !device && LocalUserData != null && LocalUserData.HadKey(key) ? LocalUserData : CommonUserData;

    public static void SetString(string key, string? value, bool device = false) => ForWriting(device).SaveData(key, value);

    public static void SetInt(string key, int value, bool device = false) => ForWriting(device).SaveData(key, value);

    public static void SetFloat(string key, float value, bool device = false) => ForWriting(device).SaveData(key, value);

    public static void SetBool(string key, bool value, bool device = false) => ForWriting(device).SaveData(key, value);

    public static string? GetString(string key, string? fallback = "", bool device = false) =>
        ForReading(key, device).LoadData(key, fallback) as string;

    public static int GetInt(string key, int fallback = 0, bool device = false) => (int)ForReading(key, device).LoadData(key, fallback)!;

    public static float GetFloat(string key, float fallback = 0, bool device = false) => (float)ForReading(key, device).LoadData(key, fallback)!;

    public static bool GetBool(string key, bool fallback = false, bool device = false) => (bool)ForReading(key, device).LoadData(key, fallback)!;

    /// <summary>
    /// Stores a text, a boolean, an int, a long or a float for the current player, or for the device if there is no current player.
    /// </summary>
    public static void SaveData(string key, object? value) => ForWriting(false).SaveData(key, value);

    public static void SaveDataDevice(string key, object? value) => CommonUserData.SaveData(key, value);

    public static object? LoadData(string key, object? fallback) => ForReading(key, false).LoadData(key, fallback);

    public static object? LoadDataDevice(string key, object? fallback) => CommonUserData.LoadData(key, fallback);

    public static void DeleteKey(string key, bool device = false) => ForReading(key, device).DeleteKey(key);

    /// <summary>Looks only at the current player's own values, or at the device's if there is no current player.</summary>
    public static bool HadKey(string key) => ForWriting(false).HadKey(key);

    public static bool HadKeyDevice(string key) => CommonUserData.HadKey(key);

    /// <summary>Deletes the values of the device and of all players. Afterwards there is no current player.</summary>
    public static void DeleteAll()
    {
        CommonUserData.DeleteAll();
        LocalUserData = null;
    }
}
