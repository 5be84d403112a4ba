using Kx.Battle;
using ResultGraph;
using Xunit;

public sealed class GraphDataTests
{
    /// <summary>
    /// For dealt damage the item that did most is named, for damage taken the player who took most. A gun's card then stands for its owner, and the
    /// highest card is marked only if its owner also took most in total.
    /// </summary>
    [Theory]
    [InlineData(40, "Riley", "Riley")]
    [InlineData(80, "Olga", null)]
    public void WhatDidMostOnEitherSideIsNamed(int olgaTook, string tookMost, string? golden)
    {
        GraphData data = new()
        {
            players =
            {
                new() { nickName = "Riley", cells = { Item(CellType.Gun, "Cricket", "Riley", 30, 90, 0), Item(CellType.Drone, "Bee", "Riley", 70, 5, 0) } },
                new() { nickName = "Olga", cells = { Item(CellType.Gun, "Magpie", "Olga", 60, olgaTook, 0), Item(CellType.Drone, "Moth", "Olga", 0, 30, 0) } },
            },
        };
        (string?, string?)[] named = [.. new[] { SumType.Deal, SumType.Taken, SumType.Heal }.Select(type =>
        {
            data.Show(type);
            return (data.Leader, data.players.SelectMany(player => player.cells).SingleOrDefault(cell => cell.isMost)?.shownName);
        })];
        Assert.Equal([("Bee", "Bee"), (tookMost, golden), (null, null)], named);
    }

    static CellData Item(CellType type, string name, string owner, params int[] values) =>
        new CellData { type = type, sid = 1, itemName = name, ownerName = owner, values = values }.Sorted();
}
