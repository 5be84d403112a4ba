/*
 * Moves a transform along a smooth curve through the given points, at a pace that depends on
 * distance and not on how the points are spaced. The constructor samples the curve and sums up the
 * distances, and Show looks up the place for a share of the whole length.
 */
using System.Numerics;

namespace Engine;

sealed class PathTween : Tween
{
    const int Steps = 10;

    readonly Transform _target;
    readonly bool _local;
    readonly Vector3[] _places;
    readonly float[] _distances;

    public PathTween(Transform target, IReadOnlyList<Vector3> points, float seconds, bool local) : base(seconds)
    {
        (_target, _local) = (target, local);
        int pieces = Math.Max(points.Count - 1, 0);
        // Three points make two pieces and 21 places, the last of which is the end point itself.
        _places = new Vector3[pieces * Steps + 1];
        _distances = new float[_places.Length];
        for (int i = 0; i < _places.Length; i++)
        {
            _places[i] = OnCurve(points, i / Steps, i % Steps / (float)Steps);
            if (i > 0) _distances[i] = _distances[i - 1] + Vector3.Distance(_places[i - 1], _places[i]);
        }
    }

    private protected override void Show(float t, int loop, bool withCallbacks)
    {
        float distance = t * _distances[^1];
        int next = 1;
        while (next < _places.Length - 1 && _distances[next] < distance) next++;
        if (_places.Length == 1) next = 0;
        int last = Math.Max(next - 1, 0);
        float length = _distances[next] - _distances[last];
        // With distances 0, 4 and 10, t = 0.7 gives 7, halfway between the last two places.
        // Coinciding places have length 0 and skip the division.
        var place = length > 0 ? Vector3.Lerp(_places[last], _places[next], (distance - _distances[last]) / length) : _places[next];
        if (_local) _target.LocalPosition = place;
        else _target.Position = place;
    }

    /// <summary>At both ends the curve needs one more point. It continues the path in a straight line.</summary>
    static Vector3 OnCurve(IReadOnlyList<Vector3> p, int piece, float t)
    {
        if (piece >= p.Count - 1) return p[^1];
        Vector3 b = p[piece], c = p[piece + 1], a = piece > 0 ? p[piece - 1] : 2 * b - c, d = piece + 2 < p.Count ? p[piece + 2] : 2 * c - b;
        // A Catmull-Rom curve: it is at b for t = 0 and at c for t = 1.
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }
}
