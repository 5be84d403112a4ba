public static class QuarryUtil
{
    public static void SetAlpha(Graphic image, float alpha) => image.Color = image.Color with { A = alpha };

    public static void SetAlpha(SpriteRenderer renderer, float alpha) => renderer.Color = renderer.Color with { A = alpha };

    /// <summary>Takes all children from the parent at once. They are destroyed at the end of the frame.</summary>
    public static void DestroyAllChildren(Transform? parent)
    {
        if (parent == null) return;
        for (int i = parent.ChildCount - 1; i >= 0; i--) SceneObject.Destroy(parent.GetChild(i).Object);
        parent.DetachChildren();
    }

    /// <summary>Where the ray through a screen point meets the plane at this z.</summary>
    public static Vector3 GetWorldPositionOnPlane(Camera cam, Vector3 screenPosition, float z)
    {
        var (origin, direction) = cam.ScreenRay(new(screenPosition.X, screenPosition.Y));
        return origin + direction * ((z - origin.Z) / direction.Z);
    }

    public static Vector3 Bezier(Vector3 p0, Vector3 p1, Vector3 p2, float t) => Vector3.Lerp(Vector3.Lerp(p0, p1, t), Vector3.Lerp(p1, p2, t), t);
}

public static class PathUtil
{
    public static string GetStreamingPath(string path) => path;
}
