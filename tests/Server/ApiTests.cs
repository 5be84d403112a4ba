using System.Text.RegularExpressions;
using Xunit;

/// <summary>The server must answer every request that the game can send.</summary>
public partial class ApiTests
{
    [GeneratedRegex("Post(?:Quietly|RequestAsync)?\\(\"(\\w+)\"")]
    private static partial Regex Calls();

    static string Source([System.Runtime.CompilerServices.CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "../../src/Application/Net/Http");

    [Fact]
    public void EveryMethodOfTheGameExists()
    {
        using var client = new Client();
        client.LoginAsGuest();
        var methods = Directory.GetFiles(Source(), "GameHttpManager*.cs").SelectMany(file => Calls().Matches(File.ReadAllText(file)))
            .Select(match => match.Groups[1].Value).Distinct().ToArray();
        Assert.NotEmpty(methods);
        foreach (string method in methods)
        {
            client.Call(method);
            Assert.True(client.Header["errCode"] is 0L && client.Code is 200 or >= 681001 and <= 681099,
                $"{method} answers {client.Header["errCode"]}");
            if (method.StartsWith("login_", StringComparison.Ordinal)) client.LoginAsGuest();
        }
    }

    [Fact]
    public void ARunningDuelCanBeAskedFor()
    {
        using var client = new Client(veterans: true);
        client.LoginAsGuest();
        Assert.Equal(681099, client.Call("fight_getFightAIInfo").Code);
        client.Call("fight_startFightWithAI");
        string opponent = QOJson.Encode(client.Info["fightAIInfo"]);
        client.Call("fight_getFightAIInfo");
        Assert.Equal(opponent, QOJson.Encode(client.Info["fightAIInfo"]));
        client.Call("fight_checkFightStatus");
        Assert.Equal(1L, ((JsonMap)client.Info["fightInfo"]!)["fightStatus"]);
        Assert.Equal(681099, client.Call("fight_showReward").Code);
        client.Duel(BattleResultType.Win);
        string pay = QOJson.Encode(client.Info["gainInfo"]);
        client.Call("fight_showReward");
        Assert.Equal(pay, QOJson.Encode(client.Info["gainInfo"]));
    }

    [Fact]
    public void AChannelsNameHoldsUntilThePlayerChooses()
    {
        using var client = new Client();
        client.LoginAsGuest();
        string Name(string method, string key, object value)
        {
            client.Call(method, (key, value));
            return client.Code == 200 ? (string)((JsonMap)client.Change["userInfo"]!)["nickname"]! : "";
        }
        Assert.Equal("Red%20Fox", Name("user_syncPlatUserInfo", "userPlatInfo", new JsonMap { ["nickname"] = "Red Fox" }));
        Assert.Equal("", Name("user_syncPlatUserInfo", "userPlatInfo", new JsonMap { ["nickname"] = "<b>" }));
        Assert.Equal("Owl", Name("user_changeName", "nickname", "Owl"));
        Assert.Equal("Owl", Name("user_syncPlatUserInfo", "userPlatInfo", new JsonMap { ["nickname"] = "Red Fox" }));
    }
}
