using System.Collections;

/// <summary>Draws attention to the brawl button once the lobby has settled.</summary>
public sealed class MainBrawlBtn : Component
{
    const int Frames = 35;

    protected override void OnEnable() => StartRoutine(Greet());

    /// <summary>After a start of the application, the glitch hides the button for longer. It can't be pressed until then.</summary>
    IEnumerator Greet()
    {
        for (int frame = 0; frame < Frames || !GetComponent<QOButton>()!.Interactable; frame++) yield return null;
        this.PlayState("Default");
    }
}
