namespace Kx.Battle;

/// <summary>Records filed under the frame at which they take effect. Each is handed out once.</summary>
public class BattleTimeline<T>
{
    // The dictionary's order is part of the fight: places freed last are taken first.
    readonly Dictionary<int, List<T>> keyFrames = [];
    int[] m_Keys = new int[8];

    public void AddKeyFrame(int frameId, T keyFrame)
    {
        if (!keyFrames.TryGetValue(frameId, out var list)) keyFrames.Add(frameId, list = []);
        list.Add(keyFrame);
    }

    /// <summary>Everything at or before the frame; null when nothing is due.</summary>
    public List<T>? GetKeyFrames(int frameId)
    {
        if (keyFrames.Count == 0) return null;
        if (m_Keys.Length < keyFrames.Count) m_Keys = new int[keyFrames.Count * 2];
        int count = 0;
        foreach (int key in keyFrames.Keys) m_Keys[count++] = key;

        List<T>? due = null;
        for (int i = 0; i < count; i++)
        {
            if (m_Keys[i] > frameId || !keyFrames.Remove(m_Keys[i], out var list)) continue;
            if (due == null) due = list;
            else due.AddRange(list);
        }
        return due;
    }

    public void Clear() => keyFrames.Clear();

    /// <summary>Logs what waits, for whoever hunts a lost input.</summary>
    public void debug()
    {
        foreach (var (key, values) in keyFrames)
        {
            LogUtil.Instance?.Log("key:", key);
            foreach (var value in values) LogUtil.Instance?.Log("value:", value);
        }
    }
}
