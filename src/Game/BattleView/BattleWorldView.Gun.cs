// This part places the player's gun so that it doesn't hide the opponent's face.
public sealed partial class BattleWorldView
{
    /// <summary>How far the gun is lowered because the opponent stands behind it.</summary>
    float m_GunWay;

    /// <summary>
    /// Puts the gun at its place on the fight's page, which moves when the window gets another shape. During a fight it is lower while the opponent
    /// stands behind it, and the more a sight zooms: with a telescopic sight it can't be seen.
    /// </summary>
    public void PlaceGun()
    {
        const float raised = 0.91f, quickness = 9;   // raised: without a telescopic sight Zoom is at least this, and the gun isn't lowered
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

    /// <summary>
    /// How far the gun has to sink. Gun and hands fill the screen's lower right corner. When the opponent's face gets there, they sink until he is
    /// seen down to his chest.
    /// </summary>
    float WayOfGun(Vector3 hands)
    {
        const float left = 0.9f, muzzle = 1.7f, chest = 0.5f;
        if (Opponent is not { } opponent || !Shows(opponent.PlayerData)) return 0;
        Vector3 chin = FromStreet(opponent.Face.Low), brow = FromStreet(opponent.Face.High);
        float width = brow.X - chin.X, hidden = hands.Y + muzzle - chin.Y;
        return Math.Clamp((brow.X - hands.X + left) / width, 0, 1) * Math.Clamp(hidden + MathF.Min(hidden, chest * width), 0, 7);
    }

    /// <summary>
    /// Where a shot flashes, on the layer of the hands, when the player looks through a telescopic sight: low in the sight's glass, where his bullet
    /// appears, because his gun is below the screen. Null without such a sight.
    /// </summary>
    public Vector3? FlashAtGlass(BattleWeaponView gun) => HudCanvas.m_Sight.EntryFrom(MuzzleOf(gun)) is { } entry ? FromStreet(entry) : null;

    Vector3 FromStreet(Vector2 place) => FixedCamera.ScreenToWorld(FirstPersonCamera.WorldToScreen(new(place, 0)));
}
