/// <summary>Base of views that explain a step with a picture or a movement. A tap on the screen ends the step.</summary>
public abstract class GuideBaseView : Component
{
    protected QOAnimator? m_QOAnimator;
    protected TblUserGuideStep m_GuideStepData = null!;

    public virtual void SetData(TblUserGuideStep step) => m_GuideStepData = step;

    public virtual void AnimatorComplete(StateInfo state) { }

    public virtual void ScreenClickAction()
    {
        if (m_GuideStepData.closeGuideUI) App.GuideManager.CloseGuideUI();
        else App.EventManager.Fire("Gb:GuideFinishStep", m_GuideStepData.serverId);
    }

    public virtual void OnClickButton() { }

    public virtual void Recycle() { }

    protected TextDialog NewBubble()
    {
        var bubble = App.GameResManager.GetInstGameObject(TextDialog.Path)!.GetComponent<TextDialog>()!;
        bubble.Transform.SetParent(Transform, keepWorld: false);
        bubble.SetAlpha(0);
        return bubble;
    }
}

/// <summary>Explains a step with a picture and a bubble above it.</summary>
public sealed class DialogExplainView : GuideBaseView
{
    public Image m_IconImage = null!;

    TextDialog m_TextDialog = null!;
    Action? m_HideCb;

    protected override void Awake()
    {
        m_QOAnimator = GetComponent<QOAnimator>()!;
        m_QOAnimator.OnComplete += AnimatorComplete;
    }

    public override void SetData(TblUserGuideStep step)
    {
        base.SetData(step);
        if (!string.IsNullOrEmpty(step.picId)) m_IconImage.SetPicture($"{Assets.Root}UserGuide/{step.picId}.png");
        m_IconImage.SetNativeSize();
        m_TextDialog = NewBubble();
        var icon = m_IconImage.Rect;
        m_TextDialog.Transform.LocalPosition = new(icon.LocalPosition.X + icon.Width * 0.5f, icon.LocalPosition.Y + icon.Height + 10, 0);
        m_TextDialog.SetMessage(PivotPointToType.kDown, PivotPointToType.kLeft, step);
    }

    public void RefreshData(TblUserGuideStep step)
    {
        m_GuideStepData = step;
        m_TextDialog.Hide(() =>
        {
            m_TextDialog.SetMessage(PivotPointToType.kDown, PivotPointToType.kLeft, step);
            m_TextDialog.Show();
        });
    }

    public void Show() => m_QOAnimator!.Play("DialogExplainIn");

    public void Hide(Action? callback)
    {
        m_HideCb = callback;
        m_QOAnimator!.Play("DialogExplainOut");
        m_TextDialog.Hide(null);
    }

    public override void AnimatorComplete(StateInfo state)
    {
        if (state.IsName("DialogExplainIn"))
        {
            m_TextDialog.SetAlpha(1);
            m_TextDialog.Show();
        }
        else if (state.IsName("DialogExplainOut")) m_HideCb?.Invoke();
    }
}

/// <summary>Shows how to move a finger, with a bubble if the step has a text.</summary>
public sealed class ToolingExplainView : GuideBaseView
{
    const string m_ToolingPath = Assets.Root + "UserGuide/SlideToolingView.prefab";

    TextDialog? m_TextDialog;
    HandSlideToolingView m_HandSlideToolingView = null!;

    public override void SetData(TblUserGuideStep step)
    {
        base.SetData(step);
        m_HandSlideToolingView = App.GameResManager.GetInstGameObject(m_ToolingPath)!.GetComponent<HandSlideToolingView>()!;
        m_HandSlideToolingView.Transform.SetParent(Transform, keepWorld: false);
        m_HandSlideToolingView.FadeIn();
        if (string.IsNullOrEmpty(step.textId)) return;
        m_TextDialog = NewBubble();
        m_TextDialog.Transform.LocalPosition = step.textPos is [int x, int y] ? new(x, y, 0) : default;
        m_TextDialog.SetMessage(PivotPointToType.kNone, PivotPointToType.kNone, step);
        GuidePlaces.ShowSoon(m_TextDialog);
    }

    public void RefreshData(TblUserGuideStep step)
    {
        m_GuideStepData = step;
        m_TextDialog?.Hide(() =>
        {
            m_TextDialog.SetMessage(step);
            m_TextDialog.Show();
        });
    }

    public void Hide(Action? callback)
    {
        m_HandSlideToolingView.FadeOut();
        if (m_TextDialog != null) m_TextDialog.Hide(callback);
        else callback?.Invoke();
    }
}

/// <summary>The picture of a hand that slides to and fro.</summary>
public sealed class HandSlideToolingView : Component
{
    const float m_FadeInTime = 0.5f, m_FadeOutTime = 0.5f;

    public float Height => 777;

    public void FadeIn()
    {
        Object.GetOrAddComponent<CanvasGroup>().FadeTo(1, m_FadeInTime);
        PlayAnimation();
    }

    public void FadeOut() => Object.GetOrAddComponent<CanvasGroup>().FadeTo(0, m_FadeOutTime);

    public void PlayAnimation() => this.PlayState("final_move");
}
