using EngineTests;
using Xunit;

/// <summary>Uses the game's own tables. Rules that no table has yet are set in the test's copy.</summary>
public sealed class DressStateTests : IDisposable
{
    const int Top = 2811001, OtherTop = 2811002, Hat = 2809001, Hood = 2809004, Gun = 2819021, Set = 1800001, Back = 2815001;

    readonly GameRun _run = new();
    readonly PlayerDressUpData _dress = new();

    public DressStateTests() => App.GameConfigManager.Tables = ConfigTables.FromFolder(Path.Combine(Figures.Content, "Config"));

    public void Dispose() => _run.Dispose();

    static TblClothBasic Basic(int subType) => App.GameConfigManager.GetConfigValue<TblClothBasic>(subType)!;

    [Fact]
    public void OnePartOfAKindInTheOrderOfPuttingOn()
    {
        _dress.PutOnClothParts([Top, Hat, OtherTop, 1]);
        Assert.Equal([Hat, OtherTop], _dress.PartSids);
        Assert.Equal((OtherTop, -1), (_dress.GetClothPart((int)ClothPartType.Tops), _dress.GetClothPart((int)ClothPartType.Mask)));
        _dress.PutOnClothPart(Hat);
        Assert.Equal([OtherTop, Hat], _dress.PartSids);
        _dress.TakeOffClothPart(Top); // takes off whatever top is worn
        Assert.Equal(-1, _dress.GetClothPart((int)ClothPartType.Tops));
    }

    [Fact]
    public void ASetIsWornWholeOrNotAtAll()
    {
        _dress.PutOnClothPart(2821001);
        _dress.PutOnClothSet(Set);
        Assert.Equal((Set, 6), (_dress.SetId, _dress.PartSids.Count));
        var copy = _dress.Clone();
        _dress.CheckPutOnInitParts();
        Assert.Equal(6, _dress.PartSids.Count);

        _dress.PutOnClothPart(OtherTop);
        Assert.Equal(-1, _dress.SetId);
        Assert.Equal([2821001, OtherTop], _dress.PartSids);
        Assert.Equal((Set, 6), (copy.SetId, copy.PartSids.Count));

        copy.PutOnClothPart(Hood); // a hat of another kind than the outfit's
        Assert.Equal((-1, 2), (copy.SetId, copy.PartSids.Count));
        copy.PutOnClothSet(Set);

        Basic(1001).emptyParts = ["", "1501"]; // masks now hide what is on the back
        copy.PutOnClothPart(2810001);
        Assert.Equal((-1, 2), (copy.SetId, copy.PartSids.Count));
        copy.PutOnClothSet(Set);
        copy.PutOnClothSet(1);
        Assert.Equal((-1, false), (copy.SetId, copy.PartSids.Contains(Back)));
    }

    [Fact]
    public void UncoveredTypesComeFromTheFirstOutfit()
    {
        _dress.PutOnClothPart(OtherTop);
        _dress.CheckPutOnInitParts();
        Assert.Equal([OtherTop, 2801001, 2804001, 2821001, 2812005, 2813005], _dress.PartSids);
    }

    [Fact]
    public void TheGunsSkinHasItsFoldersName()
    {
        _dress.SetWeaponSkinType(PlayerDressUpData.GunSkinType.Front);
        Assert.Equal((-1, ""), (_dress.WeaponSid, _dress.WeaponSideSkin));
        _dress.PutOnClothPart(Gun);
        _dress.SetWeaponSkinType(PlayerDressUpData.GunSkinType.Side);
        Assert.Equal((1002001, "gun/pistol_side"), (_dress.WeaponSid, _dress.WeaponSideSkin));
    }

    [Fact]
    public void ARandomOutfitCoversEveryType()
    {
        var random = PlayerDressUpData.Random();
        Assert.Same(random, PlayerDressUpData.LastPlayerDressUpData);
        Assert.Equal(App.GameConfigManager.GetConfigObjList<TblClothPart>().Select(p => p.type).Distinct().Count(), random.Parts.Count);
    }
}
