/// <summary>The gains that a reward page shows, and where they came from.</summary>
public class GetItemsData : HashObject
{
    /// <summary>The box that held the gains; -1 if there was none.</summary>
    public int boxSid = -1;
    public List<Gain> gains = [];
    public string scene = "", subScene = "", action = "", operationId = "";

    public override void Recycle()
    {
        base.Recycle();
        boxSid = -1;
        gains = [];
        scene = subScene = action = operationId = "";
    }
}
