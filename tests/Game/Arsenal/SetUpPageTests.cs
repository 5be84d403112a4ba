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

    /// <summary>
    /// If the server refuses a newly chosen gun, for example because its disk is full, it must be told again before the next fight. Otherwise it
    /// would pay manuals for the old gun, and show that one to other players.
    /// </summary>
    [Fact]
    public void AGunThatTheServerRefusedIsSentAgain()
    {
        using var player = new SignedIn(veteran: true);
        var user = App.GameDataManager.GetInfo<UserInfo>();
        int other = App.GameDataManager.GetInfo<WeaponListInfo>().ServerInfo.weapons!.Keys.First(gun => gun != user.ServerInfo.weaponId);
        var (model, account) = (App.ModelManager.GetModel<UserModel>(), App.ModelManager.GetModel<PlatUserModel>());
        string key = account.SecretKey;
        model.ChooseWeapon(other);
        account.InfoChange([new JsonMap { ["secretKey"] = "wrong" }]);
        Assert.NotEqual("yes", player.Ask(model.SendWeaponChoose()));
        account.InfoChange([new JsonMap { ["secretKey"] = key }]);
        player.Do(model.SendWeaponChoose());
        player.Do(App.GameHttpManager.SceneInit());
        Assert.Equal(other, user.ServerInfo.weaponId);
    }
}
