using System.Globalization;
using Kx;

/// <summary>Shows one new piece of clothing and lets it, or the coins that came with it, fly to the lobby.</summary>
public sealed class GetUI : BaseUI
{
    public GetItem m_Item = null!;
    public QOButton m_ConfirmBtn = null!;

    /// <summary>In the colour of its quality.</summary>
    public Animator m_Light = null!;

    GetItemsData? m_GetData;
    Gain? m_Shown, m_GainRes;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_GetData = param.FirstOrDefault() as GetItemsData;
        var gains = m_GetData?.gains ?? [];
        m_GainRes = gains.LastOrDefault(gain => GameEnum.GetItemType(Id(gain)) == ItemClass.RES);
        m_Shown = gains.Find(gain => GameEnum.GetItemType(Id(gain)) != ItemClass.RES);
        if (m_Shown == null) return;
        m_Item.SetData(m_Shown, GetItemShowType.Shop);
        if (m_Item.IsFirstObtain) App.AudioPlayer.PlaySound("store_buy_new.ogg");
    }

    protected override Promise WillOpen(object?[] param)
    {
        m_ConfirmBtn.Interactable = true;
        m_Item.PlayParticle();
        m_Item.GetComponent<QOAnimator>()?.Play($"Show{m_Item.Quality}");
        m_Light.Play($"TreatureBoxBGLv{m_Item.Quality}");
        return AwaitPlayAnimation("Open");
    }

    protected override void OnClick(Button button)
    {
        if (button != m_ConfirmBtn) return;
        m_ConfirmBtn.Interactable = false;
        App.EventManager.Fire("GetUI:Taken");
        m_QoAnimator!.Play("Give");
        var flies = m_GainRes ?? m_Shown;
        if (flies == null) DoClose();
        else
        {
            m_QoAnimator.Play("Clear", GetTreatureUI.DarkLayer);
            m_Item.FlyOut(Id(flies), flies.count, DoClose);
        }
    }

    static void DoClose() => App.GameUIManager.PopPage(UiNameDefine.Main.GetUI);

    protected override Promise WillClose(object?[] param)
    {
        if (m_GetData?.scene == "store") App.EventManager.Fire("ShopUI:BuyAnimationOver");
        m_GetData = null;
        return AwaitPlayAnimation("Close");
    }

    static int Id(Gain gain) => int.Parse(gain.id, CultureInfo.InvariantCulture);
}
