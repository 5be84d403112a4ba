using System.Globalization;

/// <summary>The health bar over a target. The more health the target can have, the longer the bar. A light shows what was just lost.</summary>
public sealed class BattleTargetHpBar : Component
{
    const float SlotDefaultWidth = 20, BarMinSize = 100, BarDroneSize = 128, BarMaxSize = 260, Border = 4, Gap = 1;
    const float m_BarChangeTime = 0.5f;

    /// <summary>The fill of the bar. Its width shows the health.</summary>
    public UiRect elementClass = null!;

    /// <summary>The cap at the right end of the fill.</summary>
    public Image m_BarHead = null!;
    public UiRect light = null!, reduceBar = null!;
    public SceneObject m_Container = null!;
    public Label increaceLabel = null!;

    float _hp, _hpMax, _barWidth;
    bool _showing, m_isPlayReducing;
    BattleElement m_Element = null!;
    Tween? m_barTween, m_lightTween;

    float FullWidth => _barWidth - Border;

    protected override void OnEnable() => elementClass.AnchoredPosition = default;

    protected override void OnDisable() => _hp = _hpMax = 0;

    public void Refresh(BattleElement p)
    {
        m_Element = p;
        _showing = p.health.barType == BattleBarType.Visible;
        if (p.health.barType == BattleBarType.Invisible) Object.SetActive(false);
        // A bar that isn't visible from the beginning appears with the first loss of health.
        else Object.GetOrAddComponent<CanvasGroup>().Alpha = _showing ? 1 : 0;
    }

    public void RefreshHp(int cur, int max)
    {
        if (m_Element.health.barType == BattleBarType.Invisible) return;
        if (_hpMax != max) BuildGrid(cur, max);
        else if (cur < _hp) Reduce(cur);
        else if (cur > _hp) Increase(cur);
    }

    /// <summary>Shows the health that a hit has left. The bar never grows here, because the bullet of a later hit may have arrived before.</summary>
    public void TakeHit(int cur, int max)
    {
        if (m_Element.health.cur > 0) cur = m_Element.health.cur;   // the target may have healed since the hit
        if (_hpMax != max || cur < _hp) RefreshHp(cur, max);
    }

    void BuildGrid(int cur, int max)
    {
        if (GetComponent<Animator>() is { } animator) animator.Enabled = false;
        (_hp, _hpMax) = (cur, max);
        _barWidth = Math.Clamp(m_Element.elemType == BattleElemType.Drone ? BarDroneSize : WidthOf(max), BarMinSize, BarMaxSize);
        m_Container.Rect.SetWidth(_barWidth);
        elementClass.SetWidth(FullWidth);
        light.SetWidth(FullWidth);
        elementClass.AnchoredPosition = light.AnchoredPosition = default;
        if (cur < max) Reduce(cur);
    }

    /// <summary>The width of a bar for this much health: whole slots, and a part of a slot for the rest.</summary>
    static float WidthOf(float max)
    {
        float slotUnit = ConfigConst.GetCommonConfig().fightUiHpSlot, rest = max % slotUnit;
        float slots = MathF.Ceiling(max / slotUnit);
        return rest == 0
            ? slots * (SlotDefaultWidth + Gap)
            : Gap + SlotDefaultWidth * (rest / slotUnit) + (slots - 1) * (SlotDefaultWidth + Gap);
    }

    void Reduce(int health)
    {
        Show();
        float old = _hp;
        _hp = health;
        // During a burst the light keeps the width from before the first hit, so it shows the whole loss.
        if (!m_isPlayReducing)
        {
            light.SetWidth(old / _hpMax * FullWidth);
            FadeLight(1, 0.2f);
        }
        PlayTrail(health);
        MoveFill(health / _hpMax * FullWidth, m_BarChangeTime);
        if (_hp > 0) return;
        this.PlayState("Hide");
        _showing = false;
    }

    void Increase(int health)
    {
        Show();
        PlayTrail(_hp);
        float reached = MathF.Min((int)_hpMax, health), width = FullWidth * reached / _hpMax;
        MoveFill(width, 2 * m_BarChangeTime);
        light.SetWidth(width);
        FadeLight(1, 0);
        increaceLabel.Text = "+" + (health - (int)_hp).ToString(CultureInfo.InvariantCulture);
        increaceLabel.PlayState("BattleEnemyHpIncreaseShow");
        _hp = reached;
    }

    public StreetBox Box
    {
        get
        {
            var middle = new Vector2(Transform.Position.X, Transform.Position.Y);
            var half = new Vector2(_barWidth, Rect.Height) / 2 * Transform.WorldScale.X;
            return new(middle - half, middle + half);
        }
    }

    public void KeepBelow(float top)
    {
        var place = Transform.Position;
        Transform.Position = place with { Y = MathF.Min(place.Y, top - Rect.Height * Transform.WorldScale.Y) };
    }

    public void KeepBetween(float left, float right)
    {
        const float air = 10;
        var place = Transform.Position;
        float middle = (left + right) / 2, room = MathF.Max(0, (right - left) / 2 - (_barWidth / 2 + air) * Transform.WorldScale.X);
        Transform.Position = place with { X = Math.Clamp(place.X, middle - room, middle + room) };
    }

    /// <summary>How visible <see cref="FadeTowards"/> has made the bar, 0 to 1.</summary>
    public float Strength => Frame.Alpha;

    CanvasGroup Frame => m_Container.GetOrAddComponent<CanvasGroup>();

    /// <summary>Called in each frame. Brings the opacity a little closer to this value.</summary>
    public void FadeTowards(float strength) => Frame.FadeTowards(strength);

    void Show()
    {
        if (_showing) return;
        _showing = true;
        this.PlayState("Show");
    }

    void PlayTrail(float at)
    {
        reduceBar.AnchoredPosition = new(at / _hpMax * FullWidth, 0);
        reduceBar.Object.PlayState("BattleEnemyHpBarReduce");
    }

    void MoveFill(float width, float seconds)
    {
        m_isPlayReducing = true;
        m_barTween?.Kill();
        m_barTween = new Sequence()
            .AppendInterval(m_BarChangeTime)
            .Insert(0, Tween.Value(() => elementClass.Width, elementClass.SetWidth, width, seconds))
            .SetEase(Ease.OutSine)
            .OnComplete(() =>
            {
                m_isPlayReducing = false;
                FadeLight(0, 0.3f);
            });
    }

    void FadeLight(float alpha, float seconds)
    {
        m_lightTween?.Kill();
        m_lightTween = light.Object.GetComponent<Image>()!.FadeTo(alpha, seconds).SetEase(Ease.OutSine).SetLate();
    }

    protected override void FixedUpdate()
    {
        if (_hpMax <= 0 || m_BarHead.Sprite is not { } head) return;
        m_BarHead.Color = Color.White with { A = _hp / _hpMax >= 1 ? 0 : 1 };
        m_BarHead.Rect.AnchoredPosition = m_BarHead.Rect.AnchoredPosition with { X = MathF.Max(0, elementClass.Width - head.Size.X) };
    }

    protected override void OnDestroy()
    {
        m_barTween?.Kill();
        m_lightTween?.Kill();
    }
}
