public sealed partial class BattleWeaponView
{
    public enum GunGlowType { None, Red, Orange }

    /// <summary>The animators of the gun's glow: first the red one, then the orange one.</summary>
    public AnimatorController[] m_BlurAnimators = [];

    readonly CountMap<GunGlowType> m_BuffGlowCount = new();
    TransparentType m_TransparentType;
    GunGlowType m_CurGlow;
    bool m_Hologram;
    Animator? m_Glow;

    Animator Glow => m_Glow ??= m_GunImg.Object.GetOrAddComponent<Animator>();

    /// <param name="Speed">A factor on the duration, so a smaller value fades faster.</param>
    public void TransparentFade(TransparentType type, bool Anim, float Speed)
    {
        Tween.KillAll(m_GunImg);
        if (m_TransparentType == TransparentType.kNone) m_TransparentType = TransparentType.kNonTransparent;
        m_GunImg.Alpha = TransparentFader.AlphaOf(m_TransparentType);
        if (type == m_TransparentType || type == TransparentType.kNone) return;
        if (Anim)
        {
            var fade = Tween.Value(() => m_GunImg.Alpha, a => m_GunImg.Alpha = a,
                TransparentFader.AlphaOf(type), TransparentFader.SecondsBetween(m_TransparentType, type) * Speed);
            fade.Target = m_GunImg;
        }
        else m_GunImg.Alpha = TransparentFader.AlphaOf(type);
        m_TransparentType = type;
    }

    /// <summary>Fades the gun out and then hides its object, unless the gun was shown again meanwhile.</summary>
    public void FadeAway()
    {
        float seconds = TransparentFader.SecondsBetween(m_TransparentType, TransparentType.kTransparent);
        TransparentFade(TransparentType.kTransparent, true, 1);
        this.After(seconds, () =>
        {
            if (m_TransparentType == TransparentType.kTransparent) Object.SetActive(false);
        });
    }

    /// <summary>Adds a glow. When there are several, the newest colour is the one that shows.</summary>
    public void GunGlowShow(GunGlowType type)
    {
        m_BuffGlowCount.Add(type, 1);
        if (type != m_CurGlow) ShowGlow(type);
    }

    public void GunGlowHide(GunGlowType type)
    {
        if (m_BuffGlowCount.Sub(type, 1) > 0 || type != m_CurGlow) return;
        if (m_BuffGlowCount.NextValidKey(out var other))
        {
            ShowGlow(other);
            return;
        }
        m_CurGlow = GunGlowType.None;
        Glow.SetTrigger("Hide");
    }

    public void GunGlowClear()
    {
        m_BuffGlowCount.Clear();
        m_CurGlow = GunGlowType.None;
        if (Glow.Controller == null) return;
        Glow.ResetTrigger("Play");
        Glow.ResetTrigger("Hide");
        Glow.Play("Idle");
        Glow.Advance(0);
    }

    void ShowGlow(GunGlowType type)
    {
        m_CurGlow = type;
        Glow.Controller = m_BlurAnimators[(int)type - 1];
        Glow.ResetTrigger("Hide");
        Glow.SetTrigger("Play");
    }

    public void ShowHologram() => SetHologram(true);

    public void HideHologram() => SetHologram(false);

    void SetHologram(bool on)
    {
        if (on == m_Hologram) return;
        m_Hologram = on;
        Tween.Value(() => m_GunImg.HoloPercent, v => m_GunImg.HoloPercent = v, on ? 1 : 0, 0.2f).Target = this;
    }
}
