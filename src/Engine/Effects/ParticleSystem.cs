using System.Numerics;

namespace Engine;

/// <summary>Throws small sprites, such as sparks, smoke or speed lines. All measures are in the object's own units.</summary>
public sealed partial class ParticleSystem : Renderer
{
    struct Particle
    {
        public Vector2 Place, Speed;
        public float Age, Life, Turn, Spin;
    }

    readonly List<Particle> _alive = [];
    float _time, _owed;
    bool _throws;

    public Sprite? Sprite;
    public float Duration = 1, Rate = 10, LifeTime = 1, LifeTimeSpread, Speed = 1, SpeedSpread, StartSize = 0.2f, EndSize, Gravity,
        SpreadAngle = 360, Spin;

    /// <summary>The middle direction in which particles fly, in degrees. 0 is right, 90 is up.</summary>
    public float Angle = 90;

    /// <summary>The size of the box in which particles begin.</summary>
    public Vector2 Area;
    public int Burst, MaxParticles = 200;
    public bool Loop, PlayOnEnable = true;

    /// <summary>Whether particles add light to what lies behind them instead of covering it.</summary>
    public bool Light;
    public Color EndColor = Color.Clear;

    public bool IsPlaying => _throws || _alive.Count > 0;

    /// <summary>Starts this particle system and all below it.</summary>
    public void Play()
    {
        foreach (var system in GetComponentsInChildren<ParticleSystem>()) system.Begin();
    }

    /// <summary>Stops throwing particles, here and in all systems below. Those that already fly go on.</summary>
    public void Stop()
    {
        foreach (var system in GetComponentsInChildren<ParticleSystem>()) system._throws = false;
    }

    void Begin()
    {
        (_throws, _time, _owed) = (true, 0, 0);
        for (int i = 0; i < Burst; i++) Throw();
    }

    protected internal override void OnEnable()
    {
        if (PlayOnEnable) Begin();
    }

    protected internal override void OnDisable()
    {
        _throws = false;
        _alive.Clear();
    }

    protected internal override void Update()
    {
        float seconds = Time.Delta;
        for (int i = _alive.Count - 1; i >= 0; i--)
        {
            var p = _alive[i];
            p.Age += seconds;
            p.Speed.Y -= Gravity * seconds;
            p.Place += p.Speed * seconds;
            p.Turn += p.Spin * seconds;
            if (p.Age < p.Life) _alive[i] = p;
            else _alive.RemoveAt(i);
        }
        if (!_throws) return;
        _time += seconds;
        for (_owed += Rate * seconds; _owed >= 1; _owed--) Throw();
        if (_time < Duration) return;
        if (Loop) Begin();
        else _throws = false;
    }

    void Throw()
    {
        if (_alive.Count >= MaxParticles) return;
        float way = (Angle + Chance.Range(-0.5f, 0.5f) * SpreadAngle) * MathF.PI / 180, fast = Speed + Chance.Range(-1f, 1f) * SpeedSpread;
        _alive.Add(new()
        {
            Place = new Vector2(Chance.Range(-0.5f, 0.5f), Chance.Range(-0.5f, 0.5f)) * Area,
            Speed = new Vector2(MathF.Cos(way), MathF.Sin(way)) * fast,
            Life = MathF.Max(0.02f, LifeTime + Chance.Range(-1f, 1f) * LifeTimeSpread),
            Turn = Spin == 0 ? 0 : Chance.Range(0f, 360f),
            Spin = Chance.Range(-1f, 1f) * Spin,
        });
    }

    internal override void Draw(Painter painter)
    {
        if (Sprite == null) return;
        var world = painter.World;
        foreach (var p in _alive)
        {
            float part = p.Age / p.Life, size = (StartSize + (EndSize - StartSize) * part) / MathF.Max(1, Sprite.Size.Y);
            painter.World = Matrix4x4.CreateRotationZ(p.Turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(new Vector3(p.Place, 0)) * world;
            painter.Sprite(Sprite, new(size), Color.Lerp(Color, EndColor, part), Material, Properties, light: Light);
        }
        painter.World = world;
    }
}
