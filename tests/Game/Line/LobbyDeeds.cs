using Engine;

/// <summary>What the player can do in the lobby.</summary>
static class LobbyDeeds
{
    static readonly string s_rich = string.Join(", ", Enumerable.Range(2007001, 13).Append(2001001).Select(item => $"\"{item}\": 50000"));

    public static readonly Deed[] All =
    [
        new("buy", "store_buy", game => Choose(game, "4520001"), game => game.Click("BtnBuy")),
        new("gun", "weapon_levelup", game => OpenGun(game), game => game.Click("BtnUpgrade"), $$"""{ "resources": { {{s_rich}} } }"""),
        new("box", "item_use", _ => { }, _ => { }, """{ "boxes": { "4300001": { "boxId": 4300001, "boxCount": 1, "totalCount": 1 } } }""", ComesByItself: true),
    ];

    static void Choose(PlayedGame game, string goods)
    {
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        App.EventManager.Fire("ShopUI:GoodSelected", SceneObject.FindComponents<GoodSlot>().First(slot => slot.GoodsInfo.goodData!.serverId == goods));
        game.WaitFor("BtnBuy");
    }

    static void OpenGun(PlayedGame game)
    {
        game.Click("TabEquip");
        game.WaitFor("PullOutBottomBtn");
        game.Play(1);
        game.Tap(SceneObject.FindComponents<EquipUICell>().Where(cell => cell.EquipData.type == EquipModel.EquipType.Weapon)
            .OrderBy(cell => cell.EquipData.equipIndex).First(cell => FakePointer.PlaceOf(cell.Object) != null).Object);
        game.WaitFor("BtnUpgrade");
    }
}
