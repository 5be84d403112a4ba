/// <summary>The row of buffs taken in a brawl, on the fight page. It grows to the left, and its last slot is empty for the next buff.</summary>
public sealed class BrawlBuffList : Component
{
    const float FirstX = -31, Step = 60;

    /// <summary>The main type of an offer that is a gun instead of a buff. A gun that was taken has no icon in the row of buffs.</summary>
    const int GunType = 10;

    readonly List<BrawlBuffNode> m_BuffNodes = [];
    BrawlBuffNode? m_EmptyObj;

    public void SetData()
    {
        var buffs = App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo.buffList ?? [];
        LogUtil.Instance?.Log("show BrawlBuffList:", buffs.Count);
        int slot = 0;
        for (int i = 0; i < buffs.Count; i++)
        {
            var item = App.GameConfigManager.GetConfigValue<TblBrawlChooseItem>(buffs[i])!;
            bool last = i == buffs.Count - 1;
            if (item.maintype == GunType && !last) continue;
            if (CreateBuffNode(slot) is not { } node) return;
            node.Transform.LocalPosition = new(FirstX - Step * slot, 0, 0);
            node.Object.SetActive(true);
            node.SetData(last ? null : item.icon);
            if (last) m_EmptyObj = node;
            slot++;
        }
        for (int i = slot; i < m_BuffNodes.Count; i++) m_BuffNodes[i].Object.SetActive(false);
    }

    BrawlBuffNode? CreateBuffNode(int index)
    {
        if (index < m_BuffNodes.Count) return m_BuffNodes[index];
        if (App.GameResManager.GetInstGameObject(Assets.Root + "Prefabs/Battle/UI/Brawl/BufferNode.prefab") is not { } made) return null;
        made.Transform.SetParent(Transform, false);
        m_BuffNodes.Add(made.GetComponent<BrawlBuffNode>()!);
        return m_BuffNodes[^1];
    }

    /// <summary>Flies the icon of the chosen buff into the empty slot.</summary>
    /// <param name="over">Where the icon lands for a moment first, to show what the buff strengthens.</param>
    public void SelectBuff(BattleViewActionBrawlChooseBuff buff, Action landed, Transform? over = null)
    {
        if (m_EmptyObj == null) LogUtil.Error("select buff node is null");
        else m_EmptyObj.DoMoveBuff(buff, landed, over);
    }
}

public sealed class BrawlBuffNode : Component
{
    const float FlySeconds = 0.5f, ShrinkSeconds = 0.6f, BowWidth = 0.8f, CardScale = 1.27f, LandedScale = 0.4f, StaySeconds = 1.1f, ReturnSeconds = 0.25f;

    public Image BuffIcon = null!;

    /// <summary>What the buff does, for example "+15%". Shown beside an icon that has just landed.</summary>
    public Label EffectTxt = null!;

    /// <param name="iconServerId">Null leaves the slot empty.</param>
    public void SetData(string? iconServerId)
    {
        BuffIcon.Object.SetActive(iconServerId != null);
        if (iconServerId == null) return;
        LogUtil.Instance?.Log("BrawlBuffNode iconServerId:", iconServerId);
        BuffIcon.Sprite = App.GameResManager.GetInstSprite($"{Assets.Root}Textures/Buffer/icon_{iconServerId}.png");
        BuffIcon.Transform.LocalPosition = Vector3.Zero;
    }

    /// <param name="over">
    /// Where the slot waits for the icon. A moment after the landing both move to the slot's own place. Null leaves the slot in its place.
    /// </param>
    public void DoMoveBuff(BattleViewActionBrawlChooseBuff buff, Action landed, Transform? over)
    {
        var (position, home) = (buff.pos, Transform.Position);
        if (over != null) Transform.Position = over.Position;
        SetData(buff.iconSid);
        EffectTxt.Text = buff.effect;
        EffectTxt.Align = over == null ? TextAlign.Right : TextAlign.Left;
        var flying = BuffIcon.Transform;
        flying.Position = position;
        flying.SetParent(App.GameUIManager.MessageLayer);
        flying.LocalScale = new(CardScale);
        var end = Transform.Position;
        var middle = (position + end) / 2;
        middle.X += middle.X > position.X ? -BowWidth : BowWidth;
        new Sequence { Target = this }
            .Append(Tween.Path(flying, [position, middle, end], FlySeconds).SetEase(Ease.InCubic))
            .Join(flying.ScaleTo(new Vector3(LandedScale, LandedScale, 1), ShrinkSeconds).SetEase(Ease.InCubic))
            .OnComplete(() =>
            {
                flying.SetParent(Transform);
                flying.LocalPosition = Vector3.Zero;
                App.AudioPlayer.PlaySound("brawl_buff_drop.ogg");
                this.PlayState(over == null ? "Landed" : "LandedOver");
                if (over != null) Transform.MoveTo(home, ReturnSeconds).SetEase(Ease.InOutQuad).SetDelay(StaySeconds);
                landed();
            });
    }

    /// <summary>Destroys the icon, too: while it flies it isn't a child of the slot and would stay on the screen when the player leaves.</summary>
    protected override void OnDestroy() => SceneObject.Destroy(BuffIcon.Object);
}
