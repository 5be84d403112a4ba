/// <summary>The layers of the scene's canvases, on which pages and effects are placed. They are found by their names.</summary>
public sealed partial class GameUIManager
{
    public const string MAINSCENE_BG = "mainscene_bg";
    public const string MAINSCENE_UI = "mainscene_ui";
    public const string MAINSCENE_FG = "mainscene_fg";

    public Transform BackActiveLayer { get; private set; } = null!;
    public Transform BgFXLayer { get; private set; } = null!;
    public Transform FrontFxLayer { get; private set; } = null!;
    public Transform FrontActiveLayer { get; private set; } = null!;

    /// <summary>The layer on which closed pages are parked. It is never active.</summary>
    public Transform InActiveLayer { get; private set; } = null!;
    public Transform NetWorkLayer { get; private set; } = null!;
    public Transform MessageLayer { get; private set; } = null!;
    public Transform? TouchDisableLayer { get; private set; }
    public Transform GuideLayer { get; private set; } = null!;
    public Transform? m_SceneLayer;

    /// <summary>
    /// For each perspective canvas, the layer for open pages. <c>MainSceneHideLayers</c> has those for parked pages. Keys are scene layers such as
    /// <see cref="MAINSCENE_UI"/>.
    /// </summary>
    public readonly Dictionary<string, Transform> MainSceneActiveLayers = [];
    public readonly Dictionary<string, Transform> MainSceneHideLayers = [];

    int m_DisableCount;

    public void SetRootLayers(Transform root)
    {
        foreach (var child in root.Children.ToArray())
            switch (child.Object.Name)
            {
                case "BackActiveLayer": BackActiveLayer = child; break;
                case "FrontActiveLayer": FrontActiveLayer = child; break;
                case "BgFXLayer": BgFXLayer = child; break;
                case "FrontFxLayer": FrontFxLayer = child; break;
                case "NetWorkLayer": NetWorkLayer = child; break;
                case "MessageLayer": MessageLayer = child; break;
                case "GuideLayer": GuideLayer = child; break;
                case "SceneLayer": m_SceneLayer = child; break;
                case "InActiveLayer":
                    InActiveLayer = child;
                    child.Object.SetActive(false);
                    break;
                case "TouchDisableLayer":
                    TouchDisableLayer = child;
                    ApplyTouchBlocker();
                    break;
            }
    }

    /// <summary>
    /// Opens a page on a perspective canvas of the scene. Each scene layer takes one page until <see cref="Clear"/>; a second one is refused.
    /// </summary>
    public Promise<BaseUI> SetScene(string uiName, string layer, params object?[] param)
    {
        if (MainSceneActiveLayers.ContainsKey(layer)) return PromiseUtil.Rejected<BaseUI>("ui root isn't null");
        var canvas = App.GameobjectFind.Find(layer switch
        {
            MAINSCENE_BG => "PspctBackCanvas",
            MAINSCENE_FG => "PspctFrontCanvas",
            _ => "PspctUICanvas",
        });
        if (!canvas.Alive()) return PromiseUtil.Rejected<BaseUI>("the scene has no canvas for " + layer);
        SetSceneLayers(canvas.Transform, layer);
        return SetSceneUI(uiName, layer, param);
    }

    public void SetSceneLayers(Transform root, string sceneLayer)
    {
        // This must come before the check for active objects, because earlier calls have made this layer inactive.
        if (root.Object.Name == "InActiveLayer")
        {
            MainSceneHideLayers[sceneLayer] = root;
            root.Object.SetActive(false);
        }
        if (!root.Object.ActiveSelf) return;
        if (root.Object.Name == "BackLayer") MainSceneActiveLayers[sceneLayer] = root;
        foreach (var child in root.Children.ToArray()) SetSceneLayers(child, sceneLayer);
    }

    public Promise<BaseUI> SetSceneUI(string uiName, string layer, params object?[] param)
    {
        if (GetCachedUI(uiName) is not { } page) return PromiseUtil.Rejected<BaseUI>("can not get ui prefab, uiName:" + uiName);
        var active = MainSceneActiveLayers[layer];
        Log.Info($"add layer:{layer} {active.Parent?.Object.Name}");
        return Show(page, active, param, "SetSceneUI ");
    }

    public void RemoveScene(string uiName, string layer, params object?[] param) =>
        Get(uiName, page => page._Close(param).Finally(() => page.OrNull()?.MoveTo(MainSceneHideLayers[layer])));

    /// <summary>Lets the message layer's own image catch touches, so that nothing below can be pressed while rewards fly.</summary>
    public void EnableLayerTouchMask() => SetMessageLayerTouch(true);

    public void DisableLayerTouchMask() => SetMessageLayerTouch(false);

    /// <summary>Sets a place where buttons can be pressed in spite of the touch mask. Null ends the exception.</summary>
    public void ExceptFromTouchMask(UiRect? place)
    {
        if (MessageLayer.Object.GetComponent<Image>() is { } image) image.Opening = place;
    }

    void SetMessageLayerTouch(bool on)
    {
        if (MessageLayer.Object.GetComponent<Image>() is { } image) image.PointerTarget = on;
    }

    void OnDisableClick()
    {
        m_DisableCount++;
        ApplyTouchBlocker();
        LogUtil.Instance?.Log(this, "UIClick OnDisableClick", m_DisableCount);
    }

    void OnEnableClick()
    {
        if (m_DisableCount > 0) m_DisableCount--;
        ApplyTouchBlocker();
        LogUtil.Instance?.Log(this, "UIClick OnEnableClick", m_DisableCount);
    }

    void ApplyTouchBlocker()
    {
        if (TouchDisableLayer?.Object is { IsDestroyed: false } blocker) blocker.SetActive(m_DisableCount > 0);
    }

    /// <summary>Converts a place in the world into canvas units, measured from the canvas's middle.</summary>
    public Vector2 PlaceOnCanvas(Vector3 world, Camera camera) => (camera.WorldToViewport(world) - new Vector2(0.5f)) * GetCanvasSize();

    public Vector2 GetCanvasSize() => App.GameobjectFind.Find("Canvas") is { } canvas ? new(canvas.Rect.Width, canvas.Rect.Height) : default;

    public float GetScreenWidthHeightRatio()
    {
        var size = GetCanvasSize();
        return size.X / size.Y;
    }

    /// <summary>Whether the screen is longer, in proportion to its width, than the layout's reference size.</summary>
    public bool LongScreen()
    {
        var reference = App.GameobjectFind.Find("Canvas")!.GetComponent<Canvas>()!.ReferenceSize;
        return (double)reference.X / reference.Y - 0.02 > GetScreenWidthHeightRatio();
    }
}
