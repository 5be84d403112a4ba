namespace Kx.Battle;

/// <summary>Keeps records until the logic frame in which they take effect. Each record is handed out once.</summary>
public class BattleTimeline<T>
{
    // Records of several due frames are handed out in the order of these keys, so the order is part of the fight. A new key takes the place of the
    // one that was removed last.
    readonly Dictionary<int, List<T>> keyFrames = [];
    int[] m_Keys = new int[8];

    public void AddKeyFrame(int frameId, T keyFrame)
    {
        if (!keyFrames.TryGetValue(frameId, out var list)) keyFrames.Add(frameId, list = []);
        list.Add(keyFrame);
    }

    /// <summary>Removes and returns all records up to this frame. Returns null if there are none.</summary>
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

    /// <summary>Logs the records that still wait, to help find a lost input.</summary>
    public void debug()
    {
        foreach (var (key, values) in keyFrames)
        {
            LogUtil.Instance?.Log("key:", key);
            foreach (var value in values) LogUtil.Instance?.Log("value:", value);
        }
    }
}
