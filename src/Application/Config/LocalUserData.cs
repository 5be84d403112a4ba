using System.Globalization;

/// <summary>One scope of the stored values: its keys begin with the player's id, or with nothing for those of the device.</summary>
public sealed class LocalUserData(string m_UserId)
{
    /// <summary>The value's type decides how it is kept; of other types than these five nothing is.</summary>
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

    /// <summary>Read as the type of the default.</summary>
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

    /// <summary>Everything that the game keeps on this device, whoever's it is.</summary>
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
