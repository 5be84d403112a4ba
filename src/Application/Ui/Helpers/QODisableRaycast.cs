/// <summary>No image on its object or below can be hit by the pointer.</summary>
public sealed class QODisableRaycast : Component
{
    protected override void Awake()
    {
        foreach (var image in GetComponentsInChildren<Image>(includeInactive: true)) image.PointerTarget = false;
    }
}
