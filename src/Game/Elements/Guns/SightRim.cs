/// <summary>
/// The ring and the dark around it that one sees in a telescope. It lies in the street, not on the page: health bars, numbers and words stand before it.
/// </summary>
public sealed class SightRim : Component
{
    /// <summary>Who doesn't look through it any more sees his gun again: by then it has gone, however long the crosshair takes to open.</summary>
    public void Follow(NBattleAimCenterView? aim, float zoom)
    {
        const float gone = 0.76f, whole = 0.72f;   // the zooms between which it fades
        float near = Math.Clamp((gone - zoom) / (gone - whole), 0, 1);
        bool seen = near > 0 && aim?.Sight is { Object.ActiveInHierarchy: true };
        Object.SetActive(seen);
        if (!seen) return;
        var sight = aim!.Sight!;
        Transform.Position = new(aim.WorldPos, 0);
        Transform.LocalScale = sight.LocalScale * zoom;
        Object.GetOrAddComponent<CanvasGroup>().Alpha = near * sight.Object.GetOrAddComponent<CanvasGroup>().Alpha;
    }
}
