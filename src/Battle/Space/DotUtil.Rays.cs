using System.Numerics;

/// <summary>Computes rays from a point through a box, to show where the trails of bullets leave the screen.</summary>
public static partial class DotUtil
{
    enum Column { Left, Middle, Right }

    enum Row { Below, Between, Above }

    /// <summary>
    /// Returns two angles between which every ray from a point outside crosses the box. They point at the middles of two of its edges.
    /// </summary>
    public static Vector2 GetOutlookAngles(BattleRect rect, Vector2 p)
    {
        Vector2 left = new(rect.X, MiddleY(rect)), right = new(Right(rect), MiddleY(rect)), bottom = new(MiddleX(rect), rect.Y),
            top = new(MiddleX(rect), Top(rect));
        var (first, second) = RegionOf(rect, p) switch
        {
            (Column.Left, Row.Below) => (right, top),
            (Column.Left, Row.Between) => (bottom, top),
            (Column.Left, _) => (bottom, right),
            (Column.Middle, Row.Below) => (right, left),
            (Column.Middle, _) => (left, right),
            (Column.Right, Row.Below) => (top, left),
            (Column.Right, Row.Between) => (top, bottom),
            _ => (left, bottom),
        };
        float start = GetStartDeAngle(p, first);
        return new(start, start + GetDegAngle(p, first, second));
    }

    /// <summary>Returns where a ray leaves the box, moved inwards by the offset.</summary>
    public static Vector2 GetCrossPoint(BattleRect rect, Vector2 p, float angle, float offset, bool inRect)
    {
        float t = (float)Math.Tan(DegToRad(angle));
        Vector2 ToTop() => new(p.X - (Top(rect) - p.Y) * t, Top(rect) - offset);
        Vector2 ToLeft() => new(rect.X + offset, p.Y + (p.X - rect.X) / t);
        Vector2 ToBottom() => new(p.X + (p.Y - rect.Y) * t, rect.Y + offset);
        Vector2 ToRight() => new(Right(rect) - offset, p.Y - (Right(rect) - p.X) / t);

        bool belowBL = angle < GetStartDeAngle(p, new(rect.X, rect.Y)), belowBR = angle < GetStartDeAngle(p, new(Right(rect), rect.Y));
        bool belowTR = angle < GetStartDeAngle(p, new(Right(rect), Top(rect))), belowTL = angle < GetStartDeAngle(p, new(rect.X, Top(rect)));
        if (inRect) return belowBR ? ToBottom() : belowTR ? ToRight() : belowTL ? ToTop() : belowBL ? ToLeft() : ToBottom();
        return RegionOf(rect, p) switch
        {
            (Column.Left, Row.Below) => belowTR ? ToRight() : ToTop(),
            (Column.Left, Row.Between) => belowBR ? ToBottom() : belowTR ? ToRight() : ToTop(),
            (Column.Left, _) => belowBR ? ToBottom() : ToRight(),
            (Column.Middle, Row.Below) => belowTR ? ToRight() : belowTL ? ToTop() : ToLeft(),
            (Column.Middle, _) => belowBR ? ToBottom() : belowTR ? ToRight() : belowBL ? ToLeft() : ToBottom(),
            (Column.Right, Row.Below) => belowTL ? ToTop() : ToLeft(),
            (Column.Right, Row.Between) => belowTL ? ToTop() : belowBL ? ToLeft() : ToBottom(),
            _ => belowBL ? ToLeft() : ToBottom(),
        };
    }

    static (Column, Row) RegionOf(BattleRect rect, Vector2 p) => (
        p.X <= rect.X ? Column.Left : p.X >= Right(rect) ? Column.Right : Column.Middle,
        p.Y <= rect.Y ? Row.Below : p.Y >= Top(rect) ? Row.Above : Row.Between);

    static float MiddleX(BattleRect rect) => rect.X + rect.Width / 2;

    static float MiddleY(BattleRect rect) => rect.Y + rect.Height / 2;
}
