/// <summary>Packs pictures closely: each at the lowest free place, on the page width that wastes least.</summary>
static class PagePacker
{
    const int Largest = 2048;

    readonly record struct Box(int X, int Y, int W, int H)
    {
        public bool Holds(in Box o) => o.X >= X && o.Y >= Y && o.X + o.W <= X + W && o.Y + o.H <= Y + H;
        public bool Meets(in Box o) => o.X < X + W && o.X + o.W > X && o.Y < Y + H && o.Y + o.H > Y;
    }

    /// <param name="gap">The pixels between two pictures. Pictures that are shown much smaller need more.</param>
    public static List<(int Width, int Height, List<Picture> Pictures)> Pack(IEnumerable<Picture> pictures, int gap)
    {
        var rest = pictures.OrderByDescending(p => Math.Max(p.Width, p.Height)).ThenByDescending(p => p.Width * p.Height)
            .ThenBy(p => p.Source.Path, StringComparer.Ordinal).ToList();
        var pages = new List<(int, int, List<Picture>)>();
        while (rest.Count > 0)
        {
            int widest = Even(Math.Max(64, rest.Max(p => p.Width))), limit = Even(Math.Max(Largest, rest.Max(p => Math.Max(p.Width, p.Height))));
            var best = Enumerable.Range(0, 16).Select(i => Even(widest + (limit - widest) * i / 15)).Distinct()
                .Select(width => (Width: width, Placed: Place(rest, width, limit, gap)))
                .OrderByDescending(t => t.Placed.Count).ThenBy(t => (long)t.Width * HeightOf(t.Placed)).First();
            foreach (var (picture, x, y) in best.Placed) (picture.X, picture.Y) = (x, y);
            pages.Add((best.Width, HeightOf(best.Placed), [.. best.Placed.Select(p => p.Picture)]));
            var done = best.Placed.Select(p => p.Picture).ToHashSet();
            rest.RemoveAll(done.Contains);
        }
        return pages;
    }

    static int Even(int n) => n + 3 & ~3;

    static int HeightOf(List<(Picture Picture, int X, int Y)> placed) => Even(placed.Max(p => p.Y + p.Picture.Height));

    static List<(Picture Picture, int X, int Y)> Place(List<Picture> pictures, int width, int height, int gap)
    {
        var free = new List<Box> { new(0, 0, width + gap, height + gap) };
        var placed = new List<(Picture, int, int)>();
        foreach (var picture in pictures)
        {
            int w = picture.Width + gap, h = picture.Height + gap;
            Box? best = null;
            foreach (var f in free)
                if (f.W >= w && f.H >= h && (best is not { } b || f.Y < b.Y || f.Y == b.Y && f.X < b.X)) best = f;
            if (best is not { } at) continue;
            placed.Add((picture, at.X, at.Y));
            free = Cut(free, new(at.X, at.Y, w, h));
        }
        return placed;
    }

    /// <summary>Returns the largest boxes that stay free around the taken one.</summary>
    static List<Box> Cut(List<Box> free, Box taken)
    {
        var next = new List<Box>(free.Count + 4);
        foreach (var f in free)
        {
            if (!f.Meets(taken))
            {
                next.Add(f);
                continue;
            }
            if (taken.X > f.X) next.Add(f with { W = taken.X - f.X });
            if (taken.X + taken.W < f.X + f.W) next.Add(new(taken.X + taken.W, f.Y, f.X + f.W - taken.X - taken.W, f.H));
            if (taken.Y > f.Y) next.Add(f with { H = taken.Y - f.Y });
            if (taken.Y + taken.H < f.Y + f.H) next.Add(new(f.X, taken.Y + taken.H, f.W, f.Y + f.H - taken.Y - taken.H));
        }
        var kept = new List<Box>(next.Count);
        for (int i = 0; i < next.Count; i++)
        {
            bool inside = false;
            for (int j = 0; j < next.Count && !inside; j++) inside = i != j && next[j].Holds(next[i]) && (next[i] != next[j] || j < i);
            if (!inside) kept.Add(next[i]);
        }
        return kept;
    }
}
