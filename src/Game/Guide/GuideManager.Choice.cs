using Kx.Guide;

/// <summary>This part decides which guide starts, and knows which ones are done.</summary>
public sealed partial class GuideManager
{
    /// <param name="force">Starts the guide at once instead of when the next page has opened.</param>
    public void GuideTrigger(string? name, bool force) => TriggerGuide(Due(name), force);

    /// <summary>Returns the guide that this trigger would start now, or null if there is none.</summary>
    public GuideData? Due(string? name) =>
        name == null || m_GuideFinished || m_GuideTree != null || App.WhiteList && !TvOptions.LocalInfo.EnableGuide ? null : GetGuideDataByScene(name, "");

    public GuideData? GetGuideDataByScene(string name, string nextId)
    {
        bool Fits(GuideData guide) => guide.userGuideConfig.triggerEnum == name && CheckUserLevel(guide) && MeetTriggerCondition(guide)
            && !GuideRecord(guide.userGuideConfig);
        bool IsNext(GuideData guide) => string.IsNullOrEmpty(guide.userGuideConfig.preId) || GuideRecord(GetUserGuide(guide.userGuideConfig.preId));
        return nextId.Length > 0
            ? m_GuideDatas.GetValueOrDefault(nextId) is { } next && Fits(next) ? next : null
            : m_GuideDatas.Values.FirstOrDefault(guide => Fits(guide) && IsNext(guide));
    }

    public void TriggerGuide(GuideData? guide, bool force)
    {
        if (guide is not { guideState: GuideState.kUnplayed }) return;
        m_GuideTree = App.ObjectPool.Create<UserGuideTreeNode>();
        guide.guideState = GuideState.kExecuting;
        m_GuideTree.AddGuideData(guide);
        m_GuideTree.Start();
        if (force) m_GuideTree.StartRunning();
        LogUtil.Instance?.Log("有新的引导可能要开始:", guide.userGuideConfig.serverId);   // "this guide may begin:"
    }

    public bool CheckUserLevel(GuideData guide) =>
        GuideTriggerCondition.IsLevelWithin(guide.userGuideConfig.userLevel1, guide.userGuideConfig.userLevel2);

    public bool MeetTriggerCondition(GuideData guide) => guide.userGuideConfig.triggerEnum2 switch
    {
        GuideTriggerDefine.GuideDroneLevelUp => GuideTriggerCondition.GuideDroneLevelUp(),
        GuideTriggerDefine.GuideGunLevelUp => GuideTriggerCondition.GuideGunLevelUp(),
        GuideTriggerDefine.GuidePVPWinCountIndex1 => GuideTriggerCondition.GuidePVPWinCountIndex1(),
        _ => true,
    };

    public TblUserGuide? GetUserGuide(string id) => App.GameConfigManager.GetConfigValue<TblUserGuide>(id);

    /// <summary>Whether the player no longer needs the guide, because he has fought enough duels or has already done what it teaches.</summary>
    public bool GuideUnusualFinish(TblUserGuide record)
    {
        int fights = App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo?.pvpCnt ?? 0;
        return record.unusualFinish switch
        {
            "PVPCount2" => fights > 1,
            "PVPCount3" => fights > 2,
            "SkillInSet" => App.GameDataManager.GetInfo<UserInfo>().ServerInfo?.propSidList?.Exists(skill => skill != null) ?? false,
            "BetterGun" => App.GameDataManager.GetInfo<WeaponListInfo>().ServerInfo?.weapons?.Values.Any(gun => gun.weaponLevel > 1) ?? false,
            _ => false,
        };
    }

    /// <summary>Whether the guide is done. If the server hasn't confirmed that yet, the server is told again.</summary>
    public bool GuideRecord(TblUserGuide? record)
    {
        if (record == null) return false;
        if (App.GameDataManager.GetInfo<GuideInfo>().FinishGuide(GuideTriggerCondition.Id(record.serverId))) return true;
        if (UserStorage.GetInt(record.serverId) < 1)
        {
            bool outgrown = record.userLevel2 != -1 && App.GameDataManager.GetInfo<UserInfo>().ServerInfo?.userLevel > record.userLevel2;
            if (!outgrown && !GuideUnusualFinish(record)) return false;
            UserStorage.SetInt(record.serverId, 1);
        }
        SaveGuideDataNet(record.serverId);
        return true;
    }

    /// <summary>
    /// Tells the server that the guide is done. The device remembers it until the server has confirmed it. Only one guide is reported at a time, because
    /// other requests would have to wait for all of them.
    /// </summary>
    public void SaveGuideDataNet(string id)
    {
        int guide = GuideTriggerCondition.Id(id);
        App.GameDataManager.GetInfo<GuideInfo>().SaveGuide(guide, UserStorage.GetInt(id));
        m_Reported = m_Reported.Then(() => App.GameHttpManager.SaveGuideState(guide).Then(_ => UserStorage.DeleteKey(id), _ => { }));
    }
}
