using System.Diagnostics;
using Component = Engine.Component;

public sealed class ResourcesTest : Component;

public sealed class HashObjectTest : HashObject
{
    public SceneObject? GetTransform() =>
        Packaged.Load<Template>("SeparateAssetBundle/Prefabs/Battle/Target/Dummy")?.Instantiate();
}

public sealed class NodeTest : Component
{
    public string m_Key = "Test_Editor";

    protected override void Start()
    {
        LogUtil.Instance?.Log("key:", UserStorage.GetString(m_Key));
        LogUtil.Instance?.Log("Child Count:", Transform.ChildCount);
        LogUtil.Instance?.Log("Math.Log(1, 2):", Math.Log(1, 2));
    }

    public void TryPlay() => UserStorage.SetString(m_Key, "Hello World!");
}

/// <summary>Measures the time of two kinds of loop over a long list.</summary>
public sealed class ForEachTest : Component
{
    const int Count = 100_000_000;

    public void Test()
    {
        List<int> list = [.. Enumerable.Repeat(1, Count)];
        long sum = 0;
        var indexed = Stopwatch.StartNew();
        for (int i = 0; i < list.Count; i++) sum += list[i];
        indexed.Stop();
        var enumerated = Stopwatch.StartNew();
        foreach (int one in list) sum += one;
        enumerated.Stop();
        LogUtil.Instance?.Log("for time:", indexed.ElapsedMilliseconds);
        LogUtil.Instance?.Log("forach time:", enumerated.ElapsedMilliseconds);
        Debug.Assert(sum == 2L * Count);
    }
}

public sealed class TimeTest : Component
{
    protected override void Start()
    {
        LogUtil.Instance?.Log("1:", 0);
        LogUtil.Instance?.Log("2:", 500);
    }

    protected override void OnApplicationPause(bool paused) => LogUtil.Instance?.Log(paused ? "pause Time.time:" : "running Time.time:", Time.Now);
}

public sealed class TimeTest1 : Component
{
    protected override void Start() => LogUtil.Instance?.Log("time:", DateUtil.MilliTimeStamp);
}

public sealed class RandomTest : Component
{
    protected override void Start()
    {
        for (int i = 0; i < 1000; i++) LogUtil.Instance?.Log("random:", Chance.Value);
    }
}

public sealed class AssetsScripts
{
    public string m_PlayerName = "Oops Olga";
}

/// <summary>An example whose members <see cref="Test.PropertyUtilTest"/> looks up by name.</summary>
public class A
{
    public int a = 1;
    int b = 1;

    public int AA { get; set; } = 1;

    public void testA() { }

    public void testB(string name) => Log.Info("A name:" + name);

    public override string ToString() => $"{a} {b}";
}

public class B : A
{
    readonly int m_One = 1;
    readonly string m_Text = "";

    public static B SetA() => new();

    public void test() { }

    public override string ToString() => m_Text + m_One;
}

public class C;
