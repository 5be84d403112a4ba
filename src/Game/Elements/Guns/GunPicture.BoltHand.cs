// The right hand. It leaves the trigger to work the bolt of a gun that has one. At the grip it is part of the gun's layers, at the bolt it is a
// picture of its own.
public sealed partial class GunPicture
{
    const string AtBolt = "bolting";

    /// <summary>1 while the right hand is away from the grip, otherwise 0.</summary>
    public float Bolting;

    /// <summary>How far the right hand is from the bolt while it is away from the grip.</summary>
    public Vector2 Reach;

    Image? m_BoltHand;

    /// <summary>Adds the picture of the hand at the bolt. All looks of a gun use the picture of the first look.</summary>
    void TakeBoltHand(GunPoints.Gun gun)
    {
        (m_BoltHand, Bolting, Reach) = (null, 0, default);
        if (!gun.parts.ContainsKey(AtBolt)) return;
        Add(gun.looks[0], AtBolt, gun);
        m_BoltHand = m_Layers[^1];
    }

    /// <summary>
    /// Shows the hand at the grip or at the bolt. The picture of the hand at the bolt already moves with the bolt, so only <see cref="Reach"/> is
    /// added.
    /// </summary>
    void MoveBoltHand()
    {
        if (m_BoltHand == null) return;
        foreach (var layer in m_Layers)
            if (layer.Object.Name is "arm" or "hand") layer.Object.SetActive(Bolting == 0);
        m_BoltHand.Object.SetActive(Bolting > 0);
        m_BoltHand.Rect.AnchoredPosition += Reach;
    }
}
