/*
 * Draws the parts of a drone with a plate, each around its own 0, 0. Head, arms, fan and hurt eyes
 * use the helpers in `Machines`, which the other drones use too. The dented plate is the whole
 * plate with damage painted over it.
 */
namespace FX.Drones;

/// The drone that holds a plate in front of itself.
static class Guard
{
    /// <summary>
    /// Shared by all pictures here, so that the parts keep their proportions to each other when it
    /// changes.
    /// </summary>
    const double Size = .64;

    const string Pale = "#DCEAFF",
        Eye = "#BFF6FF";

    [PuppetPicture("1100047/head", Scale = Size)]
    static void Head(Canvas canvas)
    {
        // `Block` lifts the upper side by depth times sin 15°, here 70 × .26, or about 18.
        canvas.Block(Box(-56, -50, 56, 46).Soft(42), 70, "#BCD6F8", Pale);
        canvas.Window(Box(-46, -36, 46, 20).Soft(24));
    }

    [PuppetPicture("1100047/arm_l", -50, Scale = Size)]
    [PuppetPicture("1100047/arm_r", 50, Scale = Size)]
    static void Arm(Canvas canvas, int x) => canvas.Arm(x, -16);

    [PuppetPicture("1100047/fan", Scale = Size, Frames = 3)]
    static void Fan(Canvas canvas, int frame) => canvas.Fan(frame, 43, "#B3AFF0");

    [PuppetPicture("1100047/eyes", Scale = Size)]
    static void Eyes(Canvas canvas) => canvas.Eyes(22, 15, (0, 3), Eye);

    [PuppetPicture("1100047/eyes_hit", Scale = Size)]
    static void HurtEyes(Canvas canvas) => canvas.HurtEyes(22, 12, Eye);

    [PuppetPicture("1100047/plate", Scale = Size)]
    static void Plate(Canvas canvas)
    {
        var plate = Corners((-90, -62, 18), (0, -76, 50), (90, -62, 18), (84, 20, 60), (0, 96, 14), (-84, 20, 60));
        canvas.Glossy(plate.Deep(0, -8), "#2F5596", shadow: 0);
        // The line follows the outline itself, so half of its 22 lies within the plate and forms a
        // pale rim 11 wide.
        canvas.Glossy(plate, Blue, shadow: 13, inside: () => canvas.Stroke(plate, "#8FB4EA", 22, .6));
        canvas.Glossy(Corners((-50, -24), (0, 8), (50, -24), (50, 2), (0, 36), (-50, 2)).Soft(4), Gold, shadow: 5);
    }

    [PuppetPicture("1100047/plate_hit", Scale = Size)]
    static void DentedPlate(Canvas canvas)
    {
        Plate(canvas);
        foreach (var (x, y, size) in new[] { (-42, 34, 13), (46, -36, 15), (8, -44, 10) })
        {
            // `size` also sets the turn, so that the dents don't look alike: 13 gives 207, 15
            // gives 225 and 10 gives 180.
            canvas.Inked(Star(x, y, size, size * .6, 7, 90 + size * 9).Soft(1), "#2A3F78");
            canvas.Stroke(Arc(x, y, size * .5, 110, 240), "#BCD6F8", 3, .8);
        }
    }

    [PuppetPicture("1100047/hand", Scale = Size)]
    static void Hand(Canvas canvas)
    {
        canvas.Glossy(Box(-17, -12, 17, 26).Soft(14), Pale, shadow: 6);
        canvas.Stroke("M-1,0 V16", Ink, 5);
    }
}
