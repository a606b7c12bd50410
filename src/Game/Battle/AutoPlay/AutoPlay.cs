using Morvane.Engine;

namespace QProject;

/// <summary>
/// Plays the game automatically. One part presses the buttons between battles, one step
/// after each change; the other one fights.
/// </summary>
public sealed partial class AutoPlay
{
    /// <summary>Seconds of real time before each step, so that spectators can follow.</summary>
    const float StepDelaySeconds = 1.5f;

    /// <summary>Whether it fights the battles.</summary>
    public bool isAutoPlayBattle;

    /// <summary>Whether it presses the buttons between battles.</summary>
    public bool isAutoProcessMission;

    /// <summary>Whether a step between battles is due.</summary>
    bool needchecknewaction;

    /// <summary>Real time at which that step runs.</summary>
    float timenewaction;

    /// <summary>Called when something has changed. Schedules the next step.</summary>
    public void CheckNewAction()
    {
        if (isAutoProcessMission)
            (needchecknewaction, timenewaction) = (true, Clock.RealTime + StepDelaySeconds);
    }

    /// <summary>Called every frame, in every phase of the game.</summary>
    public void Update()
    {
        if (!isAutoProcessMission || !needchecknewaction || Clock.RealTime <= timenewaction)
            return;
        needchecknewaction = false;
        if (!IsTutorialOn || !UpdateAutoTutorial())
            UpdateAutoProcessMission();
    }

    public static bool isInLoadingScene() => Game.gameCurState switch
    {
        GameState.GAME_STATE_LOADING_SENCE => true,
        GameState.GAME_STATE_ACTION_PHRASE => IsWaitingForTouch,
        _ => false,
    };

    static bool IsWaitingForTouch => LoadingManager.instance.touchToPlay.OrNull() is { ActiveInHierarchy: true };

    public void UpdateAutoProcessMission()
    {
        if (QMessageBox.instance.isMessageBoxShowing)
        {
            QMessageBox.instance.Hide();
            CheckNewAction();
            return;
        }
        switch (Game.gameCurState)
        {
            case GameState.GAME_STATE_ACTION_PHRASE or GameState.GAME_STATE_LOADING_SENCE when IsWaitingForTouch:
                LoadingManager.instance.OnTouchToPlay();
                break;
            case GameState.GAME_STATE_ACTION_PHRASE or GameState.GAME_STATE_LOADING_SENCE when Game.isOpenIntroNewZombie:
                LoadingManager.instance.IsReadyPlay2();
                Screens.Hide(Screens.uiZombie3DController);
                break;
            case GameState.GAME_STATE_ACTION_PHRASE when CutSceneManager.isPlayingCutScene:
                CutSceneManager.instance.CutSceneDone();
                break;
            case GameState.GAME_STATE_ACTION_PHRASE when Game.isGameEnded:
                Screens.uiResultControl.OrNull()?.controlResult.OrNull()?.Close();
                break;
            case GameState.GAME_STATE_MAP:
                StepOnMap();
                break;
        }
    }

    void StepOnMap()
    {
        Game.listBtnBack.RemoveAll(static button => button == null);
        if (Game.subMapState == SubMapState.MAP_STATE_BATLE)
        {
            GuiManager.FindMap()?.battleEquip.OrNull()?.OnPlayClick();
        }
        else if (Game.subMapState == SubMapState.MAP_STATE_NONE && Game.listBtnBack.Count == 0)
        {
            GuiManager.FindMap()?.QuickPlay();
        }
        else if (Game.listBtnBack.Count > 0)
        {
            if (Game.listBtnBack.Find(static button => button.GetComponent<BackHWMine>() is { isNeedBack: true }) is { } back)
                PointerEvents.Click(back);
            CheckNewAction();
        }
    }
}
