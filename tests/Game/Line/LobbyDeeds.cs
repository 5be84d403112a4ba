using Engine;

/// <summary>What the player can do in the lobby.</summary>
static class LobbyDeeds
{
    static readonly string s_rich = $$"""
        "resources": { {{string.Join(", ", Enumerable.Range(2007001, 13).Concat([2012001, 2012002, 2012003, 2012004, 2001001]).Select(item => $"\"{item}\": 50000"))}} }
        """;

    public static readonly Deed[] All =
    [
        new("buy", "store_buy", game => Choose(game, "4520001"), game => game.Click("BtnBuy")),
        new("buy for money", "store_deliver", game =>
        {
            Choose(game, "4540001");
            game.Click("BtnBuy");
            game.WaitFor("BtnYes2");
        }, game => game.Click("BtnYes2")),
        new("film", "store_ad_buy", game =>
        {
            Choose(game, "4500002");
            game.Click("BtnBuy");
            game.WaitFor("BtnTake", 30);
        }, game => game.Click("BtnTake")),
        new("gun", "weapon_levelup", game => OpenCard(game, EquipModel.EquipType.Weapon), game => game.Click("BtnUpgrade"), $$"""{ {{s_rich}} }"""),
        new("slot", "equipSlot_levelup", game => OpenCard(game, EquipModel.EquipType.Equip), game => game.Click("BtnUpgrade"), $$"""{ {{s_rich}} }"""),
        new("skill", "fightprop_levelup", game => OpenDetail(game, "TabSkills"), game => game.Click("BtnFuse"), $$"""{ {{s_rich}} }"""),
        new("drone", "drone_levelup", game => OpenDetail(game, "TabDrones"), game => game.Click("BtnFuse"), $$"""
            {
              {{s_rich}},
              "drones": { "5000004": { "droneCount": 9 }, "5001004": { "droneCount": 9 }, "5002003": { "droneCount": 9 }, "5003003": { "droneCount": 9 } }
            }
            """),
        new("sell drone", "drone_sell", game =>
        {
            OpenGear(game, "TabDrones");
            App.GameUIManager.PushPage(DroneDetailUI.Path, App.ModelManager.GetModel<GearModel>().AllDroneInfos!.First(drone => !drone.inUse), 0);
            game.Click("BtnSell");
            game.WaitFor("BtnConfirm");
        }, game => game.Click("BtnConfirm"), """{ "drones": { "5000001": { "droneLevelId": 5000001, "droneId": 1100045, "droneCount": 3, "droneLevel": 1 } } }"""),
        new("best set", "equip_choose", game => OpenGear(game, "TabSkills"), game => game.Click("BtnAuto"),
            """{ "droneSets": [[0, 0, 0, 0], [], [], [], []], "skillSets": [[0, 0, 0], [], [], [], []] }"""),
        new("other gun", "weapon_choose", game =>
        {
            OpenSets(game);
            game.Tap(SceneObject.FindComponents<BattlePrepareWeaponCell>().Single().Object);
            game.Play(1);
            game.Tap(SceneObject.FindComponents<BattlePrepareWeaponCell>().Single(row => row.Sid == "1005001").Object);
            game.Play(1);
        }, game => game.Click("ConfirmBtn")),
        new("other set", "equip_setDefaultId", game =>
        {
            OpenSets(game);
            game.Tap(SceneObject.FindComponents<MainSetUpIndexItem>().First(tab => tab.Index == 2).Object);
            game.Play(1);
        }, game => game.Click("ConfirmBtn")),
        new("task", "task_gainTaskReward", game =>
        {
            game.Click("TaskBtn");
            game.Click("TabNormal");
            game.WaitFor("Award");
        }, game => game.Click("Award")),
        new("season task", "prestige_gainTaskReward", game =>
        {
            game.Click("RankBtn");
            game.Click("BtnReward");
            game.Play(2);
        }, game => game.Tap(SceneObject.FindComponents<ReputationRewardItem>().First(item => item.PretigeTaskState == PretigeTaskState.kUnclaimed).Object),
            """{ "prestige": { "taskDailyWin": 5, "taskPvpCnt": 30 } }"""),
        new("badge", "prestige_gainFirstLevelReward", game => game.WaitFor("TakeBtn"), game => game.Click("TakeBtn"),
            """{ "prestige": { "stars": 36, "levelSet": { "5500052": 0, "5500053": 0 } } }""", ComesByItself: true),
        new("last season", "prestige_gainSeasonReward", game => game.WaitFor("TakeBtn"), game => game.Click("TakeBtn"),
            """{ "prestige": { "lastStars": 32, "lastSeasonLevelReward": { "5500052": 0 }, "lastSeasonRankReward": { "1": 0 } } }""", ComesByItself: true),
        new("level", "user_levelup", _ => { }, _ => { }, """{ "user": { "userLevel": 7 }, "resources": { "2001003": 200 } }""", ComesByItself: true),
        new("name", "user_changeName", game =>
        {
            game.Click("Infos");
            game.Click("BtnName");
            game.WaitFor("BtnNameSave");
            game.Play(1);
            FakePointer.Type("Heron");
            game.Play(0.5f);
        }, game => game.Click("BtnNameSave"), """{ "user": { "changeNameCnt": 1 } }"""),   // only the first name is free
        new("portrait", "user_selectAvatar", game =>
        {
            game.Click("Infos");
            game.Click("BtnHead");
            game.WaitFor("BtnHeadSave");
            game.Play(1);
            game.Tap(SceneObject.FindComponents<HeadButtonItem>().Single(head => head.Data.serverId == "3800006").Object);
        }, game => game.Click("BtnHeadSave")),
        new("box", "item_use", _ => { }, _ => { }, """{ "boxes": { "4300001": { "boxId": 4300001, "boxCount": 1, "totalCount": 1 } } }""", ComesByItself: true),
        new("box bought", "item_use", game => Choose(game, "4510001"), game => game.Click("BtnBuy")),
        new("account", "login_bind", game =>
        {
            game.Click("SettingBtn");
            game.Click("BtnAccount");
            game.WaitFor("BtnNo");
            game.Play(1);
        }, game => game.Click("BtnAccount")),
        new("look", "cloth_choose", game =>
        {
            OpenWardrobe(game);
            var look = SceneObject.FindComponents<DressUIClothPartCell>().Single(cell => cell.Data?.ServerId == 2821006);
            if (!look.Data.isOn) game.Tap(look.Object);   // otherwise the avatar wears it already, and only the server doesn't know that
            game.Play(1);
        }, game => game.Click("TabHome")),
        new("seen", "cloth_read", OpenWardrobe, game => game.Click("TabHome"),
            """{ "clothes": { "2811008": { "clothType": 11, "clothpartId": 2811008, "clothCount": 1, "state": 0 } } }"""),
    ];

    static bool IsInReach(Component component) =>
        FakePointer.PlaceOf(component.Object) is { } place && Input.Pick(place)?.Transform.IsChildOf(component.Transform) == true;

    static void Choose(PlayedGame game, string goods)
    {
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        App.EventManager.Fire("ShopUI:GoodSelected", SceneObject.FindComponents<GoodSlot>().First(slot => slot.GoodsInfo.goodData!.serverId == goods));
        game.WaitFor("BtnBuy");
    }

    static void OpenCard(PlayedGame game, EquipModel.EquipType type)
    {
        game.Click("TabEquip");
        game.WaitFor("PullOutBottomBtn");
        game.Play(1);
        EquipUICell? card = null;
        game.Run.Wait(() =>
        {
            card = SceneObject.FindComponents<EquipUICell>().FirstOrDefault(cell => cell.EquipData.type == type && IsInReach(cell));
            if (card == null) FakePointer.Scroll(new(270, 480), -1);
            return card != null;
        });
        game.Tap(card!.Object);
        game.WaitFor("BtnUpgrade");
    }

    static void OpenGear(PlayedGame game, string tab)
    {
        game.Click("TabGear");
        game.WaitFor("GearCell/Item");
        game.Click(tab);
        game.Play(1);
    }

    static void OpenDetail(PlayedGame game, string tab)
    {
        OpenGear(game, tab);
        game.Tap(SceneObject.FindComponents<GearUIListItem>().First(item => item.Index == 0 && IsInReach(item)).Object);
        game.Click("BtnDetail");
        game.WaitFor("BtnFuse");
    }

    static void OpenSets(PlayedGame game)
    {
        game.Click("PropSetBtn");
        game.WaitFor("ConfirmBtn");
        game.Play(0.5f);
    }

    static void OpenWardrobe(PlayedGame game)
    {
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        game.Play(1);
    }
}
