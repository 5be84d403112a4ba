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

/// <summary>Goods: carried by an element, or wanted by a stage.</summary>
public class BTCollection
{
    public List<CollectionData> collections = [];
}

public class CollectionData
{
    public string ServerId = "";
    public int Count;
}
