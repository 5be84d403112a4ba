using System.Diagnostics;

namespace Drawing.Movements;

/// A movement of a puppet.
[StackTraceHidden]
public sealed class PuppetMovement(Puppet puppet, double seconds) : Movement(seconds)
{
    public IEnumerable<PuppetPart> Parts => puppet.Parts;

    public MovingPart Whole => Part(Puppet.Whole);

    protected override bool Has(string name) => name is Puppet.Whole or Puppet.Ground || Parts.Any(part => part.Name == name);

    /// Shows these pictures again and again, each for so many seconds.
    public void Repeats(string part, double every, params string[] pictures)
    {
        var count = Math.Max(1, (int)Math.Round(Seconds / every));
        Shows(
            part,
            string.Join("; ", Enumerable.Range(0, count).Select(i => $"{i * every:0.###}: {pictures[i % pictures.Length]}"))
        );
    }

    /// Hides everything that hangs on the whole.
    public void Vanishes(double at)
    {
        foreach (var part in Parts.Where(part => part.On != Puppet.Ground))
            Fades(part.Name, $"{at}: 1; {at + .01}: 0 jump");
    }
}
