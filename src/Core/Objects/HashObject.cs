/// <summary>The base class of managers, models, pooled objects and behaviour-tree nodes.</summary>
public abstract class HashObject
{
    /// <summary>Drops what the object holds. Called when a manager is released, or when a pooled object goes back to its pool.</summary>
    public virtual void Recycle() { }
}
