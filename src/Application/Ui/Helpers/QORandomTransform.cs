/// <summary>Gives a random place near its object, with a random rotation and size, for example for the words that appear at shots and hits.</summary>
public sealed class QORandomTransform : Component
{
    public readonly record struct Result(float Radius, float Angle, Vector3 Center, Vector3 Position, Vector3 Rotation, Vector3 Scale)
    {
        public void ApplyToTransform(Transform target)
        {
            target.Position += Position;
            target.LocalEuler = Rotation;
            target.LocalScale = Scale;
        }
    }

    public float m_RadiusMin = 0.5f, m_RadiusMax = 1;

    /// <summary>Direction from the object to the random place, in degrees counter-clockwise from the right.</summary>
    public float m_AngleMin = -60, m_AngleMax = 60;
    public float m_RotationMin = -30, m_RotationMax = 30;
    public float m_ScaleMin = 1, m_ScaleMax = 1;

    public Result Random()
    {
        float radius = Draw(m_RadiusMin, m_RadiusMax), angle = Draw(m_AngleMin, m_AngleMax);
        float roll = Draw(m_RotationMin, m_RotationMax), scale = Draw(m_ScaleMin, m_ScaleMax);
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new(radius, angle, Transform.Position, new(radius * cos, radius * sin, 0), new(0, 0, roll), new(scale));
    }

    /// <summary>
    /// Returns a random place, rotation and size from one active component of this kind below the parent. All values are 0 if there is none.
    /// </summary>
    public static Result RandomFromChild(SceneObject parent)
    {
        var choices = parent.GetComponentsInChildren<QORandomTransform>();
        return choices.Count == 0 ? default : choices[Chance.Range(0, choices.Count)].Random();
    }

    /// <summary>Shows a random result on the first child, for a designer who is trying out the ranges.</summary>
    public void PreviewRandom()
    {
        var draw = RandomFromChild(Object);
        var child = Transform.GetChild(0);
        (child.LocalPosition, child.LocalEuler, child.LocalScale) = (draw.Position, draw.Rotation, draw.Scale);
    }

    static float Draw(float min, float max) => min + Chance.Range(0f, 1f) * MathF.Abs(max - min);
}
