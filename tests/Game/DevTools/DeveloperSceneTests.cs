using Engine;
using QoCore;
using Xunit;

/// <summary>Nobody opens the developers' scenes for months, but their templates must still fit the code.</summary>
public sealed class DeveloperSceneTests : IDisposable
{
    readonly GameRun _run = new(PlayedGame.Package);

    public void Dispose()
    {
        _run.Dispose();
        Assert.Empty(_run.Errors);
    }

    [Theory]
    [InlineData("AdScene"), InlineData("ComponentTest"), InlineData("CrosshairTest"), InlineData("EffectTest"), InlineData("ShootInputTest"), InlineData("SpineTest")]
    public void EveryButtonDoesItsWork(string scene)
    {
        Open(scene);
        var buttons = SceneObject.FindComponents<Button>().Where(button => button.Object.ActiveInHierarchy).ToList();
        Assert.NotEmpty(buttons);
        foreach (var button in buttons)
        {
            button.Click.Raise();
            for (int i = 0; i < 40; i++) _run.Host.Step();
        }
    }

    [Fact]
    public void ComponentsDoWhatTheirCaptionsSay()
    {
        Open("ComponentTest");
        var test = SceneObject.FindComponents<ComponentTest>().Single();
        var (camera, first) = (test.m_BackGround.GetComponent<Canvas>()!.Camera!, test.m_Group);
        Assert.True(camera.Enabled);
        Press("FillOrEmptyBackGround", "FadeOut");
        Assert.False(camera.Enabled);
        Press("FillOrEmptyBackGround");
        Assert.True(camera.Enabled);

        var parts = new List<string>();
        for (int i = 0; i < 3; i++)
        {
            Press("Shoot");
            parts.Add(test.m_HitPart.Text);
        }
        Assert.Equal(["Head", "Body", "Miss"], parts);

        for (int i = 0; i < 120; i++) _run.Host.Step();
        Assert.False(first.Alive());
        Assert.True(test.m_Group.Object.ActiveInHierarchy);
        Assert.False(test.m_Stopping.Enabled);
        Press("TurnAgain");
        Assert.True(test.m_Stopping.Enabled);

        var (words, picture) = (SceneObject.FindComponents<LocalizeText>().Single().GetComponent<Label>()!, SceneObject.FindComponents<LocalizeImage>().Single().GetComponent<Image>()!);
        var (before, shown) = (words.Text, picture.Sprite);
        Press("ChangeLanguage");
        Assert.NotEqual((before, shown), (words.Text, picture.Sprite));
        Press("ChangeLanguage");
        Assert.Equal(("Good day!", shown), (words.Text, picture.Sprite));
    }

    [Fact]
    public void FingersReachWhatTheyShould()
    {
        Open("ComponentTest");
        SceneObject.Find("Well/List")!.GetComponent<ScrollRectDrag>()!.SetContentPosition(new(0, 600));
        _run.Host.Step();
        Tap("Below");
        Assert.Equal("1", Says("Below"));      // the bars in front of this button let the tap through
        Tap("Row1");
        Tap("Row1", moved: 30);
        Assert.Equal("1", Says("Row1"));       // a drag is no click

        Press("OpenScriptPage");
        Tap("Cooling");
        Tap("Cooling");
        Assert.Equal("UIButton: 1", Says("Says"));
        for (int i = 0; i < 100; i++) _run.Host.Step();
        Tap("Cooling");
        Assert.Equal("UIButton: 2", Says("Says"));
    }

    [Fact]
    public void TreesInAScene()
    {
        Open("TreeTest");
        Press("Go");
        for (int i = 0; i < 600; i++) _run.Host.Step();
        var lamps = SceneObject.FindComponents<EventLamp>().ToDictionary(lamp => lamp.m_Event, lamp => int.Parse(lamp.m_Count.Text));
        Assert.All(lamps, lamp => Assert.True(lamp.Value > 0, lamp.Key));
        Assert.InRange(lamps["Tree:First"], lamps["Tree:Third"], lamps["Tree:Third"] + 1);
        Assert.Equal((lamps["Tree:Slow"], 3, 1), (lamps["Tree:Both"], lamps["Tree:Thrice"], lamps["Tree:Over"]));
        Assert.Equal(lamps["Tree:Ahead"] + lamps["Tree:Behind"], lamps["Tree:Either"]);
    }

    static string Says(string name) => SceneObject.Find(name)!.GetComponentInChildren<Label>()!.Text;

    void Tap(string name, float moved = 0)
    {
        var place = FakePointer.Find(name)!.Value;
        FakePointer.Down(place);
        _run.Host.Step();
        FakePointer.Move(place with { Y = place.Y + moved });
        _run.Host.Step();
        FakePointer.Up(position: place with { Y = place.Y + moved });
        _run.Host.Step();
    }

    void Open(string scene)
    {
        Assets.OpenFolder(Path.Combine(PlayedGame.Package, "Android"));
        App.GameResManager.IsAlone = true;
        bool loaded = false;
        App.Instance!.StartRoutine(App.GameConfigManager.LoadConfigs(null, () => loaded = true));
        _run.Wait(() => loaded);
        Scenes.Load(scene);
        _run.Host.Step();
        _run.Host.Step();
    }

    void Press(params string[] buttons)
    {
        foreach (string name in buttons) SceneObject.FindComponents<Button>().Single(button => button.Object.Name == name).Click.Raise();
        _run.Host.Step();
        _run.Host.Step();
    }
}
