using System.Diagnostics;

namespace Drawing.Movements;

/// A part of a puppet. Its joint is at `right` and `up`, seen from the joint of the part `on` which it hangs. It shows the picture
/// that has its name, if `picture` doesn't name another one. With `Puppet.Nothing` it's hidden until a movement names a picture.
public sealed record PuppetPart(string Name, double Right, double Up, string? Picture = null, string On = Puppet.Whole)
{
    public string Picture { get; } = Picture ?? Name;
}

/// A small figure, such as a drone. Its pictures are in the folder `name`, and its parts are listed from back to front. A method
/// with [Json] returns what `ToJson` makes of it.
[StackTraceHidden]
public sealed class Puppet(string name, params PuppetPart[] parts)
{
    /// What carries all parts that don't hang on another one.
    public const string Whole = "all";

    /// What never moves. Clouds and flames hang on it, if they stay where they are while the puppet vanishes.
    public const string Ground = "root";

    public const string Nothing = "none";

    readonly Dictionary<string, Dictionary<string, string>> _skins = new() { ["normal"] = [] };
    readonly Dictionary<string, PuppetMovement> _movements = [];

    public IEnumerable<PuppetPart> Parts => parts;

    /// What moves in every movement, like the fans of a drone. Set it before the movements are added.
    public Action<PuppetMovement>? Always { get; init; }

    /// Adds another look of the puppet, in which some pictures are replaced by others.
    public Puppet Looks(string skin, params (string Old, string New)[] pictures)
    {
        _skins.Add(skin, pictures.ToDictionary(picture => picture.Old, picture => picture.New));
        return this;
    }

    /// Adds a movement that takes so many seconds. The game plays it by its name.
    public Puppet Moves(string movement, double seconds, Action<PuppetMovement> move, bool loops = false, bool isAdded = false)
    {
        var puppet = new PuppetMovement(this, seconds) { Loops = loops, IsAdded = isAdded };
        Always?.Invoke(puppet);
        move(puppet);
        _movements.Add(movement, puppet);
        return this;
    }

    /// What the game reads. content/Character/README.md explains it.
    public object ToJson() =>
        new
        {
            Bones = new object[] { new { Name = Ground }, new { Name = Whole, Parent = Ground } }.Concat(
                parts.Select(part => new
                {
                    part.Name,
                    Parent = part.On,
                    At = new[] { part.Right, part.Up },
                })
            ),
            Slots = parts.Select(part => new { part.Name, Bone = part.Name }),
            Skins = _skins.ToDictionary(skin => skin.Key, skin => Skin(skin.Value)),
            Animations = _movements.ToDictionary(movement => movement.Key, movement => movement.Value.ToJson()),
        };

    object Skin(Dictionary<string, string> instead) =>
        new { From = name, Slots = parts.ToDictionary(part => part.Name, part => PicturesOf(part, instead)) };

    /// What a part can show: its own picture, and all that movements name. They lie with their middles on the joint.
    Dictionary<string, object[]> PicturesOf(PuppetPart part, Dictionary<string, string> instead)
    {
        var named = _movements.Values.SelectMany(movement => movement.PicturesIn(part.Name)).Distinct();
        var pictures = named.Where(picture => picture != Nothing).ToDictionary(picture => picture, Place);
        if (part.Picture != Nothing)
            pictures[part.Name] = Place(part.Picture);
        return pictures;

        object[] Place(string picture) => [0, 0, 0, instead.GetValueOrDefault(picture, picture)];
    }
}
