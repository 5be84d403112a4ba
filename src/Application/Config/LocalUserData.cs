using System.Globalization;

/// <summary>The stored values of one player, or of the whole device. The keys of a player's values begin with the player's id.</summary>
public sealed class LocalUserData(string m_UserId)
{
    /// <summary>Stores a text, a boolean, an int, a long or a float. Values of other types aren't stored.</summary>
    public void SaveData(string key, object? value) => Try(() =>
    {
        switch (value)
        {
            case string text: Preferences.Set(m_UserId + key, text); break;
            case bool flag: Preferences.Set(m_UserId + key, flag ? "True" : "False"); break;
            case int number: Preferences.Set(m_UserId + key, number); break;
            case long number: Preferences.Set(m_UserId + key, number.ToString(CultureInfo.InvariantCulture)); break;
            case float number: Preferences.Set(m_UserId + key, number); break;
        }
        return value;
    }, null);

    /// <summary>Reads the value as the type of <paramref name="fallback"/>.</summary>
    public object? LoadData(string key, object? fallback) => Try(() => fallback switch
    {
        null => null,
        string text => Preferences.GetString(m_UserId + key, text),
        bool flag => Preferences.GetString(m_UserId + key, flag ? "True" : "False") == "True",
        int number => Preferences.GetInt(m_UserId + key, number),
        long number => long.Parse(Preferences.GetString(m_UserId + key, number.ToString(CultureInfo.InvariantCulture)), CultureInfo.InvariantCulture),
        float number => Preferences.GetFloat(m_UserId + key, number),
        _ => Unreadable(fallback),
    }, fallback);

    static object Unreadable(object fallback)
    {
        LogUtil.Instance?.Warn("can not read this type of data! type:", fallback.GetType().Name);
        return fallback;
    }

    public bool HadKey(string key) => (bool)Try(() => Preferences.Has(m_UserId + key), false)!;

    public void DeleteKey(string key) => Try(() =>
    {
        Preferences.Delete(m_UserId + key);
        return null;
    }, null);

    /// <summary>Deletes the values of the device and of all players, not only this object's.</summary>
    public void DeleteAll() => Try(() =>
    {
        Preferences.DeleteAll();
        return null;
    }, null);

    static object? Try(Func<object?> access, object? otherwise)
    {
        try
        {
            return access();
        }
        catch (Exception e)
        {
            LogUtil.Error("user storage error! ", e.ToString());
            return otherwise;
        }
    }
}
