using Engine;
using Xunit;

public sealed class ExperienceTests : IDisposable
{
    readonly PlayedGame _game = new(veteran: false);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A gun's full experience bar says "Full" and shows an arrow only when the player's level has opened the page on which upgrades are bought.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void AFullBarCallsToArmsOnceThatIsOpen(int level, bool calls)
    {
        _game.ComeBack($$"""{ "user": { "userLevel": {{level}} } }""");
        _game.Run.Wait(() => SceneObject.FindComponents<EquipExpGotListener>().Any(), 20);
        var listener = SceneObject.FindComponents<EquipExpGotListener>().Single();
        listener.m_ExpUI.Object.SetActive(true);
        listener.m_ExpUI.Play(new("2007001", 9999), listener);
        _game.Play(1.9f);
        Assert.Equal(calls, listener.m_ExpUI.m_TxtExp.Text == "Full");
        Assert.Equal(calls, SceneObject.Find("ExpGot/Strip/Look/Arrow")!.GetComponent<CanvasGroup>()!.Alpha > 0);
    }
}
