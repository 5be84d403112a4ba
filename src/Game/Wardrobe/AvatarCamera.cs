using System.Collections;

/// <summary>Wipes its camera's target after every frame, so that nothing of an avatar who has gone stays in it.</summary>
public sealed class AvatarCamera : Component
{
    protected override void Start() => StartRoutine(Wipe());

    IEnumerator Wipe()
    {
        while (true)
        {
            yield return new WaitEndOfFrame();
            GetComponent<Camera>()?.Target?.Clear();
        }
    }
}
