/// <summary>Keeps the models: one of each class, made on first request.</summary>
public class ModelManager : HashObject
{
    readonly OrderedDictionary<Type, HashObject> m_ModelMaps = [];

    public T GetModel<T>() where T : HashObject, new()
    {
        if (m_ModelMaps.TryGetValue(typeof(T), out var model)) return (T)model;
        var made = new T();
        m_ModelMaps.Add(typeof(T), made);   // before InitData, because two models that ask for each other would make each other for ever
        try { (made as BaseModel)?.InitData(); }
        catch
        {
            m_ModelMaps.Remove(typeof(T));
            throw;
        }
        return made;
    }

    public override void Recycle()
    {
        foreach (var model in m_ModelMaps.Values.ToArray()) model.Recycle();
        m_ModelMaps.Clear();
    }
}
