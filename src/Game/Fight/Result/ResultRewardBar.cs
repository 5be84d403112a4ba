using System.Globalization;

/// <summary>A strip of rewards that appear one after another.</summary>
public class ResultRewardBar : Component
{
    const float BetweenCells = 0.22f;

    const float CellScale = 0.87f;

    /// <summary>The first cell; all others are its copies.</summary>
    public SceneObject m_ItemClass = null!;
    public Transform m_Container = null!;
    public int SHOW_MAX = 8;

    /// <summary>Seconds before the first reward appears.</summary>
    public float ShowWaitTime;

    protected List<SceneObject> m_ItemList = [];
    protected List<Gain> m_gainList = [];

    /// <summary>How many rewards have fully appeared.</summary>
    protected int m_layoutedCount;

    protected QOAnimator? m_QoAnimator;

    int Shown => Math.Min(m_gainList.Count, SHOW_MAX);

    /// <summary>Makes the rewards larger when there are only a few.</summary>
    float RowScale => Shown switch { <= 3 => 1.45f, 4 => 1.16f, _ => 1 };

    protected override void Awake() => m_QoAnimator = GetComponent<QOAnimator>();

    public void SetData(List<Gain> gains)
    {
        m_gainList = gains;
        InitItems();
        PlayShow();
    }

    public void InitItems()
    {
        if (m_ItemList.Count == 0) m_ItemList.Add(m_ItemClass);
        var row = m_ItemClass.Transform.Parent!;
        row.LocalScale = new Vector3(RowScale);
        while (m_ItemList.Count < Shown) m_ItemList.Add(SceneObject.Instantiate(m_ItemClass, row));
        var firstObtains = App.ModelManager.GetModel<UserAssetModel>().FirstObtainItems;
        int[] isNew = [.. firstObtains];
        for (int i = 0; i < m_ItemList.Count; i++)
        {
            m_ItemList[i].SetActive(i < Shown);
            if (i >= Shown) continue;
            m_ItemList[i].Transform.LocalScale = new Vector3(CellScale);
            var item = m_ItemList[i].GetComponent<GetItem>()!;
            item.SetData(m_gainList[i], GetItemShowType.Shop);
            item.PreHide();
        }
        // The cells have removed what they show. Without it the lobby would take new clothes for duplicates and let coins fly instead.
        firstObtains.UnionWith(isNew);
    }

    public virtual void PlayShow()
    {
        m_Container.Object.SetActive(true);
        m_layoutedCount = 0;
        for (int i = 0; i < Shown; i++) LayoutShow(m_ItemList[i].Transform, i);
    }

    protected void LayoutShow(Transform itemTrans, int index)
    {
        var item = itemTrans.Object.GetComponent<GetItem>()!;
        item.ShowSmallSize();
        var wait = new Sequence().AppendInterval(ShowWaitTime + index * BetweenCells).AppendCallback(() =>
        {
            App.AudioPlayer.PlaySound("game_item_drop.ogg");
            item.EnableAni();
            item.GetComponent<QOAnimator>()?.PlayAndOnComplete("Wrap" + item.Quality.ToString(CultureInfo.InvariantCulture), () => m_layoutedCount++);
        });
        wait.Target = itemTrans;
    }

    protected override void OnDisable()
    {
        foreach (var item in m_ItemList) item.SetActive(false);
    }
}
