// The left hand. It holds long guns, and it loads all guns. Guns whose pictures have no left arm borrow that of the shotgun.
public sealed partial class GunPicture
{
    const int ArmLook = 2819031;

    /// <summary>Where a borrowed left arm rests: below the picture, measured from the place where its fist holds the barrel.</summary>
    static readonly Vector2 s_away = new(-60, -560);

    /// <summary>How far the left hand is from where it rests.</summary>
    public Vector2 Hand;

    /// <summary>
    /// 1 while the left hand holds the next round, 0 while it is empty, and between 0 and 1 while one movement blends into another.
    /// </summary>
    public float Held;

    Image? m_Hand;
    Sprite? m_OpenHand, m_LoadingHand;
    Vector2 m_HandHome;

    void TakeHand(GunPoints.Gun gun)
    {
        m_Hand = m_Layers.Find(layer => layer.Object.Name == "fore");
        if (m_Hand == null)
        {
            Add(ArmLook, "fore", new());
            m_Hand = m_Layers[^1];
            m_HandHome = s_points!.Middle + s_away;
        }
        else m_HandHome = m_Hand.Rect.AnchoredPosition;
        string loading = $"{Folder}loading_{s_points!.IdOf(gun)}.png";
        m_OpenHand = m_Hand.Sprite;
        m_LoadingHand = App.GameResManager.HasRes(loading) ? App.GameResManager.GetRes<Sprite>(loading) : m_OpenHand;
        (Hand, Held, Open) = (default, 0, 0);
    }

    /// <summary>Moves the left hand. A hand that pumps has already moved with the pump, so only <see cref="Hand"/> is added.</summary>
    void MoveHand()
    {
        if (m_Hand == null) return;
        bool pumps = m_Parts.Exists(part => part.Image == m_Hand);
        m_Hand.Rect.AnchoredPosition = (pumps ? m_Hand.Rect.AnchoredPosition : m_HandHome) + Hand;
        m_Hand.Sprite = Held > 0.5f ? m_LoadingHand : m_OpenHand;
    }
}
