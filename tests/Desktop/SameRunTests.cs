using System.Globalization;
using System.Text;
using Engine;
using Xunit;

namespace DesktopTests;

/// <summary>With frames of a fixed length every object does the same in a window and without one.</summary>
public sealed class SameRunTests
{
    const float Step = 0.0166f;
    const int Frames = 900;

    static readonly HostOptions s_options = new()
    {
        Width = 270, Height = 480, Step = Step, Silent = true, PackageFolder = Path.Combine(AppContext.BaseDirectory, "content"),
    };

    [Fact]
    public void AWindowAndAHeadlessRunAreTheSame()
    {
        List<string> seen, headless;
        using (var window = new WindowHost(s_options))
        {
            window.IgnoresHands = true;
            seen = Record(window);
            Time.TargetFrameRate = 1000;
            window.Run();
        }
        using (var host = new HeadlessHost(s_options))
        {
            headless = Record(host);
            while (host.ExitCode == null) host.Step(Step);
        }
        for (int i = 0; i < Frames; i++) Assert.True(seen[i] == headless[i], $"frame {i + 1}:\n{Difference(seen[i], headless[i])}");
    }

    static string Difference(string a, string b) =>
        string.Join('\n', a.Split('\n').Zip(b.Split('\n')).Where(lines => lines.First != lines.Second).Take(5)
        .Select(lines => $"{lines.First}   {lines.Second}"));

    /// <summary>Opens the sample scene. During the run some buttons are pressed, and the returned list gets a description of each frame.</summary>
    static List<string> Record(Host host)
    {
        var frames = new List<string>();
        Assets.OpenFolder(Path.Combine(host.PackageFolder, "Android"));
        App.SpineBinaryEncrypt();   // or there would be no figures
        Sample.Street.Build();
        Host.AfterUpdate += () =>
        {
            frames.Add(Everything());
            if (frames.Count == Frames) host.Quit();
            else Press(frames.Count);
        };
        return frames;
    }

    static void Press(int frame)
    {
        if (frame % 60 == 20) FakePointer.Down(new System.Numerics.Vector2(frame % 270, 250));
        else if (frame % 60 == 25) FakePointer.Up();
        else if (frame == 400) FakePointer.Down("BtnItems");
        else if (frame == 404) FakePointer.Up();
        else if (frame == 640) FakePointer.Down("ItemsPage/Window/BtnClose");
        else if (frame == 644) FakePointer.Up();
    }

    static string Everything()
    {
        var text = new StringBuilder();
        foreach (var transform in SceneObject.FindComponents<Component>(includeInactive: true).Select(c => c.Transform).Distinct())
        {
            var m = transform.Matrix;
            text.Append(CultureInfo.InvariantCulture,
                $"{transform.Object.Name} {transform.Object.ActiveInHierarchy} {m.M11:R} {m.M12:R} {m.M41:R} {m.M42:R} {transform.Object.GetComponent<Label>()?.Text}");
            if (transform.Object.GetComponent<SkeletonRenderer>() is { } figure && figure.Player.TryGetBone("hand_l", out var hand))
                text.Append(CultureInfo.InvariantCulture, $" {hand.M31:R} {hand.M32:R}");
            text.Append('\n');
        }
        return text.ToString();
    }
}
