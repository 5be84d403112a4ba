using Engine;
using Xunit;

public sealed class ProfileTests
{
    /// <summary>
    /// However quickly the player presses, one panel of his profile must stay open. Buttons can be hit while their panel still opens or closes.
    /// </summary>
    [Fact]
    public void HoweverQuickTheFingersAPanelStaysAndLeadsBack()
    {
        using var game = new PlayedGame();
        game.Click("Infos");
        game.WaitFor("BtnQuit");
        foreach (string name in new[] { "BtnName", "BtnNameBack", "BtnName", "BtnNameBack" })
        {
            game.WaitFor(name);
            FakePointer.Down(name);
            game.Play(1 / 60f);
            FakePointer.Up();
            game.Play(1 / 60f);
        }
        game.Play(2);
        Assert.Single(new[] { "Main", "Faces", "Naming" }, name => SceneObject.Find($"InfosUI/Window/{name}") != null);
    }
}
