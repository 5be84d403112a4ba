using System.Text.Json.Nodes;
using Xunit;

public sealed class LineTests(ITestOutputHelper output)
{
    static readonly Deed[] s_all = [.. LobbyDeeds.All, .. FightDeeds.All, .. PeopleDeeds.All];

    /// <summary>
    /// Tries deeds with all troubles, and prints a line for each. The variable LINE chooses the deeds: "all", "lobby", "fights", "people" or some
    /// names. LINE_TROUBLE can choose the troubles by a part of their names.
    /// </summary>
    [Fact]
    public void WhateverHappensToARequestItIsDoneOnce()
    {
        string names = Environment.GetEnvironmentVariable("LINE") ?? "", part = Environment.GetEnvironmentVariable("LINE_TROUBLE") ?? "";
        Assert.SkipWhen(names.Length == 0, "LINE doesn't say which deeds");
        int wrong = 0;
        foreach (var deed in names switch
        {
            "all" => s_all, "lobby" => LobbyDeeds.All, "fights" => FightDeeds.All, "people" => PeopleDeeds.All, _ => names.Split(',').Select(Find),
        })
        {
            List<JsonObject> good = deed.Or == null ? [] : [Trial.Run(Find(deed.Or), Trouble.None)];
            foreach (var trouble in Trouble.All.Where(trouble => trouble.Name.Contains(part)).Prepend(Trouble.None))
            {
                string result = "right";
                try
                {
                    if (trouble == Trouble.None) good.Insert(0, Trial.Run(deed, trouble));
                    else Trial.Run(deed, trouble, good);
                }
                catch (Exception e)
                {
                    wrong++;
                    result = $"{e.GetType().Name} {e.Message.Split('\n')[0]} {e.StackTrace?.Split('\n').FirstOrDefault(line => line.Contains("Deeds.cs"))?.Trim()}";
                }
                output.WriteLine($"{deed.Method,-30} {deed.Name,-18} {trouble.Name,-26} {result}");
                if (trouble == Trouble.None && result != "right") break;
            }
        }
        Assert.Equal(0, wrong);
    }

    /// <summary>What would annoy a player most: money that is paid twice, or for nothing, and things and victories that are gone.</summary>
    [Theory]
    [InlineData("buy", "answer lost three times")]
    [InlineData("buy for money", "answer lost, game closed")]
    [InlineData("box bought", "refused")]
    [InlineData("round won", "never arrives, game closed")]
    public void NothingIsPaidTwiceOrLost(string name, string trouble)
    {
        var deed = Find(name);
        Trial.Run(deed, Trouble.All.Single(other => other.Name == trouble), Trial.Run(deed, Trouble.None));
    }

    /// <summary>The page only stays as it is, so a toast has to say that the button was heard.</summary>
    [Theory]
    [InlineData("gun")]
    [InlineData("box bought")]
    public void APlayerWhoseWishFailsIsToldSo(string name)
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        var deed = Find(name);
        if (deed.Progress != null) game.ComeBack(deed.Progress);
        deed.Go(game);
        line.Spoil(deed.Method, Fault.ServerError);
        deed.Press(game);
        game.Run.Wait(() => App.GameUIManager.ShowsToast);
        game.Run.Errors.Clear();
    }

    /// <summary>The game notes the reward itself, but the server may have told it already, and what it says next may get lost.</summary>
    [Fact]
    public void ASeasonTasksRewardIsCountedOnce()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        var deed = Find("season task");
        game.ComeBack(deed.Progress!);
        deed.Go(game);
        line.Spoil("prestige_getInfo", Fault.ServerError);
        deed.Press(game);
        game.Run.Wait(() => line.IsHealed && game.Run.Errors.Count > 0);
        game.Run.Errors.Clear();
        var season = App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo;
        Assert.Single(season.taskDailyRewards!.Concat(season.taskSeasonRewards!));
    }

    static Deed Find(string name) => s_all.Single(deed => deed.Name == name);
}
