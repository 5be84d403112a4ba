using Engine;
using EngineTests;
using Xunit;

/// <summary>During play an animation that a figure lacks is only a line in the log, so these tests must find it.</summary>
public class FigureTests
{
    static SkeletonData Read(string file)
    {
        string folder = Path.GetDirectoryName(file)!;
        return Figures.Read(file, picture =>
        {
            string path = picture.StartsWith('/') ? picture[1..] : $"{folder}/{picture}";
            Assert.Contains(Path.GetFileName(path), Figures.PicturesIn(Path.GetDirectoryName(path)!));
            return null;
        });
    }

    [Fact]
    public void MachinesHaveTheMovementsOfTheirTables()
    {
        foreach (var (id, tracks) in BattleElemAnimConfig.ElemViewSpineAniConfigDict)
        {
            var figure = Read($"FX/Drones/{id}.json");
            Assert.All(tracks.SelectMany(track => track.AnimationDict.Values).Where(name => name.Length > 0), name =>
                Assert.True(figure.HasAnimation(name), $"{id} {name}"));
        }
    }

    [Theory]
    [InlineData("duck", "idle move move_left move_right attack hit_head hit_body destroy", "normal")]
    [InlineData("moth", "idle move hit_body destroy explode", "normal")]
    [InlineData("idea", "idle move hit_body destroy explode", "normal")]
    [InlineData("snail", "idle move move_left move_right attack hit_head hit_body destroy", "normal")]
    [InlineData("ball", "idle destroy", "normal pepper bomb")]
    [InlineData("barrier", "idle hit_body destroy", "normal damaged_1 damaged_2")]
    [InlineData("tower", "idle_open idle_close open close attack hit_body close_hit destroy close_destroy", "normal damaged_1 damaged_2")]
    public void FiguresOfTheRangeHaveWhatTheirViewsPlay(string name, string movements, string skins)
    {
        var figure = Read($"PvE/Figures/{name}.json");
        Assert.All(movements.Split(' '), movement => Assert.True(figure.HasAnimation(movement), movement));
        Assert.All(skins.Split(' '), skin => Assert.NotNull(figure.FindSkin(skin)));
    }
}
