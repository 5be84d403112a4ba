using System.Text.RegularExpressions;
using Textures.Cloth;

namespace Character;

/// A figure for developers' scenes (`ClothTest`, `SpinePressureTest`), which can wear many clothes at once.
static class Dummy
{
    /// The names that the scenes have for skins of the avatar.
    static readonly (string Name, string Skin)[] s_clothes =
    [
        ("skin/skin_default", "body/1nacked"),
        ("skin/skin_default", "default/face_1"),
        ("skin/loose", "top/2811005"),
        ("skin/overcoat", "top/2811003"),
        ("skin/overcoat_longgown", "top/2811004"),
        ("overcoat_cloak", "back/2815001"),
        ("overcoat_longuette", "trousers/2812004"),
        ("overcoat_skirt", "waist/2816001"),
        ("tight_skirt", "waist/2816002"),
        ("gun/pistol", "gun/pistol"),
    ];

    const string Tattoo = "tattoo_hand_r";

    /// A picture in a slot, with the names that the scenes have for it.
    sealed record Worn(string Skin, string Slot, string Name, string File, double[] Middle);

    [Json("cloth")]
    static object Json(Marked<FigurePictureAttribute>[] drawn, Marked<BareAttribute>[] body)
    {
        var avatar = drawn.SelectMany(method => method.Mark.Pictures(method.Draw)).ToLookup(picture => picture.Skin);
        var loose = LooseClothes.Worn(body).ToList();
        var clothes =
            from skin in s_clothes
            from picture in avatar[skin.Skin].DistinctBy(picture => picture.Name)
            select OfAvatar(picture, skin.Name, picture.Name);
        var hands =
            from hand in LooseClothes.Hands
            let picture = avatar["body/1nacked"].First(picture => picture.Name == hand.Over)
            select OfAvatar(picture, "default", $"nack_body/{hand.Name}");
        var garments =
            from picture in loose.Select(one => one.Picture)
            let file = $"/Textures/Cloth/{picture.Folder}/{picture.Name}"
            select new Worn(picture.Skin, picture.Name, picture.Name, file, picture.Middle);
        var tattoos =
            from name in Enumerable.Range(1, 4).Select(number => $"tattoo/{Tattoo}_{number}").Append(Tattoo)
            select new Worn("skin/tattoo", Tattoo, name, "/Textures/Cloth/tattoo", [0, -42]);
        return new
        {
            Skeleton.Bones,
            Slots = Skeleton.Slots.SelectMany(slot =>
                LooseOver(slot, loose).Prepend(slot.Name).Select(name => new { name, slot.Bone })
            ),
            Skins = clothes
                .Concat(hands)
                .Concat(garments)
                .Concat(tattoos)
                .GroupBy(one => one.Skin)
                .ToDictionary(skin => skin.Key, Skin),
            Animations = new { Hands = OpensItsHands().ToJson() },
        };
    }

    static Worn OfAvatar(FigurePicture picture, string skin, string name) =>
        new(skin, picture.Slot.Name, name, $"/Character/{picture.Folder}/{picture.Name}", picture.Middle);

    /// The slots of loose pictures that lie over this one. Stockings are outside on lower arms and legs, tights elsewhere, so that
    /// both are seen.
    static IEnumerable<string> LooseOver(Skeleton.Slot slot, IEnumerable<(string Over, FigurePicture Picture)> loose) =>
        loose
            .Where(one => one.Over == slot.Name)
            .Select(one => one.Picture.Name)
            .OrderBy(name => Regex.IsMatch(name, "^stocking_(arm2|leg2|foot|ear)"))
            .Concat(slot.Name == "forearm_r" ? [Tattoo] : []);

    static object Skin(IEnumerable<Worn> worn) =>
        new
        {
            From = "",
            Slots = worn.GroupBy(one => one.Slot)
                .ToDictionary(
                    slot => slot.Key,
                    slot => slot.ToDictionary(one => one.Name, one => new object[] { one.Middle[0], one.Middle[1], 0, one.File })
                ),
        };

    static Movement OpensItsHands()
    {
        var movement = new Movement(2) { Loops = true };
        movement.Pair("arm_l").Turns("0: -40; 1: -52; 2: -40");
        movement.Pair("forearm_l").Turns("0: -60; 1: -72; 2: -60");
        movement.Pair("hand_l").Turns("0: -10; 1: -22; 2: -10");
        foreach (var side in new[] { "l", "r" })
        {
            var hand = $"nack_body/hand_{side}";
            movement.Shows($"hand_{side}", $"0: {hand}_1; 0.5: {hand}_2; 1: {hand}_3; 1.5: {hand}_4");
            movement.Shows($"tights_gunhand_{side}", "none");
        }
        return movement;
    }
}
