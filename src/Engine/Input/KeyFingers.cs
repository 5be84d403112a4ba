namespace Engine;

public static partial class Input
{
    /// <summary>The ids of fingers for keys begin here, so that they differ from those of a touch screen.</summary>
    const int FirstKeyFinger = 100;

    static readonly List<(string Key, string Target, int Finger)> s_bound = [];

    /// <summary>While the key is held, a finger of its own presses the topmost object with this name.</summary>
    public static void BindKey(string key, string objectName)
    {
        UnbindKey(key);
        int finger = FirstKeyFinger;
        while (s_bound.Exists(b => b.Finger == finger)) finger++;
        s_bound.Add((key, objectName, finger));
    }

    public static void UnbindKey(string key)
    {
        ReleaseBound(key);
        s_bound.RemoveAll(b => b.Key == key);
    }

    static void PressBound(string key)
    {
        int i = s_bound.FindIndex(b => b.Key == key);
        if (i >= 0 && !Selectable.IsTyping && Picking.Find(s_bound[i].Target) is { } place) Fingers.Down(s_bound[i].Finger, place);
    }

    static void ReleaseBound(string key)
    {
        int i = s_bound.FindIndex(b => b.Key == key);
        if (i >= 0 && Fingers.Find(s_bound[i].Finger) is { IsDown: true } finger) Fingers.Up(finger.Event.PointerId, finger.Event.Position);
    }
}
