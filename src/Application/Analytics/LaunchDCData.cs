namespace QoCore.Dc;

/// <summary>Reports the steps of one launch. One object serves for all of them, up to step 200, when the home page appears.</summary>
public class LoadStepDCData() : EventDCData("app_lifecycle")
{
    const int LastStep = 200;

    public int load_step = -1, load_interval_step = -1;

    /// <summary>The player's login channel. Once it's set, all later steps report it.</summary>
    public string login_account_type = "";

    float m_LastStepTime;

    public override void Clear()
    {
        load_step = load_interval_step = -1;
        m_LastStepTime = 0;
    }

    public void Init() => m_LastStepTime = Time.Now;

    public void SetStepData(int step)
    {
        load_step = step;
        load_interval_step = (int)MathF.Ceiling((Time.Now - m_LastStepTime) * 1000);
        m_LastStepTime = Time.Now;
        App.DCModel.Send<LoadStepDCData>(remove: step == LastStep);
    }

    protected override void Fill()
    {
        Add("load_step", load_step);
        Add("load_interval_step", load_interval_step);
        Add("login_account_type", login_account_type);
    }
}

public class LoginDCData() : EventDCData(UserEventAcType)
{
    protected override void Fill() => Add("login_type", 0);
}

/// <summary>The player was logged out of an account at a login channel, such as a store.</summary>
public class LoginOutDCData() : EventDCData(UserEventAcType)
{
    protected override void Fill() => Add("logout_type", 0);
}

/// <summary>A guest's first login on a device.</summary>
public class DeviceAuthDCData() : EventDCData("device_auth")
{
    protected override void Fill() => Add("auth_step", 0);
}

public class DeviceQualityDCData() : EventDCData(UserEventAcType, "device", "device_quality", "device_quality")
{
    protected override void Fill() => Add("set_result", (int)App.SettingManager.RealGraphic);
}
