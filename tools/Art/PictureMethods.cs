using System.Reflection;

using Drawing;
using SkiaSharp;

/// <summary>Records what methods with [Picture] or [Pictures] draw.</summary>
static class PictureMethods
{
    public static IEnumerable<Piece> PiecesOf(MethodInfo method) =>
        RecipesOf(method).Select(recipe => new Piece(Piece.PathOf(method, recipe.Name + Recording.Ending), method, () => Record(recipe).ToFile()));

    static IEnumerable<Recipe> RecipesOf(MethodInfo method)
    {
        if (method.IsDefined(typeof(PicturesAttribute))) return (IEnumerable<Recipe>)Piece.Run(method)!;
        var borders = method.GetCustomAttribute<StretchAttribute>()?.Borders ?? default;
        return from mark in method.GetCustomAttributes<PictureAttribute>()
            from recipe in mark.Recipes((canvas, values) => Piece.Run(method, [canvas, .. values]))
            select recipe with { Borders = borders };
    }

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
