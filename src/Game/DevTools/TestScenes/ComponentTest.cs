using System.Collections;
using Component = Engine.Component;

/// <summary>Buttons for components whose methods want a value, and for pages that no other page leads to.</summary>
public sealed class ComponentTest : Component
{
    const string PlainPage = Assets.Root + "Prefabs/Sample/PlainPage.prefab", ScriptPage = Assets.Root + "Prefabs/Sample/ScriptPage.prefab";

    /// <summary>Seen from the figure's feet: its head, its body, beside it.</summary>
    static readonly Vector3[] s_aims = [new(0.2f, 2.2f, 0), new(-0.2f, 1.1f, 0), new(1.6f, 1.1f, 0)];

    public Animator m_Stopping = null!;
    public SubAnimatorController m_Group = null!;
    public FiniteImageHolder m_Pictures = null!;
    public MultipleGlyphon m_Words = null!;
    public BackGround m_BackGround = null!;
    public BattleTargetPlayerView m_Figure = null!;
    public Label m_HitPart = null!;

    int m_Picture, m_Round, m_Shots;
    bool m_Fades;

    /// <summary>Nobody signs in here, but locks ask for the player's level.</summary>
    protected override void Awake() => App.GameDataManager.GetInfo<UserInfo>().SetData(new JsonMap { ["userLevel"] = 1L });

    public void TurnAgain()
    {
        m_Stopping.Enabled = true;
        m_Stopping.Play("Turn");
    }

    public void Hop() => m_Group.DispatchTrigger("Hop");

    /// <summary>Another group takes the place of the one that goes.</summary>
    public IEnumerator FadeOut()
    {
        if (m_Fades) yield break;
        m_Fades = true;
        var next = SceneObject.Instantiate(m_Group, m_Group.Transform.Parent);
        next.Object.SetActive(false);
        m_Group.FadeOut(1);
        while (m_Group.Alive()) yield return null;
        m_Group = next;
        next.Object.SetActive(true);
        m_Fades = false;
    }

    /// <summary>None after the last.</summary>
    public void NextPicture() => m_Pictures.Refresh(m_Picture = (m_Picture + 1) % (m_Pictures.m_Images.Length + 1));

    public void NextWords() => m_Words.SetText($"Round {++m_Round}");

    public void FillOrEmptyBackGround()
    {
        var layer = m_BackGround.drawingLayer;
        if (layer.ChildCount > 0) SceneObject.Destroy(layer.Children.First().Object);
        else new SceneObject("Item", layer, ui: true).GetOrAddComponent<Image>().Sprite = m_Pictures.m_Images[0];
    }

    /// <summary>A mark stays where the figure is hit.</summary>
    public void Shoot()
    {
        var point = m_Figure.Transform.ToWorld(s_aims[m_Shots++ % s_aims.Length]);
        var part = m_Figure.CheckHitPart(point);
        m_HitPart.Text = part.ToString();
        if (part != BattlePlayerHitPart.Miss) m_Figure.GetComponent<BattleTargetBeHitView>()!.StartBeHit(point);
    }

    /// <summary>Up to the second, where the locks open, and down again.</summary>
    public void ChangeLevel()
    {
        var player = App.GameDataManager.GetInfo<UserInfo>();
        player.ServerInfo.userLevel = player.ServerInfo.userLevel == 2 ? 1 : 2;
        player.CheckLevelUpdate();
    }

    /// <summary>The second language has nothing but this scene's own texts and picture.</summary>
    public void ChangeLanguage() => App.LocalizeManager.LoadLangConfig(App.LocalizeManager.Locate == App.Locate ? "zh_cn" : App.Locate);

    public void OpenPlainPage() => App.GameUIManager.PushPage(PlainPage);

    public void ClosePlainPage() => App.GameUIManager.PopPage(PlainPage);

    public void OpenScriptPage()
    {
        var page = App.GameResManager.GetRes<Template>(ScriptPage)!.Instantiate(App.GameUIManager.InActiveLayer).GetComponent<ScriptPageTest>()!;
        page._SetParent(App.GameUIManager.FrontActiveLayer, []).Then(() => page._Open([]));
    }
}

/// <summary>Shows what a camera of its own sees.</summary>
public sealed class CameraPicture : Component
{
    const int Size = 200;

    public Camera m_Camera = null!;

    protected override void Awake() => GetComponent<RawImage>()!.Texture = m_Camera.Target = RenderTexture.Get(Size, Size);

    protected override void OnDestroy() => m_Camera.Target?.Release();
}
