namespace QoCore.Dc;

/// <summary>Events of the settings page; one id ties a player's together.</summary>
public abstract class SettingDCData(string action) : EventDCData(UserEventAcType, "setting", "setting_main", action)
{
    protected sealed override void Fill()
    {
        Add("set_id", App.SettingManager.SettingId);
        FillSetting();
    }

    protected virtual void FillSetting() { }
}

/// <summary>A setting was changed; the value is read when the record is sent.</summary>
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

/// <summary>The settings were opened; tells how they stand.</summary>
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

/// <summary>A guest binds his things to an account; begun with the button, sent with the server's answer.</summary>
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

/// <summary>An account that couldn't be bound was let go again.</summary>
public class SettingAccountRelieveDCData() : SettingDCData("relieve_result")
{
    public int relieve_result = 1;

    protected override void FillSetting() => Add("relieve_result", relieve_result);
}

/// <summary>The same, of somebody who sits in a brawl meanwhile.</summary>
public class BrawlAccountRelieveDCData : SettingAccountRelieveDCData
{
    public BrawlAccountRelieveDCData() => relieve_result = 0;
}

/// <summary>A guest has become the player of an account.</summary>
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
