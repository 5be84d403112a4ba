/// <summary>One entry in the launcher's list of steps.</summary>
public sealed class LauncherData : HashObject
{
    public LauncherStep launcherStep;
    public BTActLaunNode node = null!;
    public LauncherUI launcherUI = null!;

    public LauncherData InitData(LauncherUI launcherUI, LauncherStep step, BTActLaunNode node)
    {
        this.launcherUI = launcherUI;
        launcherStep = step;
        this.node = node;
        node.InitData(launcherUI);
        return this;
    }

    public void ResetResult() => node.Reset();

    public override void Recycle() => node?.Recycle();
}
