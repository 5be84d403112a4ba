/// <summary>A set of flag bits.</summary>
public class StatusHolder(int s = 0)
{
    public int Status { get; private set; } = s;

    public int Add(int s) => Status |= s;
    public int Remove(int s) => Status &= ~s;
    public int Reset(int s) => Status = s;

    /// <summary>Whether any of the bits is set.</summary>
    public bool Has(int s) => (Status & s) != 0;

    public int Add(Enum s) => Add(Number(s));
    public int Remove(Enum s) => Remove(Number(s));
    public bool Has(Enum s) => Has(Number(s));

    static int Number(Enum value) => ((IConvertible)value).ToInt32(null);
}
