using Morvane.Engine;

namespace QProject;

/// <summary>The steps for loading a battle that all scenes share. The loaders of the scenes define what differs.</summary>
public abstract class BattleLoading(LoadingManager manager, SceneID scene, string loadCaption, string sceneName = "",
    bool hasHeavyEffects = false) : Loading(manager)
{
    Preload? preload;

    protected override (int, string?, Action?)[] Steps =>
    [
        (1, null, static () => Game.isGameStarted = Game.isGameEnded = false),
        (2, null, ReleaseUnused),
        (50, loadCaption, LoadBattleScene),
        (51, null, DisableHeavyEffects),
        (59, "Scene optimization", CheckMarkers),
        (60, "Init Battle Data", static () => Battle.InitBattleData()),
        (61, "Init Zombie Waves", static () => Battle.InitZombieWaves()),
        (71, "Clear unused zombie prefabs", static () => Game.zombilePool.OrNull()?.ClearZombiePrefabs()),
        (72, null, ReleaseUnused),
        .. ZombiePoolManager.kinds.Select(row => ((int, string?, Action?))(row.Step, null, () => LoadZombieModels(row))),     // one kind per step
        (87, null, static () => LoadIf(EventStatics.EVENT_EQUIP_FOR_ZOMBIE, BundleUtil.LoadZombieEventEquipData)),
        (88, null, static () => LoadIf(EventStatics.EVENT_SKIN_FOR_ZOMBIE, BundleUtil.LoadZombieSkinData)),
        (89, null, static () => LoadIf(Game.Mode is BossChallengeMode, BundleUtil.LoadFrankensteinSkinData)),
        (90, null, static () => Game.zombilePool.OrNull()?.LoadZombiePrefabs(checkAvailable: true)),
        (91, "Start Init Battle", static () => Battle.StartInitBattle()),
        (92, "Cooling down...", Physics.WarmUp),            // otherwise the first ragdoll would delay a frame
        (95, "ColliderWallGroup Init", static () => FastColliderWallGroup.instance.InitMe()),
        (96, "Hole Init", static () => HoleManager.instance.Init()),
        (97, "CrawlRoute Init", static () => CrawlRouteManager.instance.Init()),
        (98, "FlyRoute Init", static () => FlyRouteManager.instance.Init()),
        (scene == SceneID.Bridge ? 98 : 97, null, static () => CutSceneManager.instance.Init()),     // on the bridge it needs the fly routes
        (99, null, ReleaseUnused),
        (99, "", Begin),
    ];

    /// <summary>Releases unused resources. The first call also starts to read those of the new scene in the background.</summary>
    void ReleaseUnused()
    {
        Resources.ReleaseUnused();
        preload ??= Preload.Scene(sceneName.Length > 0 ? sceneName : Scenes.Names[(int)scene]);
    }

    void LoadBattleScene()
    {
        if (sceneName.Length > 0)
            Scenes.Load(sceneName);
        else
            LoadScene(scene);
    }

    void DisableHeavyEffects()
    {
        if (hasHeavyEffects && IsWeakDevice)
            SceneObject.Find("EF")?.SetActive(false);
    }

    static void CheckMarkers()
    {
        if (BattlePlace.Current is not { Markers: not null })
            throw new InvalidDataException("the markers of the scene cannot be read, so it has no entrances");
    }

    void LoadZombieModels(ZombiePoolManager.KindRow row)
    {
        if (!Game.Mode.SpawnsInLaterWaves(row.Kind) && Battle.MaxZombieSpawnInBattle(row.Kind) == 0)
            return;
        Caption = $"Init Zombie {row.Caption ?? $"{row.Kind}"}";
        ZombieModelData.instance.InitZombieModel(row.Kind);
    }

    static void LoadIf(bool isNeeded, Action load)
    {
        if (isNeeded)
            load();
    }

    static void Begin()
    {
        Screens.PreloadBattleWindows();            // not earlier, because the step before releases everything that is not in use
        Game.SwitchState(GameState.GAME_STATE_ACTION_PHRASE);
    }

    static bool IsWeakDevice => DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.Low;

    /// <summary>Called when everything is loaded, just before the fade-in. Starts the battle.</summary>
    public virtual void OnLoadedBattle()
    {
        Game.ResumeGame();
        Game.isGameStarted = true;
        Game.isGameEnded = false;
        BattleScreen?.VisibleAll(false);
        CutSceneManager.instance.StartCutScene();
    }
}
