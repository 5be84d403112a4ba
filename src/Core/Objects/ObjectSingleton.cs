/// <summary>The one object of a plain class, made on first use.</summary>
public abstract class ObjectSingleton<T> where T : class, new()
{
    static T? m_Instance;

    public static T Instance => m_Instance ??= new T();
}
