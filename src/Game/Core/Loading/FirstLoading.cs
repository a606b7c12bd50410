using Morvane.Engine;

namespace QProject;

/// <summary>The first way from the start screen to the world map: it brings up what every later scene expects.</summary>
public sealed class FirstLoading(LoadingManager manager) : Loading(manager)
{
    public override void Update(int step)
    {
        base.Update(step);
        var game = QSystem.instance;
        switch (step)
        {
            case 1:
                GuiManager.FindMap()?.botexture.reloadTextureWhenNeed();
                Caption = "Effect  Init";
                EffectPoolManager.instance.InitAllResource();
                Caption = "Sound  Init";
                SoundManager.instance.InitAllResource();
                break;
            case 2:
                Caption = "Config  Init";
                ConfigManager.instance.Init();
                game.CallEnterGameTrigger();
                break;
            // Tables that the windows over the map would read when they open.
            case 3:
                if (BundleUtil.abBundles != null || DownloadManager.instance.IsBundleCached(game.GetUrlEventBundle()))
                    game.LoadEventBundle();
                _ = ConfigManager.instance.configZombie;
                break;
            case 4:
                _ = ConfigManager.instance.configLevelUp;
                _ = ConfigManager.instance.configRankIcon;
                if (!game.IsFirstTutorialDone)
                    manager.PrepareArt(SceneID.Hospital);           // a new player is led straight into his first battle
                break;
            case 5:
                if (BundleUtil.multiEventBundles != null || DownloadManager.instance.IsBundleCached(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE))
                    game.LoadMonkeyEventBundle();
                break;
            case 10:
                Caption = "AnimLoader LoadAllVariables";
                (game.animLoader ??= new AnimationLoader()).LoadAllVariables();
                break;
            case 11:
                Caption = "AnimLoader LoadAllAnimation";
                game.animLoader!.LoadAllAnimation();
                break;
            case 12:
                Caption = "AnimLoader LoadAllStates";
                game.animLoader!.LoadAllStates();
                break;
            case 13:
                Caption = "AnimLoader LoadAllTransitions";
                game.animLoader!.LoadAllTransitions();
                break;
            case 20:
                Caption = "ZombieModelData Init";
                break;
            case 26:
                Caption = "InitMaterial";
                break;
            case 81:
                Caption = "Init Homeless Part";
                ZombiePartModelData.instance.InitHomeless();
                break;
            case 82:
                Caption = "Init Machinist Part";
                ZombiePartModelData.instance.InitMachinist();
                break;
            case 83:
                Caption = "Init Policeman Part";
                ZombiePartModelData.instance.InitPoliceman();
                break;
            case 90:
                _ = GuiManager.instance.unlockItemUI;
                _ = GuiManager.instance.battleEquip;
                break;
            // Made here, the large windows open at once when they are first asked for.
            case 91:
                _ = GuiManager.instance.controlShop;
                break;
            case 92:
                _ = GuiManager.instance.controlMission;
                break;
            case 93:
                _ = GuiManager.instance.guiQuest;
                break;
            case 94:
                _ = GuiManager.instance.guiPayment;
                GuiManager.FindMap()?.Init();
                break;
            case 95:
                Caption = "Load Map";
                LoadScene(SceneID.Map);
                break;
            case 98:
                Caption = "SwitchState MAP";
                game.SwitchState(GameState.GAME_STATE_MAP);
                game.achievementManager.OrNull()?.Init();
                break;
            case 99:
                game.questManager.OrNull()?.Init();
                game.dailyQuestManager.OrNull()?.Init(force: false);
                game.eventQuestManager.OrNull()?.Init(force: false);
                EventGunTrial.PromiseUnclaimedRanks();
                game.PayLateBattle();
                game.KeepPromises();
                game.TellOfLatePrizes();
                GunTrainManager.instance.Init();
                GuiManager.instance.ReadMapWindows();
                Caption = "";
                break;
        }
    }
}
