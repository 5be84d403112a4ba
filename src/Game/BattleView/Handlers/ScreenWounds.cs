/// <summary>Blood and cracks on the player's own screen.</summary>
static class ScreenWounds
{
    const string Blood = Assets.Root + "Prefabs/Battle/Effect/Blood.prefab", Crack = Assets.Root + "Prefabs/Battle/Effect/ScreenBroken.prefab";

    public static SceneObject? ShowBlood() => BattleEffect.Show(Blood, App.GameUIManager.BgFXLayer);

    public static void PlayAny(SceneObject? blood) => blood.PlayOnce("BloodEffect" + Chance.Range(1, 3));

    /// <summary>The player is dead: a flash, then the screen's glass breaks. The cracks disappear with the blood.</summary>
    public static void PlayDeath(BattleWorldView worldView, SceneObject? blood, IReadOnlyList<Vector3> cracks)
    {
        worldView.FirstPersonCamera.GetComponent<BattleCamera>()?.AddSpecular(3);
        List<SceneObject?> broken = [];
        App.TimeManager.OnceFrame(1, () => blood.PlayOnce("BloodEffectDie", () => DestroyBrokenScreen(broken)));
        App.TimeManager.OnceFrame(2, () => broken = PlayBrokenScreen(cracks));
    }

    /// <summary>The first crack is the largest.</summary>
    static List<SceneObject?> PlayBrokenScreen(IReadOnlyList<Vector3> positions) =>
        [.. positions.Select(static (at, index) => ShowCrack(at, index == 0 ? 3 : 2))];

    static void DestroyBrokenScreen(List<SceneObject?> broken) => broken.ForEach(static crack => crack.Recycle());

    static SceneObject? ShowCrack(Vector3 at, float scale)
    {
        if (!App.NodePool.HadRegister(Crack)) return null; // the player has left the fight
        var crack = BattleEffect.Show(Crack, App.GameUIManager.BgFXLayer);
        if (crack == null) return null;
        crack.Transform.LocalPosition = at;
        crack.Transform.LocalScale = new(scale, scale, 1);
        crack.PlaySound();
        return crack;
    }
}
