/// <summary>Tells where each gun's muzzle and moving parts are in its pictures. All points are in canvas units from the upper left corner.</summary>
sealed class GunPoints
{
    public int[] canvas = [860, 1040];
    public int[] aim = [375, 233];

    /// <summary>By the guns' ids.</summary>
    public Dictionary<string, Gun> guns = [];

    public sealed class Gun
    {
        public int[] looks = [];
        public string[] layers = [];
        public int[] muzzle = [0, 0], shell = [0, 0], text = [0, 0];
        public Dictionary<string, Part> parts = [];
    }

    /// <summary>
    /// A part of a gun that moves. At full travel it has moved by `move` and grown by `scale`. A part that rotates has `turn` (degrees) or `frames`.
    /// One that swings out moves by `open`.
    /// </summary>
    public sealed class Part
    {
        public int[] pivot = [0, 0], move = [], open = [];
        public float scale = 1, turn;
        public string[] frames = [];

        /// <summary>Pictures of the cylinder when it is swung out: with one empty chamber, with two and so on.</summary>
        public string[] empty = [];
    }

    public static GunPoints Read(string json) => JsonMapper.ToObject<GunPoints>(json) ?? new();

    /// <summary>The size of the picture's upper left part that is on the screen. The rest is seen only when the gun is lifted or tilts.</summary>
    static readonly Vector2 s_shown = new(750, 900);

    public Vector2 Size => new(canvas[0], canvas[1]);

    /// <summary>The middle of the whole picture, counted from the middle of the part that is on the screen.</summary>
    public Vector2 Middle => new((Size.X - s_shown.X) / 2, (s_shown.Y - Size.Y) / 2);

    public Gun? Of(int look) => guns.Values.FirstOrDefault(g => g.looks.Contains(look));

    public string IdOf(Gun gun) => guns.First(g => g.Value == gun).Key;

    /// <summary>Returns where a point of the picture is, counted from the middle of the part that is on the screen, with y up.</summary>
    public Vector2 Place(int[] point) => new(point[0] - s_shown.X / 2, s_shown.Y / 2 - point[1]);

    /// <summary>Converts a point of the picture to a pivot, from 0 to 1.</summary>
    public Vector2 Share(int[] point) => new(point[0] / Size.X, 1 - point[1] / Size.Y);
}
