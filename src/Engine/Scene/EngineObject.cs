using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Anything that can be destroyed while others still hold a reference to it: scene objects, components, assets.</summary>
public abstract class EngineObject
{
    static int s_lastId;

    public string Name { get; set; } = "";

    /// <summary>Unique among all objects of this run.</summary>
    public int InstanceId { get; } = Interlocked.Increment(ref s_lastId);

    public bool IsDestroyed { get; internal set; }

    /// <summary>The copy of this object while its tree is being copied, otherwise null.</summary>
    internal EngineObject? CopyInProgress { get; set; }

    public override string ToString() => Name.Length > 0 ? $"{Name} ({GetType().Name})" : GetType().Name;
}

public static class EngineObjectExtensions
{
    /// <summary>False for null and for destroyed objects. Use this instead of a null check on every reference that is kept over frames.</summary>
    public static bool Alive([NotNullWhen(true)] this EngineObject? obj) => obj is { IsDestroyed: false };

    /// <summary>The object itself, or null if it was destroyed: this lets ?. and ?? work on kept references.</summary>
    public static T? OrNull<T>(this T? obj) where T : EngineObject => obj.Alive() ? obj : null;
}
