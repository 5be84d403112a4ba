/// <summary>Draws attention to the brawl button once the lobby has settled.</summary>
public sealed class MainBrawlBtn : Component
{
    const int Frames = 35;

    protected override void OnEnable() => App.TimeManager.OnceFrame(Frames, () =>
    {
        if (this.Alive()) this.PlayState("Default");
    });
}
