// Models that others ask for already; each gets a file of its own with its subject.
public class BrawlModel : BaseModel
{
    public override void InitData() { }
    public override void InfoChange(object?[] obj) { }
}
