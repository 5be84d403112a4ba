/// <summary>
/// Knows which animations a figure has for a gesture. "final/click_head/2" is one of those for click_head. Gestures with a gun have different
/// animations for long and for short guns.
/// </summary>
public sealed class PlayerAnimationData : HashObject
{
    public enum AnimationType
    {
        none, spawn, idle, click, click_body, click_head, click_leg_l, click_leg_r, walk, walk_l, walk_r, shoot, shoot_idle, hit, hit_head_l, hit_head_r,
        hit_body, hit_body_l, hit_body_r, hit_foot, hit_foot_l, hit_foot_r, hit_boom, hit_boom_l, hit_boom_r, hit_die, enemy_win, cloth_hair, cloth_down,
        cloth_up, levelup, change_face, change, change_eye, change_nose, change_mouth, win, Max,
    }

    const string Prefix = "final/", LongGun = "longgun", ShortGun = "shotgun";

    static readonly Dictionary<int, Dictionary<string, List<string>>> m_SavedDictAnimations = [];

    readonly Dictionary<string, List<string>> m_DictAnimations;
    string m_GunType = LongGun;

    public PlayerAnimationData(ISkeletonView skeleton)
    {
        var data = skeleton.Player.Data;
        if (m_SavedDictAnimations.TryGetValue(data.InstanceId, out m_DictAnimations!)) return;
        m_SavedDictAnimations[data.InstanceId] = m_DictAnimations = [];
        foreach (string name in data.AnimationNames)
        {
            if (!name.StartsWith(Prefix, StringComparison.Ordinal)) continue;
            string kind = name.Split('/')[1];
            AddAnimation(kind + (name.Contains(LongGun) ? LongGun : name.Contains(ShortGun) ? ShortGun : ""), name);
        }
    }

    public void AddAnimation(string animKey, string name)
    {
        if (!m_DictAnimations.TryGetValue(animKey, out var names)) m_DictAnimations.Add(animKey, names = []);
        names.Add(name);
    }

    /// <summary>Chooses the animations for long or for short guns. A shotgun that is held up at the side counts as a short one.</summary>
    public void SetAnimationByGun(WeaponType weaponType, PlayerDressUpData.GunSkinType skinType) =>
        m_GunType = weaponType == WeaponType.pistol || weaponType == WeaponType.shotgun && skinType == PlayerDressUpData.GunSkinType.Side
            ? ShortGun : LongGun;

    public string? GetAnimation(AnimationType type) => GetAnimation(type.ToString());

    /// <summary>Returns one of the gesture's animations by chance, or null when there is none.</summary>
    public string? GetAnimation(string aniType) =>
        (m_DictAnimations.GetValueOrDefault(aniType) ?? m_DictAnimations.GetValueOrDefault(aniType + m_GunType)) is { } names
            ? names[Chance.Range(0, names.Count)] : null;
}
