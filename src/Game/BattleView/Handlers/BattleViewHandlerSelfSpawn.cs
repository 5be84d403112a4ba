/// <summary>Gives the player his gun with crosshair and sight, and shows the fight's page around them.</summary>
public sealed class BattleViewHandlerSelfSpawn
{
    /// <summary>The objects of crosshair and sight.</summary>
    readonly List<SceneObject> m_List = [];

    public void HandlePreSpawnAction(BattleWorldView worldView, BattleViewActionPlayerPreSpawn actSpawn)
    {
        if (actSpawn.element.elemType != BattleElemType.Player) return;
        worldView.SelfElemData = actSpawn.element;
        worldView.SelfWeaponData = actSpawn.element.weapon;
    }

    public void HandleViewAction(BattleWorldView worldView, BattleViewActionPlayerSpawn actSpawn)
    {
        if (actSpawn.element.elemType == BattleElemType.Player) HandleSelfPlayerSpawn(worldView, actSpawn.element);
        else if (actSpawn.element.elemType == BattleElemType.Barrage
            && BattleViewHandlerEnemySpawn.Create(worldView, actSpawn.element) is { } view && actSpawn.needFade)
            view.FadeIn();
    }

    void HandleSelfPlayerSpawn(BattleWorldView worldView, BattleElement elem)
    {
        var weapon = elem.weapon!;
        worldView.SelfPlayerData = worldView.World.GetPlayer(elem.userId);
        worldView.SelfElemData = elem;
        worldView.SelfWeaponData = weapon;
        if (worldView.WeaponView.OrNull() is { } old && old.weaponData.levelConfig.weaponId != weapon.levelConfig.weaponId) Release(worldView);
        worldView.CameraRecoilView = new(weapon.levelConfig);
        worldView.AimInput.FollowSensitivity = weapon.levelConfig.followSensitivity / 100f;
        CreateWeaponView(worldView, weapon, true);
        CreateAimCenterView(worldView, weapon);
        if (weapon.levelConfig.enableSight) CreateScopeView(worldView);
        if (worldView.MainUi is { } page) ShowPage(page, worldView, elem, weapon);
    }

    static void ShowPage(BattleMainUI page, BattleWorldView worldView, BattleElement elem, BattleWeapon weapon)
    {
        if (!page.HeathBar.ActiveSelf && !page.ObjTop.ActiveSelf) page.ComeIn();
        page.SelfHpActive(true);
        page.BulletBarActive(true);
        page.ReloadActive(true);
        page.TopActive(true);
        page.BuffNodeListActive(false);
        page.TransparentFade(TransparentCompType.kProp, TransparentType.kNonTransparent, false);
        page.TransparentFade(TransparentCompType.kReload, TransparentType.kNonTransparent, false);
        page.ResetSelfHp();
        page.RefreshSelfHp(elem.health.cur, elem.health.max);
        page.BulletBar.GetComponent<BattleSelfAmmoBar>()!.SetRounds(weapon.config);
        page.RefreshBullets(weapon.shot.bulletLeft, weapon.shot.bulletMax, false, true);
        page.RefreshProp();
        page.RefreshDrones();
        page.PhaseCharge.Init(worldView);
    }

    void CreateWeaponView(BattleWorldView worldView, BattleWeapon weapon, bool NeedAni)
    {
        worldView.PlaceGun();
        worldView.MainUi.OrNull()?.m_ReloadBtn.GetComponent<BattleReloadBtn>()!.SetGun(weapon.config);
        if (worldView.WeaponView.OrNull() is { } kept)
        {
            kept.weaponData = weapon;   // the gun stays, but each round of a brawl has new data
            kept.Object.SetActive(true);
            kept.TransparentFade(TransparentType.kNonTransparent, false, 1);
            kept.ResetView();
            return;
        }
        var wrap = worldView.WeaponWrap;
        for (int i = wrap.ChildCount - 1; i >= 0; i--) SceneObject.Destroy(wrap.GetChild(i).Object);

        if (App.GameResManager.GetRes<GunResReferenceSelf>($"{Assets.Root}Weapons/{weapon.levelConfig.weaponId}/RefSelf.asset") is not { } references) return;
        var gun = references.GunPrefab.Instantiate(wrap).GetComponent<BattleWeaponView>()!;
        gun.GunResReference = references;
        gun.InitWithWeaponData(weapon, NeedAni);
        worldView.WeaponView = gun;
        worldView.GunFirePointFollwer.Target = gun.FirePoint;
        worldView.GunShellPointFollwer.Target = gun.ShellPoint;
    }

    void CreateAimCenterView(BattleWorldView worldView, BattleWeapon weapon)
    {
        if (worldView.AimCenterView.OrNull() is { } old) SceneObject.Destroy(old.Object);
        if (worldView.WeaponView == null) return;
        var aim = worldView.WeaponView.GunResReference.AimCenterPrefab.Instantiate(worldView.MainUi!.ObjScopeParent.Transform);
        aim.Transform.LocalPosition = Vector3.Zero;
        var view = aim.GetComponent<NBattleAimCenterView>()!;
        var camera = worldView.FirstPersonCamera.Transform.Position;
        view.SetWorldPosition(new(camera.X, camera.Y), worldView.UICamera, worldView.FirstPersonCamera);
        view.SetAimRadius(weapon.shot.bulletAimRadius);
        worldView.AimCenterView = view;
        m_List.Add(aim);
    }

    void CreateScopeView(BattleWorldView worldView)
    {
        if (worldView.WeaponView?.GunResReference.ScopePrefab is not { } template) return;
        var scope = template.Instantiate(worldView.MainUi!.ObjScopeParent.Transform);
        worldView.ScopeView = scope.GetComponent<BattleScopeView>();
        m_List.Add(scope);
    }

    /// <summary>The gun is taken up with its sound, but hidden until the round begins, because the round's page comes at once.</summary>
    public void HandleBrawlChooseGun(BattleWorldView worldView, BattleViewActionBrawlChooseGun act)
    {
        CreateWeaponView(worldView, act.weaponData, true);
        worldView.WeaponView?.Object.SetActive(false);
    }

    public void HandleBrawlShowBuff(BattleWorldView worldView, BattleViewActionBrawlShowBuffList act)
    {
        worldView.FirstPersonLayer.SetActive(true);   // the last shot has hidden this layer
        CreateWeaponView(worldView, act.weaponData, false);
        worldView.WeaponView?.TransparentFade(TransparentType.kTransparent, false, 1);
    }

    public void HandleBrawlChangeGun(BattleWorldView worldView, BattleViewActionBrawlChangeGun act)
    {
        if (worldView.WeaponView.OrNull() is not { } old)
        {
            CreateWeaponView(worldView, act.weaponData, true);
            return;
        }
        old.PlayHideGun(() =>
        {
            Release(worldView);
            worldView.GunFirePointFollwer.Target = worldView.GunShellPointFollwer.Target = null;
            CreateWeaponView(worldView, act.weaponData, true);
            if (worldView.WeaponView != null) worldView.WeaponView.ShowAndSubTransparent = true;
        });
    }

    public void Release(BattleWorldView worldView)
    {
        foreach (var obj in m_List) SceneObject.Destroy(obj);
        m_List.Clear();
        if (worldView.WeaponView.OrNull() is { } gun) SceneObject.Destroy(gun.Object);
        worldView.WeaponView = null;
    }
}
