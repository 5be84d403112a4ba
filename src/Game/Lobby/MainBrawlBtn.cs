using System.Collections;

/// <summary>Draws attention to the brawl button once the lobby has settled.</summary>
public sealed class MainBrawlBtn : Component
{
    const int Frames = 35;

    protected override void OnEnable() => StartRoutine(Greet());

    /// <summary>Lets the button shake after some frames. After a start of the program it waits until the glitch has shown the button.</summary>
    IEnumerator Greet()
    {
        for (int frame = 0; frame < Frames || !GetComponent<QOButton>()!.Interactable; frame++) yield return null;
        this.PlayState("Default");
    }
}
