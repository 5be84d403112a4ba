/// <summary>What the message box is to show.</summary>
public sealed class MessageBoxParam
{
    public string? Title;
    public string Message = "";
    public string BtnYesText = "OK";

    /// <summary>Null shows the yes button alone.</summary>
    public string? BtnNoText;

    /// <summary>Once, with true for the yes button.</summary>
    public Action<bool>? Callback;
}
