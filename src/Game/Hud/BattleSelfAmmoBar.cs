using System.Globalization;

/// <summary>Shows the magazine as a column of cells. A shot empties the top one, a loaded round fills the next one.</summary>
public sealed class BattleSelfAmmoBar : Component
{
    public Label TxtBulletCount = null!, TxtBulletCountMax = null!;
    public SceneObject slotLayer = null!, itemLayer = null!, slotElement = null!, itemElement = null!;

    /// <summary>Set while the cells light up from the bottom, one in each fixed step.</summary>
    bool _runningBeginFill;

    /// <summary>Set when all cells shall appear in the next fixed step, with the spent ones marked.</summary>
    bool _runningDirectFill;
    readonly List<SceneObject> _bulletItems = [];
    int _bullet, _bulletMax;

    public int Bullet
    {
        get => _bullet;
        set => TxtBulletCount.Text = Text(_bullet = value);
    }

    public int BulletMax
    {
        get => _bulletMax;
        set => TxtBulletCountMax.Text = Text(_bulletMax = value);
    }

    protected override void OnEnable()
    {
        // The cells' animations were cut off when the bar was hidden, so each cell gets its final look here.
        for (int i = 0; i < _bulletItems.Count; i++)
        {
            EffectOf(_bulletItems[i]).SetActive(false);
            if (!_runningBeginFill) SetAlpha(_bulletItems[i], i < _bullet ? 1 : 0);
        }
        this.PlayState("Idle");
    }

    /// <summary>Shows the kind of rounds that the gun fires.</summary>
    public void SetRounds(TblWeaponData gun)
    {
        itemElement.GetComponent<AlterableImage>()!.Alter(gun.bulletType);
        for (int i = 0; i < itemLayer.Transform.ChildCount; i++) itemLayer.Transform.GetChild(i).Object.GetComponent<AlterableImage>()!.Alter(gun.bulletType);
    }

    public void RefreshBullets(int left, int max, bool startFill, bool reset)
    {
        if (reset || (_bullet == 0 && _bulletMax == 0)) BuildGrid(left, max, startFill);
        else if (left < _bullet) Reduce(left);
        else if (left > _bullet) Increase(left);
    }

    public void Refill()
    {
        _runningBeginFill = true;
        _bullet = _bulletMax;
    }

    void BuildGrid(int left, int max, bool startFill)
    {
        _bulletItems.Clear();
        (_bullet, _bulletMax) = (left, max);
        while (slotLayer.Transform.ChildCount < max)
        {
            SceneObject.Instantiate(itemElement, itemLayer.Transform).SetActive(true);
            SceneObject.Instantiate(slotElement, slotLayer.Transform).SetActive(true);
        }
        for (int i = 0; i < itemLayer.Transform.ChildCount; i++)
        {
            var cell = itemLayer.Transform.GetChild(i).Object;
            cell.SetActive(i < max);
            slotLayer.Transform.GetChild(i).Object.SetActive(i < max);
            if (i >= max) continue;
            cell.GetComponent<Animator>()!.Enabled = false;
            SetAlpha(cell, 0);
            EffectOf(cell).SetActive(false);
            _bulletItems.Add(cell);
        }
        _runningDirectFill = max != left || startFill;
        _runningBeginFill = !_runningDirectFill;
        TxtBulletCount.Text = _runningDirectFill ? Text(_bullet) : "0";
        TxtBulletCountMax.Text = Text(_bulletMax);
    }

    void Reduce(int left)
    {
        EndBeginFill();
        PlayCell(left, "Reduce");
        Bullet = left;
        TxtBulletCount.PlayState("Change");
    }

    void Increase(int left)
    {
        EndBeginFill();
        for (int i = _bullet; i < left; i++) PlayCell(i, "Increase");
        Bullet = left;
        TxtBulletCount.PlayState("Change");
        if (_bullet == _bulletMax) this.PlayState("Full");
    }

    /// <summary>Called when the player fires or loads while the magazine's column still fills. Shows the rest of the rounds at once.</summary>
    void EndBeginFill()
    {
        if (!_runningBeginFill) return;
        _runningBeginFill = false;
        for (int i = 0; i < _bullet; i++)
            if (_bulletItems[i].GetComponent<Image>()!.Color.A <= 0) PlayCell(i, "Increase");
    }

    void PlayCell(int index, string state)
    {
        if (index < 0 || index >= _bulletItems.Count) return;
        EffectOf(_bulletItems[index]).SetActive(true);
        _bulletItems[index].PlayState(state);
    }

    protected override void FixedUpdate()
    {
        if (!_runningBeginFill && !_runningDirectFill) return;
        _bulletItems.Sort((a, b) => a.Transform.LocalPosition.Y.CompareTo(b.Transform.LocalPosition.Y));
        if (_runningDirectFill) DirectFill();
        if (_runningBeginFill) FillNextCell();
    }

    void DirectFill()
    {
        _runningDirectFill = false;
        TxtBulletCount.Text = Text(_bullet);
        for (int i = 0; i < _bulletItems.Count; i++)
        {
            SetAlpha(_bulletItems[i], 1);
            EffectOf(_bulletItems[i]).SetActive(false);
            if (i >= _bullet) PlayCell(i, "Reduce");
        }
    }

    void FillNextCell()
    {
        int next = _bulletItems.FindIndex(cell => cell.GetComponent<Image>()!.Color.A <= 0);
        if (next >= 0 && next < _bullet)
        {
            PlayCell(next, "Increase");
            TxtBulletCount.Text = Text(next + 1);
            return;
        }
        _runningBeginFill = false;
        this.PlayState("Full");
    }

    static SceneObject EffectOf(SceneObject cell) => cell.Transform.GetChild(0).Object;

    static void SetAlpha(SceneObject cell, float alpha) => cell.GetComponent<Image>()!.Color = Color.White with { A = alpha };

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
