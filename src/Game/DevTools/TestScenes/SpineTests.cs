using System.Globalization;
using Component = Engine.Component;

/// <summary>A figure that wears many clothes at once. Their pictures can be changed one by one.</summary>
public sealed class SpinePressureTest : ClothTest
{
    static readonly string[] s_clothes =
    [
        "skin/stocking", "skin/loose", "skin/overcoat", "skin/overcoat_longgown", "skin/tattoo", "skin/tights",
        "overcoat_cloak", "overcoat_longuette", "overcoat_skirt", "tight_skirt", "gun/pistol",
    ];

    protected override void PutOn()
    {
        foreach (string name in s_clothes)
            if (Data.FindSkin(name) is { } skin) equipsSkin.Merge(skin);
    }
}

/// <summary>Shows as many figures as the slider says, to find out how many this machine can draw.</summary>
public sealed class SpinePressureTestSlider : Component
{
    public Label m_TextCount = null!;
    public SceneObject m_SpineObj = null!;
    public Transform m_SpineObjParent = null!;

    /// <summary>The number of figures, including the one that is copied.</summary>
    public int m_Count = 1;
    Slider m_Slider = null!;

    protected override void Start()
    {
        OnBtn60Fps();
        m_Slider = GetComponent<Slider>()!;
    }

    static string NameOf(int figure) => "SpineObj_" + figure.ToString(CultureInfo.InvariantCulture);

    protected override void Update()
    {
        m_TextCount.Text = m_Count.ToString(CultureInfo.InvariantCulture);
        while (m_Slider.Value > m_Count)
        {
            var copy = SceneObject.Instantiate(m_SpineObj, m_SpineObjParent);
            copy.Transform.Position = new(2.8f, 5.3f - 0.05f * m_Count, 0);
            copy.Name = NameOf(++m_Count);
        }
        for (; m_Slider.Value < m_Count && m_Count > 1; m_Count--)
            if (m_SpineObjParent.Find(NameOf(m_Count)) is { } last) SceneObject.Destroy(last.Object);
    }

    public void OnBtn30Fps() => Time.TargetFrameRate = 30;

    public void OnBtn60Fps() => Time.TargetFrameRate = 60;
}

public sealed class SpineTest : Component
{
    public SkeletonRenderer? m_Skeleton;

    public void NextAnim() { }
}
