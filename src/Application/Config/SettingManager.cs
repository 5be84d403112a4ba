/// <summary>The quality of the graphics. None means that it wasn't chosen yet.</summary>
public enum GraphicLevel { None = 0, Smooth = 1, Standard = 2, Ultra = 3 }

/// <summary>The player's settings on this device, each stored as soon as it changes.</summary>
public class SettingManager : HashObject
{
    // Names under which the settings are stored, not secrets.
    const string ShakeKey = "SettingManager:3aJdvAIoc4ArV4J";
    const string SensitivityKey = "SettingManager:ezqzX9dGxdeLfbWt";
    const string NetworkKey = "SettingManager:#9VqW^8eIFqV^pRX";
    const string GraphicKey = "SettingManager:AwlxwrPBjXx1Nwov";
    const string DefaultGraphicKey = "SettingManager:C1S0Ky2LOwQdUbQN";
    const string PrivacyKey = "SettingManager:lac0owDuCsn2N1RD";
    const string LocalUidKey = "SettingManager:UxxeI8mMnfxcHlct";
    const string SettingIdKey = "SettingManager:xV5^B5rgojMQ!@#r";

    bool m_ShakeEnable = UserStorage.GetBool(ShakeKey, false, device: true);
    int m_SensitivityValue = UserStorage.GetInt(SensitivityKey, 0, device: true);
    bool m_NetworkEnable = UserStorage.GetBool(NetworkKey, true, device: true);
    GraphicLevel m_DefaultGraphic = (GraphicLevel)UserStorage.GetInt(DefaultGraphicKey, 0, device: true);
    GraphicLevel m_Graphic = (GraphicLevel)UserStorage.GetInt(GraphicKey, 0, device: true);
    bool m_AgreePrivacy = UserStorage.GetBool(PrivacyKey, false, device: true);
    string m_LocalUid = UserStorage.GetString(LocalUidKey, "", device: true) ?? "";

    /// <summary>Whether the device vibrates at each of the player's shots.</summary>
    public bool ShakeEnable
    {
        get => m_ShakeEnable;
        set
        {
            UserStorage.SetBool(ShakeKey, m_ShakeEnable = value, device: true);
            Report("set_shock");
        }
    }

    /// <summary>How much faster than usual the player aims, in percent.</summary>
    public int SensitivityValue
    {
        get => m_SensitivityValue;
        set => UserStorage.SetInt(SensitivityKey, m_SensitivityValue = value, device: true);
    }

    /// <summary>Whether fights show the network lag and the frame rate.</summary>
    public bool NetworkEnable
    {
        get => m_NetworkEnable;
        set
        {
            UserStorage.SetBool(NetworkKey, m_NetworkEnable = value, device: true);
            Report("set_fps");
        }
    }

    public GraphicLevel Graphic
    {
        get => m_Graphic;
        set
        {
            if (m_Graphic == value) return;
            UserStorage.SetInt(GraphicKey, (int)(m_Graphic = value), device: true);
            if (value == GraphicLevel.None) return;
            App.DynamicResolutionUtil.SetResolution(value);
            App.EventManager.Fire("GE:GraphicsSetting");
            Report("set_quality");
            App.DCModel.CreateAndSend<QoCore.Dc.DeviceQualityDCData>();
        }
    }

    /// <summary>The level that suits the measured frame rate. Used until the player chooses one.</summary>
    public GraphicLevel DefaultGraphic
    {
        get => m_DefaultGraphic;
        set
        {
            if (m_DefaultGraphic == value) return;
            UserStorage.SetInt(DefaultGraphicKey, (int)(m_DefaultGraphic = value), device: true);
            if (value != GraphicLevel.None) App.DCModel.CreateAndSend<QoCore.Dc.DeviceQualityDCData>();
        }
    }

    public GraphicLevel RealGraphic => m_Graphic != GraphicLevel.None ? m_Graphic : m_DefaultGraphic;

    public bool AgreePrivacy
    {
        get => m_AgreePrivacy;
        set => UserStorage.SetBool(PrivacyKey, m_AgreePrivacy = value, device: true);
    }

    /// <summary>The id of this device's guest player, which is shown on the login button for guests.</summary>
    public string LocalUid
    {
        get => m_LocalUid;
        set => UserStorage.SetString(LocalUidKey, m_LocalUid = value, device: true);
    }

    /// <summary>An id for the analytics events of the settings page, one for each player. It's made when it is first needed.</summary>
    public string SettingId
    {
        get
        {
            if (UserStorage.GetString(SettingIdKey) is { Length: > 0 } id) return id;
            return SettingId = App.GameFuncUtils.GetSessionId();
        }
        set => UserStorage.SetString(SettingIdKey, value);
    }

    static void Report(string action)
    {
        App.DCModel.CreateDcData<QoCore.Dc.SettingActionDCData>().action = action;
        App.DCModel.Send<QoCore.Dc.SettingActionDCData>();
    }
}
