/// <summary>Base of managers, models, pooled objects and behaviour-tree nodes.</summary>
public abstract class HashObject
{
    /// <summary>Lets go of what is held: a manager when it is released, a pooled object when it goes back to its pool.</summary>
    public virtual void Recycle() { }
}
