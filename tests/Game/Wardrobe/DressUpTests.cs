using Engine;
using EngineTests;
using Xunit;

/// <summary>Tests which pictures the dressed avatar shows.</summary>
public sealed class DressUpTests : IDisposable
{
    readonly GameRun _run = new();
    readonly Dresser _avatar;

    /// <summary>Takes the pictures of a piece of clothing from its folder instead of a bundle.</summary>
    sealed class Dresser : PlayerDressUpComp
    {
        protected override SpriteAtlas? LoadAtlas(TblClothPart part)
        {
            string folder = $"parts/{part.serverId}";
            return new(Figures.PicturesIn($"Character/{folder}").ToDictionary(name => name, name => Figures.Box($"{folder}/{name}")));
        }
    }

    public DressUpTests()
    {
        App.GameConfigManager.Tables = ConfigTables.FromFolder(Path.Combine(Figures.Content, "Config"));
        var figure = new SceneObject("figure").AddComponent<SkeletonRenderer>();
        figure.Data = Figures.Avatar(path => path.StartsWith("body/", StringComparison.Ordinal) ? Figures.Box(path) : null);
        _avatar = figure.Object.AddComponent<Dresser>();
        _avatar.m_SkeletonAnimation = figure;
    }

    public void Dispose() => _run.Dispose();

    static PlayerDressUpData Wear(params int[] parts)
    {
        var dress = new PlayerDressUpData();
        dress.PutOnClothParts([.. parts]);
        dress.SetWeaponSkinType(PlayerDressUpData.GunSkinType.Front);
        return dress;
    }

    /// <summary>Returns the file of the picture that a slot shows.</summary>
    string Shown(string slot) => _avatar.SkeletonAnimation.Player.Skin!.Entries.FirstOrDefault(e => e.Name == slot).Attachment?.Sprite?.Name ?? "";

    [Fact]
    public void ClothesGunAndBodyShowTheirOwnPictures()
    {
        var dress = Wear(2801002, 2804003, 2811001, 2813001, 2821001, 2819021);
        _avatar.SetDress(dress);
        Assert.Equal(("parts/2811001/top", "parts/2819021/gun"), (Shown("top"), Shown("gun")));
        Assert.Equal(("body/2nacked/head", "body/face_3/eyes"), (Shown("head"), Shown("eyes")));
        Assert.Equal("", Shown("arm_l")); // the sleeves hide the arm
        dress.PutOnClothPart(2811002);
        Assert.Equal("parts/2811001/top", Shown("top"));
        _avatar.SetDress(dress);
        Assert.Equal(("parts/2811002/top", "body/2nacked/arm_l"), (Shown("top"), Shown("arm_l")));
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void WhatAnotherPartHidesGivesWayToTheBasicPart()
    {
        TblClothBasic Basic(int id) => App.GameConfigManager.GetConfigValue<TblClothBasic>(id)!;
        Basic(901).emptyParts = ["2101"]; // hats hide hair
        _avatar.SetDress(Wear(2821004, 2809001));
        Assert.Equal("", Shown("hair_back")); // the hat hides the chosen hair
        Basic(2101).emptyParts = ["901"]; // hair now hides hats, too, so the part that was put on last shows
        _avatar.SetDress(Wear(2809001, 2821004));
        Assert.Equal(("", "parts/2821004/hair_back"), (Shown("hat"), Shown("hair_back")));
    }

    [Fact]
    public void DevelopersPreviewFollowsWhatTheyChoose()
    {
        var preview = _avatar.Object.AddComponent<PlayerDressUpPreviewComp>();
        preview.m_SkeletonAnimator = _avatar.SkeletonAnimation;
        preview.m_AnimationName = "final/idle/side_1";
        preview.Random();
        Assert.Equal(PlayerDressUpData.LastPlayerDressUpData.PartSids.Select(id => id.ToString()), preview.m_Parts.Select(part => part.sid));
        Assert.EndsWith("_side", PlayerDressUpData.LastPlayerDressUpData.WeaponSideSkin, StringComparison.Ordinal);
        preview.m_Parts = [new() { type = ClothPartType.Tops, sid = "2811002" }];
        _run.Host.Step();
        Assert.Equal("parts/2811002/top", Shown("top"));
    }

    [Fact]
    public void FadesReachEveryMaterialThroughOneBlock()
    {
        _avatar.SetDress(Wear(2801001, 2811001));
        _avatar.SetAlpha(0.5f);
        _avatar.SetOverlay(1);
        var material = Assert.Single(_avatar.SkeletonAnimation.Materials);
        var block = _avatar.GetMaterialPropertyBlocks(material.Name, 0);
        Assert.Equal((0.5f, 1), (block.GetFloat("_Alpha"), block.GetFloat("_OverlayColor")));
        _avatar.ClearMaterialPropertyBlocks();
        Assert.NotSame(block, _avatar.GetMaterialPropertyBlocks(material.Name, 0));
    }
}
