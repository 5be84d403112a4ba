namespace Kx.Battle;

/// <summary>The goods that an element carries until it dies.</summary>
public class BattleCollect : HashObject
{
    public BTCollection? collection;

    public override void Recycle()
    {
        base.Recycle();
        collection = null;
    }
}

/// <summary>The goods that an element carries, or that a stage asks for.</summary>
public class BTCollection
{
    public List<CollectionData> collections = [];
}

public class CollectionData
{
    public string ServerId = "";
    public int Count;
}
