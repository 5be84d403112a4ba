/// <summary>The street behind the lobby's pages.</summary>
public sealed class MainSceneBack : BaseUI;
