static class ButtonClick
{
    /// <summary>From now on only this happens at a click; null: nothing.</summary>
    public static void SetClick(this Button button, Action? action)
    {
        button.Click.Clear();
        if (action != null) button.Click.Add(action);
    }
}
