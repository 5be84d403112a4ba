using Xunit;

public sealed class ActionRecorderTests
{
    sealed class Words : ActionRecorder<string>
    {
        public string Told = "";

        public string State => $"{m_HistoryIndex} {string.Join(',', m_HistoryActions)}";

        protected override void DoImpl() => Told += "do ";
        protected override void UndoImpl() => Told += "undo ";
        protected override void RedoImpl() => Told += "redo ";
        protected override void SaveImpl() => Told += "save ";
        protected override void DiscardImpl() => Told += "discard ";
    }

    [Fact]
    public void WhatIsUndoneComesBackUntilSomethingNewIsDone()
    {
        var words = new Words();
        words.Undo();
        words.Do("a");
        words.Do("b");
        words.Undo();
        Assert.Equal(("0 a,b", true), (words.State, words.CanRedo()));
        words.Redo();
        words.Redo();
        words.Undo();
        words.Do("c");
        Assert.Equal(("1 a,c", "c"), (words.State, words.LastAction));
        words.Undo();
        words.Undo();
        words.Save();
        Assert.Equal("-1 ", words.State);
        Assert.Equal("do do undo redo undo do undo undo save ", words.Told);
    }
}
