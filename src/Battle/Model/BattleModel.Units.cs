namespace Kx.Battle;

public partial class BattleModel
{
    /// <summary>The id of a bullet contains its side in the bits from this one up.</summary>
    const int SideStep = 1 << 24;

    public int ElapsedMilli => FrameId * m_LogicFrameTime;

    /// <summary>The time on the fight's clock. 0 if it has none.</summary>
    public int SecondsLeft => (int)MathF.Max(0, m_BattleLevelInfo.gameTime - ElapsedMilli / 1000f);

    /// <summary>Rounded up: 1 to 50 ms are one frame.</summary>
    public int Ms2Frame(int ms) => (int)MathF.Ceiling((float)ms / m_LogicFrameTime);

    public int Frame2Ms(int frame) => (int)MathF.Ceiling((float)frame * m_LogicFrameTime);

    public float Cm2UnitL(float cm) => cm / BattleWorldConfig.PixelsPerUnit;

    /// <summary>Converts centimetres a second to world units a logic frame.</summary>
    public float Speed2UnitSpeed(int speed) => speed * m_LogicFrameTime / (BattleWorldConfig.PixelsPerUnit * 1000f);

    /// <summary>All ids except those of bullets come from one counter, so every device must create things in the same order.</summary>
    public int AllocInsId(int sideType) => ++m_InsId;

    /// <summary>Returns a bullet's id from its number among all bullets of its gun. Bullets of two guns on one side may have the same id.</summary>
    public int AllocInsId(int sideType, int count) => count + sideType * SideStep;

    internal static int CountOf(int bulletInsId) => bulletInsId % SideStep;
}
