using Kx.Battle;

/// <summary>The measures of the drawn street, and values that the projection computes from them.</summary>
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

    /// <summary>The base of the logarithm that turns depth into height on the screen. <see cref="B"/> is added to the result.</summary>
    public float A { get; }
    public float B { get; }
    public float VanPointY { get; }

    /// <summary>How far above the feet of a full-size avatar the vanishing point lies, in hundredths of a world unit.</summary>
    public float PVanPointH { get; }
    public float StreetFarY { get; }
    public float StreetFarX { get; }

    /// <summary>Things that are nearer are drawn as if they were at this depth.</summary>
    public float MinZ => 100;
    public float PixelsPerUnit { get; }
    public int StreetWidth => tblSceneData.StreetWidth;
    public float StreetSlope => tblSceneData.StreetSlope;
}
