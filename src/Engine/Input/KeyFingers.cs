namespace Engine;

public static partial class Input
{
    /// <summary>The ids of fingers for keys begin here, so that they differ from those of a touch screen.</summary>
    const int FirstKeyFinger = 100;

    static readonly List<(string Key, string Target, int Finger, bool AtOnce)> s_bound = [];

    /// <summary>While the key is held, a finger of its own presses the topmost object with this name.</summary>
    /// <param name="atOnce">Whether that finger is lifted at once, so that a button is clicked as soon as the key goes down.</param>
    public static void BindKey(string key, string objectName, bool atOnce = false)
    {
        UnbindKey(key);
        int finger = FirstKeyFinger;
        while (s_bound.Exists(b => b.Finger == finger)) finger++;
        s_bound.Add((key, objectName, finger, atOnce));
    }

    public static void UnbindKey(string key)
    {
        ReleaseBound(key);
        s_bound.RemoveAll(b => b.Key == key);
    }

    static void PressBound(string key)
    {
        int i = s_bound.FindIndex(b => b.Key == key);
        if (i < 0 || Selectable.IsTyping || Picking.Find(s_bound[i].Target) is not { } place) return;
        Fingers.Down(s_bound[i].Finger, place);
        if (s_bound[i].AtOnce) ReleaseBound(key);
    }

    static void ReleaseBound(string key)
    {
        int i = s_bound.FindIndex(b => b.Key == key);
        if (i >= 0 && Fingers.Find(s_bound[i].Finger) is { IsDown: true } finger) Fingers.Up(finger.Event.PointerId, finger.Event.Position);
    }
}
