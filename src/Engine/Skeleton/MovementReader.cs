using System.Numerics;
using System.Text.Json;

namespace Engine;

sealed partial class Movement
{
    public static Movement Read(string name, JsonElement json, SkeletonData data)
    {
        var movement = new Movement
        {
            Name = name,
            Length = json.GetProperty("length").GetSingle(),
            Loop = json.TryGetProperty("loop", out var loop) && loop.GetBoolean(),
            Add = json.TryGetProperty("add", out var add) && add.GetBoolean(),
        };
        var bones = new List<BoneTrack>();
        if (json.TryGetProperty("bones", out var keyed))
            foreach (var bone in keyed.EnumerateObject())
                foreach (var channel in bone.Value.EnumerateObject())
                {
                    var kind = Enum.Parse<Channel>(channel.Name, ignoreCase: true);
                    bones.Add(new(Checked(data.FindBone(bone.Name), name, bone.Name), kind,
                        Keys(channel.Value, kind is Channel.At or Channel.Size ? 2 : 1)));
                }
        var colours = new List<ColourTrack>();
        var pictures = new List<PictureTrack>();
        if (json.TryGetProperty("slots", out var slots))
            foreach (var slot in slots.EnumerateObject())
            {
                int index = Checked(data.FindSlot(slot.Name), name, slot.Name);
                if (slot.Value.TryGetProperty("colour", out var colour)) colours.Add(new(index, Keys(colour, 1)));
                if (slot.Value.TryGetProperty("picture", out var picture)) pictures.Add(new(index, Names(picture)));
            }
        (movement._bones, movement._colours, movement._pictures) = ([.. bones], [.. colours], [.. pictures]);
        if (json.TryGetProperty("events", out var events)) movement.Events = Names(events);
        return movement;
    }

    static int Checked(int index, string movement, string name) =>
        index >= 0 ? index : throw new FormatException($"movement {movement}: the figure has no {name}");

    static (float, string)[] Names(JsonElement keys) => [.. keys.EnumerateArray().Select(k => (k[0].GetSingle(), k[1].GetString()!))];

    /// <summary>Reads keys of the form [time, numbers or one colour, ease]. The ease can be left out.</summary>
    static Key[] Keys(JsonElement keys, int numbers) => [.. keys.EnumerateArray().Select(k =>
    {
        var value = Vector4.Zero;
        if (k[1].ValueKind == JsonValueKind.String && Color.Parse(k[1].GetString()!) is var c) value = new(c.R, c.G, c.B, c.A);
        else for (int i = 0; i < numbers; i++) value[i] = k[1 + i].GetSingle();
        var arrival = k.GetArrayLength() > numbers + 1 ? Enum.Parse<Arrival>(k[numbers + 1].GetString()!, ignoreCase: true) : Arrival.Soft;
        return new Key(k[0].GetSingle(), value, arrival);
    })];
}
