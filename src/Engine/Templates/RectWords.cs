using System.Numerics;

namespace Engine;

/// <summary>
/// Reads rectangles that are written as words: "fill 20", "center 640 420", "top 0 30 300 96", "bottom-left 40 30 250 96", "top-bar 0 80 20".
/// Distances are measured inwards from the named edges.
/// </summary>
static class RectWords
{
    public static void Place(UiRect rect, string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0) throw new FormatException("a place is missing");
        var n = Array.ConvertAll(words[1..], TextValues.Float);
        if (words[0] == "fill") Fill(rect, n);
        else if (words[0] == "part") PlacePart(rect, n);
        else if (words[0] == "column") PlaceColumn(rect, n);
        else if (words[0].EndsWith("-bar", StringComparison.Ordinal)) PlaceBar(rect, words[0][..^4], n);
        else PlaceBox(rect, words[0], n);
    }

    /// <summary>Takes one inset for all sides, two (left and right, top and bottom), or four (left, top, right, bottom).</summary>
    static void Fill(UiRect rect, float[] n)
    {
        var (left, top, right, bottom) = n.Length switch
        {
            0 => (0, 0, 0, 0),
            1 => (n[0], n[0], n[0], n[0]),
            2 => (n[0], n[1], n[0], n[1]),
            4 => (n[0], n[1], n[2], n[3]),
            _ => throw new FormatException("fill takes 0, 1, 2 or 4 insets"),
        };
        Set(rect, Vector2.Zero, Vector2.One, new(left, bottom), new(-right, -top));
    }

    /// <summary>Takes the left, bottom, right and top edge as shares of the parent (0 to 1), so the rectangle grows with the parent.</summary>
    static void PlacePart(UiRect rect, float[] n)
    {
        if (n.Length != 4) throw new FormatException("part takes left, bottom, right and top as shares");
        Set(rect, new(n[0], n[1]), new(n[2], n[3]), Vector2.Zero, Vector2.Zero);
    }

    /// <summary>Places a column in the middle of the parent. Takes its width and its distances from top and bottom.</summary>
    static void PlaceColumn(UiRect rect, float[] n)
    {
        if (n.Length != 3) throw new FormatException("column takes a width and the distances from top and bottom");
        Set(rect, new(0.5f, 0), new(0.5f, 1), new(-n[0] / 2, n[2]), new(n[0] / 2, -n[1]));
    }

    /// <summary>Places a bar along the named edge. Takes its distance from this edge, its thickness, and the insets at its ends.</summary>
    static void PlaceBar(UiRect rect, string edge, float[] n)
    {
        if (n.Length is < 2 or > 4) throw new FormatException("a bar takes distance, thickness and up to two insets");
        float near = n[0], far = n[0] + n[1], from = n.ElementAtOrDefault(2), to = n.Length == 4 ? n[3] : from;
        switch (edge)
        {
            case "top": Set(rect, new(0, 1), new(1, 1), new(from, -far), new(-to, -near)); break;
            case "bottom": Set(rect, new(0, 0), new(1, 0), new(from, near), new(-to, far)); break;
            case "left": Set(rect, new(0, 0), new(0, 1), new(near, to), new(far, -from)); break;
            case "right": Set(rect, new(1, 0), new(1, 1), new(-far, to), new(-near, -from)); break;
            default: throw new FormatException($"there is no edge {edge}");
        }
    }

    /// <summary>
    /// Takes x, y, width and height, or only width and height. x and y are distances from the named edges; from the middle, x goes right and y up.
    /// </summary>
    static void PlaceBox(UiRect rect, string word, float[] n)
    {
        if (n.Length is not (2 or 4)) throw new FormatException($"{word} takes a width and a height, or x, y, width and height");
        var offset = n.Length == 4 ? new Vector2(n[0], n[1]) : Vector2.Zero;
        var size = new Vector2(n[^2], n[^1]);
        var anchor = new Vector2(0.5f, 0.5f);
        foreach (string side in word.Split('-'))
        {
            if (side == "left") anchor.X = 0;
            else if (side == "right") anchor.X = 1;
            else if (side == "top") anchor.Y = 1;
            else if (side == "bottom") anchor.Y = 0;
            else if (side != "center") throw new FormatException($"there is no place {word}");
        }
        var inwards = new Vector2(anchor.X == 1 ? -1 : 1, anchor.Y == 1 ? -1 : 1);
        rect.AnchorMin = rect.AnchorMax = anchor;
        rect.SizeDelta = size;
        // The middle of the box, seen from the anchor. x and y tell how far away the box's edges are, so half the size is added. The pivot isn't
        // moved to the edge, because scaling and turning look right around the middle.
        var middle = offset * inwards + new Vector2(anchor.X == 0.5f ? 0 : size.X / 2 * inwards.X, anchor.Y == 0.5f ? 0 : size.Y / 2 * inwards.Y);
        rect.AnchoredPosition = middle + size * (rect.Pivot - new Vector2(0.5f, 0.5f));
    }

    static void Set(UiRect rect, Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax)
    {
        rect.AnchorMin = anchorMin;
        rect.AnchorMax = anchorMax;
        rect.OffsetMin = offsetMin;
        rect.OffsetMax = offsetMax;
    }

    /// <summary>Sets the pivot without moving the rectangle.</summary>
    public static void SetPivot(UiRect rect, Vector2 pivot)
    {
        var (min, max) = (rect.OffsetMin, rect.OffsetMax);
        rect.Pivot = pivot;
        (rect.OffsetMin, rect.OffsetMax) = (min, max);
    }
}
