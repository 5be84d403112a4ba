namespace QoCore;

/// <summary>
/// The base of models, which turn server data into what pages show and keep it up to date. <see cref="ModelManager"/> makes a model and then calls
/// <see cref="InitData"/>.
/// </summary>
public abstract class BaseModel : HashObject
{
    public abstract void InitData();

    /// <param name="obj">Its only entry is the holder's new value, as the server sent it.</param>
    public abstract void InfoChange(object?[] obj);

    /// <summary>
    /// Calls the handler with the value that a holder already has, and with each new one. The handler is never removed, because a relaunch drops the
    /// event bus together with the models.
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
