/// <summary>Plays animator states of small parts of a page. Nothing happens on an object without an animator.</summary>
public static class AnimatorExtensions
{
    public static void PlayState(this SceneObject obj, string state, int layer = 0)
    {
        if (obj.GetComponent<Animator>() is not { } animator) return;
        animator.Enabled = true;
        animator.Play(state, layer);
        animator.Advance(0);
    }

    public static void PlayState(this Component part, string state, int layer = 0) => part.Object.PlayState(state, layer);
}
