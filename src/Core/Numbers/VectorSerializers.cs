/// <summary>Two coordinates in a form that can be saved.</summary>
[Serializable]
public class Vector2Serializer(float x, float y)
{
    public static readonly Vector2Serializer zero = new(0, 0);

    public float x = x, y = y;
}

[Serializable]
public class Vector3Serializer(float x, float y, float z)
{
    public static readonly Vector3Serializer zero = new(0, 0, 0);

    public float x = x, y = y, z = z;
}
