using Engine;
using Xunit;

public sealed class NumberRollTests : IDisposable
{
    readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>The player got more while the page was hidden. The page has written the new sum, from which the number must go down.</summary>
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
