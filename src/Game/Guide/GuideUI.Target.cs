/// <summary>This part shows the target of a step: above the dark layer, with a highlight, a bubble or a hand.</summary>
public sealed partial class GuideUI
{
    const float HighlightScale = 1.3f;

    /// <summary>How far the highlight reaches beyond its target on each side, in canvas units.</summary>
    const float HighlightEdge = 14;

    GuideFlag? m_Target;
    GuideMaskImage? m_GuideMaskImage;
    GuideHandView? m_GuideHandView;
    int m_HitTimerHander = NoTimer;
    float m_TargetHeight;

    /// <summary>The page's area when the target was highlighted. After the window was resized it is another one.</summary>
    Area m_Window;

    /// <summary>Frames until the target is highlighted again after the window was resized. The page below needs them to take its new form.</summary>
    int m_Settling;

    /// <summary>Shows the step anew after the window was resized, because highlight, hand and bubble don't move with the target.</summary>
    void FollowWindow()
    {
        if (m_Target != null && m_Window != Rect.Area)
        {
            Clear();
            m_Settling = 3;
        }
        if (m_Settling == 0 || --m_Settling > 0) return;
        if (App.GuideManager.IsInSight(m_GuideStepData)) UpdateGuideView(true);
        else Finish();
    }

    void SetGuideTarget()
    {
        (m_Window, m_Settling) = (Rect.Area, 0);
        var step = m_GuideStepData;
        if (string.IsNullOrEmpty(step.targetId)
            || App.GuideManager.GetGuideFlagDatas(step.targetId)?.gameObject.GetComponent<GuideFlag>() is not { } flag)
            return;
        m_Target = flag;
        flag.ChangeParent(m_UpNode);
        flag.OnClickAction = OnClickGuideButton;
        m_GuideMaskImage = NewView<GuideMaskImage>("GuideMaskImage", m_MaskNode);
        CopyImage(flag, m_GuideMaskImage);
        if (flag.GetGuideImage() == null) m_GuideMaskImage.Image.Enabled = false;   // without an image there is nothing to highlight
        else m_GuideMaskImage.SetData(2);
        if (step.stepType == GuideViewType.kClick || step.tipInfo is not { } tip) return;
        if (tip.Count != 2) LogUtil.Error($"guide step tip info error! serverId:{step.serverId}");
        else if (tip[0] == (int)GuideClickTipType.kHandAni)
            m_HitTimerHander = App.TimeManager.OnceTimer(tip[1] / 1000f, () =>
            {
                if (m_HitTimerHander == NoTimer) return;
                m_HitTimerHander = NoTimer;
                ShowGuideHandView();
            });
    }

    void CopyImage(GuideFlag flag, GuideMaskImage mask)
    {
        var (target, copy) = (flag.GetGuideImage(), mask.Rect);
        var rect = target?.Rect ?? flag.Rect;
        LogUtil.Instance?.Log($"CopyImage sizeDelta:x:{rect.Width}, y:{rect.Height}");
        if (target != null) (mask.Image.Sprite, mask.Image.Type, mask.Image.KeepAspect) = (target.Sprite, target.Type, target.KeepAspect);
        bool isPicture = target is { Sprite: not null, Type: ImageType.Simple };
        m_TargetHeight = rect.Height;
        mask.Reach = isPicture ? HighlightEdge / HighlightScale : 0;
        float edge = isPicture ? 0 : HighlightEdge * 2;
        copy.Pivot = new(0.5f, 0.5f);
        copy.SizeDelta = (new Vector2(rect.Width + edge, rect.Height + edge) + flag.MaskOffset) / HighlightScale;
        copy.LocalScale = rect.LocalScale * HighlightScale;
        copy.LocalRotation = rect.LocalRotation;
        copy.Position = GuidePlaces.CenterOf(rect);
    }

    void ShowTextDialogView()
    {
        if (m_TextDialog != null)
        {
            SayNext();
            return;
        }
        var bubble = m_TextDialog = NewView<TextDialog>("TextDialog", m_GuideNode);
        var mark = m_GuideMaskImage!.Rect;
        GuidePlaces.PutBubble(bubble, mark.Position, mark.Pivot.Y, m_TargetHeight, m_GuideStepData.textPos, (side, direction) =>
            bubble.SetMessage(side, direction, m_GuideStepData));
    }

    void ShowGuideHandView()
    {
        if (m_GuideHandView != null || m_GuideMaskImage == null)
        {
            LogUtil.Instance?.Warn("GuideManager 新手引导的手应该是不会直接就有的。看看是不是有bug");   // "the hand shouldn't be there yet: is it a bug?"
            return;
        }
        m_GuideHandView = NewView<GuideHandView>("GuideHand", m_GuideNode);
        var mark = m_GuideMaskImage.Rect;
        var at = m_Target?.m_HandAt is { } part && part.Object.Alive() ? GuidePlaces.CenterOf(part) : mark.Position;
        LogUtil.Instance?.Log($"ShowGuideHandView pos: x: {at.X}, y: {at.Y}");
        GuidePlaces.ShowHand(m_GuideHandView, at,
            m_GuideStepData.handPos is [int x, int y] ? new Vector3(x / 100, y / 100, 0) : new(mark.Width / 400, mark.Height / -500, 0));
    }
}
