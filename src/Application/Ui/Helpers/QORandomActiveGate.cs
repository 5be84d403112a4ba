/// <summary>Shows one of its children, chosen by chance, each time it is enabled.</summary>
public sealed class QORandomActiveGate : Component
{
    protected override void OnEnable()
    {
        if (Transform.ChildCount == 0) return;
        int shown = Chance.Range(0, Transform.ChildCount);
        for (int i = 0; i < Transform.ChildCount; i++) Transform.GetChild(i).Object.SetActive(i == shown);
    }
}
