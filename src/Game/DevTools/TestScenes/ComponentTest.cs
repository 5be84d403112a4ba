using System.Collections;
using Component = Engine.Component;

/// <summary>Buttons for components whose methods need a value, and for pages that no other page opens.</summary>
public sealed class ComponentTest : Component
{
    const string PlainPage = Assets.Root + "Prefabs/Sample/PlainPage.prefab", ScriptPage = Assets.Root + "Prefabs/Sample/ScriptPage.prefab";

    /// <summary>The points at which <see cref="Shoot"/> aims, from the figure's feet in world units: its head, its body, and beside it.</summary>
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

    /// <summary>Sets the player's level, because some components ask for it and nobody logs in here.</summary>
    protected override void Awake() => App.GameDataManager.GetInfo<UserInfo>().SetData(new JsonMap { ["userLevel"] = 1L });

    public void TurnAgain()
    {
        m_Stopping.Enabled = true;
        m_Stopping.Play("Turn");
    }

    public void Hop() => m_Group.DispatchTrigger("Hop");

    /// <summary>Fades the group out, and then shows a copy in its place.</summary>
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

    /// <summary>Shows the next picture, or none after the last one.</summary>
    public void NextPicture() => m_Pictures.Refresh(m_Picture = (m_Picture + 1) % (m_Pictures.m_Images.Length + 1));

    public void NextWords() => m_Words.SetText($"Round {++m_Round}");

    public void FillOrEmptyBackGround()
    {
        var layer = m_BackGround.drawingLayer;
        if (layer.ChildCount > 0) SceneObject.Destroy(layer.Children.First().Object);
        else new SceneObject("Item", layer, ui: true).GetOrAddComponent<Image>().Sprite = m_Pictures.m_Images[0];
    }

    /// <summary>Shoots at the figure. A mark remains where it's hit.</summary>
    public void Shoot()
    {
        var point = m_Figure.Transform.ToWorld(s_aims[m_Shots++ % s_aims.Length]);
        var part = m_Figure.CheckHitPart(point);
        m_HitPart.Text = part.ToString();
        if (part != BattlePlayerHitPart.Miss) m_Figure.GetComponent<BattleTargetBeHitView>()!.StartBeHit(point);
    }

    /// <summary>Changes the player's level from 1 to 2, at which the locks open, or back.</summary>
    public void ChangeLevel()
    {
        var player = App.GameDataManager.GetInfo<UserInfo>();
        player.ServerInfo.userLevel = player.ServerInfo.userLevel == 2 ? 1 : 2;
        player.CheckLevelUpdate();
    }

    /// <summary>Changes between the game's language and another one, which only has this scene's texts and picture.</summary>
    public void ChangeLanguage() => App.LocalizeManager.LoadLangConfig(App.LocalizeManager.Locate == App.Locate ? "zh_cn" : App.Locate);

    public void OpenPlainPage() => App.GameUIManager.PushPage(PlainPage);

    public void ClosePlainPage() => App.GameUIManager.PopPage(PlainPage);

    public void OpenScriptPage()
    {
        var page = App.GameResManager.GetRes<Template>(ScriptPage)!.Instantiate(App.GameUIManager.InActiveLayer).GetComponent<ScriptPageTest>()!;
        page._SetParent(App.GameUIManager.FrontActiveLayer, []).Then(() => page._Open([]));
    }
}

/// <summary>Shows the picture of its own camera.</summary>
public sealed class CameraPicture : Component
{
    const int Size = 200;

    public Camera m_Camera = null!;

    protected override void Awake() => GetComponent<RawImage>()!.Texture = m_Camera.Target = RenderTexture.Get(Size, Size);

    protected override void OnDestroy() => m_Camera.Target?.Release();
}
