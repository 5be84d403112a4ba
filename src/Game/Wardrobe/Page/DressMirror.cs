using static DressModel;

/// <summary>
/// The mirror in the wardrobe. It shows the avatar with one more item on, close enough to see it well. The player's real outfit stays as it is.
/// </summary>
public sealed class DressMirror : Component
{
    const string Pictures = Assets.Root + "Textures/Common/mirror_";

    /// <summary>
    /// What the mirror shows: the point in its middle, the height of the visible part, and the pose. The figure stands at 0 and is 640 units high.
    /// </summary>
    readonly record struct Sight(float X, float Y, float Height, string Pose = "idle");

    static readonly Sight s_whole = new(-20, 340, 760), s_head = new(0, 508, 350, "show_head");

    public Image m_Glass = null!, m_Frame = null!;
    public PlayerDressUpComp m_Figure = null!;

    /// <summary>The visible area of the mirror.</summary>
    public UiRect m_Window = null!;
    public SceneObject m_Lock = null!;

    /// <summary>The avatar in the mirror.</summary>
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

    /// <summary>Shows the avatar with the item on; null shows him as he is dressed now.</summary>
    public void Show(ClothPartCellData? item)
    {
        string rarity = ((item?.Conf.rarity ?? 0) + 1).ToString(System.Globalization.CultureInfo.InvariantCulture);
        m_Glass.SetPicture($"{Pictures}{rarity}.png");
        m_Frame.SetPicture($"{Pictures}frame_{rarity}.png");
        m_Lock.SetActive(item is { clothInfo: null });
        Reflected?.Recycle();
        var player = m_Figure.SkeletonAnimation.Player;
        player.ClearTracks();   // so that the avatar takes the new pose at once
        var sight = SightOf(item?.clothPartConf);
        Reflected = new(m_Figure, DressedIn(item)) { Rest = sight.Pose };
        Reflected.Idle();
        player.Advance(0);
        LookAt(sight);
    }

    /// <summary>Returns the type of clothes that would hide this one.</summary>
    static ClothPartType CoverOf(ClothPartType type) => type switch
    {
        ClothPartType.Hair => ClothPartType.Hat,
        ClothPartType.Face or ClothPartType.Skin => ClothPartType.Mask,
        _ => ClothPartType.None,
    };

    /// <summary>
    /// Returns the player's outfit with the item added. A single part is added even to a set, which the avatar would really have to take off for it.
    /// </summary>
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
