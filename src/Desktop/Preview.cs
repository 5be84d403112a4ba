using System.Globalization;
using System.Numerics;
using Engine;

/// <summary>Shows a single asset: a template, a scene, a picture, an effect or a figure. Sounds are played.</summary>
static class Preview
{
    public const string Scene = "Scenes/";

    /// <summary>False when there is no such asset.</summary>
    public static bool Show(string path, string state)
    {
        App.GameResManager.IsAlone = true;
        App.Instance.StartRoutine(App.GameConfigManager.LoadConfigs(null, null));   // ends at once, because nothing has to be downloaded
        if (path.StartsWith(Scene, StringComparison.Ordinal))
        {
            if (!Assets.Has($"{path}.prefab")) return false;
            Scenes.Load(path[Scene.Length..]);
            return true;
        }
        ShowNewPlayer();
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.ClearColor = Color.Parse("#3A3474");
        var canvas = new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>();
        canvas.Object.AddComponent<MainCanvas>();
        var shown = Make(path, state, canvas);
        if (shown == null) return false;
        if (state.Length > 0 && shown.GetComponentsInChildren<Animator>(includeInactive: true).Find(a => a.HasState(state)) is { } animator)
            animator.Play(state);
        return true;
    }

    /// <summary>Pages of the lobby need the player's name, level, victories and season, but no server has sent them here.</summary>
    static void ShowNewPlayer()
    {
        const int firstAvatar = 3800001, firstGun = 1001001;
        var player = App.GameDataManager;
        player.GetInfo<UserInfo>().SetData(new JsonMap { ["userLevel"] = 1, ["avatar"] = firstAvatar, ["weaponId"] = firstGun });
        player.GetInfo<FightOverInfo>().SetData(new JsonMap());
        player.GetInfo<PrestigeInfo>().SetData(new JsonMap());
    }

    static SceneObject? Make(string path, string state, Canvas canvas)
    {
        if (path.Split('#')[0].EndsWith("effect.json", StringComparison.Ordinal)) return Effect(path, state, canvas);
        if (path.EndsWith(".json", StringComparison.Ordinal)) return Figure(path, state, canvas);
        if (path.EndsWith(".png", StringComparison.Ordinal)) return Picture(path, canvas);
        if (path.EndsWith(".ogg", StringComparison.Ordinal) || path.EndsWith(".mp3", StringComparison.Ordinal)) return Sound(path);
        var template = Assets.Load<Template>(path.EndsWith(".prefab", StringComparison.Ordinal) ? path : $"{path}.prefab");
        if (template == null) return null;
        bool isOnCanvas = template.Root.Transform is UiRect && template.Root.GetComponent<Canvas>() == null;
        var made = template.Instantiate(isOnCanvas ? canvas.Transform : null);
        if (made.GetComponent<BattleWeaponView>() is { } gun) gun.m_GunImg.Load(LookOfGun(path));
        return made;
    }

    /// <summary>Usually the fight tells which look a gun has. Here the gun's id is taken from the name of the template's folder.</summary>
    static int LookOfGun(string path) =>
        App.ModelManager.GetModel<DressModel>().GetWeaponClothPartId(int.Parse(path.Split('/')[^2], CultureInfo.InvariantCulture));

    static SceneObject? Picture(string path, Canvas canvas)
    {
        if (Assets.Load<Sprite>(path) is not { } sprite) return null;
        var image = new SceneObject(sprite.Name, canvas.Transform, ui: true).AddComponent<Image>();
        image.Sprite = sprite;
        image.SetNativeSize();
        image.Transform.LocalScale = new(MathF.Min(1, canvas.Rect.Width / sprite.Size.X));
        return image.Object;
    }

    static SceneObject? Sound(string path)
    {
        if (Assets.Load<AudioClip>(path) == null) return null;
        var sound = new SceneObject("Sound");
        sound.AddComponent<AudioSource>();
        sound.AddComponent<RepeatedSound>().Path = path;
        return sound;
    }

    static SceneObject? Effect(string path, string state, Canvas canvas)
    {
        var effect = new SceneObject("Effect", canvas.Transform, ui: true).AddComponent<FrameEffect>();
        (effect.Effect, effect.State, effect.Loop, effect.Word) = (path, state, true, "WORD");
        effect.Play();
        return effect.IsPlaying ? effect.Object : null;
    }

    static SceneObject? Figure(string path, string state, Canvas canvas)
    {
        if (Assets.Load<SkeletonData>(path) is not { } data) return null;
        var figure = new SceneObject("Figure", canvas.Transform, ui: true).AddComponent<SkeletonGraphic>();
        figure.Rect.AnchoredPosition = new Vector2(0, -300);
        (figure.Data, figure.StartAnimation) = (data, state.Length > 0 ? state : data.AnimationNames[0]);
        Dress();
        Bundle.Refreshed += _ => Dress();
        return figure.Object;

        void Dress() => figure.Player.Skin = Sample.Figures.Dressed(data, OutfitFor(data, figure.StartAnimation));
    }

    /// <summary>Movements of the player's figure are best judged with a face, clothes and a gun. Other figures wear their first skin.</summary>
    static string[] OutfitFor(SkeletonData data, string movement) => data.FindSkin("body/1nacked") == null ? [data.SkinNames[0]]
        : ["body/1nacked", "default/face_1", "hair/2821001", "top/2811005", "trousers/2812005", "shoes/2813005",
            movement.Contains("/side_", StringComparison.Ordinal) ? "gun/rifle_side" : "gun/rifle"];
}

/// <summary>Plays a sound again and again. When it was saved, the new one begins at once.</summary>
sealed class RepeatedSound : Component
{
    const float PauseSeconds = 0.6f;

    public string Path = "";
    float _next;

    protected override void Update()
    {
        if (GetComponent<AudioSource>() is not { } source || Assets.Load<AudioClip>(Path) is not { } clip) return;
        if (clip == source.Clip && Time.RealNow < _next) return;
        source.Clip = clip;
        source.Play();
        _next = Time.RealNow + clip.Length + PauseSeconds;
    }
}
