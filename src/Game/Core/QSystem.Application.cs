using LAdModule;
using Morvane.Engine;

namespace QProject;

// Handles the background state, the end of the program and its restart, and counts the minutes played.
public sealed partial class QSystem
{
    const int SecondsPerMinute = 60;

    protected override void OnApplicationPause(bool paused)
    {
        if (paused && CanOpenInGameMenu())
            OpenInGameMenu();
        isInBackground = paused;
        UpdateTimeScale();
        if (paused)
        {
            CountPlayingTime();
            Preferences.SetText("playingTimeInMin", playingTimeInMin.ToString());
            return;
        }
        realTimeStartPlayingGame = Clock.RealTime;
        if (Server.HaveServerTime)
            GetServerTimeOnly();
    }

    /// <summary>Whether the in-game menu can be opened. While time is stopped, another window is already open.</summary>
    bool CanOpenInGameMenu() =>
        gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Clock.Scale > 0 && isGameStarted && !isGameEnded && !isGameAskRevive
        && (IsFirstTutorialDone || !isShowFirstPlay) && !QTutorialManager.isActiveTutorial3 && !CutSceneManager.isPlayingCutScene;

    internal bool IsFirstTutorialDone => userData.tutorialStep >= Tables.configTutorial.GetEndTuto();

    void OpenInGameMenu()
    {
        OpeningInGameMenu?.Invoke();
        gameNextState = GameState.GAME_STATE_IGM;
        gameOldState = gameCurState;
        gameCurState = GameState.GAME_STATE_IGM;
        PauseGame();
    }

    /// <summary>
    /// Raised when the battle is put into the in-game menu from outside, so that the battle screen opens the pause screen.
    /// </summary>
    public event Action? OpeningInGameMenu;

    /// <summary>
    /// Adds the minutes played since the last count, rounded to whole ones. Halves are rounded to the even number.
    /// </summary>
    void CountPlayingTime()
    {
        playingTimeInMin += (long)MathF.Round((Clock.RealTime - realTimeStartPlayingGame) / SecondsPerMinute);
        realTimeStartPlayingGame = Clock.RealTime;
    }

    public void CheckUpdateTimePlayingGame()
    {
        if (Clock.RealTime - realTimeStartPlayingGame >= SecondsPerMinute)
            CountPlayingTime();
    }

    bool CanSaveBeforeQuit =>
        (IsFirstTutorialDone || !isShowFirstPlay) && gameCurState is not (GameState.GAME_STATE_NONE or GameState.GAME_STATE_SPLASH);

    /// <summary>Called when the player confirms quitting. Saves, and ends the program a moment later.</summary>
    public void DoPreApplicationQuit()
    {
        if (isQuitting)
            return;                     // another click would restart the delay
        SaveBeforeQuit();
        ApplicationQuitWithoutSaveData(delay: 1);
    }

    void SaveBeforeQuit()
    {
        CountPlayingTime();
        Screens.EndVideo();
        if (HasBattleWithoutResult && !isGameEnded && !Battle.EndIfWon() && IsInOpenEndedRun)
            Settlement.SettleBattle();      // the player is also paid when leaving such a battle by its menu
        if (isGameEnded)
            Screens.uiResultControl.OrNull()?.controlResult.OrNull()?.SettleNow();
        PayPendingRewards(exceptSource: BattleSource);
        if (CanSaveBeforeQuit)
            SaveGameLocal();
        TrackingManager.Send(FBEvent.STOP_EVENT, [], valueToSum: null);
    }

    /// <summary>Whether the first wave of an open-ended battle has started.</summary>
    bool IsInOpenEndedRun => Mode.IsOpenEnded && Gameplay.IsInstanceValid() && Battle.currWaveBattle >= 0;

    /// <summary>
    /// Called when the window was closed. Does the same as confirming the exit question, but without its delay.
    /// </summary>
    protected override void OnApplicationQuit()
    {
        if (!isQuitting)
            SaveBeforeQuit();
    }

    bool isQuitting;

    public void ApplicationQuitWithoutSaveData(float delay)
    {
        isQuitting = true;
        StopAllRoutines();
        StartRoutine(WaitForApplicationQuit(delay));
    }

    /// <summary>Waits in real time, so that a paused game can end, too.</summary>
    static IEnumerator<Wait> WaitForApplicationQuit(float delay)
    {
        yield return Wait.RealSeconds(delay);
        Host.Current?.Quit();
    }

    /// <summary>Starts the whole game again from its first scene.</summary>
    public void RestartGame(float waitingTime) => StartRoutine(DestroyedGame(waitingTime));

    static IEnumerator<Wait> DestroyedGame(float delaySeconds)
    {
        yield return Wait.RealSeconds(delaySeconds);
        GlobalData.Clear();
        after_initscene = false;
        // The publisher's SDK starts once per run, so its objects are kept.
        foreach (var top in World.Current.Roots)
            top.KeepAcrossScenes = top.GetComponent<GHandler>() != null || top.GetComponent<LoadEvents>() != null;
        Scenes.Load((int)SceneID.Map);
    }
}
