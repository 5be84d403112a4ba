using System.Globalization;

/// <summary>Counts a label's number up or down to its new value instead of writing it at once.</summary>
public sealed class NumberTextRoll : Component
{
    const float Seconds = 0.4f;

    Tween? mScoreSequence;
    int mOldScore;
    string m_Format = "";

    Label Label => GetComponent<Label>()!;

    /// <param name="format">The label's text, with "{0}" for the number.</param>
    /// <param name="originValue">The number to start from. Negative starts from the number that the label shows or was about to show.</param>
    public void RollTo(int v, string format, int originValue = -1)
    {
        // Several events may report the same change. Without this check the second one would make the number jump to its end.
        if (originValue < 0 && mScoreSequence is { IsActive: true } && (v, format) == (mOldScore, m_Format)) return;
        void Show(int number) => Label.Text = format.Replace("{0}", Text(number));
        if (originValue >= 0) Show(originValue);
        else if (mScoreSequence is { IsActive: true }) Show(mOldScore);
        mScoreSequence?.Kill();
        float shown = Parse(Label.Text, format);
        mScoreSequence = Tween.Value(() => shown, value => Show((int)MathF.Floor(shown = value)), v, Seconds)
            .OnComplete(() => Show(v)); // on the way a large number is only roughly right, because it is a float
        (mOldScore, m_Format) = (v, format);
    }

    public int Value() => Parse(Label.Text, "{0}");

    /// <summary>Returns 0 for a label that doesn't show a number yet.</summary>
    static int Parse(string text, string format)
    {
        string fixedPart = format.Replace("{0}", "");
        if (fixedPart != "") text = text.Replace(fixedPart, "");
        return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
