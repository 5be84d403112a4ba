using System.Numerics;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class ScrollTests : Screen
{
    RecyclingScrollView AddList(int count, Action<int, SceneObject>? fill = null)
    {
        var list = Add<Image>("List", Vector2.Zero, new(400, 600)).Object.AddComponent<RecyclingScrollView>();
        list.Object.AddComponent<Mask>();
        var content = new SceneObject("Content", list.Transform, ui: true).Rect;
        content.SizeDelta = new(400, 100);
        list.Content = content;
        list.Cell = AddButton("Cell", Vector2.Zero, new(380, 100), content).Object;
        list.Count = () => count;
        if (fill != null) list.Fill = fill;
        list.Reload(toStart: true);
        return list;
    }

    [Theory]
    [InlineData(600)]
    [InlineData(630)]
    [InlineData(650)]
    [InlineData(690)]
    public void AListThatGoesOnCanCutARowAtTheViewsEnd(float height)
    {
        var list = AddList(9);
        list.ShowsNext = true;
        list.Rect.SizeDelta = list.Rect.SizeDelta with { Y = height };
        list.Reload(toStart: true);
        Assert.Single(Enumerable.Range(0, 9), i => list.CellAt(i)?.Rect is { } row && (height - Start(row)) / row.Height is > 0.45f and < 0.85f);
        list.Count = () => 6;
        list.Reload(toStart: true);
        Assert.Equal(600, list.Content.Height);   // the whole list fits into the view

        float Start(UiRect row) => list.Content.Area.Top - row.LocalPosition.Y - row.Area.Top;
    }

    /// <summary>Many people scroll with two fingers, or with both thumbs in turn.</summary>
    [Fact]
    public void OfTwoFingersAListFollowsTheOneThatCameLast()
    {
        var list = AddList(100);
        var at = FakePointer.PlaceOf(list.Object)!.Value;
        var up = new Vector2(0, 50);
        float start = list.Content.LocalPosition.Y;
        FakePointer.Down(at);
        for (int i = 1; i <= 2; i++) FakePointer.Move(at + i * up);   // the first step only begins the drag
        FakePointer.Down(at + 2 * up, 1);
        for (int i = 3; i <= 4; i++) FakePointer.Move(at + i * up, 1);
        Host.Step();
        float step = (list.Content.LocalPosition.Y - start) / 2;
        Assert.True(step > 0);
        FakePointer.Move(at);
        FakePointer.Up();
        Host.Step();
        Assert.Equal(start + 2 * step, list.Content.LocalPosition.Y, 0.01f);
        FakePointer.Move(at + 5 * up, 1);
        Host.Step();
        Assert.Equal(start + 3 * step, list.Content.LocalPosition.Y, 0.01f);
    }

    [Fact]
    public void OnlyRowsInSightHaveObjectsAndThoseAreUsedAgain()
    {
        var filled = new List<int>();
        var list = AddList(1000, (i, cell) =>
        {
            cell.Name = $"Row{i}";
            filled.Add(i);
        });
        Assert.Equal([0, 1, 2, 3, 4, 5], filled);
        Assert.Equal(1, list.VerticalPosition);
        list.ScrollTo(500);
        Assert.NotNull(list.CellAt(500));
        Assert.Null(list.CellAt(0));
        Assert.True(list.Content.ChildCount <= 9, $"{list.Content.ChildCount} objects for 1000 rows");
        list.ScrollTo(700, toMiddle: true);
        Assert.Equal(list.Transform.Position.Y, list.CellAt(700)!.Transform.Position.Y, 0.01f);
        list.VerticalPosition = 0;
        Host.Step();
        Assert.NotNull(list.CellAt(999));
        Assert.NotNull(FakePointer.Find("Row999"));
    }

    /// <summary>A list must also fill its view when the player makes the window larger.</summary>
    [Fact]
    public void AListFillsAViewThatGrows()
    {
        var list = AddList(0);
        list.LeastColumn = 190;
        list.Count = () => list.Columns * (int)(list.Rect.Height / 100);
        list.Reload(toStart: true);
        Assert.Equal(12, SeenCells());
        list.Rect.SizeDelta = new(600, 800);
        Host.Step();
        Assert.Equal((3, 24), (list.Columns, SeenCells()));
        var (first, last) = (list.CellAt(0)!.Rect, list.CellAt(23)!.Rect);
        Assert.Equal((200, 400, -700), (first.Width, last.LocalPosition.X - first.LocalPosition.X, last.LocalPosition.Y - first.LocalPosition.Y));

        int SeenCells() => Enumerable.Range(0, 99).Count(i => list.CellAt(i) != null);
    }

    /// <summary>
    /// Pages fill a list anew and scroll it back to where the player was looking. It must show rows then, or its last ones if it has become shorter.
    /// </summary>
    [Theory]
    [InlineData(20, 50)]
    [InlineData(44, 50)]
    [InlineData(44, 30)]
    public void AListThatIsFilledAnewShowsItsRowsWhereItIsPutBack(int row, int left)
    {
        var list = AddList(50);
        list.ScrollTo(row);
        Host.Step();
        var place = list.Content.LocalPosition;
        list.Count = () => left;
        list.Reload(toStart: true);
        list.Content.LocalPosition = place;
        Host.StepUntil(() => false, 1);
        int first = Math.Min(row, left - 6);
        Assert.All(Enumerable.Range(first, 6), i => Assert.NotNull(list.CellAt(i)));
    }

    sealed class Parting : Component
    {
        public Action? Left;

        protected override void OnDisable()
        {
            var left = Left;
            Left = null;
            left?.Invoke();
        }
    }

    /// <summary>A row may fill the list anew when it leaves the view, as a paid task does.</summary>
    [Fact]
    public void ARowThatLeavesCanHaveTheListMadeAnew()
    {
        var list = AddList(50);
        list.CellAt(0)!.AddComponent<Parting>().Left = () => list.Reload();
        list.ScrollTo(20);
        Assert.All(Enumerable.Range(0, 50), i => Assert.Equal(i is >= 20 and < 26, list.CellAt(i) != null));
    }

    [Fact]
    public void AFingerPullsTheListAndLetsGoOfTheButtonBelowIt()
    {
        int clicks = 0;
        var list = AddList(50, (i, cell) =>
        {
            cell.Name = $"Row{i}";
            cell.GetComponent<Button>()!.Click.Add(() => clicks++);
        });
        FakePointer.Down("Row3");
        Host.Step();
        var at = Input.PointerPosition;
        for (int i = 1; i <= 10; i++)
        {
            FakePointer.Move(at + new Vector2(0, 20 * i));
            Host.Step();
        }
        Assert.True(list.IsDragging);
        Assert.InRange(list.Content.LocalPosition.Y - 300 + list.Content.Area.Top, 180, 210);
        FakePointer.Up();
        Host.Step();
        float released = list.VerticalPosition;
        Host.StepUntil(() => list.Velocity == Vector2.Zero);
        Assert.True(list.VerticalPosition < released, "it runs on after the finger has left");
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void APressStopsAListThatGlides()
    {
        var list = AddList(50);
        list.Velocity = new(0, 2000);
        Host.Step();
        float caught = list.VerticalPosition;
        Assert.NotEqual(1, caught);
        FakePointer.Down(new Vector2(375, 667));
        Host.Step();
        Assert.Equal(caught, list.VerticalPosition);
    }

    [Fact]
    public void PulledBeyondItsEndItComesBack()
    {
        var list = AddList(50);
        float start = list.Content.LocalPosition.Y;
        FakePointer.Down(new Vector2(375, 667));
        FakePointer.Move(new(375, 650));
        FakePointer.Move(new(375, 300));
        Host.Step();
        float pulled = start - list.Content.LocalPosition.Y;
        Assert.InRange(pulled, 50, 250);
        FakePointer.Up();
        Host.Step();
        Assert.True(Host.StepUntil(() => MathF.Abs(list.Content.LocalPosition.Y - start) < 0.01f, 2));
    }
}
