using System.Numerics;
using Xunit;

/// <summary>
/// Where tips and drones are placed beside the opponent. The screen shows 7.5 units of the street, and he stands in its middle or near an edge.
/// </summary>
public sealed class AtOpponentTests
{
    static readonly StreetBox s_seen = new(new(-3.75f, 0), new(3.75f, 13));
    static readonly Vector2 s_tips = new(1.9f, 0.5f), s_drone = new(1.4f, 1.2f);

    static AtOpponent At(float x) => new(StreetBox.Around(new(x, 8), new(2, 0.2f)), StreetBox.Around(new(x, 7), new(1.6f, 1.5f)), 1);

    static StreetBox PlaceTips(float x, StreetBox? last = null, params StreetBox[] drones) => At(x).PlaceTips(s_seen, drones, s_tips, last);

    [Theory]
    [InlineData(-2, 1), InlineData(0, 1), InlineData(2, -1)]
    public void TipsStandBesideHimWhereThereIsRoom(float x, int side)
    {
        var tips = PlaceTips(x);
        Assert.Equal(side, MathF.Sign(tips.Middle.X - x));
        Assert.False(tips.Meets(At(x).Bar) || tips.Meets(At(x).Face));
        Assert.Equal(At(x).Bar.High.Y, tips.High.Y, 0.01f);
    }

    [Fact]
    public void TipsStayOnTheirSideBelowADrone()
    {
        var left = StreetBox.Around(new(-2, 7.8f), s_tips);
        Assert.True(PlaceTips(0, left).Middle.X < 0);
        var drone = StreetBox.Around(left.Middle, s_drone);
        var tips = PlaceTips(0, left, drone);
        Assert.True(tips.Middle.X < 0 && tips.High.Y <= drone.Low.Y + 0.01f, $"{tips}");
        drone = StreetBox.Around(left.Middle - new Vector2(0, 0.5f), s_drone);
        Assert.Equal(left.Middle.Y, PlaceTips(0, left, drone).Middle.Y, 0.1f);   // the tips lie on the drone, because the crosshair is below it
    }

    /// <summary>
    /// The opponent's drone must not cross him, however far it lags behind him. Where the screen ends beside him, it flies above his health bar.
    /// </summary>
    [Theory]
    [InlineData(-2.5f), InlineData(0), InlineData(2.5f)]
    public void DronesKeepTheirSidesOfHimAndOffEachOther(float x)
    {
        foreach (int side in (int[])[-1, 1])
            for (float lag = -4; lag <= 4; lag += 0.5f)
            {
                var places = new FreePlaces(s_seen);
                float others = 0;
                for (int i = 0; i < 2; i++)
                {
                    var flying = StreetBox.Around(new(x + side * 1.5f + lag, 8), s_drone);
                    var drone = StreetBox.Around(At(x).PlaceDrone(places, flying, flying.Middle, side, others), s_drone);
                    Assert.False(drone.Meets(At(x).Bar) || drone.Meets(At(x).Face), $"{side}, {lag}: {drone}");
                    Assert.True(drone.Low.Y >= others - 0.01f && s_seen.Meets(drone), $"{side}, {lag}: {drone}");
                    if (x == 0) Assert.Equal(side, MathF.Sign(drone.Middle.X));
                    places.Take(drone);
                    others = drone.High.Y;
                }
            }
    }
}
