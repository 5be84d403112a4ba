namespace QoCore;

/// <summary>
/// What the pages show of the player and the game: turns server data into values and keeps them current. Made by <see cref="ModelManager"/>,
/// which runs <see cref="InitData"/> when the model's own fields stand.
/// </summary>
public abstract class BaseModel : HashObject
{
    public abstract void InitData();

    /// <param name="obj">The holder's raw value.</param>
    public abstract void InfoChange(object?[] obj);

    /// <summary>
    /// Takes over what a holder has already and hears of each new value. Nobody unsubscribes: a relaunch drops the bus with its models.
    /// </summary>
    protected T Follow<T>(NoticeHandler? handler = null) where T : IInfo
    {
        handler ??= InfoChange;
        var info = App.GameDataManager.GetInfo<T>();
        if (info.ServerData != null) handler([info.ServerData]);
        App.EventManager.Add(info.ServerChangedKey, handler);
        App.EventManager.Add(info.ServerSettedKey, handler);
        return info;
    }
}
