using static DressModel;

/// <summary>The player as he is dressed now, wearing one thing more, seen from near by where that thing is. His own outfit stays as it is.</summary>
public sealed class DressMirror : Component
{
    const string Pictures = Assets.Root + "Textures/Common/mirror_";

    /// <summary>In units of the figure, which is 640 high and stands at 0: what is in the middle of the glass, how much of it is seen, and how he stands.</summary>
    readonly record struct Sight(float X, float Y, float Height, string Pose = "idle");

    static readonly Sight s_whole = new(-20, 340, 760), s_head = new(0, 508, 350, "show_head");

    public Image m_Glass = null!, m_Frame = null!;
    public PlayerDressUpComp m_Figure = null!;

    /// <summary>What is seen of him.</summary>
    public UiRect m_Window = null!;
    public SceneObject m_Lock = null!;

    /// <summary>The one in the glass.</summary>
    public MainScenePlayerView? Reflected { get; private set; }

    static Sight SightOf(TblClothPart? part) => part?.type switch
    {
        null => s_whole,
        ClothPartType.Hair when part.slots.Contains("braid") => new(14, 470, 440, "show_head"),
        ClothPartType.Hat => new(0, 525, 390, "show_head"),
        ClothPartType.Tops => new(-54, 420, 560),
        ClothPartType.Bottoms or ClothPartType.Shoes => new(0, 150, 415, "show_waist"),
        ClothPartType.BackDec => new(102, 465, 510, "show_back"),
        ClothPartType.WaistDec when part.slots.Contains("tail") => new(75, 245, 370, "show_waist"),
        ClothPartType.WaistDec => new(0, 240, 300, "show_waist"),
        ClothPartType.Weapon => new(-92, 475, 506, "show_gun"),
        _ => s_head,
    };

    /// <summary>Null shows him as he is.</summary>
    public void Show(ClothPartCellData? item)
    {
        string rarity = ((item?.Conf.rarity ?? 0) + 1).ToString(System.Globalization.CultureInfo.InvariantCulture);
        m_Glass.SetPicture($"{Pictures}{rarity}.png");
        m_Frame.SetPicture($"{Pictures}frame_{rarity}.png");
        m_Lock.SetActive(item is { clothInfo: null });
        Reflected?.Recycle();
        var player = m_Figure.SkeletonAnimation.Player;
        player.ClearTracks();   // he takes the new stance at once
        var sight = SightOf(item?.clothPartConf);
        Reflected = new(m_Figure, DressedIn(item)) { Rest = sight.Pose };
        Reflected.Idle();
        player.Advance(0);
        LookAt(sight);
    }

    /// <summary>What would hide it.</summary>
    static ClothPartType CoverOf(ClothPartType type) => type switch
    {
        ClothPartType.Hair => ClothPartType.Hat,
        ClothPartType.Face or ClothPartType.Skin => ClothPartType.Mask,
        _ => ClothPartType.None,
    };

    /// <summary>One piece is seen with all else that he wears, also when that is an outfit, which he would have to take off for it.</summary>
    static PlayerDressUpData DressedIn(ClothPartCellData? item)
    {
        var worn = App.ModelManager.GetModel<DressModel>().OriginDressData;
        if (item?.clothPartConf == null)
        {
            var whole = worn.Clone();
            if (item != null) whole.PutOnClothSet(item.ServerId);
            return whole;
        }
        var dress = new PlayerDressUpData();
        dress.PutOnClothParts(worn.PartSids);
        if (!worn.PartSids.Contains(item.ServerId)) dress.PutOnClothPart(item.ServerId);
        dress.TakeOffClothPart(dress.GetClothPart((int)CoverOf(item.clothPartConf.type)));
        return dress;
    }

    void LookAt(Sight sight)
    {
        float zoom = m_Window.Height / sight.Height;
        m_Figure.Transform.LocalScale = Vector3.One * (zoom / m_Figure.SkeletonAnimation.UnitSize);
        m_Figure.Transform.LocalPosition = new(-sight.X * zoom, -sight.Y * zoom, 0);
    }

    protected override void OnDestroy() => Reflected?.Recycle();
}
