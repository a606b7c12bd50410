using Morvane.Engine;

namespace QProject;

/// <summary>The steps into a battle that all scenes share; the loaders of the scenes say what is their own.</summary>
public abstract partial class BattleLoading(LoadingManager manager, SceneID scene, string loadCaption, string sceneName = "",
    bool hasHeavyEffects = false) : Loading(manager)
{
    Preload? ahead;

    public override void Update(int step)
    {
        var game = QSystem.instance;
        base.Update(step);
        switch (step)
        {
            case 1:
                game.isGameStarted = game.isGameEnded = false;
                break;
            case 2 or 72 or 99:
                Resources.ReleaseUnused();
                ahead ??= Preload.Scene(sceneName.Length > 0 ? sceneName : Scenes.List[(int)scene]);
                break;
            case 50:
                Caption = loadCaption;
                if (sceneName.Length > 0)
                    Scenes.Load(sceneName);
                else
                    LoadScene(scene);
                break;
            case 51 when hasHeavyEffects && IsWeakDevice:
                SceneObject.Find("EF")?.SetActive(false);
                break;
            case 59:
                Caption = "Scene optimization";
                if (BattlePlace.Current is not { Markers: not null })
                    throw new InvalidDataException("the place cannot be read: nobody could come in");
                break;
            case 60:
                Caption = "Init Battle Data";
                Gameplay.instance.InitBattleData();
                break;
            case 61:
                Caption = "Init Zombie Waves";
                Gameplay.instance.InitZombieWaves();
                break;
            case 71:
                Caption = "Clear unused zombie prefabs";
                game.zombilePool.OrNull()?.ClearZombiePrefabs();
                break;
            case 90:
                game.zombilePool.OrNull()?.LoadZombiePrefabs(true);
                break;
            case 91:
                Caption = "Start Init Battle";
                Gameplay.instance.StartInitBattle();
                break;
            case 92:
                Caption = "Cooling down...";
                break;
        }
        LoadBodies(step);
        PrepareScene(step);
        if (step == numberLoadingSteps - 1)
        {
            Caption = "";
            GuiManager.instance.ReadBattleWindows();            // not earlier: this step has just let go of what nobody uses yet
            game.SwitchState(GameState.GAME_STATE_ACTION_PHRASE);
        }
    }

    /// <summary>The last steps of a scene's own; where the cut scene needs the sky, that comes first.</summary>
    void PrepareScene(int step)
    {
        bool needsSky = scene == SceneID.Bridge;
        switch (step)
        {
            case 95:
                Caption = "ColliderWallGroup Init";
                FastColliderWallGroup.instance.InitMe();
                break;
            case 96:
                Caption = "Hole Init";
                HoleManager.instance.Init();
                break;
            case 97:
                Caption = "CrawlRoute Init";
                CrawlRouteManager.instance.Init();
                if (!needsSky)
                    CutSceneManager.instance.Init();
                break;
            case 98:
                Caption = "FlyRoute Init";
                FlyRouteManager.instance.Init();
                if (needsSky)
                    CutSceneManager.instance.Init();
                break;
        }
    }

    static bool IsWeakDevice => DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.Low;

    /// <summary>The screen is clear again: the battle may begin.</summary>
    public virtual void OnLoadedBattle()
    {
        var game = QSystem.instance;
        game.ResumeGame();
        game.isGameStarted = true;
        game.isGameEnded = false;
        GuiManager.FindBattleScreen()?.VisibleAll(false);
        CutSceneManager.instance.StartCutScene();
    }
}
