/// <summary>What a rejected server call says.</summary>
public static class ServerError
{
    /// <summary>The server's return code; -1 when the request never got an answer.</summary>
    public static int Code(Exception error)
    {
        try { return QOJson.Decode(error.Message) is JsonMap answer && answer.GetValueOrDefault("retCode") is long code ? (int)code : -1; }
        catch (System.Text.Json.JsonException) { return -1; }
    }

    public static void Toast(Exception error) => Toast(Code(error));

    public static void Toast(int code) => App.GameUIManager.ShowToast(Text(code));

    public static string Text(int code) => App.LocalizeManager.GetText(FormattableString.Invariant($"server_error_{code}"));
}
