public class AllocationTests
{
    /// <summary>
    /// In logic frames without shots, prop uses and new records nothing is allocated. Otherwise the duel would stutter now and then.
    /// </summary>
    [Fact]
    public void QuietFramesAllocateNothing()
    {
        List<BattleViewAction> records = [];
        Loadout loadout = new() { Props = [1100041, 1100043, 1100039], Drones = [1100045, 1100047, 1100048, 1100049] };
        var services = GameContent.NewServices();
        using var duel = new Duel(services, Duel.Stage(services, 5, loadout, loadout with { Gun = 1002001 })) { OnRecords = records.AddRange };
        duel.Begin();
        duel.Run(300);
        records.EnsureCapacity(10000);
        int quiet = 0;
        HashSet<int> loud = [];
        while (!duel.IsOver)
        {
            int told = records.Count;
            long before = GC.GetAllocatedBytesForCurrentThread();
            duel.Step();
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            if (records.Count > told || duel.World.m_Bullets.Count > 0) continue;
            quiet++;
            if (bytes > 0) loud.Add(duel.World.FrameId);
        }
        // The request for a prop comes one frame before its use, and may allocate.
        loud.ExceptWith(records.OfType<BattleViewActionElemUseProp>().Select(use => use.frameId - 1));
        Assert.Empty(loud);
        Assert.True(quiet > 50);
    }
}
