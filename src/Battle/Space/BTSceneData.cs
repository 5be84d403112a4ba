using Kx.Battle;

/// <summary>The street as it is drawn, and what follows from it for the projection.</summary>
public sealed class BTSceneData
{
    const float SceneHeight = 2048, SceneScale = 1.46f, SceneOffset = 624, PlayerVanPointRatio = 0.8616145f, PlayerHeight = 455;

    readonly TblSceneData tblSceneData;

    public BTSceneData(TblSceneData tblSceneData)
    {
        this.tblSceneData = tblSceneData;
        PixelsPerUnit = BattleWorldConfig.PixelsPerUnit;
        StreetFarY = (float)(SceneOffset + (float)(SceneScale * tblSceneData.StreetFarY));
        StreetFarX = (float)(SceneScale * tblSceneData.StreetFarX);
        B = (float)(SceneOffset / 100 + (float)(SceneScale * (float)(tblSceneData.StreetNearY / 100f)));
        float far = (float)(SceneOffset / 100 + (float)(SceneScale * (float)(tblSceneData.StreetFarY / 100f)));
        A = (float)Math.Pow(tblSceneData.StreetDepth / 100f, 1 / (float)(far - B));
        VanPointY = (float)(SceneOffset + (float)((float)((float)(tblSceneData.VanishingPointRatio - 0.5f) * SceneScale) * SceneHeight));
        PVanPointH = (float)(PlayerHeight * PlayerVanPointRatio);
    }

    /// <summary>Base and offset of the curve from depth to height on the screen.</summary>
    public float A { get; }
    public float B { get; }
    public float VanPointY { get; }

    /// <summary>How high a player looks at the vanishing point.</summary>
    public float PVanPointH { get; }
    public float StreetFarY { get; }
    public float StreetFarX { get; }

    /// <summary>What is nearer is drawn as if it were here.</summary>
    public float MinZ => 100;
    public float PixelsPerUnit { get; }
    public int StreetWidth => tblSceneData.StreetWidth;
    public float StreetSlope => tblSceneData.StreetSlope;
}
