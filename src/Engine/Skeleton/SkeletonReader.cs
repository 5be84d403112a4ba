using System.Numerics;
using System.Text.Json;

namespace Engine;

public sealed partial class SkeletonData
{
    /// <summary>Reads a figure and the files that it includes.</summary>
    /// <param name="picture">
    /// Returns the sprite for a picture's path ("body/1nacked/head"), or null for clothes, whose atlases are loaded later.
    /// </param>
    public static SkeletonData Read(string file, Func<string, string> readText, Func<string, Sprite?> picture)
    {
        using var document = JsonDocument.Parse(readText(file));
        var root = document.RootElement;
        var bones = new List<Bone>();
        foreach (var b in root.GetProperty("bones").EnumerateArray())
        {
            string? parent = b.TryGetProperty("parent", out var p) ? p.GetString() : null;
            var at = b.TryGetProperty("at", out var a) ? new Vector2(a[0].GetSingle(), a[1].GetSingle()) : default;
            bones.Add(new(b.GetProperty("name").GetString()!, parent == null ? -1 : IndexOf(parent), at, Number(b, "turn"), Number(b, "swing")));
        }
        var slots = List(root, "slots", s => new Slot(s.GetProperty("name").GetString()!, IndexOf(s.GetProperty("bone").GetString()!)));
        var data = new SkeletonData
        {
            Name = file,
            Bones = [.. bones],
            Slots = [.. slots],
            SlotNames = [.. slots.Select(s => s.Name)],
            Reaches = [.. List(root, "reach", r =>
            {
                var chain = r.GetProperty("bones");
                return new Reach(IndexOf(chain[0].GetString()!), IndexOf(chain[1].GetString()!), IndexOf(chain[2].GetString()!),
                    IndexOf(r.GetProperty("to").GetString()!), r.GetProperty("bend").GetSingle());
            })],
        };
        data.Add(root, readText, picture);
        data.AnimationNames = [.. data._movements.Keys];
        data.SkinNames = [.. data._skins.Keys];
        return data;

        int IndexOf(string name)
        {
            int i = bones.FindIndex(b => b.Name == name);
            return i >= 0 ? i : throw new FormatException($"{file}: there is no bone {name}");
        }
    }

    static float Number(JsonElement of, string name) => of.TryGetProperty(name, out var number) ? number.GetSingle() : 0;

    static List<T> List<T>(JsonElement root, string name, Func<JsonElement, T> read) =>
        root.TryGetProperty(name, out var list) ? [.. list.EnumerateArray().Select(read)] : [];

    void Add(JsonElement root, Func<string, string> readText, Func<string, Sprite?> picture)
    {
        if (root.TryGetProperty("skins", out var skins))
            foreach (var skin in skins.EnumerateObject()) _skins[skin.Name] = ReadSkin(skin, picture);
        if (root.TryGetProperty("animations", out var animations))
            foreach (var animation in animations.EnumerateObject()) _movements[animation.Name] = Movement.Read(animation.Name, animation.Value, this);
        if (!root.TryGetProperty("include", out var more)) return;
        foreach (var file in more.EnumerateArray())
        {
            using var document = JsonDocument.Parse(readText(file.GetString()!));
            Add(document.RootElement, readText, picture);
        }
    }

    Skin ReadSkin(JsonProperty json, Func<string, Sprite?> picture)
    {
        var skin = new Skin(json.Name);
        string from = json.Value.GetProperty("from").GetString()!;
        foreach (var slot in json.Value.GetProperty("slots").EnumerateObject())
        {
            int index = FindSlot(slot.Name);
            if (index < 0) throw new FormatException($"skin {json.Name}: there is no slot {slot.Name}");
            foreach (var entry in slot.Value.EnumerateObject())
            {
                var at = entry.Value;
                string picked = at.GetArrayLength() > 3 ? at[3].GetString()! : entry.Name, path = picked.StartsWith('/') ? picked : $"{from}/{picked}";
                skin.Set(index, entry.Name, new Attachment
                {
                    Name = entry.Name,
                    Path = path,
                    Sprite = picture(path),
                    Offset = new(at[0].GetSingle(), at[1].GetSingle()),
                    Turn = at.GetArrayLength() > 2 ? at[2].GetSingle() : 0,
                });
            }
        }
        return skin;
    }
}
