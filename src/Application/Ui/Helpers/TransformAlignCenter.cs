using System.Collections;

/// <summary>Subtracts its own position from the positions of its targets, once, a frame after the start.</summary>
public sealed class TransformAlignCenter : Component
{
    public Transform[] m_Targets = [];
    public bool m_AlignX, m_AlignY, m_AlignZ;

    protected override void Start() => StartRoutine(Align());

    IEnumerator Align()
    {
        yield return null;
        var own = Transform.Position;
        var shift = new Vector3(m_AlignX ? own.X : 0, m_AlignY ? own.Y : 0, m_AlignZ ? own.Z : 0);
        foreach (var target in m_Targets) target.Position -= shift;
    }
}
