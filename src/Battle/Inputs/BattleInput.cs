using System.Numerics;

namespace Kx.Battle;

/// <summary>What an element wants to do in this logic frame.</summary>
public class BattleInput
{
    public Vector2 aimDelta;
    public bool isStartAim, isStopAim;

    public bool isAiming;
    public bool isJoystickPressed, isJoystickMoved;
    public bool toShoot;
    public Vector2 shootCenter;
    public int toUseProp = -1, toEndProp = -1;
    public int propTargetInsId = -1;
    public Vector2 castCenter;

    /// <summary>Resets the values that hold for one frame only.</summary>
    public void ResetFrame()
    {
        toShoot = isStartAim = isStopAim = false;
        aimDelta = default;
        toUseProp = -1;
    }
}

/// <summary>Writes the actions that are due into the inputs of their elements, and reported hits into their bullets.</summary>
public class BattleInputSystem : IBattleSystem
{
    public void Awake(BattleModel world) { }

    public void Start(BattleModel world) { }

    public void Update(BattleModel world)
    {
        for (int i = 0; i < world.m_Elements.Count; i++) world.m_Elements[i].input?.ResetFrame();
        if (world.GetInputActions() is not { } actions) return;
        foreach (var action in actions)
        {
            if (action is BattleInputActionUseProp { userId: not 0 } && world.GetElement(action.elemInsId)?.input is { toUseProp: >= 0 })
            {
                // An element can use one prop in a frame. If a person presses two buttons at once, the next frame takes the second one.
                action.frameId = world.FrameId + 1;
                world.AddInputAction(action);
                continue;
            }
            action.frameId = world.FrameId; // a saved fight must repeat the action in the frame that really applied it
            action.isTaken = true;
            Apply(world, action);
        }
    }

    static void Apply(BattleModel world, BattleInputAction action)
    {
        if (action is BattleInputActionBulletHit hit)
        {
            if (world.GetBullet(hit.elemInsId, hit.bulletInsId) is not { } bullet) return;
            bullet.state = BattleBullet.State.Damaged;
            bullet.hittedInfos = hit.hitInfos;
            return;
        }
        if (world.GetElement(action.elemInsId)?.input is not { } input) return;
        switch (action)
        {
            case BattleInputActionStartAim:
                input.isAiming = input.isStartAim = true;
                break;
            case BattleInputActionAim aim:
                input.aimDelta = aim.delta;
                break;
            case BattleInputActionStopAim:
                input.aimDelta = default;
                input.isAiming = false;
                input.isStopAim = true;
                break;
            case BattleInputActionUseProp use:
                input.toUseProp = use.propIndex;
                input.propTargetInsId = use.targetInsId;
                input.castCenter = new(use.aimCenter.X, use.aimCenter.Y);
                break;
            case BattleInputActionEndProp end:
                input.toEndProp = end.propIndex;
                input.propTargetInsId = end.targetInsId;
                break;
        }
    }
}
