/*
 * Dresses an unseen figure by drawing the methods of other item classes again, smaller and in new
 * places. Put places one piece, and Dress lays trousers, shoes and top in that order. What a set
 * draws before Dress is behind the body, and what it draws afterwards is in front.
 */
namespace Textures.ItemIcon;

/// Sets of clothes, worn by somebody who is invisible.
static class Sets
{
    [Item(1800001)]
    static void Courier(Canvas canvas)
    {
        Put(canvas, Backs.Parcel, 4, 8, scale: .8);
        Dress(canvas, Tops.ExpressJacket, Trousers.Rider, Shoes.WingRunner);
        Put(canvas, Hats.CourierCap, 0, -74, scale: .46);
    }

    [Item(1800002)]
    static void NightMechanic(Canvas canvas)
    {
        Dress(canvas, Tops.Dungarees, Trousers.PlainWorkshop, Shoes.BoltBoot);
        Put(canvas, Belts.ToolBelt, 0, 60, scale: .29);
        Put(canvas, Masks.FilterMuzzle, 0, -39, scale: .32);
        // The hat follows the mask, so its edge covers the upper ends of the straps.
        Put(canvas, Hats.LampBeanie, 0, -74, scale: .46);
    }

    [Item(1800003)]
    static void HarbourCaptain(Canvas canvas)
    {
        Dress(canvas, Tops.CaptainsCoat, Trousers.Deck, Shoes.SeaBoot, waist: 18);
        Put(canvas, Masks.SeaBeard, 0, -34, scale: .37);
        Put(canvas, Hats.CaptainsHat, 0, -74, scale: .46);
    }

    [Item(1800004)]
    static void FestivalFox(Canvas canvas)
    {
        Put(canvas, Backs.LanternPole, 52, -30, scale: .5);
        Put(canvas, Belts.Tail, 58, 50, scale: .5);
        Dress(canvas, Tops.LanternRobe, Trousers.Festival, Shoes.ClatterSandal);
        Put(canvas, Hats.FoxHood, 0, -74, scale: .46);
        // The mask must follow the hood, whose painted opening would otherwise cover it.
        Put(canvas, Masks.FestivalMask, 0, -54, scale: .285);
    }

    /// `waist` is the height of the trousers' middle. Under a long coat they are worn higher, because high boots cover them.
    static void Dress(Canvas canvas, Action<Canvas> top, Action<Canvas> trousers, Action<Canvas> shoe, double waist = 62)
    {
        Put(canvas, trousers, 0, waist, scale: .5);
        Put(canvas, shoe, 32, 107, scale: .29);
        // The left shoe is the same call in a mirrored place, so it lands at x -32.
        using (canvas.At(0, 0, mirrored: true))
            Put(canvas, shoe, 32, 107, scale: .29);
        // The top is last and hides the waistband.
        Put(canvas, top, 0, 14, scale: .52);
    }

    static void Put(Canvas canvas, Action<Canvas> piece, double x, double y, double scale)
    {
        using (canvas.At(x, y, scale: scale))
            piece(canvas);
    }
}
