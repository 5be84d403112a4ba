using Xunit;
using Xunit.Sdk;

public sealed class LineTests(ITestOutputHelper output)
{
    static readonly Deed[] s_all = [.. LobbyDeeds.All, .. FightDeeds.All];

    /// <summary>
    /// Tries deeds with all troubles, and prints a line for each. The variable LINE chooses the deeds: "all", "lobby", "fights" or some names.
    /// LINE_TROUBLE can choose the troubles by a part of their names.
    /// </summary>
    [Fact]
    public void WhateverHappensToARequestItIsDoneOnce()
    {
        string names = Environment.GetEnvironmentVariable("LINE") ?? "", part = Environment.GetEnvironmentVariable("LINE_TROUBLE") ?? "";
        Assert.SkipWhen(names.Length == 0, "LINE doesn't say which deeds");
        int wrong = 0;
        foreach (var deed in names switch { "all" => s_all, "lobby" => LobbyDeeds.All, "fights" => FightDeeds.All, _ => names.Split(',').Select(Find) })
        {
            var good = Trial.Run(deed, Trouble.None);
            foreach (var trouble in Trouble.All.Where(trouble => trouble.Name.Contains(part)))
            {
                string result = "right";
                try { Trial.Run(deed, trouble, good); }
                catch (Exception e)
                {
                    wrong++;
                    result = e is XunitException ? e.Message : e.ToString();
                }
                output.WriteLine($"{deed.Method,-32} {deed.Name,-20} {trouble.Name,-26} {result}");
            }
        }
        Assert.Equal(0, wrong);
    }

    static Deed Find(string name) => s_all.Single(deed => deed.Name == name);
}
