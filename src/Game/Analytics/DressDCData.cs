namespace QoCore.Dc;

/// <summary>Base of events during one visit to the wardrobe.</summary>
public abstract class DressDCData(string scene, string subScene, string action) : EventDCData(UserEventAcType, scene, subScene, action)
{
    protected static DressModel Model => App.ModelManager.GetModel<DressModel>();

    protected override void Fill() => Add("dress_opid", Model.DcOperationId);
}

public class DressEntryClickDCData() : DressDCData("main_main", "mainui_bottom_btn2", "click_mainui_bottom_btn2");

/// <summary>Sent when the player selects a piece of clothing without owning it.</summary>
public class DressClickLockedDCData() : DressDCData("dressup", "dressup_main", "click_locked_dress")
{
    protected override void Fill()
    {
        base.Fill();
        Add("locked_dress_id", Model.SelectClothPartData!.ServerId);
    }
}

public class DressSaveDCData() : DressDCData("dressup", "dressup_main", "dressup_save")
{
    protected override void Fill()
    {
        base.Fill();
        Add("dress_list", string.Join('_', Model.OriginDressData.PartSids));
    }
}
