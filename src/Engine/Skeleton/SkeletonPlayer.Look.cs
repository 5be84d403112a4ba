using System.Numerics;

namespace Engine;

public sealed partial class SkeletonPlayer
{
    /// <summary>The pictures that the figure wears. Without a skin nothing is drawn.</summary>
    public Skin? Skin { get; set; }

    public float Alpha { get; set; } = 1;

    /// <summary>From 0 (the figure's own colours) to 1 (white).</summary>
    public float Flash { get; set; }

    internal int SlotCount => _slots.Length;

    /// <summary>
    /// Returns the bone's matrix in the figure's units, with the origin at the feet and y pointing up. False if there is no such bone.
    /// </summary>
    public bool TryGetBone(string name, out Matrix3x2 world)
    {
        int bone = Data.FindBone(name);
        world = bone < 0 ? Matrix3x2.Identity : _pose.World[bone];
        return bone >= 0;
    }

    /// <summary>Returns the matrix of a picture that the figure wears, even if it isn't shown now. "flash_on" is the gun's muzzle.</summary>
    public bool TryGetPicture(string name, out Matrix3x2 world)
    {
        world = Matrix3x2.Identity;
        if (Skin == null) return false;
        foreach (var entry in Skin.Entries)
        {
            if (entry.Name != name) continue;
            world = PlaceOf(entry.Slot, entry.Attachment);
            return true;
        }
        return false;
    }

    /// <summary>Returns what a slot shows now. False if it shows nothing or is fully transparent.</summary>
    internal bool TryGetShown(int slot, out Sprite sprite, out Matrix3x2 place, out Vector4 colour, out Material? material)
    {
        ref readonly var look = ref _slots[slot];
        var attachment = Skin?.Get(slot, look.Picture);
        (sprite, material, colour) = (attachment?.Sprite!, attachment?.Material, look.Colour);
        place = sprite == null ? default : PlaceOf(slot, attachment!);
        return sprite != null && colour.W > 0;
    }

    Matrix3x2 PlaceOf(int slot, Attachment a) => SkeletonPose.Place(a.Offset, a.Turn, Vector2.One) * _pose.World[Data.Slots[slot].Bone];

    /// <summary>
    /// Returns the name of the topmost slot that is drawn at this point (in the figure's units), or null. Transparent parts of a picture don't count.
    /// </summary>
    /// <param name="through">Slots that are ignored, so that the slots behind them can be hit.</param>
    public string? Hit(Vector2 point, List<string>? through = null)
    {
        for (int slot = _slots.Length - 1; slot >= 0; slot--)
        {
            if (through?.Contains(Data.Slots[slot].Name) ?? false) continue;
            if (!TryGetShown(slot, out var sprite, out var place, out _, out _) || !Matrix3x2.Invert(place, out var back)) continue;
            if (sprite.Covers(Vector2.Transform(point, back) + sprite.Size / 2)) return Data.Slots[slot].Name;
        }
        return null;
    }

    /// <summary>Returns the height that the drawn parts of these slots reach, in the figure's units. 0 if the slots show nothing.</summary>
    public float TopOf(List<string> slots)
    {
        const float step = 6;
        float top = 0;
        for (int slot = 0; slot < _slots.Length; slot++)
        {
            if (!slots.Contains(Data.Slots[slot].Name) || !TryGetShown(slot, out var sprite, out var place, out _, out _)) continue;
            for (float x = 0; x < sprite.Size.X; x += step)
            {
                float y = sprite.Size.Y;
                while (y > 0 && !sprite.Covers(new(x, y))) y -= step;
                if (y > 0) top = MathF.Max(top, Vector2.Transform(new Vector2(x, y) - sprite.Size / 2, place).Y);
            }
        }
        return top;
    }
}
