/// <summary>Where each gun's muzzle and moving parts are in its pictures; canvas units from the left top.</summary>
sealed class GunPoints
{
    public int[] canvas = [860, 1040];
    public int[] aim = [375, 233];
    public Dictionary<string, Gun> guns = [];

    public sealed class Gun
    {
        public int[] looks = [];
        public string[] layers = [];
        public int[] muzzle = [0, 0], shell = [0, 0], text = [0, 0];
        public Dictionary<string, Part> parts = [];
    }

    /// <summary>At full travel a part has moved and grown so far; one that turns has its degrees or its frames; one that opens swings out so far.</summary>
    public sealed class Part
    {
        public int[] pivot = [0, 0], move = [], open = [];
        public float scale = 1, turn;
        public string[] frames = [];

        /// <summary>Swung out, with one empty chamber, with two and so on.</summary>
        public string[] empty = [];
    }

    public static GunPoints Read(string json) => JsonMapper.ToObject<GunPoints>(json) ?? new();

    /// <summary>What is right of this or below lies beyond the screen's edge, until the gun is lifted or tilts.</summary>
    static readonly Vector2 s_shown = new(750, 900);

    public Vector2 Size => new(canvas[0], canvas[1]);

    /// <summary>Of the whole picture, from the middle of what is shown.</summary>
    public Vector2 Middle => new((Size.X - s_shown.X) / 2, (s_shown.Y - Size.Y) / 2);

    public Gun? Of(int look) => guns.Values.FirstOrDefault(g => g.looks.Contains(look));

    /// <summary>From the middle of what is shown, y up.</summary>
    public Vector2 Place(int[] point) => new(point[0] - s_shown.X / 2, s_shown.Y / 2 - point[1]);

    /// <summary>As a pivot.</summary>
    public Vector2 Share(int[] point) => new(point[0] / Size.X, 1 - point[1] / Size.Y);
}
