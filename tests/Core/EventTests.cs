using Xunit;

public class EventTests
{
    readonly EventNotice m_Bus = new();
    readonly List<string> m_Log = [];

    void A(object?[] args) => m_Log.Add("A" + args.Length);
    void B(object?[] args) => m_Log.Add("B");
    void Once(object?[] args) { m_Log.Add("once"); m_Bus.Remove("e", Once); m_Bus.Add("e", B); }

    [Fact]
    public void ChainsRunInOrderOnASnapshot()
    {
        m_Bus.Fire("nobody");
        m_Bus.Add("e", A); m_Bus.Add("e", Once); m_Bus.Add("e", A); m_Bus.Remove("e", A);
        m_Bus.Fire("e", 1, 2);
        m_Bus.Fire("e");
        Assert.Equal("A2 once A0 B", string.Join(' ', m_Log));
    }

    [Fact]
    public void AnExceptionEndsOnlyThisFiring()
    {
        m_Bus.Add("e", A);
        m_Bus.Add("e", _ => throw new Exception("bad"));
        m_Bus.Add("e", B);
        m_Bus.Fire("e");
        m_Bus.Fire("e");
        Assert.Equal(["A0", "A0"], m_Log);
    }
}
