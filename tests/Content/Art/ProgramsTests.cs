using Drawing;
using Drawing.Movements;
using Xunit;

/// <summary>Mistakes in the programs of content/ are told like those that the compiler finds, so that editors can jump to them.</summary>
public sealed class ProgramsTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory("made").FullName;

    public void Dispose() => Directory.Delete(m_Folder, recursive: true);

    List<string> ErrorsOf(Type type)
    {
        using var made = new MadeFolder(Path.Combine(m_Folder, "made"));
        var programs = new Programs(made);
        programs.Run([type]);
        made.Complete(afterMistake: programs.Errors.Any());
        return [.. programs.Errors];
    }

    [Theory]
    [InlineData(typeof(Textures.Common.Twice), "Again", "Textures/Common/bell", "First")]
    [InlineData(typeof(Textures.Common.WrongColour), "#12345", "Textures/Common/bell", "isn't a colour")]
    [InlineData(typeof(Textures.Common.WrongForSome), "#12345", "Textures/Common/bell.picture and 1 more", "isn't a colour")]
    [InlineData(typeof(Textures.Common.WrongPath), "M0,0 K", "Textures/Common/bell", "isn't a path")]
    [InlineData(typeof(Textures.Common.WithoutSemicolon), "0.4: 7", "Textures/Common/bell", "between them")]
    [InlineData(typeof(Textures.Common.WithoutComma), "5 7", "Textures/Common/bell", "\"7\" is none of: ")]
    [InlineData(typeof(Textures.Common.WrongValues), "double size", "Textures/Common/bell", "(Canvas, Double), but gets (Canvas, String)")]
    [InlineData(typeof(Textures.Common.NotStatic), "Bell", "Textures/Common/bell", "static")]
    [InlineData(typeof(Textures.Common.WithoutCanvas), "Bell", "Textures/Common/bell", "takes (), but gets (Canvas)")]
    [InlineData(typeof(Character.WrongId), "Hat", "Character", "7 isn't the id")]
    [InlineData(typeof(Textures.Common.UnknownTable), "All", "Textures/Common", "/Config/bells.json")]
    [InlineData(typeof(Nowhere.Lost), "Bell", "Nowhere/bell", "PicturePlan.cs")]
    public void AMistakeNamesFileLineAndPicture(Type type, string inLine, string picture, string what)
    {
        string error = Assert.Single(ErrorsOf(type));
        Assert.Matches(@"^.+ProgramsTests\.cs\(\d+\): error ART: ", error);
        int line = int.Parse(error.Split('(', ')')[1]);
        Assert.Contains(inLine, File.ReadLines(error.Split('(')[0]).ElementAt(line - 1));
        Assert.Contains(picture, error);
        Assert.Contains(what, error);
        Assert.Equal([error], ErrorsOf(type));   // the next build tells it, too
    }

    [Fact]
    public void SeveralMistakesAreToldTogether() => Assert.Equal(2, ErrorsOf(typeof(Textures.Common.Several)).Count);
}

namespace Textures.Common
{
    static class Twice
    {
        [Picture("bell", 9, 9)] static void First(Canvas canvas) { }
        [Picture("bell", 9, 9)] static void Again(Canvas canvas) { }
    }

    static class WrongColour
    {
        [Picture("bell", 9, 9)] static void Bell(Canvas canvas) => canvas.Fill(Shape.Circle(4, 4, 4), "#12345");
    }

    static class WrongForSome
    {
        [Picture("bell", 9, 9, 1)] [Picture("book", 9, 9, 2)] [Picture("door", 9, 9, 3)]
        static void Draw(Canvas canvas, int number) => canvas.Fill(Shape.Circle(4, 4, 4), number < 3 ? "#12345" : "#123456");
    }

    static class WrongPath
    {
        [Picture("bell", 9, 9)] static void Bell(Canvas canvas) => canvas.Fill("M0,0 K", Colors.Ink);
    }

    static class WithoutSemicolon
    {
        [Picture("bell", 9, 9)] static void Bell(Canvas canvas) => new Movement(1).Part("bell").Turns("0.1: 5 0.4: 7");
    }

    static class WithoutComma
    {
        [Picture("bell", 9, 9)] static void Bell(Canvas canvas) => new Movement(1).Part("bell").Moves("0.1: 5 7");
    }

    static class WrongValues
    {
        [Picture("bell", 9, 9, "large")] static void Bell(Canvas canvas, double size) { }
    }

    sealed class NotStatic
    {
        [Picture("bell", 9, 9)] void Bell(Canvas canvas) { }
    }

    static class WithoutCanvas
    {
        [Picture("bell", 9, 9)] static void Bell() { }
    }

    static class UnknownTable
    {
        [Pictures] static IEnumerable<Recipe> All(Dictionary<string, object> bells) => [];
    }

    static class Several
    {
        [Picture("bell", 9, 9)] static void Bell() { }
        [Picture("book", 9, 9)] static void Book() { }
    }
}

namespace Nowhere
{
    static class Lost
    {
        [Picture("bell", 9, 9)] static void Bell(Canvas canvas) { }
    }
}

namespace Character
{
    static class WrongId
    {
        [Worn(7, "hat")] static void Hat(Canvas canvas) { }
    }
}
