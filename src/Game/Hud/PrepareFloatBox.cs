/// <summary>
/// A box that floats over the opponent before the fight and says that he is ready. It goes back to its pool when it has been hidden.
/// </summary>
public sealed class PrepareFloatBox : Component
{
    public Label m_CompleteTxt = null!, m_NameTxt = null!;
    public Image m_HeadImg = null!;
    QOAnimator m_QoAnimator = null!;
    Action? m_Callback;

    protected override void Awake() => m_QoAnimator = GetComponent<QOAnimator>()!;

    public void Show(Vector3 pos)
    {
        Transform.Position = pos;
        m_QoAnimator.Animator.SetTrigger("Show");
        m_QoAnimator.Animator.Advance(0);
        m_CompleteTxt.SetKey("battle_ready_complete");
        if (WorldRoot.Instance?.FightWorld?.BattleModel is not { } world || world.GetPlayer(world.EnemyUserId) is not { } enemy) return;
        m_NameTxt.Text = enemy.nickName;
        m_HeadImg.Sprite = App.GameResManager.GetInstSprite($"{Assets.Root}Textures/Avatar/{enemy.stagePlayerConfig.avatar}.png");
    }

    public void Hide(Action? callback)
    {
        m_Callback = callback;
        if (GetComponent<CanvasGroup>() is { Alpha: 0 })   // the fight begins before the box was seen
        {
            m_Callback?.Invoke();
            Drop();
            return;
        }
        m_QoAnimator.OnComplete -= OnAnimatorComplete; // in case Hide is called twice
        m_QoAnimator.OnComplete += OnAnimatorComplete;
        m_QoAnimator.Animator.SetTrigger("Hide");
    }

    /// <summary>Gives the box back to its pool at once, without its animation.</summary>
    public void Drop()
    {
        m_QoAnimator.OnComplete -= OnAnimatorComplete;
        App.NodePool.Destroy(Object);
    }

    void OnAnimatorComplete(StateInfo state)
    {
        if (!state.IsName("Hide")) return;
        m_Callback?.Invoke();
        Drop();
    }
}
