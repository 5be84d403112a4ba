namespace Kx.StageEditor;

public enum RepeatType { Once = 0, Forever = 1, Custom = 2 }
