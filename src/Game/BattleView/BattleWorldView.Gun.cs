// Where the player holds his gun: it never hides whom he fights.
public sealed partial class BattleWorldView
{
    /// <summary>How far it has sunk because the opponent stands behind it.</summary>
    float m_GunWay;

    /// <summary>
    /// Where the page has its place for the gun, which moves when the window gets another shape. The nearer a sight brings the street, the lower the
    /// gun is held: who looks through a telescope doesn't see it. Between the rounds of a brawl nobody does, and nobody stands behind the gun.
    /// </summary>
    public void PlaceGun()
    {
        const float raised = 0.91f, quickness = 9;   // the zoom of any gun
        Vector3 lowered = new(15, -80, 0);
        if (MainUi.OrNull() is not { } page) return;
        var hands = FixedCamera.ScreenToWorld(UICamera.WorldToScreen(page.gunPos.Transform.Position)) with { Z = 0 };
        if (FightWorld.FightStatus != FightStatus.kFighting)
        {
            m_GunWay = 0;
            WeaponWrap.Position = hands;
            return;
        }
        m_GunWay += (WayOfGun(hands) - m_GunWay) * (1 - MathF.Exp(-Time.Delta * quickness));
        WeaponWrap.Position = hands + lowered * MathF.Max(0, raised - Zoom) - new Vector3(0, m_GunWay, 0);
    }

    /// <summary>Gun and hands fill the picture's lower right corner. Whose face gets into that is seen down to his chest.</summary>
    float WayOfGun(Vector3 hands)
    {
        const float left = 0.9f, muzzle = 1.7f, chest = 0.5f;
        if (Opponent is not { } opponent || !Shows(opponent.PlayerData)) return 0;
        Vector3 chin = FromStreet(opponent.Face.Low), brow = FromStreet(opponent.Face.High);
        float width = brow.X - chin.X, hidden = hands.Y + muzzle - chin.Y;
        return Math.Clamp((brow.X - hands.X + left) / width, 0, 1) * Math.Clamp(hidden + MathF.Min(hidden, chest * width), 0, 7);
    }

    /// <summary>
    /// On the layer of the hands, where a shot flashes for who looks through a telescope: low in the glass, where his bullet comes in. His gun is below
    /// the screen.
    /// </summary>
    public Vector3? FlashAtGlass(BattleWeaponView gun) => HudCanvas.m_Sight.EntryFrom(MuzzleOf(gun)) is { } entry ? FromStreet(entry) : null;

    Vector3 FromStreet(Vector2 place) => FixedCamera.ScreenToWorld(FirstPersonCamera.WorldToScreen(new(place, 0)));
}
