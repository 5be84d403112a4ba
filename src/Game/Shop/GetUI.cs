using System.Globalization;
using Kx;

/// <summary>
/// The page that shows a piece of clothing and lets it fly to the lobby. If the player has it already, the coins for it fly instead.
/// </summary>
public sealed class GetUI : BaseUI
{
    public GetItem m_Item = null!;
    public QOButton m_ConfirmBtn = null!;

    /// <summary>The light behind the clothing, in the colour of its quality.</summary>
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
        m_Item.Books = m_GainRes != null && GameEnum.IsEquipExpItem(Id(m_GainRes)) ? m_GainRes : null;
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
        bool isMoney = m_GainRes != null && FlyTargets.Rains(Id(m_GainRes));
        var flies = isMoney ? m_GainRes : m_Shown ?? m_GainRes;
        if (flies == null)
        {
            DoClose();
            return;
        }
        m_QoAnimator.Play("Clear", GetTreatureUI.DarkLayer);
        // Manuals or plans that came with the clothing fly to a place of their own, at the same time.
        if (m_GainRes != null && flies != m_GainRes) App.GameUIManager.FlyItem(Id(m_GainRes), m_Item.m_ExpIcon?.Rect ?? m_Item.Rect, m_GainRes.count, null, GameUIFlyParams.Pay);
        m_Item.FlyOut(Id(flies), flies.count, DoClose);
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
