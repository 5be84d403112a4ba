using System.Numerics;

using Kx.Battle;

/// <summary>An axis-aligned box. Points on its right and top edges lie outside.</summary>
public readonly record struct BattleRect(float X, float Y, float Width, float Height)
{
    public bool Contains(Vector2 p) => p.X >= X && p.X < (float)(X + Width) && p.Y >= Y && p.Y < (float)(Y + Height);

    public Vector2 Center => new((float)(X + (float)(Width * 0.5f)), (float)(Y + (float)(Height * 0.5f)));
}

/// <summary>
/// Where an element is in the battle field, how large it is, and where it's seen in the picture of the street. The local player's barrages are seen
/// mirrored in depth, because they fly away from the player. Projections are kept until the element moves.
/// </summary>
public sealed class BattleTransform3D
{
    const float Mirror = 2 * BattleWorldConfig.BattleFieldSelfZ + BattleWorldConfig.BattleFieldZLength;

    public Vector3 pos3d;
    public float oScale = 1;
    public float oHeight, oWidth;

    /// <summary>The size of the head's box, zero if there is none, and where its middle is, seen from the feet.</summary>
    public Vector2 oHeadSize, oHeadDelta;
    public float rhoPolar, thetaPolar;
    public bool viewInvert;

    BTElementTransform? m_ElementTrans;
    Vector3 m_TempPos3d = new(float.NaN), m_pos3dView, m_GroundPos3d = new(float.NaN);
    Vector2 m_TempPos2d, m_TempPos2dView, m_TempGroundPos2d;
    float m_Scale, m_ScaleView, m_ScaleZ = float.NaN;

    /// <summary>Made at the first use, with the scale that the element has then.</summary>
    public BTElementTransform elementTrans => m_ElementTrans ??= new(oScale);

    /// <summary>The place in the picture of the street, in world units.</summary>
    public Vector2 pos
    {
        get
        {
            Project();
            return m_TempPos2d;
        }
    }

    public Vector2 posView
    {
        get
        {
            Project();
            return m_TempPos2dView;
        }
    }

    public Vector3 pos3dView
    {
        get => m_pos3dView == default ? pos3d : m_pos3dView;
        set => m_pos3dView = value;
    }

    /// <summary>The ground below the element, as a place in the picture.</summary>
    public Vector2 groundPos
    {
        get
        {
            if (pos3d.Y == 0) return pos;
            if (pos3d.X != m_GroundPos3d.X || pos3d.Z != m_GroundPos3d.Z)
            {
                m_GroundPos3d = new(pos3d.X, 0, pos3d.Z);
                m_TempGroundPos2d = elementTrans.ThreeW2TwoW(m_GroundPos3d);
            }
            return m_TempGroundPos2d;
        }
    }

    /// <summary>
    /// Moves the element to the point that is seen at this place in the picture of the street, and keeps its height above the ground.
    /// </summary>
    public void SetPos2D(Vector2 pos2D) => pos3d = elementTrans.TwoW2ThreeW(pos2D, pos3d.Y);

    public float scale
    {
        get
        {
            RefreshScale();
            return m_Scale;
        }
    }

    public float scaleView
    {
        get
        {
            RefreshScale();
            return m_ScaleView;
        }
    }

    public float height => (float)(oHeight * scale);

    public float width => (float)(oWidth * scale);

    public BattleRect BoundingBox
    {
        get
        {
            Vector2 p = pos;
            float w = width;
            return new((float)(p.X - (float)(w * 0.5f)), p.Y, w, height);
        }
    }

    public BattleRect HeadBoundingBox
    {
        get
        {
            Vector2 p = pos;
            float s = scale, w = (float)(oHeadSize.X * s), h = (float)(oHeadSize.Y * s);
            float x = (float)(p.X + (float)(oHeadDelta.X * s)), y = (float)(p.Y + (float)(oHeadDelta.Y * s));
            return new((float)(x - (float)(w * 0.5f)), (float)(y - (float)(h * 0.5f)), w, h);
        }
    }

    public BattlePlayerHitPart CheckHit(Vector2 point)
    {
        if (oHeadSize != default && HeadBoundingBox.Contains(point)) return BattlePlayerHitPart.Head;
        return BoundingBox.Contains(point) ? BattlePlayerHitPart.Body : BattlePlayerHitPart.Miss;
    }

    void Project()
    {
        if (pos3d == m_TempPos3d) return;
        m_TempPos3d = pos3d;
        m_TempPos2d = elementTrans.ThreeW2TwoW(pos3d);
        m_pos3dView = viewInvert ? pos3d with { Z = (float)(Mirror - pos3d.Z) } : pos3d;
        m_TempPos2dView = viewInvert ? elementTrans.ThreeW2TwoW(m_pos3dView) : m_TempPos2d;
    }

    void RefreshScale()
    {
        if (pos3d.Z == m_ScaleZ) return;
        Project();
        m_ScaleZ = pos3d.Z;
        m_Scale = elementTrans.Scale(pos3d.Z);
        m_ScaleView = viewInvert ? elementTrans.Scale(m_pos3dView.Z) : m_Scale;
    }
}
