/// <summary>Shows the skill that a won round has unlocked. The player reads about it first, then its icon flies to its button.</summary>
public sealed class BrawlNewSkill : Component
{
    const float ReadSeconds = 1.8f;

    /// <summary>Seconds of the icon's flight. The lock on the button rattles for the same time and bursts when the icon lands.</summary>
    const float FlySeconds = 0.36f;

    /// <summary>Seconds from the start of the icon's flight until the button is open.</summary>
    public const float OpensFor = FlySeconds + 0.6f;

    /// <summary>The copy of the icon that flies. It starts from the middle of its parent.</summary>
    public UiRect m_Plate = null!;
    public List<Image> m_Icons = null!;
    public Label m_Name = null!, m_Does = null!;

    /// <returns>Seconds until the button begins to open.</returns>
    public float Show(BattlePropBtn button, float after)
    {
        var skill = button.Prop!;
        (m_Plate.LocalPosition, m_Plate.LocalScale) = (default, Vector3.One);
        foreach (var icon in m_Icons) icon.Sprite = App.GameResManager.GetInstSprite($"{Assets.Root}Textures/PropIcon/icon_{skill.levelConf.resId}.png");
        m_Name.SetKey(skill.propConf.name);
        m_Does.SetKey($"does_{skill.levelConf.propId}");
        this.After(after, () =>
        {
            Object.SetActive(true);
            App.AudioPlayer.PlaySound("brawl_buff_drop.ogg");
        });
        this.After(after + ReadSeconds, () =>
        {
            m_Plate.MoveTo(button.Transform.Position, FlySeconds).SetEase(Ease.InCubic);
            m_Plate.ScaleTo(((UiRect)button.Transform).Width / m_Plate.Width, FlySeconds).SetEase(Ease.InCubic).OnComplete(() => m_Plate.LocalScale = default);
        });
        return after + ReadSeconds;
    }
}
