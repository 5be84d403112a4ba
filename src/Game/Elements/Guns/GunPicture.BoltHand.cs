// The right hand: it leaves the trigger to work the bolt of a gun that has one. At the grip it is a part of the gun's layers, at the bolt a picture of its own.
public sealed partial class GunPicture
{
    const string AtBolt = "bolting";

    /// <summary>1 while the right hand is away from the grip.</summary>
    public float Bolting;

    /// <summary>How far it is from the bolt then.</summary>
    public Vector2 Reach;

    Image? m_BoltHand;

    /// <summary>It is the same for all looks of a gun, so the first has it.</summary>
    void TakeBoltHand(GunPoints.Gun gun)
    {
        (m_BoltHand, Bolting, Reach) = (null, 0, default);
        if (!gun.parts.ContainsKey(AtBolt)) return;
        Add(gun.looks[0], AtBolt, gun);
        m_BoltHand = m_Layers[^1];
    }

    /// <summary>The bolt has taken it along already.</summary>
    void MoveBoltHand()
    {
        if (m_BoltHand == null) return;
        foreach (var layer in m_Layers)
            if (layer.Object.Name is "arm" or "hand") layer.Object.SetActive(Bolting == 0);
        m_BoltHand.Object.SetActive(Bolting > 0);
        m_BoltHand.Rect.AnchoredPosition += Reach;
    }
}
