using QoCore.Dc;

public partial class DressModel
{
    /// <summary>The analytics id of the current visit to the wardrobe.</summary>
    public string DcOperationId { get; private set; } = "";

    public void SendEntryClickDCData()
    {
        DcOperationId = App.GameFuncUtils.GetSessionId();
        App.DCModel.CreateAndSend<DressEntryClickDCData>();
    }

    public void SendClickClothPartDCData()
    {
        if (SelectClothPartData is { clothInfo: null }) App.DCModel.CreateAndSend<DressClickLockedDCData>();
    }

    public void SendSaveChooseDCData() => App.DCModel.CreateAndSend<DressSaveDCData>();
}
