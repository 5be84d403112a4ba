using System.Reflection;

using Audio;

/// <summary>Plays the sounds of the methods into files.</summary>
static class SoundMethods
{
    public static IEnumerable<Piece> PiecesOf(MethodInfo method) =>
        method.GetCustomAttribute<AssetAttribute>()!.Recipes(take => (Sound)Piece.Call(method, method.GetParameters().Length == 0 ? [] : [take])!)
            .Select(recipe => new Piece(recipe.Name, () => recipe.Play().ToFile()));
}
