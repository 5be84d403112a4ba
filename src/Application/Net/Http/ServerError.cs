/// <summary>Finds the error code of a rejected server call, and its text for the player.</summary>
public static class ServerError
{
    /// <summary>Returns the code with which the server's method has answered, or -1 if it hasn't answered.</summary>
    public static int Code(Exception error)
    {
        try { return QOJson.Decode(error.Message) is JsonMap answer && answer.GetValueOrDefault("retCode") is long code ? (int)code : -1; }
        catch (System.Text.Json.JsonException) { return -1; }
    }

    public static void Toast(Exception error) => Toast(Code(error));

    public static void Toast(int code) => App.GameUIManager.ShowToast(Text(code));

    public static string Text(int code) => App.LocalizeManager.GetText(FormattableString.Invariant($"server_error_{code}"));
}
