/// <summary>
/// The ring and the dark around it that one sees in a telescope. It lies in the street, not on the page: health bars, numbers and words stand before it.
/// </summary>
public sealed class SightRim : Component
{
    public void Follow(NBattleAimCenterView? aim, float zoom)
    {
        bool seen = aim?.Sight is { Object.ActiveInHierarchy: true };
        Object.SetActive(seen);
        if (!seen) return;
        var sight = aim!.Sight!;
        Transform.Position = new(aim.WorldPos, 0);
        Transform.LocalScale = sight.LocalScale * zoom;
        Object.GetOrAddComponent<CanvasGroup>().Alpha = sight.Object.GetOrAddComponent<CanvasGroup>().Alpha;
    }
}
