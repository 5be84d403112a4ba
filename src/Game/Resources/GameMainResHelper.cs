using System.Collections;

/// <summary>What the launcher loads before the lobby shows, and the quiet loading of the rest.</summary>
public sealed class GameMainResHelper : HashObject
{
    const string Folder = "Assets/Resources/SeparateAssetBundle/";

    public List<string> GetLaunLoadAssetBundleNames() =>
    [
        "common.u", "shaders.u", "shaders_ugui.u", "animation_battlenetmatchui.u", "animation_battleprepareui.u", "animation_button.u", "animation_camera.u",
        "audio_music.u", "audio_sound.u", "animation_mainui.u", "character_player2.u", "config.u", "font.u", "runlet.u", "language.u", "materials.u",
        "materials_ugui.u", "textures_mainbg.u", "textures_goodsicon.u", "prefabs_battle_aibehaviour.u", "prefabs_battle_target.u", "prefabs_main_ui.u",
        "prefabs_network.u", "textures_prop.u", "prefabs_shop.u", "spriteatlas_cloth.u",
    ];

    public List<string> GetMainScenePreloadRes() =>
    [
        Folder + "Prefabs/Main/UI/MainSceneBack.prefab",
        Folder + "Prefabs/Main/UI/MainPageUI.prefab",
        Folder + "Prefabs/Main/UI/Entrys.prefab",
        Folder + "Prefabs/Main/UI/MainMatchUI.prefab",
        Folder + "Battle/EnteringUI_V2/EnteringUI.prefab",
        Folder + "Prefabs/Shop/ShopUI.prefab",
        Folder + "Prefabs/Shop/ShopClassSlot.prefab",
        Folder + "Prefabs/Shop/ShopGoodsSlot.prefab",
        Folder + "Prefabs/Battle/Target/PlayerSpine2.prefab",
        Folder + "Prefabs/Main/UI/FloatBar.prefab",
        Folder + "Prefabs/NetWork/NetWorkBusyUI.prefab",
        Folder + "Prefabs/Main/UI/MainCamera.prefab",
        Folder + "Animation/Camera/CameraOnHit.controller",
        Folder + "Textures/MainBg/MainBg/TY_Equip.png",
        Folder + "Textures/MainBg/MainBg/TY_Gear.png",
        Folder + "Textures/MainBg/MainBg/TY_Shop.png",
        Folder + "Textures/MainBg/MainBg/TY_Dress.png",
        Folder + "Prefabs/Equip/EquipUI.prefab",
        Folder + "DressUI/DressUI.prefab",
        Folder + "Prefabs/Main/Gear/GearUI.prefab",
        Folder + "Prefabs/Shop/DiamondChest.prefab",
    ];

    /// <summary>Opens what is still closed, one bundle after another, and gives this object back to the pool.</summary>
    public void SlientLoadAssetBundles() => App.Instance.StartRoutine(LoadRest());

    IEnumerator LoadRest()
    {
        foreach (var name in App.GameResManager.GetExcludeAbNames()) yield return App.GameResManager.LoadAbAsyncFrame(name);
        App.ObjectPool.Destroy(this);
    }
}
