namespace QoCore.Dc;

/// <summary>Sent when a guide or one of its steps begins or ends.</summary>
public class UserGuideDCData() : EventDCData("user_guide")
{
    public string guide_step = "", guide_type = "", keyword_index = "0", id = "0";

    public void SetData(string guide_step, bool start) => (this.guide_step, guide_type) = (guide_step, start ? "start" : "end");

    public override void Clear() => (guide_step, guide_type, keyword_index, id) = ("", "", "0", "0");

    protected override void Fill()
    {
        Add("guide_step", guide_step);
        Add("guide_type", guide_type);
        Add("keyword_index", keyword_index);
        Add("id", id);
    }
}
