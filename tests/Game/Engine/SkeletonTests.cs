using System.Numerics;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class SkeletonTests : IDisposable
{
    readonly HeadlessHost _host = new();
    readonly SkeletonData _figure = Figures.Avatar(path => path.StartsWith("body/", StringComparison.Ordinal) ? Figures.Box(path) : null);
    readonly List<string> _lines = [];

    public void Dispose() => _host.Dispose();

    SkeletonPlayer Player()
    {
        var player = new SkeletonPlayer(_figure) { Skin = _figure.FindSkin("body/1nacked") };
        player.Completed += e => _lines.Add($"{e.Animation.Split('/')[1]} {e.Track}");
        player.EventRaised += (_, name) => _lines.Add(name);
        return player;
    }

    static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.02f, $"expected {expected}, got {actual}");

    // Poses that another program has computed from the same movements: an animation and its time, another one that lies over it, and a bone with its
    // place and the sine of its turn. After a change of a movement they are others.
    [Theory]
    [InlineData("walk_l/longgun", 0.2f, "", 0, "hand_l", -50.829f, 274.659f, 0.939f)]
    [InlineData("walk_l/longgun", 0.2f, "", 0, "forearm_r", 116.821f, 327.675f, -0.89f)]
    [InlineData("hit_die/longgun", 0.9f, "", 0, "head", -8.369f, 274.856f, 0.122f)]
    [InlineData("hit_die/longgun", 0.9f, "", 0, "hand_l", -191.059f, 94.199f, -0.489f)]
    [InlineData("walk_r/shotgun", 0.5f, "shoot/shotgun", 0.05f, "gun", -14.896f, 311.686f, 0.203f)]
    [InlineData("walk_r/shotgun", 0.5f, "shoot/shotgun", 0.05f, "forearm_r", 90.086f, 300.931f, -1)]
    [InlineData("idle/side_1", 1.7f, "", 0, "forearm_r", 145.752f, 321.833f, -0.715f)]
    [InlineData("win/side_1", 0.8f, "", 0, "hand_l", -165.515f, 361.897f, 0.14f)]
    public void PosesEqualTheReference(string movement, float time, string over, float overTime, string bone, float x, float y, float sine)
    {
        var player = Player();
        player.Play(0, "final/" + movement, true)!.Time = time;
        if (over.Length > 0) player.Play(1, "final/" + over, false)!.Time = overTime;
        player.Advance(0);
        Assert.True(player.TryGetBone(bone, out var at));
        Near(new(x, y), at.Translation);
        Assert.Equal(sine, at.M12, 0.002f);
    }

    /// <summary>The second of two shots must kick like the first, whether the first one's movement has ended or still moves the gun.</summary>
    [Theory, InlineData(1), InlineData(0.15f)]
    public void TheSecondShotKicksLikeTheFirst(float later)
    {
        var player = Player();
        player.Play(0, "final/hit_body_l/longgun", false);
        player.Advance(5);   // the figure stands still at the end
        player.TryGetBone("gun", out var rest);
        float Kick()
        {
            player.Play(1, "final/shoot/longgun", false)!.MixSeconds = 0.2f;
            player.Advance(0.05f);
            player.TryGetBone("gun", out var kicked);
            return Vector2.Distance(rest.Translation, kicked.Translation);
        }
        float first = Kick();
        player.Advance(later);
        Assert.InRange(Kick(), first * 0.9f, first * 1.6f);
    }

    [Fact]
    public void MovementsMixQueueAndReport()
    {
        var player = Player();
        player.Play(0, "final/shoot_idle/longgun", true);
        player.Advance(0.5f);
        player.TryGetBone("head", out var before);
        player.Play(0, "final/walk_l/longgun", true)!.MixSeconds = 0.2f;
        player.Advance(0);
        player.TryGetBone("head", out var now);
        Near(before.Translation, now.Translation); // the head doesn't jump
        player.Advance(0.4f);
        Assert.Equal(["walk_step", "walk_step"], _lines); // at 0 and 0.36 s

        _lines.Clear();
        player.Queue(0, "final/hit_body_l/longgun", false);
        player.Queue(0, "final/shoot_idle/longgun", true);
        player.Advance(0.3f);
        Assert.Equal("final/walk_l/longgun", player.Current(0)!.Animation);
        player.Advance(0.1f); // the loop of 0.72 s has ended
        Assert.Equal("final/hit_body_l/longgun", player.Current(0)!.Animation);
        Assert.Equal(0.08f, player.Current(0)!.Time, 0.001f);
        player.Advance(1);
        Assert.Equal("final/shoot_idle/longgun", player.Current(0)!.Animation);
        Assert.Contains("hit_body_l 0", _lines);
        Assert.Null(player.Play(0, "final/none", true));
    }

    [Fact]
    public void ABraidLagsBehindAFigureThatIsCarriedAndHangsStraightAgain()
    {
        var carried = new SceneObject("figure").AddComponent<SkeletonRenderer>();
        carried.Data = _figure;
        float Braid() => carried.Player.TryGetBone("braid", out var at) ? at.M12 : float.NaN;
        float rest = Braid();
        for (int i = 0; i < 20; i++)
        {
            carried.Transform.Position += new Vector3(0.05f, 0, 0);
            _host.Step(1 / 60f);
        }
        Assert.InRange(Braid(), -0.5f, rest - 0.05f);
        for (int i = 0; i < 240; i++) _host.Step(1 / 60f);
        Assert.Equal(rest, Braid(), 0.01f);
    }

    [Fact]
    public void AHitIsToldAsDrawn()
    {
        var figure = new SceneObject("figure").AddComponent<SkeletonRenderer>();
        (figure.Data, figure.StartSkins, figure.StartAnimation) = (_figure, ["body/1nacked"], "final/shoot_idle/longgun");
        var head = new SceneObject("part", figure.Transform).AddComponent<SkeletonCollider>();
        (head.Figure, head.Slots) = (figure, ["head", "nose"]);
        figure.Transform.Position = new(2, 1, 5);
        _host.Step();
        figure.Player.TryGetBone("head", out var bone);
        var middle = new Vector2(2, 1) + Vector2.Transform(new(0, 80), bone) / 100;
        Assert.True(head.Contains(middle));
        Assert.False(head.Contains(middle + new Vector2(0, -3)));
        Assert.False(head.Contains(middle + new Vector2(0, 3)));
        figure.Player.Play(0, "final/hit_die/longgun", false);
        for (int i = 0; i < 200; i++) _host.Step();
        Assert.False(head.Contains(middle)); // the figure lies on the ground
    }

    [Fact]
    public void AFollowerStaysOnTheMuzzle()
    {
        var figure = new SceneObject("figure").AddComponent<SkeletonRenderer>();
        (figure.Data, figure.StartSkins, figure.StartAnimation) = (_figure, ["body/1nacked", "gun/rifle"], "final/walk_l/longgun");
        figure.Transform.LocalScale = new(2);
        var muzzle = new SceneObject("muzzle", figure.Transform).AddComponent<BoneFollower>();
        muzzle.Picture = "flash_on";
        for (int i = 0; i < 10; i++) _host.Step();
        Assert.True(figure.Player.TryGetPicture("flash_on", out var at));
        Near(at.Translation * 0.02f, new(muzzle.Transform.Position.X, muzzle.Transform.Position.Y));
        Assert.InRange(at.Translation.Y, 200, 500);
    }

    [Fact]
    public void WhoHasNoMaterialsCanFadeToo()
    {
        var figure = new SceneObject("figure").AddComponent<SkeletonRenderer>();
        (figure.Data, figure.StartSkins) = (_figure, ["body/1nacked"]);
        Assert.Single(figure.Materials);
    }

    [Fact]
    public void AWalkingFigureAllocatesNothing()
    {
        var figure = new SceneObject("figure").AddComponent<SkeletonRenderer>();
        (figure.Data, figure.StartSkins, figure.StartAnimation) = (_figure, ["body/1nacked"], "final/walk_l/longgun");
        for (int i = 0; i < 500; i++) _host.Step();
        Assert.Equal(0, Garbage.Of(1000, () => _host.Step()));
    }
}
