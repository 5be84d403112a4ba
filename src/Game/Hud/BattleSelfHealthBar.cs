using System.Globalization;

/// <summary>Shows the player's own health as a column, with marks between slots and a patch of light over what changes.</summary>
public sealed partial class BattleSelfHealthBar : Component
{
    const float MaskFullHeight = 260, SlotUnit = 50;

    public Label TxtHpCount = null!, TxtHpCountMax = null!;
    public SceneObject slotLayer = null!, slotElement = null!, itemElement = null!;

    /// <summary>The fill of the column. Its height shows the health.</summary>
    public UiRect m_Bar = null!;

    /// <summary>The light over the health that is gained or lost, and a short flash at the edge of the fill.</summary>
    public UiRect light = null!, reduceBar = null!;
    public Label increaceLabel = null!;

    /// <summary>A picture at the screen's edges. It beats like a heart while little health is left.</summary>
    public SceneObject? m_Danger;
    public Color safeHpColor, safeBarColor, safeLightColor, dangerHpColor, dangerBarColor, dangerLightColor;

    readonly List<SceneObject> m_SlotList = [];
    int _health, _healthMax;

    /// <summary>Set while the bar grows from empty and the number counts up with it.</summary>
    bool _runningBeginFill;
    bool m_Starting;
    Tween? m_lightTween;
    float m_NextBeat;

    protected override void Start()
    {
        m_Starting = true;
        this.After(0.2f, () => m_Starting = false);
    }

    public void RefreshHealth(int health, int max, bool refresh, bool startFill)
    {
        LogUtil.Instance?.Log("RefreshHealth:" + health + "_" + max);
        if (_healthMax < max || refresh)
        {
            BuildGrid(health, max, startFill);
            SetColors(bar: false);
        }
        else if (health != _health)
        {
            if (health < _health) Reduce(health);
            else Increase(health);
            SetColors(bar: true);
        }
    }

    /// <summary>How much health the bar lacks. While a healing is shown, the player has got its health already, but the bar hasn't.</summary>
    public int Missing => _healthMax - _health;

    /// <summary>Forgets the largest health so far. Called before the next fight.</summary>
    public void ForgetMax() => _health = _healthMax = 0;

    /// <summary>Shows the health between two rounds. This is needed only after a restart of the game; otherwise the bar still shows it.</summary>
    public void GoOnWith(int health, int max)
    {
        if ((_health, _healthMax) == (health, max)) return;
        ForgetMax();
        RefreshHealth(health, max, refresh: false, startFill: true);
    }

    /// <summary>Resolves when the healing has been shown.</summary>
    public Promise RecoverHealth(int add) => new((resolve, _) =>
    {
        Increase(Math.Min(_healthMax, _health + add));
        SetColors(bar: true);
        App.TimeManager.OnceTimer(2, resolve);
    });

    /// <summary>
    /// Called when a buff for the player's body has landed beside the bar. If it raises the largest health, the new part is filled at once.
    /// </summary>
    public void Strengthen(int more)
    {
        this.PlayState("Full");
        if (more <= 0) return;
        BuildGrid(_health, _healthMax + more, startFill: true);
        Increase(_health + more);
        SetColors(bar: true);
    }

    public void ResetUI()
    {
        reduceBar.Object.GetComponent<Image>()!.Color = Color.White with { A = 0 };
        TxtHpCount.PlayState("Idle");
    }

    void BuildGrid(int left, int max, bool startFill)
    {
        _health = left;
        _healthMax = Math.Max(_healthMax, max);
        int slots = (int)MathF.Ceiling(_healthMax / SlotUnit);
        var layout = slotLayer.GetComponent<VerticalLayout>()!;
        float slotHeight = SlotUnit * (MaskFullHeight - layout.Spacing * (slots - 1)) / max;

        while (m_SlotList.Count < slots - 1) m_SlotList.Add(SceneObject.Instantiate(slotElement, slotLayer.Transform));
        for (int i = 0; i < m_SlotList.Count; i++) m_SlotList[i].SetActive(i < slots - 1);
        layout.Padding = layout.Padding with { Y = (int)slotHeight };

        TxtHpCountMax.Text = Text(_healthMax);
        if (!startFill)
        {
            _runningBeginFill = true;
            PlayLight(0, MaskFullHeight, 0.3f);
        }
        if (_health < _healthMax) Reduce(_health);
    }

    void SetColors(bool bar)
    {
        bool safe = IsSafe;
        itemElement.GetComponent<Image>()!.Color = safe ? safeHpColor : dangerHpColor;
        if (!bar) return;
        reduceBar.Object.GetComponent<Image>()!.Color = safe ? safeBarColor : dangerBarColor;
        light.Object.GetComponent<Image>()!.Color = safe ? safeLightColor : dangerLightColor;
    }

    void Reduce(int health)
    {
        _health = health;
        _runningBeginFill = false;
        TxtHpCount.Text = Text(health);
        TxtHpCount.PlayState("HpReduce");
        reduceBar.Object.PlayState("BattleHpBarReduce");
        float height = HeightOf(health);
        PlayLight(height, height, 1);
        reduceBar.Position = light.Position;
    }

    void Increase(int health)
    {
        TxtHpCount.Text = Text(health);
        TxtHpCount.PlayState("HpIncrease");
        float from = HeightOf(_health);
        reduceBar.AnchoredPosition = new(0, from);
        reduceBar.Object.PlayState("BattleHpBarReduce");
        PlayLight(from, MathF.Min(HeightOf(health), MaskFullHeight), 1);
        if (!_runningBeginFill && !m_Starting && _health > 0)
        {
            increaceLabel.Text = "+" + Text(health - _health);
            increaceLabel.PlayState("HpIncreaseShow");
        }
        _runningBeginFill = false;
        _health = health;
        if (_health > _healthMax) this.PlayState("Full");
    }

    /// <summary>Lays the patch of light over what changed and lets it shrink. If the health grows, the bar follows the patch.</summary>
    void PlayLight(float start, float end, float seconds)
    {
        m_lightTween?.Kill();
        light.AnchoredPosition = new(0, start);
        light.SetHeight(MathF.Abs(end - m_Bar.Height));
        m_Bar.SetHeight(start);
        light.Object.PlayState("BattleHpLight");

        var sequence = new Sequence().Append(Tween.Value(() => light.Height, light.SetHeight, 0, seconds));
        if (start < end)
            sequence.Join(Tween.Value(() => light.AnchoredPosition.Y, y => light.AnchoredPosition = new(0, y), end, seconds))
                .Join(Tween.Value(() => m_Bar.Height, m_Bar.SetHeight, end, seconds));
        m_lightTween = sequence.SetEase(Ease.OutSine).SetLate();
    }

    bool IsSafe => _health > 0.3 * _healthMax;

    protected override void FixedUpdate()
    {
        if (_healthMax <= 0) return;
        BeatHeart();
        if (_runningBeginFill)
        {
            TxtHpCount.Text = Text((int)MathF.Min(m_Bar.Height / MaskFullHeight * _healthMax, _healthMax));
            if (m_Bar.Height < HeightOf(_health)) return;
            _runningBeginFill = false;
            this.PlayState("Full");
        }
        else
        {
            m_Bar.SetHeight(HeightOf(_health));
            TxtHpCount.Text = Text(_health);
        }
    }

    /// <summary>Lets a heart beat about once a second while little health is left.</summary>
    void BeatHeart()
    {
        if (IsSafe || _health <= 0 || Time.Now < m_NextBeat) return;
        m_NextBeat = Time.Now + 0.95f;
        App.AudioPlayer.PlaySound("duel_heartbeat.ogg");
        m_Danger.OrNull()?.PlayState("Beat");
    }

    float HeightOf(int health) => MaskFullHeight * health / _healthMax;

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
