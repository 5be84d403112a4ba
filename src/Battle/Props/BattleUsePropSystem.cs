namespace Kx.Battle;

/// <summary>Starts and runs the uses of props, and counts the cooldowns.</summary>
public class BattleUsePropSystem : IBattleSystem
{
    /// <summary>How long a machine player waits before its next prop: 10 s.</summary>
    const int RestFrames = 200;

    public void Awake(BattleModel world) { }
    public void Start(BattleModel world) { }

    public void Update(BattleModel world)
    {
        for (int i = 0; i < world.m_Elements.Count; i++)
        {
            DealUsePropForElement(world, world.m_Elements[i]);
            DealCDPropForElement(world, world.m_Elements[i]);
        }
        for (int i = 0; i < world.m_PropInstances.Count; i++) world.m_PropInstances[i].Update(world);
        for (int i = world.m_PropInstances.Count - 1; i >= 0; i--)
            if (world.m_PropInstances[i].IsEnd) world.m_PropInstances.RemoveAt(i);
    }

    public void DealUsePropForElement(BattleModel world, BattleElement elem)
    {
        if (elem.input is not { toUseProp: >= 0 } input || FindProp(elem, input.toUseProp) is not { status: BattlePropStatus.Idle } prop) return;
        prop.status = BattlePropStatus.Casting;
        prop.castFrameId = world.FrameId;
        var instance = BattlePropInstance.Create(world, elem, prop, input.propTargetInsId);
        if (instance != null) world.m_PropInstances.Add(instance);
        var record = new BattleViewActionElemUseProp
        {
            elemInsId = elem.insId,
            elemSide = elem.side,
            propId = prop.propId,
            propLevelId = int.Parse(prop.levelConf.serverId),
            propSubType = prop.propConf.subType,
            targetInsIds = instance?.srcTrace.targetIds ?? [],
            centerInsId = instance?.srcTrace.centerId ?? -1,
            useIndex = input.toUseProp,
            aimCenter = new(input.castCenter.X, input.castCenter.Y, 0),
        };
        world.AddViewAction(record);
        elem.nextUsePropFrame = world.FrameId + RestFrames;
        elem.usePropTimes++;
        world.eventNotice.Fire(nameof(EventNoticeType.ElemUsePropBefore), world, record);
    }

    public void DealCDPropForElement(BattleModel world, BattleElement elem)
    {
        if (elem.carryProps != null)
            foreach (var prop in elem.carryProps)
                if (prop != null) CountDown(world, elem, prop);
        if (elem.nativeProps != null)
            foreach (var prop in elem.nativeProps.Values) CountDown(world, elem, prop);
    }

    /// <summary>Numbers below 1000 are slots of carried props. The others are keys of props that every player has.</summary>
    static BattleProperty? FindProp(BattleElement elem, int index)
    {
        if (index > 999) return elem.nativeProps?.GetValueOrDefault(index);
        return elem.carryProps != null && index < elem.carryProps.Count ? elem.carryProps[index] : null;
    }

    static void CountDown(BattleModel world, BattleElement elem, BattleProperty prop)
    {
        switch (prop.status)
        {
            case BattlePropStatus.Entering when prop.initCountDownDt < 1:
                prop.status = BattlePropStatus.Idle;
                break;
            case BattlePropStatus.Entering:
                StartCountDown(world, elem, prop, prop.initCountDownFrame, prop.initCountDownDt);
                break;
            case BattlePropStatus.Casting when prop.GetCastEndFrameId < world.FrameId:
                StartCountDown(world, elem, prop, prop.countDownFrame, prop.countDownDt);
                break;
            case BattlePropStatus.CountDown when prop.GetCdEndFrameId < world.FrameId:
                prop.status = BattlePropStatus.Idle;
                break;
        }
    }

    static void StartCountDown(BattleModel world, BattleElement elem, BattleProperty prop, int frames, int milliseconds)
    {
        prop.status = BattlePropStatus.CountDown;
        prop.countDownFrameId = world.FrameId;
        prop.currentCdFrame = frames;
        world.AddViewAction(new BattleViewActionPropCDStart
        {
            elemInsId = elem.insId,
            propType = prop.propId,
            useIndex = prop.useIndex,
            CountDownDt = milliseconds,
        });
    }
}
