using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

/// <summary>Checks that the avatar can show all clothes, and that no outfit lacks a necessary piece.</summary>
static class ClothRules
{
    /// <summary>The types of clothes that every figure wears.</summary>
    static readonly ClothPartType[] s_needed =
        [ClothPartType.Skin, ClothPartType.Face, ClothPartType.Tops, ClothPartType.Bottoms, ClothPartType.Shoes, ClothPartType.Hair];

    public static void Check(TableSet set)
    {
        foreach (var kind in set.Records.All<TblClothBasic>()) CheckKind(set, kind);
        var skins = set.Content.ReadJson("Character/avatar.json").GetProperty("skins");
        foreach (var part in set.Records.All<TblClothPart>()) CheckPart(set, part, skins);
        foreach (var outfit in set.Records.All<TblClothSet>()) CheckSet(set, outfit);
        var given = ShopRules.Given(set);
        foreach (var gain in set.Records.All<TblClothPart>().Select(part => ("clothpartauto", (ClothGain)part))
            .Concat(set.Records.All<TblClothSet>().Select(outfit => ("clothset", (ClothGain)outfit))))
            CheckGain(set, gain.Item1, gain.Item2, given);
        foreach (var color in set.Records.All<TblColor>())
            set.Must(Regex.IsMatch(color.color, "^#[0-9A-Fa-f]{6}$"), "color", $"{color.serverId}.color", "must be #RRGGBB");
        foreach (var hair in set.Records.All<TblHairColor>())
            set.Must(hair.serverId == Plus(hair.hairId, 500000), "haircolor", hair.serverId, "must be hairId + 500000");

        var dress = set.Records.Single<TblCommon>().initDress.Select(id => set.Records.Get<TblClothPart>(id)).ToList();
        set.Must(dress.All(part => part is { rarity: 0 }) && dress.Select(part => part!.type).Order().SequenceEqual(s_needed), "common",
            "initDress", $"must be one part of rarity 0 of each of the types {string.Join(' ', s_needed)}");
    }

    static void CheckKind(TableSet set, TblClothBasic kind)
    {
        void Must(bool holds, string field, string fault) => set.Must(holds, "clothbasic", $"{kind.serverId}.{field}", fault);
        var basic = kind.basicId is { Length: > 0 } id ? set.Records.Get<TblClothPart>(id) : null;
        Must(basic != null || kind.canTakeOff != 0, "basicId", "is needed by clothes that can't be taken off");
        Must(basic == null || basic.rarity == 0 && basic.subTypeId.ToString(CultureInfo.InvariantCulture) == kind.serverId, "basicId",
            "must be of this kind and of rarity 0");
        Must(kind.partType != ClothPartType.Weapon || kind.pvpAiChance == 0, "pvpAiChance", "must be 0: guns bring their own look");
    }

    static void CheckPart(TableSet set, TblClothPart part, JsonElement skins)
    {
        void Must(bool holds, string field, string fault) => set.Must(holds, "clothpartauto", $"{part.serverId}.{field}", fault);
        Must(set.Records.Get<TblClothBasic>(part.subTypeId)?.partType == part.type, "subTypeId", "must be a row of clothbasic of the same type");
        Must(part.serverId.StartsWith(string.Create(CultureInfo.InvariantCulture, $"28{(int)part.type:00}"), StringComparison.Ordinal),
            "serverId", "must begin with 28 and its type");
        foreach (string skin in part.skins ?? [])
            if (!skins.TryGetProperty(skin, out var drawn)) Must(false, "skins", $"names {skin}, which the figure doesn't have");
            else if (part.type is not (ClothPartType.Skin or ClothPartType.Face))
            {
                MustName("slots", part.slots, drawn.GetProperty("slots").EnumerateObject().Select(slot => slot.Name));
                MustName("emptySlots", part.emptySlots, drawn.GetProperty("covers").EnumerateArray().Select(slot => slot.GetString()!));
            }
        Must(part.skins is { Count: > 0 } || part.type == ClothPartType.Weapon, "skins", "is missing: nobody would see it");
        string color = Plus(part.serverId, 100000);
        if (part.type is ClothPartType.Skin or ClothPartType.Hair) Must(set.HasId("color", color), "serverId", $"needs its colour {color}");
        if (part.type == ClothPartType.Skin) Must(part.slots.FirstOrDefault() == color, "slots", "of a skin begins with its colour");
        if (part.type == ClothPartType.Hair)
            Must(set.HasId("haircolor", Plus(part.serverId, 500000)), "serverId", "needs its hair colour (id + 500000)");

        void MustName(string field, IReadOnlyList<string>? names, IEnumerable<string> drawn) =>
            Must((names ?? []).Order().SequenceEqual(drawn.Order()), field, $"must be {JsonSerializer.Serialize(drawn)}, as it's drawn");
    }

    static void CheckSet(TableSet set, TblClothSet outfit)
    {
        var types = outfit.partList.Select(id => set.Records.Get<TblClothPart>(id)?.type ?? ClothPartType.None).ToList();
        set.Must(types.Distinct().Count() == types.Count, "clothset", $"{outfit.serverId}.partList", "has two parts of one type");
        var left = s_needed.Except(types)
            .Where(type => outfit.pvpAiRandomParts?.Contains(((int)type).ToString(CultureInfo.InvariantCulture)) != true).ToList();
        set.Must(left.Count == 0, "clothset", $"{outfit.serverId}.pvpAiRandomParts",
            $"lacks {string.Join(' ', left)}: machine players would go without");
    }

    static void CheckGain(TableSet set, string table, ClothGain gain, HashSet<string> given)
    {
        set.Must((gain.contentFirst ?? []).Keys.All(item => set.HasId("equipexp", item)), table, $"{gain.serverId}.contentFirst",
            "may hold equipment experience only");
        set.Must(gain.content is { Count: > 0 } || !given.Contains(gain.serverId), table, $"{gain.serverId}.content", "is missing: one more would pay nothing");
    }

    static string Plus(string id, int more) => (int.Parse(id, CultureInfo.InvariantCulture) + more).ToString(CultureInfo.InvariantCulture);
}
