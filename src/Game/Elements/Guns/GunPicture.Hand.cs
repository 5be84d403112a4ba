// The left hand: it holds the long guns, and it loads all of them. Short guns borrow the shotgun's.
public sealed partial class GunPicture
{
    const int ArmLook = 2819031;

    /// <summary>From where a borrowed arm is out of the picture to where its fist is at the barrel's middle.</summary>
    static readonly Vector2 s_away = new(-60, -560);

    /// <summary>In the fist.</summary>
    static readonly Vector2 s_fist = new(136, 112 + 40);

    /// <summary>How far the hand is from where it rests.</summary>
    public Vector2 Hand;

    /// <summary>1 while it holds the next round.</summary>
    public float Held;

    Image? m_Hand, m_Round;
    Vector2 m_HandHome;

    void AddRound(GunPoints.Gun gun)
    {
        m_Round = new SceneObject("round", Rect, ui: true).AddComponent<Image>();
        m_Round.PointerTarget = false;
        m_Round.Sprite = App.GameResManager.HasRes(RoundOf(gun)) ? App.GameResManager.GetRes<Sprite>(RoundOf(gun)) : null;
        m_Round.Rect.SizeDelta = new(120, 120);
        m_Round.Rect.LocalEuler = new(0, 0, -28);
        m_Layers.Add(m_Round);
    }

    static string RoundOf(GunPoints.Gun gun) => $"{Folder}round_{1000001 + gun.looks[0] / 10 % 10 * 1000}.png";

    void TakeHand(GunPoints.Gun gun)
    {
        m_Hand = m_Layers.Find(layer => layer.Object.Name == "fore");
        if (m_Hand == null)
        {
            AddRound(gun);
            Add(ArmLook, "fore", new());
            m_Hand = m_Layers[^1];
            m_HandHome = s_points!.Middle + s_away;
        }
        else m_HandHome = m_Hand.Rect.AnchoredPosition;
        (Hand, Held, Open) = (default, 0, 0);
    }

    /// <summary>A hand that pumps has been moved by that already.</summary>
    void MoveHand()
    {
        if (m_Hand == null || m_Round == null) return;
        bool pumps = m_Parts.Exists(part => part.Image == m_Hand);
        m_Hand.Rect.AnchoredPosition = (pumps ? m_Hand.Rect.AnchoredPosition : m_HandHome) + Hand;
        var middle = m_Hand.Rect.AnchoredPosition + (new Vector2(0.5f) - m_Hand.Rect.Pivot) * m_Hand.Rect.SizeDelta;
        m_Round.Rect.AnchoredPosition = middle + s_fist;
        m_Round.Object.SetActive(Held > 0 && m_Round.Sprite != null);
    }
}
