using System.Numerics;

/// <summary>
/// Converts places in the battle field (x across the street, y up, z away, in centimetres) to places in the picture of the street and back, and
/// computes how large things look at a depth. Logarithms and powers are computed in double precision. Every other step is rounded to single
/// precision.
/// </summary>
public sealed class BTElementTransform(float playerScale)
{
    const float m_PlayerHightRatio = 2.5f;

    static readonly BTSceneData s_scene = new(new TblSceneData());
    static readonly double s_logA = Math.Log(s_scene.A);

    public BTSceneData sceneData => s_scene;

    public float Z2ScreenY(float z) => (float)((float)(Math.Log((float)(MathF.Max(z, s_scene.MinZ) / s_scene.PixelsPerUnit)) / s_logA) + s_scene.B);

    public float ScreenY2Z(float y) => (float)((float)Math.Pow(s_scene.A, (float)(y - s_scene.B)) * s_scene.PixelsPerUnit);

    public float WX2ScreenX(float wx, float yFromZ) => (float)((float)(HalfStreetAt(yFromZ) * wx) / (s_scene.StreetWidth / 2));

    public float ScreenX2WX(float sx, float zy) => (float)((float)((float)(s_scene.StreetWidth * sx) * 0.5f) / HalfStreetAt(zy));

    /// <summary>Half the width of the street at this height in the picture.</summary>
    static float HalfStreetAt(float y)
    {
        float below = (float)((float)(s_scene.StreetFarY / s_scene.PixelsPerUnit) - y);
        return (float)((float)(below * s_scene.StreetSlope) + (float)(s_scene.StreetFarX / s_scene.PixelsPerUnit));
    }

    public float ZScale(float wz)
    {
        float toVanishingPoint = (float)((float)(s_scene.VanPointY / s_scene.PixelsPerUnit) - Z2ScreenY(wz));
        return (float)((float)(MathF.Max(toVanishingPoint, 0) / s_scene.PVanPointH) * s_scene.PixelsPerUnit);
    }

    public float Scale(float depth) => (float)(ZScale(depth) * playerScale);

    public Vector2 ThreeW2TwoW(Vector3 wPos)
    {
        float sy = Z2ScreenY(wPos.Z);
        float lift = wPos.Y == 0 ? 0 : (float)((float)((float)(m_PlayerHightRatio * wPos.Y) * ZScale(wPos.Z)) / s_scene.PixelsPerUnit);
        return new(WX2ScreenX(wPos.X, sy), (float)(sy + lift));
    }

    /// <summary>Returns the x in the battle field that is in the middle of the camera's view at this depth.</summary>
    /// <param name="wx">The camera's own x, in world units.</param>
    /// <param name="screenToWorld">The camera's conversion of a point on the screen.</param>
    public float GetWorld3X(float wx, float w3z, Func<Vector3, Vector3> screenToWorld)
    {
        var edge = ThreeW2TwoW(new(s_scene.StreetWidth / 2, 0, w3z)) * s_scene.PixelsPerUnit;
        return (float)((float)((float)(wx / screenToWorld(new(edge, 0)).X) * s_scene.StreetWidth) * 0.5f);
    }

    /// <summary>
    /// Returns the place in the street that lies <paramref name="h"/> above the ground and is seen at <paramref name="sPos"/> in the picture.
    /// </summary>
    public Vector3 TwoW2ThreeW(Vector2 sPos, float h)
    {
        float lift = (float)(m_PlayerHightRatio * h), top = s_scene.PVanPointH;
        float y = (float)((float)((float)(top * sPos.Y) - (float)(lift * (float)(s_scene.VanPointY / s_scene.PixelsPerUnit))) / (float)(top - lift));
        return new(ScreenX2WX(sPos.X, y), h, ScreenY2Z(y));
    }
}
