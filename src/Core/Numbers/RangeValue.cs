public enum RangeValueType { Constant = 0, RandomBetween = 1 }

/// <summary>A setting that gives either a constant or, each time it is read, a new random number between two bounds.</summary>
[Serializable]
public class RangeValue
{
    public RangeValueType Type;
    public float Value1 = 1;
    public float Value2 = 1;

    public float GetValue => Type == RangeValueType.RandomBetween ? UnseededRandom.Range(Value1, Value2) : Value1;
}
