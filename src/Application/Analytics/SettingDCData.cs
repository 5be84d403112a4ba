namespace QoCore.Dc;

/// <summary>Base of the analytics events of the settings page. All events of one player carry the same id.</summary>
public abstract class SettingDCData(string action) : EventDCData(UserEventAcType, "setting", "setting_main", action)
{
    protected sealed override void Fill()
    {
        Add("set_id", App.SettingManager.SettingId);
        FillSetting();
    }

    protected virtual void FillSetting() { }
}

/// <summary>A setting was changed. Its new value is read when the event is sent.</summary>
public class SettingActionDCData() : SettingDCData("")
{
    public string action = "set_sound";

    public override bool HadScene => true;
    public override string? Action => action;

    protected override void FillSetting() => Add("set_result", action switch
    {
        "set_sound" => App.AudioPlayer.SoundMute ? "0" : "1",
        "set_music" => App.AudioPlayer.MusicMute ? "0" : "1",
        "set_shock" => App.SettingManager.ShakeEnable ? "1" : "0",
        "set_fps" => App.SettingManager.NetworkEnable ? "1" : "0",
        "set_quality" => ((int)App.SettingManager.RealGraphic).ToString(System.Globalization.CultureInfo.InvariantCulture),
        "set_language" => App.Locate,
        _ => "0",
    });
}

/// <summary>The player was sent to the store for a newer application.</summary>
public class SettingClickGameUpdateDCData() : SettingDCData("click_update")
{
    protected override void FillSetting()
    {
        Add("now_gameversion", App.AppBuildInfo.Version);
        Add("max_gameversion", App.ModelManager.GetModel<ClientModel>().LatestVersion);
    }
}

/// <summary>The settings page was opened. The event reports all settings as they are then.</summary>
public class ClickSettingBtnDCData() : SettingDCData("set_button")
{
    protected override void FillSetting()
    {
        var settings = App.SettingManager;
        Add("set_info", QOJson.Encode(new JsonMap
        {
            ["is_open_sound"] = App.AudioPlayer.SoundMute ? "0" : "1", ["is_open_music"] = App.AudioPlayer.MusicMute ? "0" : "1",
            ["is_open_shake"] = settings.ShakeEnable ? "1" : "0", ["is_open_fps"] = settings.NetworkEnable ? "1" : "0",
            ["now_sens"] = FormattableString.Invariant($"{settings.SensitivityValue}"),
            ["now_quality"] = FormattableString.Invariant($"{(int)settings.RealGraphic}"),
            ["now_language"] = App.Locate, ["now_account_type"] = PropertyUtil.GetEnumStringValue(App.LoginChannel),
            ["now_max_gameversion"] = App.ModelManager.GetModel<ClientModel>().LatestVersion,
        }));
    }
}

/// <summary>
/// A guest binds the progress to an account. The record is created when the account's button is pressed, and sent when the server has answered.
/// </summary>
public class SettingAccountBindingDCData() : SettingDCData("account_binding")
{
    public string account_type = "";

    /// <summary>1 for bound, 0 for failed.</summary>
    public int binding_results;

    public override bool HadScene => true;

    protected override void FillSetting()
    {
        Add("account_type", account_type);
        Add("binding_results", binding_results);
    }
}

/// <summary>The player was logged out of an account again, because it couldn't be bound.</summary>
public class SettingAccountRelieveDCData() : SettingDCData("relieve_result")
{
    public int relieve_result = 1;

    protected override void FillSetting() => Add("relieve_result", relieve_result);
}

/// <summary>Sent after <see cref="SettingAccountRelieveDCData"/> if the player is in a brawl at that time.</summary>
public class BrawlAccountRelieveDCData : SettingAccountRelieveDCData
{
    public BrawlAccountRelieveDCData() => relieve_result = 0;
}

/// <summary>A guest has bound an account and plays with that account from now on.</summary>
public class SettingChangeAccountDCData() : SettingDCData("account_switch")
{
    public string old_account_type = "";

    protected override void FillSetting()
    {
        Add("old_account_type", old_account_type);
        Add("new_account_type", PropertyUtil.GetEnumStringValue(App.LoginChannel));
    }
}

public class SettingClickAccountDCData() : SettingDCData("setting_account")
{
    const int Guest = 1, Account = 2;

    protected override void FillSetting() => Add("click_type", App.LoginChannel == LoginChannel.kNone ? Guest : Account);
}

public class SettingClickPrivacyDCData() : SettingDCData("click_privacy");

public class SensitivityDCData() : EventDCData(UserEventAcType, "setting", "setting_main", "set_sens_value")
{
    public float sensInfo;

    protected override void Fill() => Add("sens_info", FormattableString.Invariant($"{sensInfo}"));
}
