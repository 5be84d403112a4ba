/*
 * Builds the JSON for a test figure from pictures of the avatar and of LooseClothes, with bones,
 * slots, skins and one movement. Clothes, Hands, Loose and Tattoos bring the pictures into the
 * form of Shown, which pairs the name that a scene uses with the file where the picture is stored;
 * Json then groups them by skin, and Skin by slot. Names tie this together: those of the hands
 * have to agree between LooseClothes and OpensItsHands, and those of loose slots between Shown and
 * LooseOver.
 */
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

    /// <summary>
    /// Serves as the name of a slot and of a picture. LooseOver adds the slot above forearm_r, and
    /// Tattoos fills it.
    /// </summary>
    const string Tattoo = "tattoo_hand_r";

    /// A picture in a slot, with the names that the scenes have for it.
    sealed record Shown(string Skin, string Slot, string Name, string File, double[] Middle);

    [Json("cloth")]
    static object Json(Marked<FigurePictureAttribute>[] drawn, Marked<BareAttribute>[] body)
    {
        // A lookup gives an empty sequence for a skin that it doesn't have, so a wrong name in
        // s_clothes leaves the clothes out without an error.
        var avatar = drawn.SelectMany(method => method.Mark.Pictures(method.Draw)).ToLookup(picture => picture.Skin);
        // Kept as a list, because it's gone through once for the pictures and again for every
        // slot.
        var loose = LooseClothes.Worn(body).ToList();
        Shown[] pictures =
        [
            .. Clothes(avatar),
            .. Hands(avatar["body/1nacked"]),
            .. loose.Select(one => Loose(one.Picture)),
            .. Tattoos,
        ];
        return new
        {
            Skeleton.Bones,
            Slots = Skeleton.Slots.SelectMany(slot =>
                LooseOver(slot, loose).Prepend(slot.Name).Select(name => new { name, slot.Bone })
            ),
            Skins = pictures.GroupBy(picture => picture.Skin).ToDictionary(skin => skin.Key, Skin),
            Animations = new { Hands = OpensItsHands().ToJson() },
        };
    }

    /// <summary>
    /// Two entries may share a scene's name, as body and face do; Json puts them into one skin. A
    /// gun's looks repeat names within a skin, and without DistinctBy the dictionary in Skin would
    /// throw on the second.
    /// </summary>
    static IEnumerable<Shown> Clothes(ILookup<string, FigurePicture> avatar) =>
        from skin in s_clothes
        from picture in avatar[skin.Skin].DistinctBy(picture => picture.Name)
        select OfAvatar(picture, skin.Name, picture.Name);

    /// <summary>
    /// First throws if the body has no picture for a hand, instead of leaving the hand out.
    /// </summary>
    static IEnumerable<Shown> Hands(IEnumerable<FigurePicture> body) =>
        from hand in LooseClothes.Hands
        let picture = body.First(picture => picture.Name == hand.Over)
        select OfAvatar(picture, "default", $"nack_body/{hand.Name}");

    static Shown OfAvatar(FigurePicture picture, string skin, string name) =>
        new(skin, picture.Slot.Name, name, $"/Character/{picture.Folder}/{picture.Name}", picture.Middle);

    /// A part of tights or stockings. It has a slot of its own.
    static Shown Loose(FigurePicture picture) =>
        new(picture.Skin, picture.Name, picture.Name, $"/Textures/Cloth/{picture.Folder}/{picture.Name}", picture.Middle);

    /// <summary>
    /// Five names, tattoo/tattoo_hand_r_1 to _4 and tattoo_hand_r, lead to the same file.
    /// </summary>
    static IEnumerable<Shown> Tattoos =>
        from name in Enumerable.Range(1, 4).Select(number => $"tattoo/{Tattoo}_{number}").Append(Tattoo)
        select new Shown("skin/tattoo", Tattoo, name, "/Textures/Cloth/tattoo", [0, -42]);

    /// The slots of loose pictures that lie over this one. Stockings are outside on lower arms and legs, tights elsewhere, so that
    /// both are seen.
    static IEnumerable<string> LooseOver(Skeleton.Slot slot, IEnumerable<(string Over, FigurePicture Picture)> loose) =>
        loose
            .Where(one => one.Over == slot.Name)
            .Select(one => one.Picture.Name)
            .OrderBy(name => Regex.IsMatch(name, "^stocking_(arm2|leg2|foot|ear)"))
            .Concat(slot.Name == "forearm_r" ? [Tattoo] : []);

    static object Skin(IEnumerable<Shown> pictures) =>
        new
        {
            From = "",
            Slots = pictures
                .GroupBy(one => one.Slot)
                .ToDictionary(
                    slot => slot.Key,
                    slot => slot.ToDictionary(one => one.Name, one => new object[] { one.Middle[0], one.Middle[1], 0, one.File })
                ),
        };

    static Movement OpensItsHands()
    {
        // Each turn has the same value at 2 as at 0, so the loop doesn't jump.
        var movement = new Movement(2) { Loops = true };
        movement.Pair("arm_l").Turns("0: -40; 1: -52; 2: -40");
        movement.Pair("forearm_l").Turns("0: -60; 1: -72; 2: -60");
        movement.Pair("hand_l").Turns("0: -10; 1: -22; 2: -10");
        foreach (var side in new[] { "l", "r" })
        {
            // The four pictures follow each other at steps of 0.5 and so fill the movement's
            // length of 2.
            var hand = $"nack_body/hand_{side}";
            movement.Shows($"hand_{side}", $"0: {hand}_1; 0.5: {hand}_2; 1: {hand}_3; 1.5: {hand}_4");
            movement.Shows($"tights_gunhand_{side}", "none");
        }
        return movement;
    }
}
