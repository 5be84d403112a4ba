/// <summary>A service that is updated once a frame, after all components.</summary>
public interface IUpdateObject
{
    void Update();
    void Reset();
}
