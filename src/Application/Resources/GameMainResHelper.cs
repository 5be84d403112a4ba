using System.Collections;

/// <summary>Lists what the launcher loads before the lobby appears, and can open bundles that are still closed. A launch leaves none.</summary>
public sealed class GameMainResHelper : HashObject
{
    /// <summary>Bundles for trying out ways to load. The launcher itself opens all bundles. Names that the package lacks are skipped.</summary>
    public List<string> GetLaunLoadAssetBundleNames() =>
    [
        "common.u", "shaders.u", "shaders_ugui.u", "animation_battlenetmatchui.u", "animation_battleprepareui.u", "animation_button.u", "animation_camera.u",
        "audio_music.u", "audio_sound.u", "animation_mainui.u", "character_player2.u", "config.u", "font.u", "runlet.u", "language.u", "materials.u",
        "materials_ugui.u", "textures_mainbg.u", "textures_goodsicon.u", "prefabs_battle_aibehaviour.u", "prefabs_battle_target.u", "prefabs_main_ui.u",
        "prefabs_network.u", "textures_prop.u", "prefabs_shop.u", "spriteatlas_cloth.u",
    ];

    public List<string> GetMainScenePreloadRes() =>
    [
        Assets.Root + "Prefabs/Main/UI/MainSceneBack.prefab",
        Assets.Root + "Prefabs/Main/UI/MainPageUI.prefab",
        Assets.Root + "Prefabs/Main/UI/Entrys.prefab",
        Assets.Root + "Prefabs/Main/UI/MainMatchUI.prefab",
        Assets.Root + "Battle/EnteringUI_V2/EnteringUI.prefab",
        Assets.Root + "Prefabs/Shop/ShopUI.prefab",
        Assets.Root + "Prefabs/Shop/ShopClassSlot.prefab",
        Assets.Root + "Prefabs/Shop/ShopGoodsSlot.prefab",
        Assets.Root + "Prefabs/Battle/Target/PlayerSpine2.prefab",
        Assets.Root + "Prefabs/Main/UI/FloatBar.prefab",
        Assets.Root + "Prefabs/NetWork/NetWorkBusyUI.prefab",
        Assets.Root + "Prefabs/Main/UI/MainCamera.prefab",
        Assets.Root + "Animation/Camera/CameraOnHit.controller",
        Assets.Root + "Textures/MainBg/MainBg/TY_Equip.png",
        Assets.Root + "Textures/MainBg/MainBg/TY_Gear.png",
        Assets.Root + "Textures/MainBg/MainBg/TY_Shop.png",
        Assets.Root + "Textures/MainBg/MainBg/TY_Dress.png",
        Assets.Root + "Prefabs/Equip/EquipUI.prefab",
        Assets.Root + "DressUI/DressUI.prefab",
        Assets.Root + "Prefabs/Main/Gear/GearUI.prefab",
        Assets.Root + "Prefabs/Shop/DiamondChest.prefab",
    ];

    /// <summary>Opens the remaining bundles one after another. Then this object goes back to the object pool.</summary>
    public void SlientLoadAssetBundles() => App.Instance.StartRoutine(LoadRest());

    IEnumerator LoadRest()
    {
        foreach (var name in App.GameResManager.GetExcludeAbNames()) yield return App.GameResManager.LoadAbAsyncFrame(name);
        App.ObjectPool.Destroy(this);
    }
}
