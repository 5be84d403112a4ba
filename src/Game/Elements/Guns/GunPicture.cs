/// <summary>
/// The picture of the gun in the player's hands, made of layers. An animator moves its parts through <see cref="Travel"/>, <see cref="Magazine"/>,
/// <see cref="Turn"/> and <see cref="Open"/>. A gun ignores those for which it has no part, so one controller serves all guns. The hands are in
/// GunPicture.Hand.cs and GunPicture.BoltHand.cs, the glow in GunPicture.Glow.cs.
/// </summary>
public sealed partial class GunPicture : Component
{
    const string Folder = Assets.Root + "Textures/Weapon/First/";

    /// <summary>How far slide, pump, bolt or hammer has gone back. A shot moves them to 1, a hand can pull them further.</summary>
    public float Travel;

    /// <summary>How far the magazine has moved out of the gun, as a multiple of the `move` of its part.</summary>
    public float Magazine;

    /// <summary>How far the cylinder, or the wheel of the submachine gun, has turned. 1 is the way from one shot to the next.</summary>
    public float Turn;

    /// <summary>How far the cylinder has swung out. 0 is shut, 1 is open.</summary>
    public float Open;

    /// <summary>How many rounds are missing in the cylinder. This is seen while it is swung out.</summary>
    [NonSerialized] public int Missing;

    static GunPoints? s_points;

    readonly List<Image> m_Layers = [];
    readonly List<GunPart> m_Parts = [];
    CanvasGroup? m_Group;
    Material? m_Material;

    /// <summary>
    /// The muzzle of the shown gun, as returned by <see cref="GunPoints.Place"/>. <see cref="Shell"/> is where empty cases fly out, <see
    /// cref="Text"/> where the shot's word appears.
    /// </summary>
    public Vector2 Muzzle { get; private set; }
    public Vector2 Shell { get; private set; }
    public Vector2 Text { get; private set; }

    CanvasGroup Group
    {
        get
        {
            if (m_Group != null) return m_Group;
            m_Group = Object.GetOrAddComponent<CanvasGroup>();
            m_Group.AsWhole = true;
            return m_Group;
        }
    }

    /// <summary>Makes the gun's layers look like a hologram. They use it only while <see cref="HoloPercent"/> is above 0.</summary>
    public Material Material => m_Material ??= new Material(Shader.Find("Shaders/GunSprite.shader") ?? Shader.Plain);

    public float Alpha { get => Group.Alpha; set => Group.Alpha = value; }

    public float HoloPercent { get => Material.GetFloat("_Percent"); set => Material.Set("_Percent", value); }

    public void Load(int look)
    {
        s_points ??= GunPoints.Read(App.GameResManager.GetRes<TextAsset>(Folder + "points.json")?.Text ?? "{}");
        foreach (var layer in m_Layers) SceneObject.Destroy(layer.Object);
        m_Layers.Clear();
        m_Parts.Clear();
        if (s_points.Of(look) is not { } gun)
        {
            LogUtil.Error(this, $"no picture of gun {look}");
            return;
        }
        (Muzzle, Shell, Text) = (s_points.Place(gun.muzzle), s_points.Place(gun.shell), s_points.Place(gun.text));
        foreach (string name in gun.layers) Add(look, name, gun);
        TakeHand(gun);
        TakeBoltHand(gun);
        Move();
    }

    void Add(int look, string name, GunPoints.Gun gun)
    {
        var image = new SceneObject(name, Rect, ui: true).AddComponent<Image>();
        image.PointerTarget = false;
        image.Sprite = Layer(look, name);
        image.Rect.SizeDelta = s_points!.Size;
        image.Rect.AnchoredPosition = s_points.Middle;
        m_Layers.Add(image);
        if (!gun.parts.TryGetValue(name, out var part)) return;
        image.Rect.Pivot = s_points.Share(part.pivot);
        image.Rect.AnchoredPosition = s_points.Place(part.pivot);
        m_Parts.Add(new(image, name == "magazine", part, Pictures(part.frames), Pictures(part.empty), image.Rect.AnchoredPosition));

        Sprite?[] Pictures(string[] names) => [.. names.Select(n => Layer(look, n))];
    }

    static Sprite? Layer(int look, string name) => App.GameResManager.GetRes<Sprite>($"{Folder}{look}_{name}.png");

    protected override void OnAnimated() => Move();

    void Move()
    {
        foreach (var part in m_Parts) part.Move(part.IsMagazine ? Magazine : Travel, Turn, Open, Missing);
        MoveHand();
        MoveBoltHand();
        ShowGlow();
        // Without a hologram the usual shader gives the same picture, four times as fast.
        var material = HoloPercent > 0 ? Material : null;
        foreach (var layer in m_Layers) layer.Material = material;
    }

    sealed record GunPart(Image Image, bool IsMagazine, GunPoints.Part Part, Sprite?[] Frames, Sprite?[] Empty, Vector2 Home)
    {
        public void Move(float travel, float turn, float open, int missing)
        {
            if (Part.open.Length == 2) Image.Rect.AnchoredPosition = Home + new Vector2(Part.open[0], -Part.open[1]) * open;
            if (Frames.Length > 0) Image.Sprite = Frames[(int)(turn * Frames.Length) % Frames.Length];
            if (open > 0.5f && missing > 0 && Empty.Length > 0) Image.Sprite = Empty[Math.Min(missing, Empty.Length) - 1];
            if (Part.turn != 0) Image.Rect.LocalEuler = new(0, 0, -Part.turn * turn);
            if (Part.move.Length != 2) return;
            Image.Rect.AnchoredPosition = Home + new Vector2(Part.move[0], -Part.move[1]) * travel;
            float scale = 1 + (Part.scale - 1) * travel;
            Image.Rect.LocalScale = new(scale, scale, 1);
        }
    }
}
