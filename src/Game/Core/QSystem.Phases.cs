using Morvane.Engine;

namespace QProject;

// The phase of the game. It changes at most once per frame, and each phase has its own entry action.
public sealed partial class QSystem
{
    /// <summary>The requested phase, which is entered in the next frame.</summary>
    [Runtime] public GameState gameNextState;
    [Runtime] public GameState gameOldState;
    [Runtime] public SceneID curSceneID = SceneID.Splash;
    /// <summary>The mode of the battle that is being prepared or played.</summary>
    [Runtime] public MissionType missiontype;

    /// <summary>
    /// The mode of the last battle, from its end until its scene is unloaded, because the next mode
    /// is chosen while the result is still shown.
    /// </summary>
    [Runtime] internal BattleMode? playedMode;

    /// <summary>The rules of the battle that is being prepared, played or shown on the result screen.</summary>
    public BattleMode Mode => playedMode ?? BattleMode.Of(missiontype);

    /// <summary>Whether the developer tools are available.</summary>
    public bool isUseCheat;
    /// <summary>Whether new players are led through the first battle, during which nothing is saved.</summary>
    public bool isShowFirstPlay;

    /// <summary>Whether the in-game menu is open or will open in the next frame, or the player is in another window.</summary>
    public bool isGamePaused => isInBackground || gameCurState == GameState.GAME_STATE_IGM || gameNextState == GameState.GAME_STATE_IGM;
    [Runtime] public bool isGameStarted;
    [Runtime] public bool isGameEnded;
    /// <summary>Whether the player is asked to pay for a revive.</summary>
    [Runtime] public bool isGameAskRevive;
    /// <summary>True from leaving a battle until the next one starts.</summary>
    [Runtime] public bool endBattle;
    [Runtime] public bool playing_video;
    [Runtime] public bool had_init_system;
    /// <summary>Screens that handle the back key themselves while they show.</summary>
    [Runtime] public List<SceneObject> listBtnBack = [];

    GameState _gamecurstate;
    SubMapState _submapstate;

    [Runtime]
    public GameState gameCurState
    {
        get => _gamecurstate;
        set
        {
            if (value != _gamecurstate)
                Trace.Event("phase", $"{value}");
            _gamecurstate = value;
            Raise(PhaseChanged);
        }
    }

    [Runtime]
    public SubMapState subMapState
    {
        get => _submapstate;
        set
        {
            _submapstate = value;
            Raise(PhaseChanged);
        }
    }

    /// <summary>
    /// Raised when the phase or the window over the map was set. The automatic player then decides again what to do.
    /// </summary>
    public event Action? PhaseChanged;

    /// <summary>Requests a phase, which is entered in the next frame. Of several requests the last one counts.</summary>
    public void SwitchState(GameState nextState) => gameNextState = nextState;

    protected override void OnFrame()
    {
        if (!had_init_system)
        {
            init_system();
            return;
        }
        if (playing_video || (Input.WasPressed(Key.Escape) && !HandleBackKey()))
            return;
        if (gameNextState != gameCurState)
        {
            gameOldState = gameCurState;
            gameCurState = gameNextState;
            ClearSpeedsOfOldPhase();
            EnterPhase();
        }
        if (gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            UpdateCloudCheck();
        CheckUpdateTimePlayingGame();
        ShowSaveFailure();
        UploadWhenDue();
    }

    /// <summary>Handles the back key. Returns whether the rest of the frame's work should run.</summary>
    bool HandleBackKey()
    {
        listBtnBack.RemoveAll(static button => button == null);
        if (listBtnBack.Count > 0)
            return false;
        if (gameCurState != GameState.GAME_STATE_ACTION_PHRASE
            && (QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2 || QTutorialManager.isActiveTutorial3))
        {
            ShowNotify(TextId.FinishTutorialFirst);
            return false;
        }
        if (gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME
            || (gameCurState == GameState.GAME_STATE_MAP && Screens.mapGO.OrNull() is { ActiveInHierarchy: true }
                && Screens.lockAllControl.OrNull() is not { ActiveInHierarchy: true }))
            AskToExitGame();
        return true;
    }

    void EnterPhase()
    {
        switch (gameCurState)
        {
            case GameState.GAME_STATE_CHECK_REQUIREMENT:
                SwitchStateEnterGameNormal();
                gameNextState = GameState.GAME_STATE_CHECK_SAVEGAME;
                break;
            case GameState.GAME_STATE_CHECK_SAVEGAME:
                OpenStartScreen();
                break;
            case GameState.GAME_STATE_LOADING_MAP:
                endBattle = true;
                LoadingManager.instance.LoadToScene(SceneID.Map);
                break;
            case GameState.GAME_STATE_MAP:
                subMapState = SubMapState.MAP_STATE_NONE;
                break;
            case GameState.GAME_STATE_LOADING_SENCE:
                LoadBattleScene();
                break;
            case GameState.GAME_STATE_FASTLOGIN:
                curMissionSelect = 1;
                LoadingManager.instance.LoadToScene(FastLogin.instance.BattleScene);
                break;
            case GameState.GAME_STATE_ACTION_PHRASE:
                endBattle = false;
                if (gameOldState is GameState.GAME_STATE_LOADING_SENCE or GameState.GAME_STATE_FASTLOGIN)
                {
                    player.OrNull()?.Init();
                    // Paused until the loader of the battle has finished and resumes the game.
                    isGameStarted = false;
                    PauseGame();
                }
                break;
            case GameState.GAME_STATE_IGM when gameOldState == GameState.GAME_STATE_ACTION_PHRASE:
                PauseGame();
                Sounds.PauseEffects();                  // the battle went on for the rest of the frame in which the menu was requested
                break;
        }
    }

    void LoadBattleScene()
    {
        var loading = LoadingManager.instance;
        if (Mode is BossChallengeMode && lazyEventController.OrNull()?.configBattleFrankenstein == null)
        {
            loading.FailToLoad("the boss challenge has its battles from a live event, and none is on", QUtil.GetString(TextId.NoEvent));
            return;
        }
        if (FastPlay.scene != SceneID.End)
        {
            loading.LoadToScene(FastPlay.scene);
            return;
        }
        var mission = GetCurMissionSelect();
        if (Mode.PlaceId == null && mission.battleInfoID == 0)      // the mode has no battle
        {
            loading.LoadToScene(SceneID.Hospital);
            return;
        }
        switch ((SceneID)(GetCurrentLocation()?.idScene ?? 0))
        {
            case SceneID.ARMap01:
                loading.LoadToScene(SceneID.ARMap01, "ARMap01");
                break;
            case SceneID.RailRoad:
                loading.LoadToScene(SceneID.RailRoad, "Railroad");
                break;
            case var scene and (>= SceneID.Hospital and <= SceneID.Slum or SceneID.Biolab):
                loading.LoadToScene(scene);
                break;
            case SceneID.ChinaTown:
                loading.LoadToScene(SceneID.ChinaTown, "EVR_ChinaTown");
                break;
            case SceneID.ChinaTownView_2:
                loading.LoadToScene(SceneID.ChinaTownView_2, "EVR_ChinaTown_Cam02");
                break;
            default:
                loading.FailToLoad($"battle {mission.battleInfoID} has no place with a scene");
                break;
        }
    }
}
