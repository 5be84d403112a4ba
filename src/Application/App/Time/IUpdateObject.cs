/// <summary>An object that <see cref="ObjectManager"/> updates once a frame, after all components.</summary>
public interface IUpdateObject
{
    void Update();
    void Reset();
}
