public enum TransparentType { kNone, kNonTransparent, kSubTransparent, kTransparent }

/// <summary>Fades a button between fully visible, faint and invisible. A button that isn't fully visible can't be pressed.</summary>
public sealed class TransparentFader(Component owner)
{
    TransparentType m_TransparentType;

    CanvasGroup Group => owner.Object.GetOrAddComponent<CanvasGroup>();

    public void TransparentFade(TransparentType transparentType, bool anim)
    {
        if (m_TransparentType == TransparentType.kNone) m_TransparentType = TransparentType.kNonTransparent;
        Tween.KillAll(Group);
        Group.Alpha = AlphaOf(m_TransparentType);
        if (transparentType == m_TransparentType) return;
        ToTransparentFade(transparentType, anim);
        m_TransparentType = transparentType;
        if (transparentType is TransparentType.kSubTransparent or TransparentType.kTransparent && owner.GetComponent<Button>() is { } button)
            button.Enabled = false;
    }

    public void ToTransparentFade(TransparentType transparentType, bool anim)
    {
        if (transparentType == TransparentType.kNone) return;
        Tween.KillAll(Group);
        if (anim) Group.FadeTo(AlphaOf(transparentType), SecondsBetween(m_TransparentType, transparentType));
        else Group.Alpha = AlphaOf(transparentType);
    }

    public static float AlphaOf(TransparentType type) => type switch
    {
        TransparentType.kSubTransparent => 0.3f,
        TransparentType.kTransparent => 0,
        _ => 1,
    };

    public static float SecondsBetween(TransparentType from, TransparentType to) => (AlphaOf(from), AlphaOf(to)) switch
    {
        (1, 0.3f) or (0.3f, 1) => 0.16f,
        (1, 0) or (0, 1) => 0.26f,
        _ => 0.1f,
    };
}
