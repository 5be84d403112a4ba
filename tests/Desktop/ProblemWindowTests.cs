using Engine;
using Xunit;

namespace DesktopTests;

public sealed class ProblemWindowTests
{
    [Theory]
    [InlineData(false), InlineData(true)]
    public void EnterClosesTheMessage(bool isPlain)
    {
        System.Reflection.Assembly.Load("Game");   // has the classes that templates name
        string package = isPlain ? "/nowhere" : Path.Combine(AppContext.BaseDirectory, "content");
        int frame = 0;
        bool isReady = false;
        Host.AfterUpdate += () =>
        {
            if (++frame == 30) isReady = FakePointer.Find("BtnConfirm") != null;
            if (frame is 30 or 31) FakePointer.Key("Enter", down: frame == 30);
            if (frame == 200) Host.Current.Quit();
        };
        ProblemWindow.Show("The cat sleeps on the server.", isPlain, new() { Width = 270, Height = 480, Silent = true, PackageFolder = package });
        Assert.True(isReady);
        Assert.InRange(frame, 30, 199);
    }
}
