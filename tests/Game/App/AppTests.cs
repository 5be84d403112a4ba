using Engine;
using Xunit;

public class AppTests : IDisposable
{
    readonly HeadlessHost m_Host = new();
    readonly List<string> m_Log = [];

    public void Dispose() => m_Host.Dispose();

    class Ticker(string name, List<string> log) : IUpdateObject
    {
        public Action? Then;
        public void Update() { log.Add(name); Then?.Invoke(); }
        public void Reset() { }
    }

    sealed class Late : HashObject
    {
        public static string Released = "";
        public override void Recycle() => Released = App.EventManager == null ? "no bus" : "bus is there";
    }

    [Fact]
    public void ManagersLiveUntilTheLauncherStartsOver()
    {
        var app = App.Instance;
        Assert.Equal("(singleton) App", app.Object.Name);
        Assert.Same(app, App.Instance);
        var (bus, late) = (App.EventManager, App.GetManager<Late>());
        Assert.Same(late, App.GetManager<Late>());
        App.ShowAim = false;
        App.ReleaseAllManager();
        Assert.Equal("bus is there", Late.Released);
        App.NecessaryManagerInit();
        Assert.NotSame(bus, App.EventManager);
        Assert.NotSame(late, App.GetManager<Late>());
        Assert.False(App.ShowAim);
    }

    [Fact]
    public void TheUpdateListRunsFromItsEnd()
    {
        Ticker a = new("a", m_Log), b = new("b", m_Log), c = new("c", m_Log);
        var list = App.UpdateManager;
        list.RegisterUpdate(a);
        list.RegisterUpdate(b);
        list.RegisterUpdate(b);
        list.RegisterUpdate(c);
        list.UnRegisterUpdate(c);
        m_Host.Step();
        b.Then = () => { list.UnRegisterUpdate(a); b.Then = null; };
        m_Host.Step();
        m_Host.Step();
        list.Stop();
        m_Host.Step();
        Assert.Equal("b a b", string.Join(' ', m_Log));
    }

    sealed class Listener : Component
    {
        public readonly List<string> Log = [];
        protected override void Awake() => this.HearAlsoHidden("go", _ => Log.Add("always"));
        protected override void OnEnable() => this.Hear("go", _ => Log.Add("shown"));
        protected override void OnDisable() => App.EventManager.Fire("go");
    }

    [Fact]
    public void AComponentHearsUntilItIsHiddenOrGone()
    {
        var listener = new SceneObject("ears").AddComponent<Listener>();
        void Go(string expected)
        {
            App.EventManager.Fire("go");
            Assert.Equal(expected, string.Join(' ', listener.Log));
            listener.Log.Clear();
        }
        Go("always shown");
        listener.Object.SetActive(false);
        Go("always always"); // the first "always" comes while the component is being hidden
        listener.Hear("go", _ => listener.Log.Add("page"));   // as a page does before it opens
        listener.Object.SetActive(true);
        Go("always page shown");
        listener.Enabled = false;
        Go("always always");
        listener.Enabled = true;

        var before = App.EventManager;
        App.ReleaseAllManager();
        App.NecessaryManagerInit();
        SceneObject.DestroyNow(listener.Object);
        listener.Log.Clear();
        before.Fire("go");
        Go("");
    }

    [Fact]
    public void TimersCountGameTimeAndFrames()
    {
        var timers = App.TimeManager;
        m_Host.Step(0.1f);
        float start = Time.Now;
        timers.AddTimer(1, () => m_Log.Add($"t{Time.Now - start:0.0}"), 3, 0.5f);
        timers.OnceFrame(2, () => m_Log.Add("frame"));
        int own = 0;
        own = timers.AddTimer(0.2f, () => { m_Log.Add("own"); timers.Remove(own); }, 0, 0);
        Time.Scale = 0;
        m_Host.Step(0.1f);
        m_Host.Step(0.1f);
        Assert.Equal(["frame"], m_Log);
        Time.Scale = 1;
        for (int i = 0; i < 30; i++) m_Host.Step(0.1f);
        Assert.Equal("frame own t1.0 t1.5 t2.0", string.Join(' ', m_Log));
    }

    [Fact]
    public void ATimerRemovedByAnotherCostsNobodyHisTurn()
    {
        var timers = App.TimeManager;
        m_Host.Step();
        int first = timers.AddTimer(0, () => m_Log.Add("first"), 0, 0);
        timers.AddTimer(0, () => m_Log.Add("second"), 0, 0);
        timers.AddTimer(0, () => { m_Log.Add("last"); timers.Remove(first); }, 0, 0);
        m_Host.Step();
        Assert.Equal("last second", string.Join(' ', m_Log));
    }

    [Fact]
    public void ServerClocksGoOnWithGameTime()
    {
        App.TimeManager.HttpSerMilliTimeStamp = 1_700_000_000_000;
        m_Host.Step(0.5f);
        Assert.Equal(1_700_000_000_500, App.TimeManager.HttpSerMilliTimeStamp);
        App.TimeManager.OnApplicationResume();
        Assert.Equal(1_700_000_000_500, App.TimeManager.HttpLocalMilliTimeStamp);
    }

    /// <summary>Only few answers tell the time by which days end. Each slow motion and each pause would otherwise make it later.</summary>
    [Fact]
    public void EachAnswerCorrectsTheTimeByWhichDaysEnd()
    {
        const long hour = 3_600_000, noon = 1_700_000_000_000;
        App.TimeManager.HttpSerMilliTimeStamp = noon;
        App.TimeManager.HttpSerMilliTimeStampWithZone = noon + 2 * hour;
        foreach (long late in (long[])[1500, 8 * hour])
        {
            App.TimeManager.HttpSerMilliTimeStamp = noon + late;
            Assert.Equal(noon + 2 * hour + late, App.TimeManager.HttpSerMilliTimeStampWithZone);
        }
    }

    [Fact]
    public void HoldersAreRegisteredUnderTheirKeys()
    {
        Assert.Equal("TaskInfoChanged", App.GameDataManager.InfoChanged<TaskInfo>());
        Assert.Equal("userInfo", App.GameDataManager.GetInfo<UserInfo>().ServerKey);
        Assert.Equal(-1, App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo.targetUid);
    }

    [Fact]
    public void ChangesMergeIntoRecords()
    {
        var data = App.GameDataManager;
        var resources = data.GetInfo<ResourceInfo>();
        resources.SetData(QOJson.Decode("""{"resource":{"2001001":5,"2001002":1}}"""));
        resources.ChangeData(QOJson.Decode("""{"resource":{"2001001":7}}"""));
        Assert.Equal((7, 1, 0), (resources.GetOwnCount(2001001), resources.GetOwnCount("2001002"), resources.GetOwnCount(5)));

        App.EventManager.Add("Main:LevelUpdate", _ => m_Log.Add("level"));
        var user = data.GetInfo<UserInfo>();
        user.SetData(QOJson.Decode("""{"uid":10001, "userLevel":5, "propSidList":[null,{"propId":7}], "weaponId":3}"""));
        user.ChangeData(QOJson.Decode("""{"userLevel":6, "weaponId":4, "droneList":[null,{"droneId":2}]}"""));
        Assert.Equal([0, 7], user.PropSidList);
        Assert.Equal((6, 3, 2), (user.ServerInfo.userLevel, user.ServerInfo.weaponId, user.ServerInfo.droneList![1]!.droneId));
        Assert.Equal(["level"], m_Log);

        var tasks = data.GetInfo<TaskInfo>();
        tasks.ChangeData(QOJson.Decode("""{"dailyTasks":{"1":1,"2":0}, "gainedDailyTasks":[1]}"""));
        tasks.ChangeData(QOJson.Decode("""{"dailyTasks":{"2":3}, "gainedDailyTasks":[2,1]}"""));
        Assert.Equal([1, 3], tasks.ServerInfo.dailyTasks!.Values);
        Assert.Equal([1, 2], tasks.ServerInfo.gainedDailyTasks!);

        var gains = data.GetInfo<GainInfo>();
        gains.SetData(QOJson.Decode("""{"resourceList":{"2001001":10}}"""));
        data.GetInfo<BoxGainInfo>()
            .SetData(QOJson.Decode("""{"boxGainList":[{"resourceList":{"2001001":5,"4100001":1}},{"resourceList":{"2001001":1}}]}"""));
        Assert.Equal([new(2001001, 16)], gains.ServerInfo.resourceList);
    }

    [Fact]
    public void BadgesLightUpFromTheLeaf()
    {
        var red = App.RedPointManager;
        App.EventManager.Fire("RedPoint:RedPointOnceOpen", RedPointConst.kHomeSetup);
        App.EventManager.Fire("RedPoint:RedPointReset", RedPointConst.kHomeTaskDaily);
        App.EventManager.Fire("RedPoint:RedPointChange", RedPointConst.kHomeTaskDaily, 5);
        App.EventManager.Fire("RedPoint:RedPointChange", RedPointConst.kHomeTaskDaily, 5);
        App.EventManager.Fire("RedPoint:RedPointChange", RedPointConst.kDressClothNew);
        Assert.Null(red.GetRedPointData(RedPointConst.kHomeReputation));
        Assert.Equal(0, red.GetRedPointData(RedPointConst.kHome)!.pointNum);
        red.GetRedPointData(RedPointConst.kHome)!.redPointChangeFunc += () => m_Log.Add("home");
        red.GetRedPointData(RedPointConst.kHomeTaskDaily)!.redPointChangeFunc += () => m_Log.Add("daily");
        m_Host.Step();
        m_Host.Step();
        Assert.Equal((3, 2), (red.GetRedPointData(RedPointConst.kHome)!.pointNum, red.GetRedPointData(RedPointConst.kHomeTask)!.pointNum));
        Assert.Equal("home home daily", string.Join(' ', m_Log));
    }

    [Fact]
    public void ABadgeWhosePageGoesAtOnceLightsUpWhenItComesBack()
    {
        App.EventManager.Fire("RedPoint:RedPointOnceOpen", RedPointConst.kHomeSetup);
        var page = new SceneObject("page");
        var dot = new SceneObject("dot", page.Transform);
        var badge = page.AddComponent<RedPointView>();
        (badge.m_RedPointConst, badge.m_RedPointObj) = (RedPointConst.kHomeSetup, dot);
        m_Host.Step();
        page.SetActive(false);
        m_Host.Step();
        page.SetActive(true);
        m_Host.Step();
        Assert.True(dot.ActiveInHierarchy);
    }
}
