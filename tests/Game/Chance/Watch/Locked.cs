using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Engine;

/// <summary>
/// Buttons that look ready, but can't be pressed, and the player doesn't see why: something invisible covers them, or their group is switched off.
/// </summary>
static partial class Locked
{
    /// <summary>Players don't notice anything shorter. In seconds.</summary>
    const double LeastTime = 1 / 3.0;

    /// <summary>A button that is more transparent doesn't look ready.</summary>
    const float LeastAlpha = 0.5f;

    /// <summary>The frame in which each button was first found locked, and everything that has locked it since.</summary>
    static readonly Dictionary<Selectable, (int Since, HashSet<string> By)> s_locked = [];

    /// <summary>The methods that have taken a touch lock since the screen was last free.</summary>
    static readonly HashSet<string> s_lockers = [];

    static EventNotice? s_events;

    [GeneratedRegex(@"^locked (?<seconds>[\d.]+) s (?<button>.+) by (?<what>.+)$")]
    private static partial Regex Note();

    /// <summary>Finds class and method, also in the names that the compiler gives to lambdas.</summary>
    [GeneratedRegex(@"^(?:\w+\.)*?(\w+)(?:[+.].*<(\w+)>.*|\.(\w+))$")]
    private static partial Regex Method();

    /// <summary>Returns a note for each button that was locked until now.</summary>
    public static IEnumerable<string> Ended(List<Component> components, List<Sight.Place> seen)
    {
        ListenForLocks();
        var visible = seen.Select(place => place.Graphic).ToHashSet();
        var ready = seen.Where(place => place.Alpha >= LeastAlpha).Select(place => place.Graphic.Object.GetComponentInParent<Selectable>()).ToHashSet();
        HashSet<Selectable> locked = [];
        foreach (var button in components.OfType<Selectable>().Where(button => button.Interactable && ready.Contains(button)))
            if (Locks(button, visible) is { Count: > 0 } locks)
            {
                locked.Add(button);
                if (!s_locked.TryGetValue(button, out var known)) s_locked[button] = known = (Time.Frame, []);
                known.By.UnionWith(locks);
            }
        foreach (var (button, (since, by)) in s_locked.Where(pair => !locked.Contains(pair.Key)).ToList())
        {
            s_locked.Remove(button);
            double seconds = (Time.Frame - since) / 60.0;
            if (seconds >= LeastTime && button.Alive())
                yield return string.Create(CultureInfo.InvariantCulture, $"locked {seconds:0.0} s {Reach.NameOf(button.Object)} by {string.Join(", ", by)}");
        }
    }

    /// <summary>
    /// Lists what has locked buttons according to the notes, and for how many seconds at most. The longest comes first, each with some of its buttons.
    /// </summary>
    public static IEnumerable<string> Summary(IEnumerable<string> notes)
    {
        const int some = 4;
        return notes.Select(note => Note().Match(note)).Where(note => note.Success).GroupBy(note => note.Groups["what"].Value)
            .Select(locks => (Seconds: locks.Max(note => double.Parse(note.Groups["seconds"].Value, CultureInfo.InvariantCulture)), What: locks.Key,
                Buttons: locks.CountBy(note => note.Groups["button"].Value).OrderByDescending(button => button.Value).Take(some)))
            .OrderByDescending(locks => locks.Seconds)
            .Select(locks => string.Create(CultureInfo.InvariantCulture,
                $"{locks.Seconds:0.0} s by {locks.What}: {string.Join(", ", locks.Buttons.Select(button => $"{button.Key} ({button.Value})"))}"));
    }

    /// <summary>Returns what keeps presses from the button. Nothing if it can be pressed, or if the player sees what covers it.</summary>
    static List<string> Locks(Selectable button, HashSet<Graphic> visible)
    {
        if (FakePointer.PlaceOf(button.Object) is not { } place) return [];
        List<Graphic> covers = [];
        try
        {
            while (Input.Pick(place)?.GetComponent<Graphic>() is { } hit)
            {
                if (hit.Transform.IsChildOf(button.Transform)) return covers.Count > 0 || button.CanBeUsed ? [.. covers.SelectMany(Name)] : ["a group"];
                if (hit.Object.GetComponentInParent<IPointerClick>() != null || visible.Any(graphic => graphic.Transform.IsChildOf(hit.Transform))) return [];
                hit.PointerTarget = false;   // looks through it
                covers.Add(hit);
            }
            return [];
        }
        finally { covers.ForEach(cover => cover.PointerTarget = true); }
    }

    static IEnumerable<string> Name(Graphic cover) => cover.Object.Name switch
    {
        "TouchDisableLayer" => s_lockers,
        "NetWorkBusyUI" => Requests().Select(request => request.Method),
        _ => [Reach.NameOf(cover.Object)],
    };

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "m_HttpQueue")]
    static extern ref HttpQueue QueueOf(HttpManager manager);

    /// <summary>Returns the requests to the game server that aren't answered yet.</summary>
    static IEnumerable<HttpChannel> Requests()
    {
        var queue = QueueOf(App.GameHttpManager);
        return ((IEnumerable<HttpChannel>)Hidden.In(queue, "m_Channels")!).Prepend((HttpChannel?)Hidden.In(queue, "m_InFlight")).OfType<HttpChannel>();
    }

    /// <summary>Hears who locks touches. The launcher replaces the event bus.</summary>
    static void ListenForLocks()
    {
        if (s_events == App.EventManager) return;
        s_events = App.EventManager;
        var pages = App.GameUIManager;   // hears both events first
        s_events.Add("Gb:UIClickDisable", _ => s_lockers.Add(Caller()));
        s_events.Add("Gb:UIClickEnable", _ =>
        {
            if (pages.TouchDisableLayer is not { Object: { IsDestroyed: false, ActiveSelf: true } }) s_lockers.Clear();
        });
        s_lockers.Clear();
    }

    /// <summary>Returns the nearest methods of the game's own code. There are none if the page manager works off a waiting request.</summary>
    static string Caller() => string.Join(" < ", new StackTrace().GetFrames().Select(frame => frame.GetMethod()!)
        .Where(method => method.DeclaringType is { } type && type.Assembly == typeof(MainUI).Assembly)
        .Select(method => Method().Replace($"{method.DeclaringType}.{method.Name}", "$1.$2$3")).DefaultIfEmpty("a waiting page").Distinct().Take(2));
}
