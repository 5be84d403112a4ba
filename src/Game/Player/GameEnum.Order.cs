public static class RewardOrder
{
    extension(GameEnum)
    {
        /// <summary>The order of rewards in a row: money, energy, experience, new clothes, other clothes, skills, the rest.</summary>
        public static int GetItemTypeOrder(int id) => id switch
        {
            ItemIds.DIAMOND => 0,
            ItemIds.COIN => 1,
            ItemIds.ENERGY => 2,
            ItemIds.USEREXP => 3,
            _ => GameEnum.GetItemType(id) switch
            {
                ItemClass.CLOTHPART or ItemClass.CLOTHSET => App.ModelManager.GetModel<UserAssetModel>().IsFirstObtain(id) ? 4 : 5,
                ItemClass.FIGHTPROP => 6,
                _ => 9999,
            },
        };
    }
}
