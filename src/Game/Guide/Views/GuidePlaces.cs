using System.Numerics;

/// <summary>Where hints stand. 100 canvas units are 1 world unit.</summary>
static class GuidePlaces
{
    public static Vector3 CenterOf(UiRect rect) =>
        rect.Position + new Vector3((0.5f - rect.Pivot.X) * rect.Width / 100, (0.5f - rect.Pivot.Y) * rect.Height / 100, 0);

    /// <summary>Above what stands in the lower half of the screen, else below, and opening away from the nearer edge. It shows three frames later, when it has its size.</summary>
    public static void PutBubble(TextDialog bubble, Vector3 target, float pivotY, float height, List<int>? offset, Action<PivotPointToType, PivotPointToType> setMessage)
    {
        var at = WorldRoot.Instance.UICamera.WorldToViewport(target);
        var side = at.Y < 0.5f ? PivotPointToType.kDown : PivotPointToType.kUp;
        float gap = (10 + (1 - pivotY) * height) / 100;
        var place = target + new Vector3(0, side == PivotPointToType.kDown ? gap : -gap, 0);
        if (offset is [int x, int y]) place += new Vector3(x / 100f, y / 100f, 0);
        bubble.Transform.Position = place;
        bubble.SetAlpha(0);
        setMessage(side, at.X < 0.5f ? PivotPointToType.kLeft : PivotPointToType.kRight);
        ShowSoon(bubble);
    }

    public static void ShowSoon(TextDialog bubble) => App.TimeManager.OnceFrame(3, () =>
    {
        if (!bubble.Alive()) return;
        bubble.SetAlpha(1);
        bubble.Show();
    });
}
