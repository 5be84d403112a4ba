using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Throws many small pictures. The position of each piece is computed from its number and the time alone, so nothing is stored while it flies.
/// </summary>
sealed class EffectSpray
{
    /// <summary>
    /// The least height of a thrown picture while it turns over, as a share of its full height. Thinner ones would break up into dots.
    /// </summary>
    const float Edge = 0.25f;

    readonly string[] _pictures;
    readonly int _count;
    readonly float _every, _start, _fall, _flip, _sway;
    readonly Vector2 _area, _way = new(0, 360), _far, _life = new(1), _turn, _spin;
    readonly string _ease = "out";
    readonly bool _ahead;

    public IReadOnlyList<string> Pictures => _pictures;

    public EffectSpray(JsonElement json, string[] pictures, EffectWords words)
    {
        _pictures = pictures;
        foreach (var p in words.Of(json))
            switch (p.Name)
            {
                case "count": _count = p.Value.GetInt32(); break;
                case "every": _every = p.Value.GetSingle(); break;
                case "area": _area = Range(p.Value); break;
                case "start": _start = p.Value.GetSingle(); break;
                case "way": _way = Range(p.Value); break;
                case "far": _far = Range(p.Value); break;
                case "ease": _ease = p.Value.GetString()!; break;
                case "fall": _fall = p.Value.GetSingle(); break;
                case "life": _life = Range(p.Value); break;
                case "turn": _turn = Range(p.Value); break;
                case "spin": _spin = Range(p.Value); break;
                case "flip": _flip = p.Value.GetSingle(); break;
                case "ahead": _ahead = p.Value.GetBoolean(); break;
                case "sway": _sway = p.Value.GetSingle(); break;
                default: throw EffectWords.Unknown;
            }
    }

    static Vector2 Range(JsonElement json) =>
        json.ValueKind == JsonValueKind.Number ? new(json.GetSingle()) : new(json[0].GetSingle(), json[1].GetSingle());

    public int CountAt(in (float From, float To) go, float time) =>
        time < go.From ? 0 : _every > 0 ? (int)((MathF.Min(go.To, time) - go.From) / _every + 1) : _count;

    /// <summary>
    /// Computes what the thrown picture with this number looks like at a time, and where it is. Returns false when it can't be seen.
    /// </summary>
    public bool Piece(int i, int count, uint seed, in (float From, float To) go, float time, EffectPart part, out string picture,
        out Matrix3x2 place, out float alpha)
    {
        var dice = new Dice(seed + (uint)i * 2654435761u);
        float life = dice.In(_life), spread = dice.Next();
        float k = (time - go.From - (_every > 0 ? _every * i : 0)) / life;
        picture = _pictures[(int)(dice.Next() * _pictures.Length) % _pictures.Length];
        (place, alpha) = (default, 0);
        if (k is < 0 or >= 1) return false;
        float way = _way.X + (_way.Y - _way.X) * (_every > 0 ? spread : (i + 0.2f + 0.6f * spread) / count);
        float far = dice.In(_far), spin = dice.In(_spin), turn = dice.In(_turn);
        var from = new Vector2(dice.Next() - 0.5f, dice.Next() - 0.5f) * _area;
        float distance = _start + far * EffectKeys.Ease(_ease, k);
        var (sin, cos) = MathF.SinCos(way * MathF.PI / 180);
        var at = from + new Vector2(cos, sin) * distance + new Vector2(_sway * MathF.Sin(k * life * 5 + i), -_fall * k * k);
        var size = new Vector2(part.Size?.At(k) ?? 1, part.Size?.At(k, 1) ?? 1);
        if (_flip > 0)
        {
            float tilt = MathF.Cos(MathF.Tau * (_flip * k * (0.7f + 0.6f * dice.Next()) + dice.Next()));
            size.Y *= MathF.CopySign(MathF.Max(MathF.Abs(tilt), Edge), tilt);
        }
        place = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation((turn + spin * k + (_ahead ? way : 0)) * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(at);
        alpha = part.Alpha?.At(k) ?? 1;
        return alpha > 0;
    }

    /// <summary>Random numbers for one thrown picture. They are the same in each frame.</summary>
    struct Dice(uint seed)
    {
        uint _state = seed * 747796405u + 2891336453u | 1;

        public float Next()
        {
            _state ^= _state << 13;
            _state ^= _state >> 17;
            _state ^= _state << 5;
            return (_state >> 8) / 16777216f;
        }

        public float In(Vector2 range) => range.X + (range.Y - range.X) * Next();
    }
}
