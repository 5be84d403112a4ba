using System.Globalization;

/// <summary>The read-out of network delay and frame rate. It changes once a second.</summary>
public sealed partial class BattleMainUI
{
    /// <summary>The icon in the read-out of network delay and frame rate. Its parent holds the whole read-out.</summary>
    public Image m_NetworkIcon = null!;
    public Label m_TxtNetworkLag = null!, m_TxtFps = null!;

    /// <summary>The colours for network delay and frame rate, from the best level to the worst.</summary>
    public List<Color> m_NetworkLevelColors = [];
    public SceneObject m_ObjNetworkLagWarn = null!;
    bool m_ShowNetworkInfo = true;
    float m_NextUpdateTime;

    /// <summary>Hides the network read-out while the banner that warns of a bomb is shown in its place.</summary>
    void MakeRoomForWarning() => m_NetworkIcon.Transform.Parent!.Object.SetActive(m_ShowNetworkInfo && !m_WarningBar.Alive());

    void RefreshNetwork()
    {
        if (Time.Now <= m_NextUpdateTime || m_WorldView == null) return;
        m_NextUpdateTime = Time.Now + 1;

        var common = ConfigConst.GetCommonConfig();
        var world = m_WorldView.World;
        int lag = world.NetWorkLag, level = 0;
        while (level < world.NetWorkLagLevelMax && common.networkLagLevels[level] < lag) level++;
        m_ObjNetworkLagWarn.SetActive(level >= m_NetworkLevelColors.Count - 1);
        if (!m_ShowNetworkInfo) return;

        m_TxtNetworkLag.Text = string.Create(CultureInfo.InvariantCulture, $"{lag}ms");
        m_TxtNetworkLag.Color = m_NetworkIcon.Color = LevelColor(level);

        int rate = App.DeltaTimeUtil.FrameRate;
        m_TxtFps.Text = string.Create(CultureInfo.InvariantCulture, $"{rate}fps");
        int fpsLevel = Array.FindIndex(common.fpsLevels.ToArray(), bound => (float)rate / Time.TargetFrameRate >= bound);
        m_TxtFps.Color = LevelColor(fpsLevel < 0 ? common.fpsLevels.Count() : fpsLevel);
    }

    Color LevelColor(int level) => m_NetworkLevelColors[Math.Min(level, m_NetworkLevelColors.Count - 1)];
}
