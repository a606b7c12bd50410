using Morvane.Engine;

namespace QProject;

/// <summary>The first loading, from the start screen to the world map. It initialises what all later scenes need.</summary>
public sealed class FirstLoading(LoadingManager manager) : Loading(manager)
{
    protected override (int, string?, Action?)[] Steps =>
    [
        (1, null, static () => Game.goSuperMenu.OrNull()?.DestroyNow()),
        (1, null, static () => GuiManager.FindMap()?.botexture.reloadTextureWhenNeed()),
        (1, "Effect  Init", static () => EffectPoolManager.instance.InitAllResource()),
        (1, "Sound  Init", static () => SoundManager.instance.InitAllResource()),
        (2, "Config  Init", static () => Tables.Init()),
        (2, null, static () => Game.CallEnterGameTrigger()),
        (3, null, LoadEventBundle),
        // Tables that the windows over the map would otherwise read when they open.
        (3, null, static () => _ = Tables.configZombie),
        (4, null, static () => _ = (Tables.configLevelUp, Tables.configRankIcon)),
        (4, null, PrepareFirstBattle),
        (5, null, LoadTrialBundle),
        (10, "AnimLoader LoadAllVariables", static () => (Game.animLoader ??= new AnimationLoader()).LoadAllVariables()),
        (11, "AnimLoader LoadAllAnimation", static () => Game.animLoader!.LoadAllAnimation()),
        (12, "AnimLoader LoadAllStates", static () => Game.animLoader!.LoadAllStates()),
        (13, "AnimLoader LoadAllTransitions", static () => Game.animLoader!.LoadAllTransitions()),
        (20, "ZombieModelData Init", null),
        (26, "InitMaterial", null),
        (81, "Init Homeless Part", static () => ZombiePartModelData.instance.InitHomeless()),
        (82, "Init Machinist Part", static () => ZombiePartModelData.instance.InitMachinist()),
        (83, "Init Policeman Part", static () => ZombiePartModelData.instance.InitPoliceman()),
        // The large windows are created here, so that they open without a delay the first time.
        (90, null, static () => _ = (Screens.unlockItemUI, Screens.battleEquip)),
        (91, null, static () => _ = Screens.controlShop),
        (92, null, static () => _ = Screens.controlMission),
        (93, null, static () => _ = Screens.guiQuest),
        (94, null, static () => _ = Screens.guiPayment),
        (94, null, static () => GuiManager.FindMap()?.Init()),
        (95, "Load Map", static () => LoadScene(SceneID.Map)),
        (98, "SwitchState MAP", static () => Game.SwitchState(GameState.GAME_STATE_MAP)),
        (98, null, static () => Game.achievementManager.OrNull()?.Init()),
        (99, "", InitQuests),
        (99, null, PayRewardsOfLastRun),
        (99, null, static () => GunTrainManager.instance.Init()),
        (99, null, static () => Screens.PreloadMapWindows()),
    ];

    static void LoadEventBundle()
    {
        if (BundleUtil.abBundles != null || DownloadManager.instance.IsBundleCached(Game.GetUrlEventBundle()))
            Game.LoadEventBundle();
    }

    static void LoadTrialBundle()
    {
        if (BundleUtil.multiEventBundles != null || DownloadManager.instance.IsBundleCached(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE))
            Game.LoadMonkeyEventBundle();
    }

    /// <summary>Loads the pictures of the first battle for new players, who enter it directly.</summary>
    void PrepareFirstBattle()
    {
        if (!Game.IsFirstTutorialDone)
            manager.PrepareArt(SceneID.Hospital);
    }

    static void InitQuests()
    {
        Game.questManager.OrNull()?.Init();
        Game.dailyQuestManager.OrNull()?.Init(force: false);
        Game.eventQuestManager.OrNull()?.Init(force: false);
    }

    static void PayRewardsOfLastRun()
    {
        EventGunTrial.SaveUnclaimedRewards();
        Game.PayUnpaidBattle();
        Game.PayPendingRewards();
        Game.AnnounceEventPrizes();
    }
}
