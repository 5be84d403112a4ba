namespace Character;

/// Marks a method that draws a part of the piece of clothing with this id. `values` are handed to the method.
sealed class WornAttribute(int id, string name, params object[] values) : FigurePictureAttribute(name)
{
    /// The slots that show nothing while this is worn, besides those that everything in its slot covers (Skeleton.cs).
    public string[] Covers { get; init; } = [];

    protected override IEnumerable<FigurePicture> PicturesBy(Draw draw) =>
        [new($"{Kind}/{id}", $"parts/{id}", Name, canvas => draw(canvas, values)) { Covers = Covers }];

    string Kind =>
        (id / 1000 % 100) switch
        {
            9 => "hat",
            10 => "mask",
            11 => "top",
            12 => "trousers",
            13 => "shoes",
            15 => "back",
            16 => "waist",
            21 => "hair",
            _ => throw new ArgumentException($"{id} isn't the id of a piece of clothing"),
        };
}
