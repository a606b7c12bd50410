using Morvane.Engine;

namespace QProject;

/// <summary>The phase the game is in: one change a frame, each with its entry action.</summary>
public sealed partial class QSystem
{
    /// <summary>The phase asked for; the change is carried out in the next frame.</summary>
    [Runtime] public GameState gameNextState;
    [Runtime] public GameState gameOldState;
    [Runtime] public SceneID curSceneID = SceneID.Splash;
    /// <summary>The kind of battle that is prepared or played.</summary>
    [Runtime] public MissionType missiontype;

    /// <summary>What was fought, from the end of a battle until its scene goes: the next one is chosen while the result still shows.</summary>
    [Runtime] internal BattleMode? fought;

    /// <summary>How battles of the kind go that is prepared, played or shown.</summary>
    public BattleMode Mode => fought ?? BattleMode.Of(missiontype);

    /// <summary>The developer switch.</summary>
    public bool isUseCheat;
    /// <summary>Whether new players are led through the first battle, during which nothing is saved.</summary>
    public bool isShowFirstPlay;

    /// <summary>The in-game menu is open, or opens with the next frame, or the player has turned to another window.</summary>
    public bool isGamePaused => isInBackground || gameCurState == GameState.GAME_STATE_IGM || gameNextState == GameState.GAME_STATE_IGM;
    [Runtime] public bool isGameStarted;
    [Runtime] public bool isGameEnded;
    [Runtime] public bool isGameAskRevive;
    /// <summary>From leaving a battle until the next one starts.</summary>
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

    /// <summary>The phase or the window over the map was set: the automatic player thinks again.</summary>
    public event Action? PhaseChanged;

    /// <summary>Asks for a phase. The change comes with the next frame; of several requests the last one counts.</summary>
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
            LetGoOfOldPhase();
            EnterPhase();
        }
        if (gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            CheckCloud();
        CheckUpdateTimePlayingGame();
        TellFailedSave();
        UploadWhenDue();
    }

    /// <summary>Answers whether the rest of the frame's work goes on.</summary>
    bool HandleBackKey()
    {
        listBtnBack.RemoveAll(static button => button == null);
        if (listBtnBack.Count > 0)
            return false;
        if (gameCurState != GameState.GAME_STATE_ACTION_PHRASE
            && (QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2 || QTutorialManager.isActiveTutorial3))
        {
            ShowNotify(TextId.LessonsHoldYou);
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
                LoadingManager.instance.LoadToScene(FastLogin.instance.Place);
                break;
            case GameState.GAME_STATE_ACTION_PHRASE:
                endBattle = false;
                if (gameOldState is GameState.GAME_STATE_LOADING_SENCE or GameState.GAME_STATE_FASTLOGIN)
                {
                    player.OrNull()?.Init();
                    // Frozen until the battle's loader is done, which then lets the game go on.
                    isGameStarted = false;
                    PauseGame();
                }
                break;
            case GameState.GAME_STATE_IGM when gameOldState == GameState.GAME_STATE_ACTION_PHRASE:
                PauseGame();
                Sounds.Hold();                  // the fight went on for the rest of the frame in which its menu was asked for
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
        if (Mode.Place == null && mission.battleInfoID == 0)
        {
            loading.LoadToScene(SceneID.Hospital);
            return;
        }
        switch ((SceneID)(GetCurPlace()?.idScene ?? 0))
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
