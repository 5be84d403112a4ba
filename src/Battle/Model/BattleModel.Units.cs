namespace Kx.Battle;

public partial class BattleModel
{
    /// <summary>Bullets carry their side in the bits from here up.</summary>
    const int SideStep = 1 << 24;

    public int ElapsedMilli => FrameId * m_LogicFrameTime;

    /// <summary>Of the level's time, as far as it has any.</summary>
    public int SecondsLeft => (int)MathF.Max(0, m_BattleLevelInfo.gameTime - ElapsedMilli / 1000f);

    /// <summary>Rounded up: 1 to 50 ms are one frame.</summary>
    public int Ms2Frame(int ms) => (int)MathF.Ceiling((float)ms / m_LogicFrameTime);

    public int Frame2Ms(int frame) => (int)MathF.Ceiling((float)frame * m_LogicFrameTime);

    public float Cm2UnitL(float cm) => cm / BattleWorldConfig.PixelsPerUnit;

    /// <summary>Centimetres a second to world units a frame.</summary>
    public float Speed2UnitSpeed(int speed) => speed * m_LogicFrameTime / (BattleWorldConfig.PixelsPerUnit * 1000f);

    /// <summary>One counter for everything but bullets, so all peers must make things in the same order.</summary>
    public int AllocInsId(int sideType) => ++m_InsId;

    /// <summary>Of a bullet: the how many-th of its gun. Bullets of two guns of one side may share an id.</summary>
    public int AllocInsId(int sideType, int count) => count + sideType * SideStep;

    internal static int CountOf(int bulletInsId) => bulletInsId % SideStep;
}
