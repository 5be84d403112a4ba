using Xunit;

public sealed class CodeNamesTests
{
    static readonly TextNames s_texts = new(new Dictionary<string, string> { ["ui_ok"] = "Yes", ["ui_left"] = "{0} left", ["tips_1"] = "Reload!" });

    [Theory]
    [InlineData("""label.SetKey(isLast ? "ui_ok" : "ui_okay");""", "there is no text ui_okay")]
    [InlineData("""const string Hint = "ui_lef";""", "there is no text ui_lef")]
    [InlineData("""GetText("iu_ok")""", "there is no text iu_ok")]
    [InlineData("""GetText($"tip_{number}")""", "no text begins with tip_")]
    [InlineData("""label.SetKey("ui_left");""", "the text ui_left needs values")]
    [InlineData("""label.SetKey("ui_left", 3); Say("tips" + "_1", $"tips_{number}", "ui_" + name); Find("Window_Title");""", null)]
    public void ATextThatIsntThereIsNamed(string line, string? fault) =>
        Assert.Equal(fault == null ? [] : [fault], CodeNames.FaultsOf(line, s_texts));
}
