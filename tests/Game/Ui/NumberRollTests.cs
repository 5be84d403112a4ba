using Engine;
using Xunit;

public sealed class NumberRollTests : IDisposable
{
    readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// When the player pays, the number must go down from the sum that the page has just written, not from an older one. He may have got more while
    /// the page was hidden.
    /// </summary>
    [Fact]
    public void WhoPaysSeesHisNumberGoDown()
    {
        var label = new SceneObject("Screws", null, ui: true).AddComponent<Label>();
        var roll = label.Object.AddComponent<NumberTextRoll>();
        label.Text = "100";
        roll.RollTo(90, "{0}");
        _host.Step(0.5f);
        label.Text = "140";
        roll.RollTo(130, "{0}");
        roll.RollTo(130, "{0}");   // two events tell of the same price
        _host.Step(0.1f);
        Assert.InRange(roll.Value(), 131, 139);
    }
}
