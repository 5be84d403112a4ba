namespace Drawing;

/// Marks a method that draws an icon. The icon fills its square by itself, so the method may use any size and place. Icons must
/// be recognisable with a height of 48 pixels.
public class IconAttribute(string name) : PictureAttribute(name, Size, Size)
{
    const int Size = 256,
        Margin = 4;

    public override IEnumerable<Recipe> Recipes(Draw draw) => [Recipe(Name, canvas => Fill(canvas, icon => draw(icon)))];

    /// Draws the icon in the middle, as large as it fits. Wide icons stay a little smaller than slim ones. `line` is the width
    /// of the outline around them.
    protected static void Fill(Canvas canvas, Action<Canvas> draw, double line = 15)
    {
        var box = Canvas.Around(trial => trial.Whole(draw));
        var room = Size - 2 * Margin;
        var scale = Math.Min(room / Math.Max(box.Width, box.Height), room * .95 / Math.Sqrt(box.Width * box.Height));
        canvas.Whole(Fitted, line);

        void Fitted(Canvas whole)
        {
            using (whole.At(Size / 2 - box.MidX * scale, Size / 2 - box.MidY * scale, scale: scale))
                draw(whole);
        }
    }
}

/// The icon of a skill or a drone. Pages that show it alone have a larger picture, whose lines are finer.
public sealed class GearIconAttribute(int id) : IconAttribute($"icon_{id}")
{
    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        [.. base.Recipes(draw), Recipe($"/Textures/ItemIcon/XL/{Name}", canvas => Fine(canvas, draw))];

    static void Fine(Canvas canvas, Draw draw)
    {
        canvas.Fine();
        Fill(canvas, icon => draw(icon), line: 12);
    }
}
