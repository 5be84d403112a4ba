using Engine;
using Xunit;

public sealed class EquipPageTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>Returns what each card says about missing levels or coins, from the top of the list to its end. Null if it says nothing.</summary>
    static IEnumerable<string?> HeldBack() => SceneObject.FindComponents<EquipUICell>().OrderBy(cell => cell.EquipData.equipIndex)
        .Select(cell => cell.m_ObjHeldBack.ActiveSelf ? cell.m_TxtHeldBack.Text : null);

    /// <summary>
    /// Each card says what its upgrade lacks: coins or a higher player level. After the first upgrade, the coins don't suffice for another gun. The
    /// server is away for a moment during that upgrade.
    /// </summary>
    [Fact]
    public void ACardSaysWhatHoldsItsUpgradeBack()
    {
        _game.ComeBack("""{ "user": { "userLevel": 9 }, "resources": { "2001001": 1600 } }""");
        _game.Click("TabEquip");
        _game.WaitFor("PullOutBottomBtn");
        Assert.Equal([null, "From Lv12"], HeldBack().Distinct());   // guns lack nothing, other equipment needs a higher player level
        TapFirst();
        _game.WaitFor("BtnUpgrade");
        _game.StopServers();
        _game.Click("BtnUpgrade");
        _game.WaitFor("BtnYes2");
        _game.StartServers();
        _game.Click("BtnYes2");
        _game.Run.Wait(() => HeldBack().Contains("From Lv11"));
        Assert.Equal(["1600", "From Lv11", "From Lv12"], HeldBack().Distinct().Order(StringComparer.Ordinal));
        Assert.DoesNotContain(SceneObject.FindComponents<EquipUICell>(), cell => cell.m_ObjCanLevelUp.ActiveSelf);
        _game.Run.Errors.RemoveAll(error => error.Contains("user_saveGuide", StringComparison.Ordinal));   // may still be on its way when the server goes
    }

    EquipUICell TapFirst()
    {
        var first = SceneObject.FindComponents<EquipUICell>().MinBy(cell => cell.EquipData.equipIndex)!;
        _game.Tap(first.Object);
        return first;
    }

    [Theory]
    [InlineData(9, 600, "Upgrade")]
    [InlineData(9, 3, "3/220")]
    [InlineData(8, 600, "From Lv9")]
    public void TheUpgradeButtonSaysWhatTheCardDoes(int level, int manuals, string says)
    {
        _game.ComeBack($$"""{ "user": { "userLevel": {{level}} }, "resources": { "2007001": {{manuals}} } }""");
        _game.Click("TabEquip");
        _game.WaitFor("PullOutBottomBtn");
        var card = TapFirst();
        _game.WaitFor("BtnUpgrade");
        var panel = SceneObject.FindComponents<EquipUIDetailWeapon>().Single();
        Assert.Equal((says, manuals == 3), (panel.m_TxtUpgrade.Text, panel.m_ObjWord.ActiveSelf));
        Assert.Equal(says, card.m_ObjCanLevelUp.ActiveSelf ? "Upgrade" : card.m_ObjHeldBack.ActiveSelf ? card.m_TxtHeldBack.Text : card.m_TxtExp.Text);
    }

    /// <summary>Many people double-click, and mean one level.</summary>
    [Fact]
    public void ADoubleClickIsOneUpgrade()
    {
        _game.ComeBack("""{ "resources": { "2007001": 3 } }""");   // too few manuals, so that no request comes between the clicks
        _game.Click("TabEquip");
        _game.WaitFor("PullOutBottomBtn");
        TapFirst();
        _game.WaitFor("BtnUpgrade");
        _game.Play(1);
        int clicks = 0;
        SceneObject.FindComponents<EquipUIDetailWeapon>().Single().OnClickUpgrade += _ => clicks++;
        for (int i = 0; i < 2; i++) _game.Press("BtnUpgrade");
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void ACardShowsTheLookThatItsGunWears()
    {
        const string gun = "1003001";
        foreach (int look in new[] { 2819031, 2819032 })
        {
            App.ModelManager.GetModel<DressModel>().PutOnClothPart(look);
            _game.Click("TabEquip");
            _game.WaitFor("PullOutBottomBtn");
            Assert.Equal(App.GameResManager.GetInstSprite($"{Assets.Root}Textures/Equip/icon_{look}.png"),
                SceneObject.FindComponents<EquipUICell>().Single(cell => cell.EquipData.equipSid == gun).m_Icon.Sprite);
            _game.Click("TabHome");
            _game.Play(2);
        }
    }

    /// <summary>The avatar holds the gun that was tapped, so only the mark tells which one the player will fight with.</summary>
    [Fact]
    public void TheGunOfTheNextFightIsMarked()
    {
        foreach (int gun in new[] { 1001001, 1003001 })
        {
            App.ModelManager.GetModel<UserModel>().ChooseWeapon(gun);
            _game.Click("TabEquip");
            _game.WaitFor("PullOutBottomBtn");
            TapFirst();
            Assert.Equal(gun.ToString(System.Globalization.CultureInfo.InvariantCulture), SceneObject.FindComponents<EquipUICell>().Single(cell => cell.m_InSet.ActiveSelf).EquipData.equipSid);
            _game.Click("TabHome");
            _game.Play(2);
        }
    }

    /// <summary>
    /// After an upgrade, card and avatar show the gun's new look only when the player has taken it on the reward page, although the gun has it
    /// already.
    /// </summary>
    [Fact]
    public void AGunsNewLookIsASurpriseUntilItIsTaken()
    {
        _game.ComeBack("""{ "user": { "userLevel": 11 }, "resources": { "2007001": 5000, "2001001": 20000 }, "weapons": { "1001001": { "weaponLevel": 7, "skin": 2819012 } } }""");
        _game.Click("TabEquip");
        _game.WaitFor("PullOutBottomBtn");
        var card = TapFirst();
        _game.WaitFor("BtnUpgrade");
        _game.Play(1);
        var old = card.m_Icon.Sprite;
        var seen = new List<string>();
        foreach (string change in new[] { "MainUI:BtnAlterCloth", "MainUI:PlayerWeaponLevelUp" }) App.EventManager.Add(change, _ => seen.Add(change));
        _game.Click("BtnUpgrade");
        _game.WaitFor("BtnConfirm");
        _game.Play(6);
        Assert.Equal(("8", old, "MainUI:PlayerWeaponLevelUp"), (card.m_TxtLevel.Text, card.m_Icon.Sprite, seen.Single()));
        _game.Click("BtnConfirm");
        _game.Run.Wait(() => seen.Count == 3, 10);
        Assert.NotEqual(old, card.m_Icon.Sprite);
        Assert.Equal(2819013, App.ModelManager.GetModel<DressModel>().GetWeaponClothPartId(1001001));
    }

    /// <summary>The light behind a better gun goes out with the page. At home it would shine beside the avatar.</summary>
    [Fact]
    public void TheLightBehindABetterGunStaysOnItsPage()
    {
        _game.Click("TabEquip");
        _game.WaitFor("PullOutBottomBtn");
        TapFirst();
        _game.Click("BtnUpgrade");
        _game.Run.Wait(() => Light() > 0.8f);
        _game.Click("TabHome");
        _game.Play(0.3f);
        Assert.Equal(0, Light());

        static float Light()
        {
            float seen = 1;
            for (var part = SceneObject.FindComponents<MainSceneBack>().Single().GetComponentsInChildren<Image>().Find(image => image.Object.Name == "GunShine")!.Transform;
                part != null; part = part.Parent) seen *= part.Object.GetComponent<CanvasGroup>()?.Alpha ?? 1;
            return seen;
        }
    }

    /// <summary>The tip about a finished task waits until the player is home, because on another page it would cover what he reads.</summary>
    [Theory]
    [InlineData("TabEquip", "TabHome")]
    [InlineData("SettingBtn", "BtnQuit")]
    public void AFinishedTaskIsToldWhenThePlayerComesHome(string away, string home)
    {
        _game.Click(away);
        _game.WaitFor(home);
        var tasks = App.ModelManager.GetModel<TaskModel>();
        tasks.NeedNoticeTasks.Add(tasks.NormalTasks[0]);
        App.EventManager.Fire("Task:NewCompleted");
        _game.Play(1);
        Assert.Empty(SceneObject.FindComponents<TaskTipView>());
        _game.Click(home);
        _game.Run.Wait(() => SceneObject.FindComponents<TaskTipView>().Any(), 5);
        _game.WaitFor(away);
        _game.Click(away);
        _game.Run.Wait(() => !SceneObject.FindComponents<TaskTipView>().Any(), 5);
        _game.WaitFor(home);
        _game.Click(home);
        _game.Run.Wait(() => SceneObject.FindComponents<TaskTipView>().Any(), 5);   // the tip comes again, because it couldn't be read
    }
}
