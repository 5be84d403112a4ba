using System.Text.Json;
using Engine;

/// <summary>The states of animators and effects and the movements of figures that play at the moment.</summary>
static class Played
{
    /// <summary>The number of tracks on which a figure can play movements.</summary>
    const int Tracks = 3;

    public static IEnumerable<string> Met(IEnumerable<Component> components)
    {
        foreach (var component in components)
            switch (component)
            {
                case Animator { Enabled: true, Controller: { } controller } animator:
                    for (int layer = 0; layer < controller.Layers.Count; layer++) yield return State(controller, animator.Current(layer).Name);
                    break;
                case FrameEffect effect when Hidden.In(effect, "_state", "Name") is { } state:
                    effect.MakeReady();   // loads the effect's pictures, as drawing it would
                    yield return State(effect.Effect.Split('#')[0], (string)Hidden.In(effect, "_data", "Name")!, (string)state);
                    break;
                case ISkeletonView figure:
                    for (int track = 0; track < Tracks; track++)
                        if (figure.Player.Current(track) is { } entry) yield return Movement(figure.Player.Data, entry.Animation);
                    break;
            }
    }

    public static IEnumerable<string> Made(AnimatorController controller) =>
        controller.Layers.SelectMany(layer => layer.States).Select(state => State(controller, state.Name));

    public static IEnumerable<string> Made(string file, JsonElement effects) =>
        effects.EnumerateObject().SelectMany(effect => effect.Value.GetProperty("states").EnumerateObject().Select(state => State(file, effect.Name, state.Name)));

    public static IEnumerable<string> Made(SkeletonData figure) => figure.AnimationNames.Select(name => Movement(figure, name));

    static string State(AnimatorController controller, string name) => $"state {controller.Name} {name}";
    static string State(string file, string effect, string name) => $"effect {file}#{effect} {name}";
    static string Movement(SkeletonData figure, string name) => $"movement {figure.Name} {name}";
}
