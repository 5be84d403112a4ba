using Kx.Battle;
using ResultGraph;
using Xunit;

public sealed class GraphDataTests
{
    /// <summary>A gun is named where it did the harm, its owner where he took it or was healed.</summary>
    [Fact]
    public void WhatDidMostOnEitherSideIsNamed()
    {
        GraphData data = new()
        {
            players =
            {
                new() { cells = { Item(CellType.Gun, "Cricket", "Riley", 30, 90, 0), Item(CellType.Drone, "Bee", "Riley", 70, 5, 0) } },
                new() { cells = { Item(CellType.Gun, "Magpie", "Olga", 60, 40, 0) } },
            },
        };
        string?[] named = [.. new[] { SumType.Deal, SumType.Taken, SumType.Heal }.Select(type =>
        {
            data.Show(type);
            return data.players.SelectMany(player => player.cells).SingleOrDefault(cell => cell.isMost)?.shownName;
        })];
        Assert.Equal(["Bee", "Riley", null], named);
    }

    static CellData Item(CellType type, string name, string owner, params int[] values) =>
        new CellData { type = type, sid = 1, itemName = name, ownerName = owner, values = values }.Sorted();
}
