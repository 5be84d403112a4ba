using System.Numerics;

namespace Engine;

/// <summary>A finger that drags a crosshair onto its target, as a player's does. It's down from the start.</summary>
public sealed class AimingFinger
{
    const float Share = 0.12f, Fastest = 12;

    Vector2 m_Place;
    bool m_Lifted;

    public AimingFinger() => Down();

    static Vector2 Screen => new(Host.Current.ScreenWidth, Host.Current.ScreenHeight);

    /// <summary>Once a picture.</summary>
    /// <param name="crosshair">Not all guns have one of that name: then it's the middle of the screen.</param>
    public void Follow(Vector2 target, Vector2? crosshair)
    {
        if (m_Lifted)
        {
            Down();
            return;
        }
        m_Place += Vector2.Clamp((target - (crosshair ?? Screen / 2)) * Share, new(-Fastest), new(Fastest));
        if (m_Place == Vector2.Clamp(m_Place, Vector2.One, Screen - Vector2.One)) FakePointer.Move(m_Place);
        else Up();   // no room left to drag, above all with a scope: it's set down in the middle again, as people do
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
