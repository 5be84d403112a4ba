using System.Numerics;

namespace Engine;

/// <summary>A finger that drags the crosshair onto a target, like a player's. It is down from the start.</summary>
public sealed class AimingFinger
{
    const float Share = 0.12f, Fastest = 12;

    Vector2 m_Place;
    bool m_Lifted;

    public AimingFinger() => Down();

    static Vector2 Screen => new(Host.Current.ScreenWidth, Host.Current.ScreenHeight);

    /// <summary>Moves the finger so that the crosshair comes nearer to the target. Called once per frame.</summary>
    /// <param name="crosshair">Null for guns without a crosshair object, which aim with the middle of the screen.</param>
    public void Follow(Vector2 target, Vector2? crosshair)
    {
        if (m_Lifted)
        {
            Down();
            return;
        }
        m_Place += Vector2.Clamp((target - (crosshair ?? Screen / 2)) * Share, new(-Fastest), new(Fastest));
        if (m_Place == Vector2.Clamp(m_Place, Vector2.One, Screen - Vector2.One)) FakePointer.Move(m_Place);
        else Up();   // the finger has reached the screen's edge, which happens mostly with a scope. The next call puts it down in the middle again
    }

    public void Up()
    {
        m_Lifted = true;
        FakePointer.Up();
    }

    void Down()
    {
        m_Lifted = false;
        m_Place = Screen * new Vector2(0.5f, 0.3f);
        FakePointer.Down(m_Place);
    }
}
