/// <summary>
/// The page for the winner of a brawl. His avatar celebrates above the number of beaten opponents and his buffs. The result page follows.
/// </summary>
public sealed class BrawlChampionUI : BaseUI
{
    const string BuffTemplate = Assets.Root + "Prefabs/Battle/UI/Brawl/BufferNode.prefab";
    const float FlashTime = 0.7f, UnfoldTime = 0.25f;

    public PlayerDressUpComp m_PlayerDressUp = null!;
    public Label m_NameLabel = null!, m_Kills = null!;
    public UiRect m_BuffLayout = null!, m_Words = null!;

    /// <summary>The word "with" between the number of beaten opponents and the buffs.</summary>
    public SceneObject m_With = null!;

    readonly List<SceneObject> m_BuffNodes = [];
    BrawlModel m_Model = null!;
    MainScenePlayerView m_PlayerView = null!;
    SpineFade? m_SpineFade;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_Model = App.ModelManager.GetModel<BrawlModel>();
        m_NameLabel.Text = App.ModelManager.GetModel<UserModel>().NickName;
        m_Kills.Text = "0";
    }

    protected override Promise WillOpen(object?[] param)
    {
        m_PlayerView = new(m_PlayerDressUp, WithTheGun()) { KeepsCheering = true };
        m_PlayerView.Win();
        m_PlayerDressUp.SkeletonAnimation.Player.Advance(0);
        this.Hear(m_QoAnimator!, FireEvent);
        App.AudioPlayer.PlayMusic("brawl_champion.mp3");   // plays until the music of the lobby begins
        return AwaitPlayAnimation("Open");
    }

    /// <summary>The player's clothes and the gun with which he has won the brawl.</summary>
    PlayerDressUpData WithTheGun()
    {
        var model = App.ModelManager.GetModel<DressModel>();
        var dress = model.OriginDressData.Clone();
        dress.PutOnClothPart(model.GetWeaponClothPartId(m_Model.GetBrawlInfo.ServerInfo.gunId));
        return dress;
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        m_Kills.GetComponent<NumberTextRoll>()!.RollTo(m_Model.GetSelfKills(), "{0}");
        ShowBuffList();
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void DidClose(object?[] param)
    {
        base.DidClose(param);
        m_PlayerView.Recycle();
        foreach (var node in m_BuffNodes) node.SetActive(false);
        FightPages.KeepEvening();
        App.GameUIManager.PushPage(BrawlPages.Result, WordsThatStay());
    }

    /// <summary>
    /// Returns a copy of the heading, which stays on the screen while the pages change. The next page moves it to the place of its own, equal
    /// heading.
    /// </summary>
    UiRect WordsThatStay() => SceneObject.Instantiate(m_Words.Object, App.GameUIManager.FrontFxLayer, keepWorld: true).Rect;

    static void FireEvent(string name)
    {
        if (name == "ShowChampionTxt") App.AudioPlayer.PlaySound("brawl_champion_text.ogg");
        else if (name == "ShowPlayer") App.AudioPlayer.PlaySound("game_player_showup.ogg");
    }

    void ShowBuffList()
    {
        var items = (App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo.buffList ?? [])
            .Select(id => App.GameConfigManager.GetConfigValue<TblBrawlChooseItem>(id)!)
            .Where(item => item.maintype != (int)BrawlBuffType.kChangeGun).ToList();
        m_With.SetActive(items.Count > 0);
        for (int i = 0; i < items.Count; i++)
        {
            if (CreateBuffNode(i) is not { } node) return;
            node.SetActive(true);
            node.Transform.SetParent(m_BuffLayout, keepWorld: false);
            node.Transform.LocalScale = new(1, 0, 1);
            node.GetComponent<BrawlBuffNode>()!.SetData(items[i].icon);
            node.Transform.ScaleTo(Vector3.One, UnfoldTime).SetEase(Ease.OutExpo);
        }
    }

    SceneObject? CreateBuffNode(int index)
    {
        if (index < m_BuffNodes.Count) return m_BuffNodes[index];
        if (App.GameResManager.GetInstGameObject(BuffTemplate) is not { } made) return null;
        m_BuffNodes.Add(made);
        return made;
    }

    protected override void Update() => m_SpineFade?.Update(Time.Delta);

    /// <summary>Lets the avatar appear out of white light. Called by the opening animation.</summary>
    public void ShowFade()
    {
        m_SpineFade = App.ObjectPool.Create<SpineFade>();
        m_SpineFade.Fader = m_PlayerDressUp;
        m_SpineFade.White();
        m_SpineFade.FadeWhite(() =>
        {
            App.ObjectPool.Destroy(m_SpineFade);
            m_SpineFade = null;
        }, FlashTime, Curve.Lines((0, 1), (1, 0)));
    }

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "BtnNext") Close();
    }

    public void Close() => App.GameUIManager.PopPage(BrawlPages.Champion);
}
