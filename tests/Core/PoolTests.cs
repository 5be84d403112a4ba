using System.Runtime.CompilerServices;
using Xunit;

public class PoolTests
{
    class Plain : HashObject { public int Recycled; public override void Recycle() => Recycled++; }

    class Child : Base;

    class Base : HashObject
    {
        public string Got = "";
        void Init(int number, string? text) => Got += $"{number}{text};";
    }

    readonly ObjectPool m_Pool = new();

    [Fact]
    public void ReusesTheLastOneGivenBack()
    {
        var first = m_Pool.Create<Plain>(1, 2);
        m_Pool.Destroy(first);
        m_Pool.Destroy(first);
        Assert.Equal(1, first.Recycled);
        Assert.Same(first, m_Pool.Create<Plain>());
        m_Pool.Recycle();
        Assert.Equal(2, first.Recycled);
        Assert.Same(first, m_Pool.Create<Plain>());
    }

    [Fact]
    public void KeepsNothingForWhoIsGone()
    {
        var lost = Lose();
        GC.Collect();
        Assert.False(lost.TryGetTarget(out _));
        GC.KeepAlive(m_Pool);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference<Plain> Lose() => new(m_Pool.Create<Plain>());

    [Fact]
    public void InitGetsTheArguments()
    {
        var child = m_Pool.Create<Child>(3, "a");
        m_Pool.Destroy(child);
        m_Pool.Create<Child>();
        Assert.Equal("3a;0;", child.Got);
        Assert.Throws<ArgumentException>(() => m_Pool.Create<Child>(1));
        Assert.Equal(20, First(m_Pool.Create<QORandom>(123456)));
    }

    static int First(QORandom random) => random.NextInt(0, 100);
}
