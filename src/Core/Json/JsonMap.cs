/// <summary>A JSON object as it was read or will be written: the order of its keys is kept.</summary>
public class JsonMap : OrderedDictionary<string, object?>
{
}
