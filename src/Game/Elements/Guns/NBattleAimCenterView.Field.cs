// Finds places of the fight's field in the middle of the player's view. Templates and tools can use this; the game itself doesn't.
public partial class NBattleAimCenterView
{
    readonly BTElementTransform m_ElementTrans = new(1);

    /// <summary>Returns the x in the fight's field that is in the middle of the player's view at this depth.</summary>
    public float AimTargetX(float tragetZ)
    {
        var camera = WorldRoot.Instance.FightWorld!.BattleView.FirstPersonCamera;
        return m_ElementTrans.GetWorld3X(camera.Transform.Position.X, tragetZ, at => camera.ScreenToWorld(new Vector2(at.X, at.Y)));
    }

    /// <summary>Returns the point in the middle of what the player sees that is as high and as far away as the element.</summary>
    public Vector3 AimTargetPos3D(BattleElement element) => element.transform3D.pos3d with { X = AimTargetX(element.transform3D.pos3d.Z) };

    public Vector3 AimTargetToScreenPos(BattleElement element)
    {
        var at = AimTargetPos3D(element);
        return Pos3DToScreenPos(at.X, at.Y, at.Z);
    }

    /// <summary>Converts a place in the field to one in the picture of the street.</summary>
    public Vector3 Pos3DToScreenPos(float x, float y, float z) => new(m_ElementTrans.ThreeW2TwoW(new(x, y, z)), 0);
}
