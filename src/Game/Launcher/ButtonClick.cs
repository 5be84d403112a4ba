static class ButtonClick
{
    /// <summary>Makes this the only action when the button is clicked. With null a click does nothing.</summary>
    public static void SetClick(this Button button, Action? action)
    {
        button.Click.Clear();
        if (action != null) button.Click.Add(action);
    }
}
