/// <summary>Holds the only object of a class, and makes it when it is first needed.</summary>
public abstract class ObjectSingleton<T> where T : class, new()
{
    static T? m_Instance;

    public static T Instance => m_Instance ??= new T();
}
