using RoRid.Api;

/// <summary>The player. So far what the login needs.</summary>
public partial class UserModel : BaseModel
{
    public override void InitData() { }

    public override void InfoChange(object?[] obj) { }

    /// <summary>Once, after the login answer: makes the models that must hear of everything from now on.</summary>
    public void AfterLogined() { }

    /// <param name="userName">The channel account's name.</param>
    /// <param name="type">"createRole", "enterServer" or "levelUp".</param>
    public static void SubmitRoleData(string userId, string userName, string level, string type) => App.SdkClient.SubmitRoleData(new QoSubmitUserInfo
    {
        userID = userId,
        userName = userName.Length > 0 ? userName : PlatUserModel.NoAccount.ToString(System.Globalization.CultureInfo.InvariantCulture),
        level = level,
        gameZoneId = "0",
        gameZoneName = "0",
        type = type,
        roleCTime = "0",
    });
}
