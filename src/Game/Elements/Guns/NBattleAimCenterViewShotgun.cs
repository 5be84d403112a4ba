/// <summary>A mark for each pellet, where it went.</summary>
public sealed class NBattleAimCenterViewShotgun : NBattleAimCenterView
{
    const string Folder = Assets.Root + "Weapons/Base/Aim/";

    /// <summary>Its first child is the model of the marks.</summary>
    public Transform m_HitPointWrap = null!;

    public override void PlayHit(BattleWorldView worldView, BattleViewActionElemOnHitBullet onHit)
    {
        base.PlayHit(worldView, onHit);
        int count = Math.Min(onHit.projectileCount, onHit.projectiles.Count);
        while (m_HitPointWrap.ChildCount < count) SceneObject.Instantiate(m_HitPointWrap.GetChild(0).Object, m_HitPointWrap);
        for (int i = 0; i < m_HitPointWrap.ChildCount; i++)
        {
            var mark = m_HitPointWrap.GetChild(i);
            mark.Object.SetActive(i < count);
            if (i < count) Show(mark, onHit.projectiles[i], onHit.worldPos);
        }
    }

    void Show(Transform mark, BattleProjectileHitInfo pellet, Vector2 aim)
    {
        mark.Position = m_HitPointWrap.Position + new Vector3(pellet.worldPos - aim, 0);
        var image = mark.Object.GetComponent<Image>()!;
        Tween.KillAll(image);
        image.Color = image.Color with { A = 1 };
        image.Sprite = App.GameResManager.GetRes<Sprite>(Folder + (pellet.hitPart == BattlePlayerHitPart.Miss ? "center2.png" : "center1.png"));
        image.FadeTo(0, 0.5f).SetDelay(0.5f).SetEase(Ease.InSine);
    }
}
