/// <summary>Places the bubbles and hands of guides and hints beside their targets. 100 canvas units are 1 world unit.</summary>
static class GuidePlaces
{
    public static Vector3 CenterOf(UiRect rect) =>
        rect.Position + new Vector3((0.5f - rect.Pivot.X) * rect.Width / 100, (0.5f - rect.Pivot.Y) * rect.Height / 100, 0);

    /// <summary>
    /// Places a bubble above its target if the target is in the lower half of the screen, otherwise below, unless the offset moves the bubble to
    /// another side. The bubble extends away from the nearer edge of the screen. It's shown three frames later, when it has its size.
    /// </summary>
    public static void PutBubble(TextDialog bubble, Vector3 target, float pivotY, float height,
        List<int>? offset, Action<PivotPointToType, PivotPointToType> setMessage)
    {
        var at = WorldRoot.Instance.UICamera.WorldToViewport(target);
        var side = at.Y < 0.5f ? PivotPointToType.kDown : PivotPointToType.kUp;
        float gap = (10 + (1 - pivotY) * height) / 100;
        var place = target + new Vector3(0, side == PivotPointToType.kDown ? gap : -gap, 0);
        if (offset is [int x, int y]) place += new Vector3(x / 100f, y / 100f, 0);
        const float overEdge = 0.2f;   // how far the arrow of a bubble below may reach over its target
        if (place.Y < target.Y - pivotY * height / 100 + overEdge) side = PivotPointToType.kUp;
        else if (place.Y > target.Y + (1 - pivotY) * height / 100) side = PivotPointToType.kDown;
        else if (offset is [not 0, _]) side = offset[0] > 0 ? PivotPointToType.kLeft : PivotPointToType.kRight;
        bubble.Transform.Position = place;
        bubble.SetAlpha(0);
        setMessage(side, at.X < 0.5f ? PivotPointToType.kLeft : PivotPointToType.kRight);
        ShowSoon(bubble);
    }

    /// <summary>Shows the hand to the lower right of its target, or mirrored where the screen has no room there.</summary>
    public static void ShowHand(GuideHandView hand, Vector3 target, Vector3 offset)
    {
        const float lowest = 0.1f, rightmost = 0.85f;
        var at = WorldRoot.Instance.UICamera.WorldToViewport(target);
        var flip = new Vector3(at.X > rightmost ? -1 : 1, at.Y < lowest ? -1 : 1, 1);
        hand.Transform.LocalScale *= flip;
        hand.Transform.Position = target + offset * flip;
        hand.Show();
    }

    public static void ShowSoon(TextDialog bubble) => App.TimeManager.OnceFrame(3, () =>
    {
        if (!bubble.Alive()) return;
        bubble.SetAlpha(1);
        bubble.Show();
    });
}
