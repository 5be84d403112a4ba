/// <summary>A JSON object that was read or will be written. It keeps the order of its keys.</summary>
public class JsonMap : OrderedDictionary<string, object?>
{
}
