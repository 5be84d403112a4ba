using System.Reflection;

using SkiaSharp;

/// <summary>Records what the methods draw.</summary>
static class PictureMethods
{
    public static IEnumerable<Piece> PiecesOf(MethodInfo method)
    {
        var borders = method.GetCustomAttribute<StretchAttribute>()?.Borders ?? default;
        return from mark in method.GetCustomAttributes<PictureAttribute>()
            from recipe in mark.Recipes((canvas, values) => Piece.Call(method, [canvas, .. values]))
            select PieceOf(recipe with { Borders = borders });
    }

    public static IEnumerable<Piece> PiecesOfList(MethodInfo method) => ((IEnumerable<Recipe>)Piece.CallWithNeeds(method)!).Select(PieceOf);

    static Piece PieceOf(Recipe recipe) => new(recipe.Name + Recording.Ending, () => Record(recipe).ToFile());

    static Recording Record(Recipe recipe)
    {
        using var recorder = new SKPictureRecorder();
        recipe.Draw(new(recorder.BeginRecording(new(0, 0, recipe.Width, recipe.Height))));
        using var picture = recorder.EndRecording();
        using var strokes = picture.Serialize();
        var (left, top, right, bottom) = recipe.Borders;
        return new(recipe.Width, recipe.Height, (left, top, right, bottom), strokes.ToArray());
    }
}
