using System.Collections;
using System.Text;

// This part tries timers, routines, promises, and numbers as they are sent over the network.
public sealed partial class Test
{
    const long Since1601 = 11_644_473_600;

    public void TimeTestt()
    {
        Log.Info($"{Time.Now}");
        Log.Info($"{Time.Now}");
        LogUtil.Instance?.Log("MilliTimeStamp:", DateUtil.MilliTimeStamp);
        LogUtil.Instance?.Log(15f, (int)MathF.Ceiling(15f));
    }

    public void TimeStampTest()
    {
        LogUtil.Instance?.Log("date:", DateUtil.TimeStamp + Since1601);
        LogUtil.Instance?.Log("TimeStamp:", DateUtil.TimeStamp);
    }

    /// <summary>Goes through every kind of wait, one after the other.</summary>
    public IEnumerator TestIEnumerator()
    {
        yield return 0;
        yield return 1;
        yield return 10;
        yield return new WaitSeconds(1);
        yield return new WaitEndOfFrame();
        yield return new WaitUntil(() => true);
        yield return new WaitWhile(() => false);
        yield return null;
        TTTPromise().Then(static () => { });
        yield return new WaitRealSeconds(1);
        yield return new WaitFixedStep();
    }

    public IEnumerator TimeTest0() => FramesOf(nameof(TimeTest0), 0);
    public IEnumerator TimeTest1() => FramesOf(nameof(TimeTest1), 1);
    public IEnumerator TimeTest2() => FramesOf(nameof(TimeTest2), new WaitSeconds(1), () => Time.Now);
    public IEnumerator TimeTest3() => FramesOf(nameof(TimeTest3), new WaitEndOfFrame());
    public IEnumerator TimeTest4() => FramesOf(nameof(TimeTest4), new WaitUntil(() => true));
    public IEnumerator TimeTest5() => FramesOf(nameof(TimeTest5), new WaitWhile(() => false));
    public IEnumerator TimeTest6() => FramesOf(nameof(TimeTest6), null);
    public IEnumerator TimeTest8() => FramesOf(nameof(TimeTest8), new WaitRealSeconds(1), () => Time.RealNow);
    public IEnumerator TimeTest9() => FramesOf(nameof(TimeTest9), new WaitFixedStep());
    public IEnumerator TimeTest10() => FramesOf(nameof(TimeTest10), 10);

    /// <summary>Logs in which frames a wait begins and ends, and how long it takes by the given clock.</summary>
    static IEnumerator FramesOf(string name, object? wait, Func<float>? clock = null)
    {
        float start = clock?.Invoke() ?? 0;
        if (clock != null) Log.Info($"{name} time:{start}");
        Log.Info($"{name} Frame1:{Time.Frame}");
        yield return wait;
        Log.Info($"{name} Frame2:{Time.Frame}");
        if (clock != null) Log.Info($"{name} time:{clock() - start}");
    }

    /// <summary>Logs the same frame twice, because a promise that is already settled answers at once.</summary>
    public void TimeTest7()
    {
        Log.Info($"TimeTest7 Frame1:{Time.Frame}");
        TTTPromise().Then(static () => Log.Info($"TimeTest7 Frame2:{Time.Frame}"));
    }

    public static Promise TTTPromise() => PromiseUtil.Resolved();

    /// <summary>Starts seven timers and removes three of them.</summary>
    public void TimerTest()
    {
        AddTimer(1);
        int second = AddTimer(4);
        AddTimer(10);
        AddFrame(1);
        int fifth = AddFrame(10);
        AddFrame(100);
        int last = AddFrame(500);
        foreach (int key in (int[])[second, fifth, last]) App.TimeManager.Remove(key);
    }

    public int AddTimer(float delay)
    {
        float started = Time.Now, elapsed = App.TimeManager.Elapsed;
        return App.TimeManager.AddTimer(delay, () =>
        {
            LogUtil.Instance?.Log("AddTimer delay:", delay, ", use app time:", Time.Now - started);
            LogUtil.Instance?.Log(", use time:", App.TimeManager.Elapsed - elapsed);
        }, 1, 0);
    }

    public int AddFrame(int delay)
    {
        int started = Time.Frame, frame = App.TimeManager.FrameId;
        return App.TimeManager.AddFrame(delay, () =>
        {
            LogUtil.Instance?.Log("AddFrame delay:", delay, ", use frame:", Time.Frame - started);
            LogUtil.Instance?.Log(", use FrameId:", App.TimeManager.FrameId - frame);
        }, 1, 0);
    }

    public void VarintTests()
    {
        foreach (int value in (int[])[12, 128, 100028, 2361028, 659851028, 1023654528]) VarintTest(value);
    }

    public void VarintTest(int value)
    {
        int length = VarintUtil.ComputeRawVarint32Size(value);
        LogUtil.Instance?.Log("value length: ", length, ",value:", value);
        var received = new byte[5];
        foreach (var (i, one) in VarintUtil.WriteRawVarint32(value, length).Index())
        {
            received[i] = one;
            if (VarintUtil.IsVarintEnd(one)) break;
        }
        LogUtil.Instance?.Log("receive length:", VarintUtil.GetVarintValue(received));
    }

    public void send(string url, string data, Action<bool, string> callback) => StartRoutine(WebRequest(url, data, callback));

    public static IEnumerator WebRequest(string url, string data, Action<bool, string> callback)
    {
        bool done = false;
        Web.Post(url, Encoding.UTF8.GetBytes(data), "application/json;charset=UTF-8", 30, answer =>
        {
            done = true;
            if (answer.Status is >= 200 and < 400) callback(true, answer.Text);
            else callback(false, "request server failed! " + (answer.Status == 0 ? answer.Error : answer.Status));
        });
        yield return new WaitUntil(() => done);
    }

    public void TimeTest() { }

    public void OldTest() { }
}
