using static DressModel;

/// <summary>The player as he is dressed now, wearing one thing more, seen from near by where that thing is. His own outfit stays as it is.</summary>
public sealed class DressMirror : Component
{
    const string Pictures = Assets.Root + "Textures/Common/mirror_";

    /// <summary>In units of the figure, which is 640 high and stands at 0: what is in the middle of the glass, and how much of it is seen.</summary>
    readonly record struct Sight(float X, float Y, float Height);

    static readonly Sight s_whole = new(-20, 340, 760), s_head = new(0, 508, 350);

    public Image m_Glass = null!, m_Frame = null!;
    public PlayerDressUpComp m_Figure = null!;

    /// <summary>What is seen of him.</summary>
    public UiRect m_Window = null!;
    public SceneObject m_Lock = null!;

    /// <summary>The one in the glass.</summary>
    public MainScenePlayerView? Reflected { get; private set; }

    static Sight SightOf(ClothPartType type) => type switch
    {
        ClothPartType.Set => s_whole,
        ClothPartType.Hat => new(0, 525, 390),
        ClothPartType.Tops => new(0, 415, 520),
        ClothPartType.Bottoms => new(0, 135, 340),
        ClothPartType.Shoes => new(0, 80, 380),
        ClothPartType.BackDec => new(85, 470, 480),
        ClothPartType.WaistDec => new(0, 230, 340),
        ClothPartType.Weapon => new(-180, 460, 480),
        _ => s_head,
    };

    public void Show(ClothPartCellData item)
    {
        string rarity = (item.Conf.rarity + 1).ToString(System.Globalization.CultureInfo.InvariantCulture);
        m_Glass.SetPicture($"{Pictures}{rarity}.png");
        m_Frame.SetPicture($"{Pictures}frame_{rarity}.png");
        m_Lock.SetActive(item.clothInfo == null);
        Reflected?.Recycle();
        Reflected = new(m_Figure, DressedIn(item));
        Reflected.Idle();
        LookAt(SightOf(item.clothPartConf?.type ?? ClothPartType.Set));
    }

    /// <summary>One piece is seen with all that he wears, also when that is an outfit, which he would have to take off for it.</summary>
    static PlayerDressUpData DressedIn(ClothPartCellData item)
    {
        var worn = App.ModelManager.GetModel<DressModel>().OriginDressData;
        if (item.clothSetConf != null)
        {
            var whole = worn.Clone();
            whole.PutOnClothSet(item.ServerId);
            return whole;
        }
        var dress = new PlayerDressUpData();
        dress.PutOnClothParts(worn.PartSids);
        if (!worn.PartSids.Contains(item.ServerId)) dress.PutOnClothPart(item.ServerId);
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
