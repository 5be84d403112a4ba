using System.Diagnostics;

namespace Character;

/// The figure's parts, and what else it can do in a movement. Left and right are those of the person who looks at it.
[StackTraceHidden]
sealed partial class MovingFigure(double seconds) : Movement(seconds)
{
    /// The whole figure, after everything else has moved.
    public MovingPart Whole => Part("root");

    public MovingPart Hips => Part("hips");
    public MovingPart Chest => Part("chest");
    public MovingPart Head => Part("head");

    /// Eyes, brows, nose and mouth. If they move on the head, it seems to turn or to nod.
    public MovingPart Face => Part("face");
    public MovingPart Brows => Pair("brow_l");
    public MovingPart RightBrow => Part("brow_r");

    /// The hands that hold the gun follow it.
    public MovingPart Gun => Part("gun");

    /// Where the hands are on the gun.
    public MovingPart Grips => Pair("hold_l");
    public MovingPart LeftGrip => Part("hold_l");
    public MovingPart RightGrip => Part("hold_r");

    public MovingPart LeftArm => Part("arm_l");
    public MovingPart LeftForearm => Part("forearm_l");
    public MovingPart LeftHand => Part("hand_l");
    public MovingPart RightArm => Part("arm_r");
    public MovingPart RightForearm => Part("forearm_r");
    public MovingPart RightHand => Part("hand_r");

    /// The legs follow the feet.
    public MovingPart Feet => Pair("step_l");
    public MovingPart LeftFoot => Part("step_l");
    public MovingPart RightFoot => Part("step_r");

    public MovingPart Hair => Part("hair");
    public MovingPart Braid => Part("braid");

    /// What is worn on the back.
    public MovingPart Back => Part("back");
    public MovingPart Tail => Part("tail");

    public void Eyes(string pictures) => Shows("eyes", pictures);

    public void Mouth(string pictures) => Shows("mouth", pictures);

    /// A foot comes down at each of these times, and the player hears it.
    public void Steps(params double[] times) => Tells("walk_step", times);

    protected override bool Has(string name) =>
        Skeleton.Bones.Any(bone => bone.Name == name) || Skeleton.Slots.Any(slot => slot.Name == name);
}
