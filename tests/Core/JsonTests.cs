using System.Text.Json;
using Xunit;

public class JsonTests
{
    enum Kind { kNone, kOther = 4 }

    class Part { public string name = null!; public float rate = 0.5f; }

    class Table
    {
        public int id = -1;
        public long big;
        public float share = 1;
        public bool on = true;
        public Kind kind;
        public string? text = "default";
        public List<int> list = null!;
        public float[] array = null!;
        public Dictionary<int, int> cost = null!;
        public OrderedDictionary<string, Part?> parts = null!;
        public List<Table?> inner = null!;
        [NonSerialized] public int hidden = 7;
    }

    [Fact]
    public void WritesTheSignedForm()
    {
        var value = new JsonMap
        {
            ["text"] = "a\t\"\\é\u007f/",
            ["numbers"] = new object[] { 0, -1, 0.5, 0.1f, 1e15, 123456789012345678, 0.00001, 0.0001, Kind.kOther, -0.0 },
            ["map"] = new Dictionary<int, int> { [2001001] = 100 },
            ["none"] = null, ["yes"] = true,
        };
        Assert.Equal("""{"text":"a\t\"\\\u00e9\u007f/", "numbers":[0, -1, 0.5, 0.100000001490116, 1E+15, 1.23456789012346E+17, 1E-05, 0.0001, 4, 0], "map":{"2001001":100}, "none":null, "yes":true}""", QOJson.Encode(value));
        Assert.Equal("[1,[2,3]]", QOJson.Encode(new object[] { 1, new[] { 2, 3 } }, compact: true));
        Assert.Throws<NotSupportedException>(() => QOJson.Encode(new object[] { new Part() }));
    }

    [Fact]
    public void ReadsValuesInOrder()
    {
        var map = (JsonMap)QOJson.Decode("""{"b":1, "a":[2.0, 9007199254740993, "x\u00e9", null, false], "c":{}}""")!;
        Assert.Equal(["b", "a", "c"], map.Keys);
        Assert.Equal([2.0, 9007199254740993L, "xé", null, false], (List<object?>)map["a"]!);
        foreach (string broken in new[] { "", "{", "[1,", "{} x", "{\"a\" 1}" }) Assert.ThrowsAny<JsonException>(() => QOJson.Decode(broken));
    }

    [Fact]
    public void FillsRecordsByFieldName()
    {
        var table = JsonMapper.ToObject<Table>("""
            {"unknown":{"id":5}, "big":9007199254740993, "share":0.25, "on":0, "kind":4, "list":[3,1,2], "array":[1,0.5], "cost":{"20":1,"3":2},
             "parts":{"z":{"name":"n"},"a":null}, "inner":[null,{"id":"12","text":null}], "hidden":1, "ID":3}
            """);
        Assert.Equal((-1, 9007199254740993L, 0.25f, false, Kind.kOther, "default", 7),
            (table.id, table.big, table.share, table.on, table.kind, table.text, table.hidden));
        Assert.Equal([3, 1, 2], table.list);
        Assert.Equal([1, 0.5f], table.array);
        Assert.Equal([20, 3], table.cost.Keys);
        Assert.Equal(["z", "a"], table.parts.Keys);
        Assert.Equal(0.5f, table.parts["z"]!.rate);
        Assert.Null(table.inner[0]);
        Assert.Equal((12, null), (table.inner[1]!.id, table.inner[1]!.text));
        Assert.Null(table.inner[1]!.list);
    }

    [Fact]
    public void RecordsSurviveATree()
    {
        string text = QOJson.Encode(JsonMapper.ToTree(new Table { big = 1700000000123, cost = new() { [7] = 1 }, array = [2] }), compact: true);
        var back = JsonMapper.FromTree<Table>(QOJson.Decode(text));
        Assert.Equal((1700000000123, 1, 2f), (back.big, back.cost[7], back.array[0]));
    }

    [Theory]
    [InlineData("""{"id":"x"}"""), InlineData("""{"id":99999999999}"""), InlineData("""{"list":{}}"""), InlineData("""{"cost":{"x":1}}"""),
        InlineData("""[]"""), InlineData("""{"id":1""")]
    public void RefusesWhatDoesNotFit(string text) => Assert.ThrowsAny<JsonException>(() => JsonMapper.ToObject<Table>(text));
}
