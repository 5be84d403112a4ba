using System.Numerics;

public class SpaceTests
{
    [Fact]
    public void TheStreetLooksAsItIsDrawn()
    {
        var street = new BTElementTransform(1);
        Assert.Equal([-8.7104f, -1.2431f], new[] { 100f, 500 }.Select(street.Z2ScreenY), (a, b) => MathF.Abs(a - b) < 0.0002f);
        Assert.Equal([3.7986f, 3.7986f, 1.1170f, 1.0001f, 0.1955f, 0], new[] { 50f, 100, 964, 1064, 2100, 3000 }.Select(street.ZScale),
            (a, b) => MathF.Abs(a - b) < 0.0002f);
        Assert.Equal(7.1989f, street.WX2ScreenX(250, street.Z2ScreenY(964)), 3);
        foreach (var place in new Vector3[] { new(0, 0, 964), new(-200, 0, 300), new(90, 0, 1064) })
            Assert.True(Vector3.Distance(place, street.TwoW2ThreeW(street.ThreeW2TwoW(place), 0)) < 0.01f);
    }

    [Fact]
    public void BoxesAreHitInsideTheirEdges()
    {
        var elem = new BattleTransform3D { pos3d = new(0, 0, 964), oWidth = 2, oHeight = 4, oHeadSize = new(1, 1), oHeadDelta = new(0, 3.5f) };
        BattleRect body = elem.BoundingBox, head = elem.HeadBoundingBox;
        Assert.Equal(BattlePlayerHitPart.Head, elem.CheckHit(head.Center));
        Assert.Equal(BattlePlayerHitPart.Body, elem.CheckHit(new(body.X, body.Y)));
        Assert.Equal(BattlePlayerHitPart.Miss, elem.CheckHit(new(body.X + body.Width, body.Y)));
        elem.oHeadSize = default;
        Assert.Equal(BattlePlayerHitPart.Body, elem.CheckHit(head.Center));

        var mirrored = new BattleTransform3D { pos3d = new(10, 0, 200), viewInvert = true };
        Assert.Equal(new BattleTransform3D { pos3d = new(10, 0, 964) }.pos, mirrored.posView);
        Assert.Equal(new BattleTransform3D { pos3d = new(10, 0, 200) }.pos, mirrored.pos);
    }

    [Fact]
    public void PointsAndBoxes()
    {
        var box = new BattleRect(1, 2, 4, 6);
        Assert.True(DotUtil.IsDotInRectangle(box, new(1, 8)) && DotUtil.IsDotInRectangle(box, new(3, 3))
            && !DotUtil.IsDotInRectangle(box, new(0, 3)));
        Assert.Equal((5, 0), (DotUtil.DotDistanceToRectangle(box, new(-2, 12)), DotUtil.DotDistanceToRectangle(box, new(5, 8))));
        Assert.Equal([135, 45, 225, 315, 0],
            new Vector2[] { new(1, 1), new(1, -1), new(-1, 1), new(-1, -1), new(0, 0) }.Select(p => DotUtil.GetStartDeAngle(default, p)));
        Assert.Equal(180, DotUtil.GetDegAngle(default, new(2, 0), new(-1, 0)), 3);

        // A ray from the middle of the rectangle ends at the edge that it points to, a ray from outside at the far edge.
        var square = new BattleRect(0, 0, 2, 2);
        Assert.Equal([new(1, 0.1f), new(1.9f, 1), new(1, 1.9f), new(0.1f, 1)],
            new[] { 0f, 90, 180, 270 }.Select(angle => DotUtil.GetCrossPoint(square, new(1, 1), angle, 0.1f, true)), (a, b) =>
                Vector2.Distance(a, b) < 0.001f);
        var angles = DotUtil.GetOutlookAngles(square, new(-2, 1));
        Assert.Equal((90, true), (MathF.Round((angles.X + angles.Y) / 2), angles.X < angles.Y));
        Assert.Equal(2, DotUtil.GetCrossPoint(square, new(-2, 1), 90, 0, false).X, 3);
    }
}
