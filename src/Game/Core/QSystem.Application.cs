using LAdModule;
using Morvane.Engine;

namespace QProject;

/// <summary>Into the background and back, the end of the program, a new start, and the minutes played.</summary>
public sealed partial class QSystem
{
    const int CountEvery = 60;                      // seconds

    protected override void OnApplicationPause(bool paused)
    {
        if (paused && CanOpenInGameMenu())
            OpenInGameMenu();
        isInBackground = paused;
        SetSpeed();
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

    /// <summary>A battle that stands still has another window open already.</summary>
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

    /// <summary>The battle is put into the in-game menu from outside: the battle screen gives way to the pause screen.</summary>
    public event Action? OpeningInGameMenu;

    /// <summary>Adds what was played since the last count, in whole minutes; a half goes to the even neighbour.</summary>
    void CountPlayingTime()
    {
        playingTimeInMin += (long)MathF.Round((Clock.RealTime - realTimeStartPlayingGame) / CountEvery);
        realTimeStartPlayingGame = Clock.RealTime;
    }

    public void CheckUpdateTimePlayingGame()
    {
        if (Clock.RealTime - realTimeStartPlayingGame >= CountEvery)
            CountPlayingTime();
    }

    bool MaySaveBeforeQuit =>
        (IsFirstTutorialDone || !isShowFirstPlay) && gameCurState is not (GameState.GAME_STATE_NONE or GameState.GAME_STATE_SPLASH);

    /// <summary>The yes of the exit question: saves, and ends the program a moment later.</summary>
    public void DoPreApplicationQuit()
    {
        if (isQuitting)
            return;                     // another click would only make the player wait longer
        SaveBeforeQuit();
        ApplicationQuitWithoutSaveData(1);
    }

    void SaveBeforeQuit()
    {
        CountPlayingTime();
        Screens.EndVideo();
        if (IsUnsettled && !isGameEnded && !Battle.EndIfWon() && IsInRun)
            Settlement.SettleBattle();      // who leaves such a battle by its menu is paid, too
        if (isGameEnded)
            Screens.uiResultControl.OrNull()?.controlResult.OrNull()?.SettleNow();
        KeepPromises(later: BattleSource);
        if (MaySaveBeforeQuit)
            SaveGameLocal();
        TrackingManager.Send(FBEvent.STOP_EVENT, [], null);
    }

    /// <summary>The first wave of a battle without an end has been called.</summary>
    bool IsInRun => Mode.IsOpenEnded && Gameplay.IsInstanceValid() && Battle.currWaveBattle >= 0;

    /// <summary>The window was closed: the same as leaving by the exit question, without its wait.</summary>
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

    /// <summary>Waits in real time: a paused game must be able to end as well.</summary>
    static IEnumerator<Wait> WaitForApplicationQuit(float delay)
    {
        yield return Wait.RealSeconds(delay);
        Host.Current?.Quit();
    }

    /// <summary>Starts the whole game again from its first scene.</summary>
    public void RestartGame(float waitingTime) => StartRoutine(DestroyedGame(waitingTime));

    static IEnumerator<Wait> DestroyedGame(float waitingTime)
    {
        yield return Wait.RealSeconds(waitingTime);
        GlobalData.Clear();
        // The publisher's kit starts once a run, and works on.
        after_initscene = false;
        foreach (var top in World.Current.Roots)
            top.KeepAcrossScenes = top.GetComponent<GHandler>() != null || top.GetComponent<LoadEvents>() != null;
        Scenes.Load((int)SceneID.Map);
    }
}
