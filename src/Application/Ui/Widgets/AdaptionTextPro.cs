/// <summary>Measures how much room a text needs, and finds smaller letters for a text that is too long.</summary>
public sealed class AdaptionTextPro : Component
{
    public const string Path = Assets.Root + "UserGuide/AdaptionText.prefab";

    const float SmallestFont = 18;

    /// <summary>Resolves with the text's width, its height and the size of its letters.</summary>
    public Promise<Vector3> GetSizeAsync(float fontSize, Vector2 maxSize, string message)
    {
        if (!Object.ActiveInHierarchy) return PromiseUtil.Resolved(new Vector3(400, 300, fontSize));
        var line = Measure(fontSize, message, 0);
        if (line.X < maxSize.X) return PromiseUtil.Resolved(new Vector3(line, fontSize));
        float height = Measure(fontSize, message, maxSize.X).Y;
        return PromiseUtil.Resolved(height < maxSize.Y
            ? new Vector3(Narrowest(fontSize, message, line.X, maxSize.X, height), height, fontSize)
            : new Vector3(maxSize, MathF.Floor(MathF.Max(maxSize.Y * fontSize / height, SmallestFont))));
    }

    /// <summary>The smallest width at which the text needs no further line, so that its lines are about equally long.</summary>
    float Narrowest(float fontSize, string message, float inOneLine, float widest, float height)
    {
        const float close = 4;
        float tooNarrow = MathF.Min(inOneLine * Measure(fontSize, message, 0).Y / height - close, widest - close);
        while (widest - tooNarrow > close)
        {
            float width = (widest + tooNarrow) / 2;
            if (Measure(fontSize, message, width).Y > height) tooNarrow = width;
            else widest = width;
        }
        return widest;
    }

    /// <summary>The size of the text in one line.</summary>
    public Promise<Vector2> GetSize(float fontSize, string message) => PromiseUtil.Resolved(Measure(fontSize, message, 0));

    Vector2 Measure(float fontSize, string message, float width)
    {
        var label = GetComponent<Label>()!;
        (label.Size, label.Text, label.Wrap) = (fontSize, message, width > 0);
        if (width > 0) label.Rect.SetWidth(width);
        return label.PreferredSize;
    }
}
