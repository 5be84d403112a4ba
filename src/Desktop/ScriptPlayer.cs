using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine;

/// <summary>Plays the game by a list of commands. They use the same input as a player's finger.</summary>
sealed class ScriptPlayer : Component
{
    const float Patience = 60;

    /// <summary>Seconds. Aiming ends when the target has been out of sight for longer.</summary>
    const float Gone = 2;

    WindowHost _host = null!;
    Routine? _film;

    public void Begin(WindowHost host, string file)
    {
        _host = host;
        host.IgnoresHands = true;
        StartRoutine(Play(file));
    }

    IEnumerator Play(string file)
    {
        var lines = File.ReadAllLines(file);
        for (int i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0) continue;
            if (Command(words) is not { } steps)
            {
                _host.Fail($"{file}({i + 1}): no command: {lines[i]}");
                yield break;
            }
            yield return steps;
        }
    }

    IEnumerator? Command(string[] w) => (w[0], w.Length) switch
    {
        ("wait", 2) => WaitFor(w[1]),
        ("click", 2) => Hold(w[1], 0.08f),
        ("try", 2) => Hold(w[1], 0.08f, mayBeGone: true),
        ("hold", 3) when Number(w[2]) is { } seconds => Hold(w[1], seconds),
        ("drag", 5) when Number(w[1]) is { } x0 && Number(w[2]) is { } y0 && Number(w[3]) is { } x1 && Number(w[4]) is { } y1 =>
            Drag(new(x0, y0), new(x1, y1)),
        ("aim", 3) when Number(w[2]) is { } seconds => Aim(w[1], seconds),
        ("key", 2) => Key(w[1]),
        ("type", > 1) => Type(string.Join(' ', w[1..])),
        ("sleep", 2) when Number(w[1]) is { } seconds => Sleep(seconds),
        ("shot", 2) => Shot(w[1]),
        ("film", 3) when int.TryParse(w[2], out int every) => Film(w[1], every),
        ("quit", 1) => Quit(),
        _ => null,
    };

    static float? Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float n) ? n : null;

    /// <summary>Waits until the object can be pressed and stands still.</summary>
    /// <param name="mayBeGone">Also ends when the object can't be pressed, because its page may be closing.</param>
    IEnumerator WaitFor(string name, bool mayBeGone = false)
    {
        var last = new Vector2(-1);
        for (float end = Time.RealNow + Patience; ;)
        {
            var now = FakePointer.Find(name);
            if (now == null ? mayBeGone : Vector2.Distance(now.Value, last) < 0.5f) yield break;
            last = now ?? new(-1);
            if (Time.RealNow > end)
            {
                _host.Fail($"waited {Patience} seconds for {name}. These buttons can be pressed: {string.Join(' ', Buttons())}");
                yield return new WaitUntil(() => false);
            }
            yield return null;
        }
    }

    static IEnumerable<string> Buttons() =>
        SceneObject.FindComponents<QOButton>().Select(button => button.Object.Name).Distinct().Where(name => FakePointer.Find(name) != null);

    IEnumerator Hold(string name, float seconds, bool mayBeGone = false)
    {
        yield return WaitFor(name, mayBeGone);
        for (bool isAgain = false; FakePointer.Find(name) != null; isAgain = true)
        {
            FakePointer.Down(name);
            yield return new WaitRealSeconds(seconds);
            FakePointer.Up();
            yield return null;
            if (isAgain || !FakePointer.Missed()) yield break;
            yield return new WaitRealSeconds(0.5f);   // so soon after a click at the same place it was taken for the second half of a double click
        }
    }

    /// <summary>Both points are in canvas units of a screen that is 750 wide, from its lower left corner.</summary>
    static IEnumerator Drag(Vector2 from, Vector2 to)
    {
        float scale = Host.Current.ScreenWidth / 750f;
        FakePointer.Down(from * scale);
        int steps = (int)Math.Clamp(Vector2.Distance(from, to) / 30, 1, 20);
        for (int i = 1; i <= steps; i++)
        {
            yield return null;
            FakePointer.Move(Vector2.Lerp(from, to, i / (float)steps) * scale);
        }
        yield return null;
        FakePointer.Up();
        yield return null;
    }

    IEnumerator Aim(string name, float seconds)
    {
        var finger = new AimingFinger();
        float seen = Time.RealNow;
        var pace = new Pace();
        for (float end = Time.RealNow + seconds; Time.RealNow < end && Time.RealNow - seen < Gone;)
        {
            if (PlaceOf(name, onCanvases: false) is { } target)   // not on canvases, because health bars there have a "Head", too
            {
                seen = Time.RealNow;
                finger.Follow(target, PlaceOf("Crosshair"));
            }
            yield return null;
            pace.Count();
        }
        Log.Info($"aimed at {name}: {pace}");
        finger.Up();
        yield return null;
    }

    static Vector2? PlaceOf(string name, bool onCanvases = true) => SceneObject.Find(name, onCanvases) is { } found ? FakePointer.PlaceOf(found) : null;

    static IEnumerator Key(string key)
    {
        FakePointer.Key(key, down: true);
        yield return new WaitRealSeconds(0.08f);
        FakePointer.Key(key, down: false);
        yield return null;
    }

    static IEnumerator Type(string text)
    {
        FakePointer.Type(text);
        yield return null;
    }

    static IEnumerator Sleep(float seconds)
    {
        var pace = new Pace();
        for (float end = Time.RealNow + seconds; Time.RealNow < end; pace.Count()) yield return null;
        if (seconds >= 1) Log.Info($"slept: {pace}");
    }

    IEnumerator Shot(string file)
    {
        _host.SavePicture(file);
        yield return null;
    }

    /// <summary>Saves pictures while the next commands run. If `every` is 0, it only ends the film.</summary>
    IEnumerator Film(string folder, int every)
    {
        StopRoutine(_film);
        Directory.CreateDirectory(folder);
        _film = every > 0 ? StartRoutine(Pictures()) : null;
        yield return null;

        IEnumerator Pictures()
        {
            for (int frame = 0; ; frame++)
            {
                if (frame % every == 0) _host.SavePicture(Path.Combine(folder, $"{frame:D5}.png"));
                yield return null;
            }
        }
    }

    IEnumerator Quit()
    {
        _host.Quit();
        yield return null;
    }
}
