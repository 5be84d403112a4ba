using System.Globalization;
using static EnumDefine.GearAttri;

/// <summary>Lists the values of a drone or a skill, and what the next level adds to them.</summary>
public sealed class GearDetailBar : Component
{
    public GearDetailAttr m_SlotClass = null!;

    /// <summary>Whether to show what the next level adds. False where a new item is presented.</summary>
    public bool m_ShowsGains = true;

    RowPool<GearDetailAttr>? m_Slots;

    public void SetData(IServerGearInfo? data)
    {
        if (data == null) return;
        m_Slots ??= new(m_SlotClass);
        m_Slots.Clear();
        var next = m_ShowsGains ? GearModel.GetGearAttrs(AtLevel(data, 1)) : null;
        foreach (var (name, attribute) in GearModel.GetGearAttrs(data) ?? []) m_Slots.Next().SetData(attribute, next?.GetValueOrDefault(name));
    }

    /// <summary>The rows of the values that the next level makes better.</summary>
    public GearDetailAttr[] Gaining => m_Slots?.Shown.Where(row => row.Gains).ToArray() ?? [];

    /// <summary>Returns the same item, but so many levels higher.</summary>
    public static IServerGearInfo AtLevel(IServerGearInfo data, int levels) => data switch
    {
        ServerPropInfo skill => new ServerPropInfo { propId = skill.propId, propCount = skill.propCount, propLevel = skill.propLevel + levels },
        ServerDroneInfo drone => new ServerDroneInfo
        {
            droneId = drone.droneId, droneCount = drone.droneCount, droneLevelId = drone.droneLevelId + levels,
            droneLevel = drone.droneLevel + levels,
        },
        _ => data,
    };
}

public sealed class GearDetailAttr : Component
{
    public Label m_Label = null!, m_NameLabel = null!, m_Add = null!;
    public Image m_IconImage = null!;

    static readonly Color s_better = new(0.373f, 0.878f, 0.722f), s_worse = new(0.941f, 0.337f, 0.243f);

    public bool Gains { get; private set; }

    /// <summary>Whether the value is a waiting time, which gets shorter with a better level. All other values grow.</summary>
    public static bool IsWait(string name) => name is ACTIFVE_DELAY or COUNT_DOWN;

    public void SetData(GearAttr data, GearAttr? next)
    {
        // Each potion has its own name for its effect.
        string key = data.name == BENEFIT ? $"attri_benefit_{data.skill}" : "attri_" + data.name;
        m_IconImage.SetPicture($"{Assets.Root}Textures/GearAttributeIcon/icon_{data.name}.png");
        m_NameLabel.SetKey(key);
        m_Label.Text = ValueFormat(data.name, data.value);
        string gain = next == null || next.value == data.value ? "+0" : AddtionFormat(data.name, next.value - data.value);
        m_Add.Text = gain;
        m_Add.Object.SetActive(gain != "+0");
        Gains = gain != "+0" && next!.value < data.value == IsWait(data.name);
        m_Add.Color = Gains ? s_better : s_worse;
    }

    public static string ValueFormat(string name, float value) => name switch
    {
        BUFF_RATE or BENEFIT => Text(Percent(value)) + "%",
        ATTACK_FREQUENCY => Text(MathF.Floor(value * 100) / 100),
        DURATION or FLY_DURACTION or ACTIFVE_DELAY or COUNT_DOWN or BUFF_DURATION => Text(Seconds(value)) + "s",
        _ => Text(value),
    };

    public static string AddtionFormat(string name, float gain) => name switch
    {
        BUFF_RATE or BENEFIT => "+" + Text(Percent(gain)) + "%",
        ATTACK_FREQUENCY => Signed(MathF.Floor(gain * 100) / 100),
        DURATION or FLY_DURACTION or ACTIFVE_DELAY or COUNT_DOWN or BUFF_DURATION => Signed(Seconds(gain)),
        _ => Signed(gain),
    };

    static float Percent(float part) => MathF.Round(part * 1000) / 10;

    static float Seconds(float milliseconds) => MathF.Floor(milliseconds / 10) / 100;

    static string Signed(float gain) => gain > 0 ? "+" + Text(gain) : Text(gain);

    static string Text(float number) => number.ToString("G7", CultureInfo.InvariantCulture);
}
