using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>
/// Writes a short trace of the fight's events, which is sent with its statistics: "12_0_8_35_100_65;" is a hit in logic frame 12 by the player (0),
/// with record type 8, 35 damage, and the health of both afterwards. With the testers' log it also keeps every record in full.
/// </summary>
public sealed class BattleViewActionLogger : HashObject
{
    static readonly JsonSerializerOptions s_whole = new()
    {
        IncludeFields = true, ReferenceHandler = ReferenceHandler.IgnoreCycles,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals, Converters = { new ElementById() },
    };

    readonly StringBuilder m_ViewActionSB = new(), m_DcActionSB = new(4096);
    bool m_EnableDebugLog;

    public void Init() => m_EnableDebugLog = TvOptions.LocalInfo.EnableQaLog;

    public string DcEventFrames() => m_DcActionSB.ToString();

    /// <summary>The full records of the fight so far. Empty if the testers' log is off.</summary>
    public string DebugDump => m_ViewActionSB.ToString();

    public void WriteToFile() { }

    public void AppendViewActions(List<BattleViewAction> viewActions, int frameId)
    {
        if (!m_EnableDebugLog) return;
        m_ViewActionSB.Append("Frame").Append(frameId).AppendLine();
        foreach (var action in viewActions)
            m_ViewActionSB.Append(action.type).AppendLine(JsonSerializer.Serialize(action, action.GetType(), s_whole));
    }

    public void HandleViewAction_BattleStart(BattleWorldView worldView, BattleViewActionBattleStart actStart)
    {
        var (own, enemy) = Fighters(worldView);
        Add(worldView.World.FrameId, (int)actStart.type, BattleModel.m_LogicFrameTime, own.max, own.cur, enemy.max, enemy.cur);
    }

    public void HandleViewAction_OnHitBullet(BattleWorldView worldView, BattleViewActionElemOnHitBullet actOnHit)
    {
        int shooter = actOnHit.srcElemInsId == worldView.SelfElemData?.insId ? 0
            : actOnHit.srcElemInsId == worldView.World.GetEnemyPlayer(worldView.World.SelfSide)?.elemInsId ? 1 : -1;
        if (shooter < 0) return;
        var (own, enemy) = Fighters(worldView);
        Add(worldView.World.FrameId, shooter, (int)actOnHit.type, actOnHit.damage, own.cur, enemy.cur);
    }

    public void HandleViewAction_OnHit(BattleWorldView worldView, BattleViewActionElemOnBombHit actOnHit) =>
        AddOfSide(worldView, actOnHit, actOnHit.srcElemSide, actOnHit.damage, (int)actOnHit.propSubType, actOnHit.propId);

    public void HandleViewAction_UsePropStart(BattleWorldView worldView, BattleViewActionElemUseProp actUseProp) =>
        AddOfSide(worldView, actUseProp, actUseProp.elemSide, actUseProp.propLevelId);

    public void HandleViewAction_UsePropArrive(BattleWorldView worldView, BattleViewActionPropArrive actUseProp) =>
        AddOfSide(worldView, actUseProp, actUseProp.elemSide, actUseProp.propLevelId, actUseProp.damageTotal);

    public void HandleViewAction_BuffEvent(BattleWorldView worldView, BattleViewActionElemBuffEvent actBuff) =>
        AddOfSide(worldView, actBuff, actBuff.elemSide, (int)actBuff.buffEvent, actBuff.buffId);

    public void HandleViewAction_DroneEvent(BattleWorldView worldView, BattleViewActionDroneLifeEvent actDrone) =>
        AddOfSide(worldView, actDrone, actDrone.elemSide, (int)actDrone.lifeStep, actDrone.droneSid);

    void AddOfSide(BattleWorldView worldView, BattleViewAction action, int side, params ReadOnlySpan<int> values)
    {
        var (own, enemy) = Fighters(worldView);
        Add([worldView.World.FrameId, side == worldView.World.SelfSide ? 0 : 1, (int)action.type, .. values, own.cur, enemy.cur]);
    }

    static (BattleHealth Own, BattleHealth Enemy) Fighters(BattleWorldView worldView)
    {
        var none = new BattleHealth();
        return (worldView.SelfElemData?.health ?? none, worldView.World.GetEnemyPlayer(worldView.World.SelfSide)?.elem.health ?? none);
    }

    void Add(params ReadOnlySpan<int> values)
    {
        for (int i = 0; i < values.Length; i++)
        {
            if (i > 0) m_DcActionSB.Append('_');
            m_DcActionSB.Append(values[i]);
        }
        m_DcActionSB.Append(';');
    }

    public override void Recycle()
    {
        m_ViewActionSB.Clear();
        m_DcActionSB.Clear();
        m_EnableDebugLog = false;
    }

    /// <summary>Writes only an element's id and name, because the element refers to the whole fight.</summary>
    sealed class ElementById : JsonConverter<BattleElement>
    {
        public override BattleElement Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => throw new NotSupportedException();

        public override void Write(Utf8JsonWriter writer, BattleElement value, JsonSerializerOptions options) =>
            writer.WriteStringValue($"{value.insId} {value.name}");
    }
}
