/// <summary>
/// What one sees in a telescope: its glass, and night around it. It lies in the street, not on the page: health bars, numbers and words stand before it.
/// </summary>
public sealed class SightRim : Component
{
    /// <summary>
    /// As the eye gets near the glass its rim closes in from beyond the screen. Who doesn't look through it any more sees his gun again: by then it has
    /// gone, however long the crosshair takes to open.
    /// </summary>
    /// <param name="passed">How far the slow camera is on its way through the glass, whose rim it leaves behind first of all: 0 to 1.</param>
    public void Follow(NBattleAimCenterView? aim, float zoom, float passed)
    {
        const float gone = 0.83f, whole = 0.78f, beyond = 1.5f;   // the zooms between which it comes, and how large it is before
        float away = Math.Clamp(MathF.Max((zoom - whole) / (gone - whole), passed * 2), 0, 1);
        bool seen = away < 1 && aim is { HasSight: true, Object.ActiveInHierarchy: true };
        Object.SetActive(seen);
        if (!seen) return;
        Transform.Position = new(aim!.WorldPos, 0);
        Transform.LocalScale = new(zoom * float.Lerp(1, beyond, away * away));
    }

    float Radius => 5.5f * Transform.LocalScale.Y;

    Vector2 Middle => new(Transform.Position.X, Transform.Position.Y);

    /// <summary>Whether one looks through the glass and most of that is in the night around it.</summary>
    public bool Darkens(StreetBox figure) => Object.ActiveSelf && Vector2.Distance(figure.Middle, Middle) > Radius;

    /// <summary>Where what comes from there is first seen in the glass, if one looks through it.</summary>
    public Vector2? EntryFrom(Vector3 there)
    {
        const float inside = 0.72f;   // a flash there keeps clear of the buttons
        return Object.ActiveSelf ? Middle + Vector2.Normalize(new Vector2(there.X, there.Y) - Middle) * Radius * inside : null;
    }
}
