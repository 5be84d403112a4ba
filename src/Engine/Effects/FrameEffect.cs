using System.Numerics;

namespace Engine;

/// <summary>Which parts of an effect are drawn. One object behind the figure and one in front of it can share an effect.</summary>
public enum EffectSide { Both, Behind, Front }

/// <summary>
/// Plays an effect of content/FX. If its object has an animator, the effect follows the animator's states. An animator without a controller gets one
/// with the effect's own states. Without an animator, the effect plays its state when it is enabled. All measures are canvas units (100 are 1 world
/// unit).
/// </summary>
public sealed partial class FrameEffect : Renderer
{
    static readonly Dictionary<string, List<EffectData>> s_files = [];
    static uint s_seed;

    static readonly Vector2 s_screen = new(750, 1334);

    readonly TextLayout _word = new();
    Matrix3x2[] _places = [];
    float[] _fades = [];
    EffectData? _data;
    EffectState? _state;
    Animator? _animator;
    float _time;
    uint _seed;

    /// <summary>How many times wider and higher the screen is than the one for which effects are drawn; at least 1.</summary>
    Vector2 _spread = Vector2.One;

    /// <summary>
    /// The file, such as "FX/Explosion/effect.json". If it contains several effects, "#" and the effect's name (or the name's last part) follow.
    /// </summary>
    public string Effect = "";

    /// <summary>The name of the state that is played. Empty means the first one.</summary>
    public string State = "";
    public bool Loop;
    public bool PlayOnEnable = true;

    /// <summary>Whether the pictures are loaded as soon as the object is active, not only when they are first seen.</summary>
    public bool ComesSuddenly;
    public EffectSide Side;

    /// <summary>The object that draws the other side of the same effect. This one copies its state and time.</summary>
    public FrameEffect? Leader;

    /// <summary>The text that is shown where the effect leaves room for one.</summary>
    public string Word = "";

    public float Length => StateOf(State)?.Length ?? 0;

    public bool IsPlaying => _state != null;

    public void Play()
    {
        _state = StateOf(State);
        if (_state == null && _data != null) Log.Warning($"{Object.Path}: the effect {Effect} has no state {State}");
        _time = 0;
        _seed = ++s_seed;
    }

    public void Play(string state)
    {
        State = state;
        Play();
    }

    public void Stop() => _state = null;

    /// <summary>Loads the pictures in advance. Needed if the object is activated only when the effect begins.</summary>
    public void MakeReady() => Data?.Want();

    EffectData? Data => _data ??= Effect.Length == 0 ? null : Find(Effect);

    /// <summary>Lets all effects take over what has changed in their files while the game runs.</summary>
    internal static void ReadAgain()
    {
        Forget();
        foreach (var effect in Scenes.Roots.SelectMany(root => root.Object.GetComponentsInChildren<FrameEffect>(includeInactive: true)))
            Host.Guard(() =>
            {
                if (effect._data == null || Find(effect.Effect) is not { } newer) return;
                effect._data = newer;
                if (effect._state != null) effect._state = newer.States.GetValueOrDefault(effect._state.Name);
            });
    }

    EffectState? StateOf(string name) => Data == null ? null : name.Length == 0 ? Data.States.Values.First() : Data.States.GetValueOrDefault(name);

    static EffectData? Find(string path)
    {
        var (file, name) = path.Split('#') is [var f, var n] ? (f, n) : (path, "");
        if (!s_files.TryGetValue(file, out var all))
        {
            var text = Assets.Load<TextAsset>(file);
            s_files[file] = all = text == null ? [] : EffectData.Read(file[..Math.Max(0, file.LastIndexOf('/'))], text.Text);
        }
        return all.Find(e => name.Length == 0 || e.Name == name || e.Name.EndsWith($"/{name}", StringComparison.Ordinal));
    }

    /// <summary>Forgets all effect files, because the pictures of a bundle were unloaded. The files are read again when needed.</summary>
    internal static void Forget() => s_files.Clear();

    protected internal override void OnEnable()
    {
        if (Effect.Length > 0 && Data == null) Log.Warning($"{Object.Path}: there is no effect {Effect}");
        if (ComesSuddenly) MakeReady();
        _animator = GetComponent<Animator>();
        if (_animator is { Controller: null } && Data != null) _animator.Controller = ControllerOf(Data);
        if (_animator == null && PlayOnEnable) Play();
    }

    protected internal override void OnDisable() => Stop();

    static AnimatorController ControllerOf(EffectData data) => new()
    {
        Name = data.Name,
        Layers = [new() { Start = data.States.Keys.First(),
            States = [.. data.States.Values.Select(s =>
            new AnimatorState { Name = s.Name, Length = s.Length, Loop = s.Loops, Hold = s.Hold, Next = s.Next })] }],
    };

    protected internal override void LateUpdate()
    {
        if (Leader.Alive())
        {
            (_state, _time, _seed) = (Leader._state, Leader._time, Leader._seed);
            return;
        }
        if (_animator.Alive())
        {
            Follow(_animator.Current());
            return;
        }
        if (_state == null) return;
        if (_time > Time.LongRun) _time = _state.Folded(_time);
        _time += Time.Delta;
        if (_time < _state.Length || _state.Loops || _state.Hold) return;
        if (_state.Next.Length > 0) Play(_state.Next);
        else if (Loop) _time -= _state.Length;
        else Stop();
    }

    void Follow(in StateInfo info)
    {
        var state = Data?.States.GetValueOrDefault(info.Name);
        float time = info.NormalizedTime * info.Length;
        if (state != _state || time < _time) _seed = ++s_seed;
        (_state, _time) = (state, time);
    }

    internal override void Draw(Painter painter)
    {
        if (_state == null || _data == null) return;
        if (_places.Length < _data.Parts.Length) (_places, _fades) = (new Matrix3x2[_data.Parts.Length], new float[_data.Parts.Length]);
        var world = painter.World;
        var units = Transform is UiRect ? world : Matrix4x4.CreateScale(0.01f) * world;
        float now = _state.Folded(_time);
        if (_data.Covers && Transform is UiRect && Object.GetComponentInParent<Canvas>()?.Transform is UiRect screen)
            _spread = Vector2.Max(Vector2.One, new Vector2(screen.Area.Width, screen.Area.Height) / s_screen);
        for (int i = 0; i < _data.Parts.Length; i++) DrawPart(painter, units, i, now);
        painter.World = world;
    }

    void DrawPart(Painter painter, in Matrix4x4 units, int i, float now)
    {
        var (part, move) = (_data!.Parts[i], _state!.Moves[i]);
        var at = part.At + new Vector2(move?.At?.At(now) ?? 0, move?.At?.At(now, 1) ?? 0);
        var size = new Vector2(move?.Size?.At(now) ?? 1, move?.Size?.At(now, 1) ?? 1);
        if (part.Spray == null) size *= new Vector2(part.Size?.At(0) ?? 1, part.Size?.At(0, 1) ?? 1);
        bool behind = part.Behind;
        if (part.Orbit is [var wide, var high, var seconds, var start])
        {
            var (sin, cos) = MathF.SinCos((start / 360 + _time / seconds) * MathF.Tau);
            at += new Vector2(wide * cos, high * sin);
            behind = sin * high > 0;
            size *= 1 - 0.18f * sin;
        }
        var place = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation((part.Turn + (move?.Turn?.At(now) ?? 0)) * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(at);
        _places[i] = part.On < 0 ? place : place * _places[part.On];
        _fades[i] = (move?.Alpha ?? (part.Spray == null ? part.Alpha : null))?.At(now) ?? 1;
        if (part.On >= 0) _fades[i] *= _fades[part.On];
        if (_fades[i] <= 0 || Side == (behind ? EffectSide.Front : EffectSide.Behind)) return;
        if (part.Spray != null) DrawSpray(painter, units, part, move, i);
        else if (part.Word != Vector2.Zero) DrawWord(painter, units, part, i);
        else if ((move?.Picture ?? part.Picture)?.At(now, _time) is { } picture)
            DrawPicture(painter, units, picture, _places[i], _fades[i], part.Light);
    }

    void DrawSpray(Painter painter, in Matrix4x4 units, EffectPart part, EffectMove? move, int i)
    {
        if (move?.Go is not { } go) return;
        int count = part.Spray!.CountAt(go, _time);
        for (int k = 0; k < count; k++)
            if (part.Spray.Piece(k, count, _seed * 31 + (uint)i, go, _time, part, out string picture, out var place, out float alpha))
                DrawPicture(painter, units, picture, place * _places[i], alpha * _fades[i], part.Light);
    }

    void DrawPicture(Painter painter, in Matrix4x4 units, string name, in Matrix3x2 place, float alpha, bool light)
    {
        // Leaves out a picture that isn't loaded yet. Effects are short, and the fight must not wait for them.
        if (_data!.PictureOf(name) is not { } sprite || !sprite.Texture.IsAtHand && !Drawing.Lasts) return;
        var pivot = _data.PivotOf(name, sprite);
        bool frames = _data.Covers && sprite.Size.X >= s_screen.X && sprite.Size.Y >= s_screen.Y;
        painter.World = new Matrix4x4(Spread(frames ? Reaching(place, sprite.Size) : place, sprite.Size)) * units;
        float left = sprite.Drawn.X - pivot.X, low = sprite.Drawn.Y - (sprite.Size.Y - pivot.Y);
        painter.Quad(sprite.Texture, new(left, low, left + sprite.Drawn.Width, low + sprite.Drawn.Height), sprite.Uv,
            Color with { A = Color.A * alpha }, Material, Properties, light: light);
    }

    /// <summary>Stretches a picture that fills the screen, so that its movement doesn't leave an edge of the screen bare.</summary>
    internal static Matrix3x2 Reaching(in Matrix3x2 place, Vector2 size)
    {
        if (!Matrix3x2.Invert(place, out var back)) return place;
        var (low, high) = (-size / 2, size / 2);
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)])
        {
            var at = Vector2.Transform(corner * s_screen / 2, back);
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        return Matrix3x2.CreateScale((high - low) / size) * Matrix3x2.CreateTranslation((high + low) / 2) * place;
    }

    /// <summary>
    /// Adapts a picture to a screen that is wider or higher than the one for which effects are drawn. Pictures as wide or as high as that one are
    /// stretched, others only move outwards.
    /// </summary>
    Matrix3x2 Spread(Matrix3x2 place, Vector2 size)
    {
        if (_spread == Vector2.One) return place;
        if (size.X >= s_screen.X || size.Y >= s_screen.Y) return place * Matrix3x2.CreateScale(_spread);
        place.Translation *= _spread;
        return place;
    }

    void DrawWord(Painter painter, in Matrix4x4 units, EffectPart part, int i)
    {
        if (Word.Length == 0) return;
        painter.World = new Matrix4x4(Spread(_places[i], part.Word)) * units;
        _word.Update(new(Word, FontAsset.Default, part.Word.Y, true, false, 0, 1, 0));
        if (_word.Size.X > part.Word.X) _word.Update(_word.Wish with { Size = part.Word.Y * part.Word.X / _word.Size.X });
        TextPainter.DrawCentered(painter, _word, Color with { A = Color.A * _fades[i] }, _word.Wish.Size * 0.1f);
    }
}
