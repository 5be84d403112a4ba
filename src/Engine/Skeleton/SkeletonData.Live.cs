namespace Engine;

public sealed partial class SkeletonData
{
    /// <summary>
    /// Takes over what has changed in the figure's files while the game runs. Figures that are on the screen show it at once, because they share this
    /// object. New bones and slots have to wait, because the figures' players have made room for the old ones.
    /// </summary>
    internal void Become(SkeletonData newer)
    {
        if (!newer.Slots.AsSpan().SequenceEqual(Slots) || !newer.Bones.Select(bone => bone.Name).SequenceEqual(Bones.Select(bone => bone.Name)))
        {
            Log.Warning($"{Name} has other bones or slots now; it shows them after the next start");
            return;
        }
        newer.Bones.CopyTo(Bones, 0);
        Reaches = newer.Reaches;
        foreach (var (name, movement) in newer._movements)
            if (!_movements.TryAdd(name, movement)) _movements[name].Become(movement);
        foreach (var (name, skin) in newer._skins)
            if (!_skins.TryAdd(name, skin)) _skins[name].Become(skin);
        (AnimationNames, SkinNames) = (newer.AnimationNames, newer.SkinNames);
    }
}
