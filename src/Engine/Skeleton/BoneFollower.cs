using System.Numerics;

namespace Engine;

/// <summary>Keeps its object on a bone or a picture of the figure that is its parent or a higher ancestor.</summary>
public sealed partial class BoneFollower : Component
{
    public string Bone = "";

    /// <summary>The name of a picture that is followed instead of a bone. "flash_on" is the gun's muzzle.</summary>
    public string Picture = "";
    public bool FollowRotation = true;

    protected internal override void LateUpdate()
    {
        var figure = Object.GetComponentInParent<ISkeletonView>();
        if (figure == null || !(Picture.Length > 0 ? figure.Player.TryGetPicture(Picture, out var at)
            : figure.Player.TryGetBone(Bone, out at)))
            return;
        var view = ((Component)figure).Transform;
        Transform.Position = view.ToWorld(new(at.Translation * figure.UnitSize, 0));
        if (FollowRotation) Transform.Rotation = view.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(at.M12, at.M11));
    }
}
