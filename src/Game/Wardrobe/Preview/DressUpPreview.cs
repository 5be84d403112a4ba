using System.Globalization;

/// <summary>An avatar in a scene in which developers look at clothes. Changes in the scene's file show at once.</summary>
public abstract class DressUpPreview : Component
{
    [Serializable]
    public sealed class ChooseClothPart
    {
        public ClothPartType type;
        public string sid = "";
    }

    const int HighestLevel = 40;

    /// <summary>The names and ids of all guns.</summary>
    protected static readonly List<(string Name, string Id)> m_WeaponValues = [];

    public SkeletonRenderer m_SkeletonAnimator = null!;
    public List<ChooseClothPart> m_Parts = [];
    public string m_AnimationName = "", m_WeaponSid = "";
    public int m_WeaponLv = 1;

    protected PlayerDressUpComp m_DressUpComp = null!;
    protected PlayerDressUpData? m_DressUpData;
    protected PlayerAnimationData m_AnimationData = null!;
    string m_Shown = "";

    public SkeletonRenderer SkeletonAnimator => m_SkeletonAnimator;

    string Chosen => $"{m_AnimationName} {m_WeaponSid} {m_WeaponLv} {string.Join(' ', m_Parts.Select(part => part.sid))}";

    public void SetUp()
    {
        if (m_WeaponValues.Count == 0)
            m_WeaponValues.AddRange(App.GameConfigManager.GetConfigObjList<TblWeaponData>()
                .Select(gun => (App.LocalizeManager.GetText(gun.name), gun.serverId)));
        m_DressUpComp = GetComponent<PlayerDressUpComp>()!;
        m_DressUpData = new();
        m_AnimationData = new(m_SkeletonAnimator);
    }

    public abstract void Preview();

    public abstract void Random();

    protected void DrawGun()
    {
        m_WeaponSid = m_WeaponValues[Chance.Range(0, m_WeaponValues.Count)].Id;
        m_WeaponLv = Chance.Range(1, HighestLevel + 1);
    }

    /// <summary>Lists the worn parts in the order in which they were put on.</summary>
    protected void ListParts() => m_Parts = m_DressUpData!.PartSids.ConvertAll(id => new ChooseClothPart
    {
        type = App.GameConfigManager.GetConfigValue<TblClothPart>(id)!.type, sid = id.ToString(CultureInfo.InvariantCulture),
    });

    protected void Show()
    {
        m_DressUpData!.SetWeaponSkinType(m_AnimationName.Contains("side_", StringComparison.Ordinal) ? PlayerDressUpData.GunSkinType.Side
            : PlayerDressUpData.GunSkinType.Front);
        m_DressUpComp.SetDress(m_DressUpData);
        var player = m_SkeletonAnimator.Player;
        if (m_AnimationName.Length > 0 && player.Current(0)?.Animation != m_AnimationName) player.Play(0, m_AnimationName, loop: true);
        m_Shown = Chosen;
    }

    protected override void Update()
    {
        if (m_DressUpData != null && Chosen != m_Shown) Preview();
    }
}

/// <summary>An avatar in the parts that the scene's file lists, or in one random part of each type.</summary>
public sealed class PlayerDressUpPreviewComp : DressUpPreview
{
    public PlayerDressUpPreviewComp() => m_Parts =
    [
        new() { type = ClothPartType.Skin, sid = "2801001" }, new() { type = ClothPartType.Hair, sid = "2821001" }, new()
        {
            type = ClothPartType.Face, sid = "2804001",
        },
        new() { type = ClothPartType.Tops, sid = "2811001" }, new() { type = ClothPartType.Bottoms, sid = "2812001" }, new()
        {
            type = ClothPartType.Shoes, sid = "2813001",
        },
    ];

    public override void Preview()
    {
        foreach (var part in m_Parts) m_DressUpData!.PutOnClothPart(int.Parse(part.sid, CultureInfo.InvariantCulture));
        Show();
    }

    public override void Random()
    {
        Object.SetActive(true);
        SetUp();
        DrawGun();
        m_DressUpData = PlayerDressUpData.Random();
        ListParts();
        Preview();
    }
}

/// <summary>An avatar that wears what a machine player would wear against a player of level <see cref="m_UserLevel"/>.</summary>
public sealed class AiDressUpPreviewComp : DressUpPreview
{
    public int m_UserLevel = 1;

    readonly ServerFightAiInfo m_AiInfo = new();

    public override void Preview()
    {
        m_AiInfo.weaponId = int.TryParse(m_WeaponSid, CultureInfo.InvariantCulture, out int gun) ? gun : 0;
        m_AiInfo.weaponLv = m_WeaponLv;
        if (TblUserLevel.FromUserLevel(App.GameConfigManager, m_UserLevel) is not { } level) return;
        m_DressUpData = FightAIInfo.GetClothPartsFromAiInfo(m_AiInfo, level, null);
        ListParts();
        Show();
    }

    public override void Random()
    {
        SetUp();
        DrawGun();
        Preview();
    }
}
