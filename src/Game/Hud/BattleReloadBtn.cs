using System.Diagnostics;
using System.Globalization;

/// <summary>What the reload button does in addition to <see cref="BattlePropBtn"/>.</summary>
public sealed class BattleReloadBtn : Component
{
    const int TurnLayer = 2;

    public Image m_Icon = null!;

    /// <summary>Shows on the button what this gun is loaded with.</summary>
    public void SetGun(TblWeaponData gun) => m_Icon.SetPicture($"{Assets.Root}Textures/PropIcon/reload_{gun.serverId}.png");

    public void ReloadShow()
    {
        this.PlayState("ReloadShow");
        SetPressable(false);
    }

    /// <summary>Called by the animator at the end of "ReloadShow".</summary>
    public void Refresh() => SetPressable(true);

    /// <summary>Turns the icon once, whatever else the button shows meanwhile.</summary>
    public void ReloadBullets()
    {
        LogUtil.Instance?.Log(this, string.Join(" < ", new StackTrace().GetFrames().Select(static frame => frame.GetMethod()?.Name)));
        this.PlayState("Run", TurnLayer);
    }

    public void TransparentFade(TransparentType transparentType, bool Anim) => GetComponent<BattlePropBtn>()!.TransparentFade(transparentType, Anim);

    void SetPressable(bool on)
    {
        if (GetComponent<Button>() is { } button) button.Enabled = on;
    }
}

/// <summary>Counts a reload down with a slider and tenths of seconds.</summary>
public sealed class BattleReloadClipUI : Component
{
    public Slider m_BarCountdown = null!;
    public Label m_TxtCountdown = null!;
    float m_LeftSec = -1, m_LeftSecMax = -1;

    public void OpenWithSeconds(float seconds)
    {
        Object.SetActive(true);
        m_LeftSec = m_LeftSecMax = seconds;
        Refresh();
    }

    /// <summary>Shows a reload. If it replaces one that is still shown, the bar goes on from where it is, at the new reload's pace.</summary>
    public void GoOnWithSeconds(float seconds)
    {
        float part = Object.ActiveSelf && m_LeftSecMax > 0 ? m_LeftSec / m_LeftSecMax : 1;
        OpenWithSeconds(seconds);
        m_LeftSecMax = seconds / part;
        Refresh();
    }

    public void Refresh()
    {
        m_BarCountdown.Value = m_LeftSec / m_LeftSecMax;
        m_TxtCountdown.Text = (MathF.Floor(m_LeftSec * 10) / 10).ToString(CultureInfo.InvariantCulture);
    }

    protected override void Update()
    {
        if (m_LeftSecMax <= 0 || WorldRoot.Instance?.FightWorld is { IsPaused: true }) return;
        m_LeftSec = MathF.Max(0, m_LeftSec - Time.Delta);
        Refresh();
        if (m_LeftSec == 0) m_LeftSec = m_LeftSecMax = -1;
    }
}
