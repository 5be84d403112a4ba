/// <summary>Lets the pointer go through all images on and below its object.</summary>
public sealed class QODisableRaycast : Component
{
    protected override void Awake()
    {
        foreach (var image in GetComponentsInChildren<Image>(includeInactive: true)) image.PointerTarget = false;
    }
}
