using static MainUISubView;

// This part moves the avatar in the lobby's room, shows and hides it, and lets it react.
public sealed partial class MainSceneBack
{
    const int LightLayer = 1;
    const float FadeIn = 0.3f, Flash = 0.5f, FlashBegins = 0.6f, FadeWhiteTime = 0.1f, FadeWaitTime = 0.2f, FadeOutTime = 0.2f, GearFade = 0.1f,
        TopBar = 110, FigureHeight = 640, ShadowPart = 1.3f;

    /// <summary>The overlay of the unlit avatar: so dark that only its outlines are visible.</summary>
    const float Unlit = -8;

    static readonly Vector2 s_shadow = new(330, 70);

    bool m_IsMatching;

    /// <summary>Where the avatar stands or is going to. Null on the gear page and in the shop, where it would be in the way.</summary>
    UiRect? m_Place;

    /// <summary>The page's area when the avatar went to <see cref="m_Place"/>. After the window was resized it is another one.</summary>
    Area m_Window;

    void StandAt(UiRect place)
    {
        Tween.KillAll(m_Avatar!.Transform);   // the avatar may be on its way to another place
        (m_Place, m_Window) = (place, Rect.Area);
        m_Avatar.Transform.Position = place.Position;
        m_Avatar.Transform.LocalScale = SizeAt(place);
    }

    /// <summary>The avatar's scale at a place. On low screens it is smaller, so that the hat stays below the coin counter.</summary>
    Vector3 SizeAt(UiRect place)
    {
        float room = (Rect.Area.Top - Rect.ToLocal(place.Position).Y - TopBar) / FigureHeight;
        return place.LocalScale * MathF.Min(1, room / place.LocalScale.Y);
    }

    void StepTo(UiRect place)
    {
        Jump(place, Ease.InOutSine);
        m_SafeAreaGround.Transform.MoveTo(place.Position, StepTime).SetEase(Ease.InOutSine);
        m_SafeAreaGround.Rect.SizeTo(ShadowAt(place), StepTime).SetEase(Ease.InOutSine);
    }

    /// <summary>Moves the avatar, but leaves its shadow on the floor.</summary>
    void Jump(UiRect place, Ease ease)
    {
        (m_Place, m_Window) = (place, Rect.Area);
        m_Avatar!.Transform.MoveTo(place.Position, StepTime).SetEase(ease);
        m_Avatar.Transform.ScaleTo(SizeAt(place), StepTime).SetEase(ease);
    }

    /// <summary>The size of the avatar's shadow. Below a smaller avatar it reaches a little beyond the feet.</summary>
    Vector2 ShadowAt(UiRect place) => s_shadow * MathF.Min(1, SizeAt(place).Y * ShadowPart);

    void StepOnFloor(UiRect place)
    {
        if (!m_Avatar.Alive()) return;
        StepTo(place);
        this.After(StepTime, OnGraphicsChanged);   // restarts the reflection in the floor
    }

    /// <summary>
    /// Moves the avatar to its place beside a page. The shop and the gear page hide it; after them it appears at its new place at once.
    /// </summary>
    void GoTo(MainUIType page)
    {
        if (!m_Avatar.Alive()) return;
        m_GunLight.FadeTo(page == MainUIType.Equip ? 1 : 0, GearFade);
        var place = page switch { MainUIType.Equip => m_EquipPlace, MainUIType.Dress => m_DressPlace, _ => m_HomePlace };
        if (page is MainUIType.Shop or MainUIType.Gear) Leave();
        else if (m_Place == null) ComeBack(place);
        else StepTo(place);
    }

    /// <summary>
    /// After a fight the room is dark. Its light goes on together with the avatar's, so that the player never sees the room without the avatar.
    /// </summary>
    void Arrive()
    {
        if (!App.MainUIBreakdown && m_Place != m_SetUpPlace) LightUp("Bright");
        if (!m_IsMatching && m_Place != null) m_Arrival.Play("Found");
        ShowLight();
    }

    /// <summary>Lights the avatar up from a dark shape. Fading it in instead would show its parts through each other.</summary>
    public void ShowLight()
    {
        // The search for an opponent may have begun before the avatar appeared, or a page may be open on which it is hidden.
        if (m_IsMatching || m_Place == null) return;
        if (App.MainUIBreakdown) App.AudioPlayer.PlaySound("game_player_showup.ogg");
        m_SafeAreaGround.Play("In");
        m_SpineFade?.SetAlpha(1);
        m_SpineFade?.SetOverlayColor(Unlit);
        m_SpineFade?.FadeWhite(() =>
        {
            App.MainUIBreakdown = false;
            m_SpineFade?.FadeWhite(Reflect, Flash, Curve.Lines((0, FlashBegins), (1, 0)));
        }, FadeIn, Curve.Lines((0, Unlit), (1, FlashBegins)));
    }

    void OnMatchCancel(object?[] args)
    {
        LogUtil.Instance?.Log("OnMatchCancel 1...");
        m_IsMatching = false;
        m_Arrival.Play("Shine");
        ShowLight();
    }

    void OnMatchStart(object?[] args)
    {
        LogUtil.Instance?.Log("OnMatchStart 1...");
        m_IsMatching = true;
        App.MainUIBreakdown = false;   // the avatar's first appearance counts as over when the player starts a fight
        m_SafeAreaGround.Play("Out");
        m_Arrival.Play("Shine");
        m_SpineFade?.FadeWhite(() => this.After(FadeWaitTime, ShowFadeOut), FadeWhiteTime, null);
    }

    /// <summary>
    /// Hides the avatar, unless the search for an opponent was cancelled meanwhile. An avatar that hasn't appeared yet would be seen for a moment.
    /// </summary>
    void ShowFadeOut()
    {
        if (m_IsMatching && m_SpineFade is { IsHidden: false }) m_SpineFade.FadeOut(null, FadeOutTime, null);
    }

    void Leave()
    {
        if (m_Place == null) return;
        m_Place = null;
        m_SafeAreaGround.Play("Out");
        m_SpineFade?.FadeOut(null, GearFade, null);
    }

    /// <summary>
    /// Shows the avatar again after a side page on which it was hidden. No lamp lights it up here, so it has its own colours from the start.
    /// </summary>
    void ComeBack(UiRect place)
    {
        StandAt(place);
        Tween.KillAll(m_SafeAreaGround.Transform);
        m_SafeAreaGround.Transform.Position = place.Position;
        m_SafeAreaGround.Rect.SizeDelta = ShadowAt(place);
        m_SafeAreaGround.Play("In");
        m_SpineFade?.SetOverlayColor(0);
        m_SpineFade?.FadeIn(() =>
        {
            App.MainUIBreakdown = false;
            Reflect();
        }, GearFade, null);
    }

    void OnAlterCloth(object?[] args)
    {
        App.MainUIBreakdown = false;
        m_SpineFade?.SetAlpha(1);
        m_SpineFade?.SetOverlayColor(0);
        if (args.FirstOrDefault() is DressAction action) m_PlayerView.DressUp(action);
    }

    /// <summary>Plays the same gesture for a better gun and for a new level, but each with its own light.</summary>
    void Celebrate(string light)
    {
        m_PlayerView.WeaponLevelUp();
        LightUp(light);
    }

    void LightUp(string state) => GetComponent<Animator>()!.Play(state, LightLayer);

    void OnClickPlayer(object?[] args)
    {
        if (!m_Avatar.Alive()) return;
        var at = PspctUICamera.CameraInstance.ScreenToWorld(Input.PointerPosition, m_Avatar.Transform.Position.Z);
        var touched = m_Avatar.GetComponentsInChildren<Collider>().Find(part => part.Contains(new(at.X, at.Y)));
        if (touched?.GetComponent<BattleTargetPartView>() is { touchPart: not BattlePlayerTouchPart.None and var part }) m_PlayerView.Click(part);
    }
}
