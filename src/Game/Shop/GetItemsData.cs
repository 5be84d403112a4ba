/// <summary>What a reward page shows, and where it came from.</summary>
public class GetItemsData : HashObject
{
    /// <summary>-1 is no box.</summary>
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
