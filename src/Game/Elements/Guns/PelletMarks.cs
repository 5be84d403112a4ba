/// <summary>Shows a mark where each pellet of a shot went, and fades it out.</summary>
static class PelletMarks
{
    const string Folder = Assets.Root + "Weapons/Base/Aim/";

    /// <param name="marks">The parent of the marks. Further marks are copies of its first child.</param>
    public static void Show(Transform marks, BattleViewActionElemOnHitBullet onHit, Func<BattleProjectileHitInfo, Vector3> placeOf)
    {
        int count = Math.Min(onHit.projectileCount, onHit.projectiles.Count);
        while (marks.ChildCount < count) SceneObject.Instantiate(marks.GetChild(0).Object, marks);
        for (int i = 0; i < marks.ChildCount; i++)
        {
            var mark = marks.GetChild(i);
            mark.Object.SetActive(i < count);
            if (i >= count) continue;
            mark.Position = placeOf(onHit.projectiles[i]);
            Fade(mark.Object.GetComponent<Image>()!, onHit.projectiles[i].hitPart == BattlePlayerHitPart.Miss ? "center2.png" : "center1.png");
        }
    }

    static void Fade(Image image, string picture)
    {
        Tween.KillAll(image);
        image.Color = image.Color with { A = 1 };
        image.Sprite = App.GameResManager.GetRes<Sprite>(Folder + picture);
        image.FadeTo(0, 0.5f).SetDelay(0.5f).SetEase(Ease.InSine);
    }
}
