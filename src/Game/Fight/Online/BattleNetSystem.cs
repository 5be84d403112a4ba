/// <summary>The connection to the fight server while two devices fight.</summary>
public sealed class BattleNetSystem(FightWorld world)
{
    public MatchSuccessPush? MatchSuccess { get; private set; }
    public int m_LatestFrameId;
    public event Action? OnLoginSuccessCb;

    public void Update(FightWorld fight) => OnLoginSuccessCb?.Invoke();
    public void HandleInput(BattleInputAction input) => world.BattleModel.AddPlayerInputAction(input);
    public void SendReady() { }
    public void SendFightResult() { }
    public void SendSyncFrame() { }
    public void Close() { }
}
