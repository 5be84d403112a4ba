/// <summary>
/// What the player sees through a telescopic sight: its glass, and darkness around it. It lies in the street, not on the page, so that health bars,
/// numbers and words are drawn over it.
/// </summary>
public sealed class SightRim : Component
{
    /// <summary>
    /// Places the rim of the sight's glass by the camera's zoom. The rim comes in from beyond the screen, and it is gone again before the player sees
    /// his gun.
    /// </summary>
    /// <param name="passed">How far the slow-motion camera is on its way through the glass, 0 to 1. The rim is gone halfway.</param>
    public void Follow(NBattleAimCenterView? aim, float zoom, float passed)
    {
        const float gone = 0.83f, whole = 0.78f, beyond = 1.5f;   // zooms at which the rim is gone and in place, and its scale when it is gone
        float away = Math.Clamp(MathF.Max((zoom - whole) / (gone - whole), passed * 2), 0, 1);
        bool seen = away < 1 && aim is { HasSight: true, Object.ActiveInHierarchy: true };
        Object.SetActive(seen);
        if (!seen) return;
        Transform.Position = new(aim!.WorldPos, 0);
        Transform.LocalScale = new(zoom * float.Lerp(1, beyond, away * away));
    }

    float Radius => 5.5f * Transform.LocalScale.Y;

    Vector2 Middle => new(Transform.Position.X, Transform.Position.Y);

    /// <summary>Whether the player looks through a telescopic sight and the figure's middle is in the darkness around the glass.</summary>
    public bool Darkens(StreetBox figure) => Object.ActiveSelf && Vector2.Distance(figure.Middle, Middle) > Radius;

    /// <summary>
    /// Returns where the player's shot appears in the telescopic sight when his gun's muzzle is at this place. Null when he doesn't look through such
    /// a sight.
    /// </summary>
    public Vector2? EntryFrom(Vector3 there)
    {
        const float inside = 0.72f;   // part of the radius; keeps a muzzle flash away from the buttons
        return Object.ActiveSelf ? Middle + Vector2.Normalize(new Vector2(there.X, there.Y) - Middle) * Radius * inside : null;
    }
}
