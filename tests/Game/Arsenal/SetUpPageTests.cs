using Xunit;

public sealed class SetUpPageTests
{
    /// <summary>
    /// A player who leaves places in his set empty on purpose is asked only once whether to fill them, and again after emptying more.
    /// </summary>
    [Fact]
    public void AnAnswerAboutEmptyPlacesHoldsUntilTheSetChanges()
    {
        using var game = new PlayedGame();
        int skill = App.GameDataManager.GetInfo<UserInfo>().ServerInfo.propSidList![0]!.propId;
        void Pack(params int[] skills)
        {
            bool done = false;
            App.GameHttpManager.EquipChoose(0, [0, 0, 0, 0], [.. skills]).Then(_ => done = true);
            game.Run.Wait(() => done);
            App.GameDataManager.GetInfo<UserInfo>().SetUpChanged = true;
        }

        void Confirm(string next)
        {
            game.Click("PropSetBtn");
            game.Click("ConfirmBtn");
            game.Click(next);
        }

        Pack(skill, 0, 0);
        Confirm("BtnNo");
        Confirm("PropSetBtn");
        game.Click("ConfirmBtn");
        Pack(0, 0, 0);
        Confirm("BtnNo");
    }
}
