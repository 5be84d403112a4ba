namespace Kx.StageEditor;

public enum OperatorType
{
    Equal = 0,
    Greater = 1,
    GE = 2,
    Less = 3,
    LE = 4,
}

public enum HostType
{
    Carrier = 0,
    PresetElem = 1,
}

public enum PropTargetType
{
    Carrier = 0,
    PresetElem = 1,
    Player = 2,
}

public enum AxisType
{
    X = 0,
    Y = 1,
    Z = 2,
}

public enum MoveSpeedType
{
    kSpeed = 0,
    kTime = 1,
}

public enum BTNodeMoveType
{
    kLine = 0,
}

public enum GeneratePosType
{
    kRandom = 0,
    kEnsure = 1,
}
