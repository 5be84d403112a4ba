using Engine;
using Xunit;

public sealed class PrepareTests
{
    const string Page = Assets.Root + "Prefabs/Main/UI/MainPrepareUI.prefab";

    static void Pick<TCell>(PlayedGame game, string picker, Func<TCell, bool> which) where TCell : BattlePrepareCell
    {
        game.Click(picker);
        game.Play(1);
        game.Tap(SceneObject.Find(picker.Split('/')[0])!.GetComponentsInChildren<TCell>().First(which).Object);
        game.Play(1);
    }

    [Fact]
    public void WhatIsChosenComesAlongToTheRange()
    {
        using var game = new PlayedGame();
        game.Click("PvEBtn");
        game.WaitFor("BtnFire");
        game.Play(0.5f);
        var user = App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
        string gun = user.weaponId == 1004001 ? "1002001" : "1004001";
        var set = user.propSidList!.Select(own => own?.propId).ToList();
        Pick<BattlePrepareWeaponCell>(game, "Guns/List/Gun", cell => cell.Sid == gun);
        Pick<BattlePreparePropCell>(game, "Skill3/List/Prop", cell => !cell.IsChoosing);
        string skill = new PvEModel().PropAt(2);   // reads what was saved, as after the next start
        Assert.Equal(SceneObject.FindComponents<BattlePrepareWeaponCell>().Single().m_ImgWeapon.Sprite!.Name,
            SceneObject.FindComponents<MainGearSetBtn>().Single().m_Gun.Sprite!.Name);
        var (hats, time) = (SceneObject.Find("HatsWanted")!.GetComponent<Label>()!.Text, SceneObject.Find("TimeGiven")!.GetComponent<Label>()!.Text);
        game.Click("BtnFire");
        game.Run.Wait(() => PlayedGame.Fight?.FightStatus == FightStatus.kFighting, 30);
        var stage = PlayedGame.Fight!.BattleModel.m_BattleLevelInfo;
        Assert.Equal(($"Get {stage.oCollGoals!["hat"]} hats back", $"{stage.gameTime} s"), (hats, time));
        var own = PlayedGame.Fight!.BattleView.SelfElemData!;
        Assert.Equal((gun, skill), (own.weapon!.config.serverId, ((int)own.carryProps![2]!.propId).ToString()));
        Assert.Equal(set, user.propSidList!.Select(owned => owned?.propId));
    }

    /// <summary>A list that closes must leave nothing behind, whether the player taps beside it or takes what was chosen already.</summary>
    [Fact]
    public void AListThatClosesLeavesNothingBehind()
    {
        using var game = new PlayedGame();
        game.Click("PvEBtn");
        game.WaitFor("BtnFire");
        game.Play(0.5f);
        string[] lists = ["Guns/List/Gun", "Skill1/List/Prop", "Skill2/List/Prop", "Skill3/List/Prop"];
        string Seen() => string.Join(", ", lists.Select(list => SceneObject.Find(list.Split('/')[0])!)
            .SelectMany(list => new[] { list.GetComponentsInChildren<BattlePrepareCell>().Count(), list.Transform.Find("Behind")!.Object.ActiveSelf ? -1 : 0 }));
        string closed = Seen();
        foreach (string list in lists)
            foreach (string? way in (string?[])["BtnCloseChoosing", null])
            {
                game.Click(list);
                game.Play(1);
                Assert.NotEqual(closed, Seen());
                if (way != null) game.Click(way);
                else game.Tap(SceneObject.Find(list.Split('/')[0])!.GetComponentsInChildren<BattlePrepareCell>().Single(cell => cell.IsChoosing).Object);
                game.Play(1);
                Assert.Equal(closed, Seen());
            }
    }

    [Theory]
    [InlineData("Guns/List/Gun")]
    [InlineData("Skill3/List/Prop")]
    public void ADoubleClickOpensAListAndASecondOneChooses(string list)
    {
        using var game = new PlayedGame();
        game.Click("PvEBtn");
        game.WaitFor("BtnFire");
        game.Play(0.5f);
        var picker = SceneObject.Find(list.Split('/')[0])!;
        void DoubleClick(System.Numerics.Vector2 place)
        {
            for (int i = 0; i < 2; i++)
            {
                FakePointer.Down(place);
                game.Play(0.08f);
                FakePointer.Up();
                game.Play(0.08f);
            }
            game.Play(1);
        }
        DoubleClick(FakePointer.Find(list)!.Value);
        var other = picker.GetComponentsInChildren<BattlePrepareCell>().First(cell => !cell.IsChoosing);
        DoubleClick(FakePointer.PlaceOf(other.Object)!.Value);
        Assert.Equal(other, Assert.Single(picker.GetComponentsInChildren<BattlePrepareCell>()));
    }

    /// <summary>
    /// The page on which a fight is prepared works for all kinds of fights, though the lobby opens it only for the shooting range. A beginner's
    /// search for an opponent lasts long enough to be called off.
    /// </summary>
    [Theory]
    [InlineData(BattleType.kNet, false)]
    [InlineData(BattleType.kBrawl, true)]
    public void ASearchCanBeCalledOffAndBegunAgain(BattleType type, bool veteran)
    {
        using var game = new PlayedGame(veteran);
        App.GameUIManager.PushPage(Page, type);
        game.Click("BtnFire");
        game.Play(0.2f);
        Assert.Null(FakePointer.Find("BtnFire"));
        game.Click("BtnBack");
        game.WaitFor("BtnFire");
        game.Play(0.5f); // the button slides in from below
        game.Click("BtnFire");
        game.Run.Wait(() => PlayedGame.Fight?.FightStatus >= FightStatus.kEntering && !App.GameUIManager.isUIShow(Page), 30);
        // The server answers with an error code when a player leaves a brawl's room, although nothing has gone wrong.
        Assert.All(game.Run.Errors, error => Assert.Contains("brawl_doJoinCancel", error));
        game.Run.Errors.Clear();
    }
}
