using Engine;

/// <summary>Draws the pictures and packs those that are needed together onto common pages.</summary>
static class PictureBaker
{
    const int Seam = 2;

    public static void Bake(ContentFolder content, Dictionary<string, Original> originals, Cache cache, Package package)
    {
        var sources = originals.Values.Select(Source).Concat(DerivedPictures.Of(content, originals))
            .Where(source => source.Group.Length > 0).DistinctBy(source => source.Path)
            .GroupBy(source => source.Group).OrderByDescending(group => group.Sum(source => source.Original.Bytes.Length));

        var groups = sources.AsParallel().WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(group => (group.Key,
                Packed: cache.GetOrMake("page_" + group.Key, SourcesOf(group), () => DrawGroup(group.Key, [.. group])))).ToList();
        foreach (var (group, packed) in groups.OrderBy(g => g.Key, StringComparer.Ordinal)) AddGroup(package, group, packed, originals);
        AddAtlases(package, originals.Keys);
    }

    static PictureSource Source(Original original)
    {
        var (group, scale) = PicturePlan.Of(original.Path);
        return new(original.Path, original, group, scale);
    }

    static IEnumerable<byte[]> SourcesOf(IEnumerable<PictureSource> group)
    {
        foreach (var source in group.OrderBy(s => s.Path, StringComparer.Ordinal))
        {
            yield return Cache.Bytes(FormattableString.Invariant($"{source.Path} {source.Scale} {source.ShownAs} {source.Gray}"));
            yield return source.Original.Bytes;
        }
    }

    /// <summary>Draws the pages and sprite records of one group. The cache keeps them in this form.</summary>
    static byte[] DrawGroup(string group, PictureSource[] sources)
    {
        var pictures = sources.AsParallel().Select(Picture.Draw)
            .OrderBy(p => p.Source.Path, StringComparer.Ordinal).ToList();
        var unique = pictures.DistinctBy(p => p.Digest).ToList();
        using var bytes = new MemoryStream();
        var writer = new BinaryWriter(bytes);
        var pages = group.EndsWith('+') ? [.. unique.SelectMany(picture => PagePacker.Pack([picture], 0))]
            : PagePacker.Pack(unique, group.EndsWith('~') ? 16 : 4);
        writer.Write(pages.Count);
        for (int i = 0; i < pages.Count; i++)
        {
            var (width, height, list) = pages[i];
            string name = pages.Count == 1 ? group : $"{group}_{i + 1}";
            var pixels = new byte[width * height * 4];
            foreach (var picture in list)
            {
                (picture.Page, picture.PageWidth, picture.PageHeight) = (name, width, height);
                Copy(picture, pixels, width, height);
            }
            byte[] file = Qoi.Encode(pixels, width, height);
            writer.Write(name);
            writer.Write(file.Length);
            writer.Write(file);
        }
        var drawn = unique.ToDictionary(p => p.Digest);
        writer.Write(pictures.Count);
        foreach (var picture in pictures)
        {
            writer.Write(picture.Source.Path);
            Record(picture, drawn[picture.Digest]).Write(writer);
        }
        return bytes.ToArray();
    }

    /// <summary>Equal pictures share the same pixels on a page, but each keeps its own size and margins.</summary>
    static SpriteRecord Record(Picture picture, Picture drawn)
    {
        float unit = picture.Source.ShownAs > 0 ? picture.Source.ShownAs / picture.FullWidth : 1, pixel = unit / picture.Source.Scale;
        float height = picture.FullHeight * unit;
        var area = new Area(picture.Left * pixel, height - (picture.Top + picture.Height) * pixel, picture.Width * pixel, picture.Height * pixel);
        return new(drawn.Page, (ushort)drawn.X, (ushort)drawn.Y, (ushort)drawn.Width, (ushort)drawn.Height, (ushort)drawn.PageWidth,
            (ushort)drawn.PageHeight,
            new(picture.FullWidth * unit, height), area, default);
    }

    /// <summary>Repeats the picture's border outwards, so that no seam shows around a picture without a clear margin.</summary>
    static void Copy(Picture picture, byte[] page, int pageWidth, int pageHeight)
    {
        for (int y = -Seam; y < picture.Height + Seam; y++)
        {
            int to = picture.Y + y;
            if (to < 0 || to >= pageHeight) continue;
            int from = Math.Clamp(y, 0, picture.Height - 1) * picture.Width;
            picture.Pixels.AsSpan(from * 4, picture.Width * 4).CopyTo(page.AsSpan((to * pageWidth + picture.X) * 4));
            for (int x = 1; x <= Seam; x++)
            {
                if (picture.X - x >= 0) picture.Pixels.AsSpan(from * 4, 4).CopyTo(page.AsSpan((to * pageWidth + picture.X - x) * 4));
                int right = picture.X + picture.Width - 1 + x;
                if (right < pageWidth) picture.Pixels.AsSpan((from + picture.Width - 1) * 4, 4).CopyTo(page.AsSpan((to * pageWidth + right) * 4));
            }
        }
    }

    static void AddGroup(Package package, string group, byte[] packed, Dictionary<string, Original> originals)
    {
        using var reader = new BinaryReader(new MemoryStream(packed));
        for (int n = reader.ReadInt32(); n > 0; n--) package.AddPage(group, reader.ReadString(), reader.ReadBytes(reader.ReadInt32()));
        for (int n = reader.ReadInt32(); n > 0; n--)
        {
            string path = reader.ReadString();
            package.Add(path + ".png", SpriteRecord.Read(reader) with { Border = originals.GetValueOrDefault(path)?.Borders ?? default });
        }
    }

    /// <summary>Adds an atlas for each piece of clothing, with its pictures by name.</summary>
    static void AddAtlases(Package package, IEnumerable<string> pictures)
    {
        foreach (var item in pictures.Where(p => p.StartsWith("Character/parts/", StringComparison.Ordinal)).GroupBy(p => p.Split('/')[2]))
            package.AddAtlas($"SpriteAtlas/Cloth/{item.Key}_Atlas.asset",
                [.. item.Order(StringComparer.Ordinal).Select(picture => KeyValuePair.Create(Path.GetFileName(picture), picture + ".png"))]);
    }
}
