using System.Globalization;

namespace QoCore.Dc;

/// <summary>
/// Base of analytics events that add their values one by one in <see cref="Fill"/>. If the scene is empty, the event doesn't say where it happened.
/// </summary>
public abstract class EventDCData(string type, string scene = "", string subScene = "", string action = "") : IDCData
{
    readonly OrderedDictionary<string, string?> m_Dict = [];

    public override bool HadScene => scene.Length > 0;
    public override string AcType => type;
    public override string? Scene => scene;
    public override string? SubScene => subScene;
    public override string? Action => action;

    public override void Clear() { }

    protected abstract void Fill();

    public sealed override IDictionary<string, string?> GetDcData()
    {
        m_Dict.Clear();
        Fill();
        return m_Dict;
    }

    protected void Add(string key, string? value) => m_Dict.Add(key, value);

    protected void Add(string key, int value) => m_Dict.Add(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Adds these keys with their values to the event, in this order. Keys that <paramref name="values"/> doesn't have are left out.
    /// </summary>
    protected void Add(IDictionary<string, string> values, params ReadOnlySpan<string> keys)
    {
        foreach (string key in keys)
            if (values.TryGetValue(key, out var value)) Add(key, value);
    }

    protected void Add(string key, bool value) => m_Dict.Add(key, value ? "1" : "0");
}
