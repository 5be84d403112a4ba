namespace PvE.Figures;

/// The cloud that figures leave for a moment.
static class Puffs
{
    /// The part of a figure in which the cloud shows. `up` is its height above the ground.
    public static PuppetPart At(double up) => new("puff", 0, up, Puppet.Nothing, On: Puppet.Ground);

    /// Shows the cloud from this time on, until the movement ends.
    public static void LeavesACloud(this PuppetMovement figure, double at)
    {
        const string Folder = "/PvE/Figures";
        var end = figure.Seconds;
        figure.Shows("puff", $"0: none; {at}: {Folder}/puff1; {at + .07}: {Folder}/puff2; {at + .17}: {Folder}/puff3");
        figure.Part("puff").Grows($"0: 0.7; {at}: 0.7; {at + .12}: 1.15 out; {end}: 1.35 out");
        figure.Fades("puff", $"{at + .17}: 1; {end}: 0");
    }

    [PuppetPicture("puff1")]
    static void Hot(Canvas canvas) => canvas.Cloud(Cloud(46), dark: "#FFB35C", color: "#FFD98A", bright: Spark);

    [PuppetPicture("puff2")]
    static void Thick(Canvas canvas) => canvas.Cloud(Cloud(70, .9));

    [PuppetPicture("puff3")]
    static void Torn(Canvas canvas) => canvas.Cloud(Ring(84, .62));

    static Puff[] Cloud(double radius, double size = 1) => [.. Ring(radius, size), (0, 0, radius * .6)];

    static Puff[] Ring(double radius, double size)
    {
        return [.. Enumerable.Range(0, 6).Select(Puff)];

        Puff Puff(int i)
        {
            var (x, y) = Corner.Around(0, 0, radius * .62, 90 + i * 60);
            return (x, y, radius * size * (i % 2 == 0 ? .5 : .62));
        }
    }
}
