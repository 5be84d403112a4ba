using Xunit;

public class HelperTests
{
    enum Named { [EnumStringValue("Home.Task")] kTask, [EnumStringValue("")] kEmpty, kPlain }

    [Fact]
    public void EnumMembersHaveTexts() =>
        Assert.Equal(["Home.Task", "", null, null],
            new[] { Named.kTask, Named.kEmpty, Named.kPlain, (Named)9 }.Select(n => PropertyUtil.GetEnumStringValue(n)));

    enum Shuffled { kLast = 9, kFirst = 1 }

    [Fact]
    public void EnumMembersComeAsTheyAreDeclared() => Assert.Equal([Shuffled.kLast, Shuffled.kFirst], EnumUtil.GetValues<Shuffled>());

    [Fact]
    public void APropertyOfNothingIsEmpty() =>
        Assert.Equal(("3", ""), (PropertyUtil.GetObjectPropertyValue("abc", "Length"), PropertyUtil.GetObjectPropertyValue<string?>(null, "Length")));

    [Fact]
    public void NumbersFromLooseJson()
    {
        var map = (JsonMap)QOJson.Decode("""{"half":2.5, "more":3.5, "text":"12", "yes":true, "rate":0.5}""")!;
        DictUtil.CopyObject(out int half, map, "half");
        DictUtil.CopyObject(out int more, map, "more");
        DictUtil.CopyObject(out long text, map, "text");
        DictUtil.CopyObject(out float rate, map, "rate");
        DictUtil.CopyObject(out int missing, map, "missing", 7);
        Assert.Equal((2, 4, 12L, 0.5f, 7), (half, more, text, rate, missing));
    }

    [Fact]
    public void FixedNumbersAreCut()
    {
        Assert.Equal((1.234f, 2), (FixedNumber.Create(1.2345f).Value, FixedNumber.Create(1.2345f).Ceil()));
        Assert.Equal((-0.001f, 0, -1),
            (FixedNumber.Create(-0.0005f).Value, FixedNumber.Create(-0.0005f).Ceil(), FixedNumber.Create(-0.0005f).Floor()));
        Assert.Equal(2, FixedNumber.Create(2.0004f).Value);
    }

    [Fact]
    public void CountsAndTexts()
    {
        var counts = new CountMap<string>();
        counts.Add("a", 1); counts.Add("b", 2); counts.Sub("a", 5);
        Assert.True(counts.NextValidKey(out string key) && key == "b");
        Assert.Equal((0, 0, 2), (counts.Count("a"), counts.Sub("c", 1), counts.RawMap.Count));
        Assert.Equal([true, false, false, false], new[] { "007", "", "12a", "-3" }.Select(StringUtil.IsInt));
        Assert.Equal("a {\"1\":2} null true ", LogUtil.ParamsFormat("a", new Dictionary<int, int> { [1] = 2 }, null, true));
        Assert.Equal("[CountMap`1[[" , LogUtil.ParamsFormat(counts, "x")[..13]);
    }
}
