using System.Globalization;
using Engine;

/// <summary>Compares what the home page shows with the game's holders.</summary>
static class HomeView
{
    /// <summary>Returns the first wrong text, or null if all are right. While gains fly and numbers count, the page shows less than the player has.</summary>
    public static string? Difference()
    {
        if (SceneObject.FindComponents<MainExpBar>().Count == 0) return "a side page is just covering the home page";
        var bars = SceneObject.FindComponents<MainResBar>();
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        var user = App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
        return bars.Select(bar => Wrong(bar.Object.Name, bar.m_AmountLabel, assets.GetOwnCount(bar.m_ResTypeId))).FirstOrDefault(wrong => wrong != null)
            ?? Wrong("the level", Only<MainExpBar>().m_Level, user.userLevel)
            ?? Wrong("the name", Only<MainInfosBar>().m_NickLabel, App.ModelManager.GetModel<UserModel>().NickName)
            ?? Wrong("the season", Only<MainRankBtn>().m_TxtLevel, SeasonLevel);
    }

    /// <summary>The name of the player's season level. Some levels have several steps, which are numbered.</summary>
    static string SeasonLevel
    {
        get
        {
            var step = App.GameConfigExt.GetPrestigeLevelConfByStar(PrestigeInfo.OpenStars);
            string name = App.LocalizeManager.GetText($"repu_lvname_{step.level}");
            return App.GameConfigManager.GetConfigObjList<TblPrestigeLevel>().Count(other => other.level == step.level) > 1 ? $"{name} {step.medal}" : name;
        }
    }

    static T Only<T>() where T : Component => SceneObject.FindComponents<T>().Single();

    static string? Wrong(string what, Label label, object right)
    {
        string expected = Convert.ToString(right, CultureInfo.InvariantCulture)!;
        return label.Text == expected ? null : $"{what} at home: {label.Text} instead of {expected}";
    }
}
