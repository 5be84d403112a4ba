/// <summary>A service that is called once a frame, after all per-frame work.</summary>
public interface IUpdateObject
{
    void Update();
    void Reset();
}
