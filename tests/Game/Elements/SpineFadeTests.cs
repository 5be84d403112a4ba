using Engine;
using Xunit;

public class SpineFadeTests : IFader
{
    readonly SpineFade _fade = new();
    readonly List<float> _alphas = [], _whites = [];
    int _ends;

    public SpineFadeTests() => _fade.Fader = this;

    void IFader.SetAlpha(float alpha) => _alphas.Add(alpha);

    void IFader.SetOverlay(float overlay) => _whites.Add(overlay);

    int StepsUntilEnd()
    {
        int steps = 0;
        while (_ends == 0 && steps < 100)
        {
            _fade.Update(0.125f);
            steps++;
        }
        _fade.Update(0.125f);
        Assert.Equal(1, _ends);
        return steps;
    }

    [Fact]
    public void AFadeInRisesAndEndsOnce()
    {
        _fade.FadeIn(() => _ends++, 0.5f, null);
        Assert.Equal(4, StepsUntilEnd());
        Assert.Equal([0.25f, 0.5f, 0.75f, 1], _alphas);
    }

    [Fact]
    public void AFlashEndsOnTimeWhateverItsCurve()
    {
        _fade.FadeWhite(() => _ends++, 0.5f, Curve.Lines((0, 0.6f), (1, 0)));
        Assert.Equal(4, StepsUntilEnd());
        Assert.Equal([45, 30, 15, 0], _whites.Select(w => (int)MathF.Round(w * 100)));
    }

    [Fact]
    public void DeathFlashesHoldsAndFadesOut()
    {
        _fade.Dead(() => _ends++, 0.5f, 0.25f, 0.5f, null, null);
        Assert.Equal(10, StepsUntilEnd());
        Assert.Equal([0.75f, 0.5f, 0.25f, 0], _alphas);
    }

    [Fact]
    public void ANewFadeTakesTheOldOnesPlace()
    {
        _fade.Dead(() => _ends += 100, 0.125f, 1, 0.5f, null, null);
        _fade.Update(0.125f);
        _fade.Update(0.125f);
        _fade.FadeIn(() => _ends++, 0, null);
        Assert.Equal(1, StepsUntilEnd());
    }
}
