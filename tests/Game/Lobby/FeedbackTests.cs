using System.Text.RegularExpressions;
using Engine;
using Xunit;

public sealed class FeedbackTests
{
    /// <summary>If the game has crashed, the player starts it again to find this page. So the log of the run before must be among the files.</summary>
    [Fact]
    public void ThePageNamesTheLogsOfThisRunAndTheOneBefore()
    {
        using var game = new PlayedGame();
        Log.Info("what the player did just before");
        game.Reopen(10);
        game.Click("FeedbackBtn");
        var page = SceneObject.FindComponents<FeedBackUI>().Single();
        var files = Regex.Matches(page.m_ScrollViewContent.Text, @"[\w.]+\.log").Select(file => Path.Combine(page.m_InputField.Text, file.Value)).ToList();
        Assert.Contains(files, file => Read(file).Contains("what the player did just before", StringComparison.Ordinal));
        Assert.Equal(2, files.Count);
        game.Click("BtnConfirm");
    }

    /// <summary>The game still writes into one of the files. On Windows it can be read only by who allows that.</summary>
    static string Read(string file)
    {
        using var log = new StreamReader(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return log.ReadToEnd();
    }
}
