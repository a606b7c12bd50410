using Morvane.Engine;

namespace QProject;

// The start screen: its menu, the exit question, and the way to the map.
public sealed partial class QSystem
{
    public SceneObject? goSuperMenu, goLangChoose, goGameLogo;

    /// <summary>The marker on the selected language.</summary>
    public SceneObject? goOver;

    /// <summary>Buttons that stay hidden.</summary>
    public SceneObject? btnLoad, btnSave;

    /// <summary>Number of menu controls, which come first in <see cref="splashScreenControlButtons"/>.</summary>
    const int MenuControlCount = 2;

    /// <summary>The start screen's controls: two of the menu, the download bar, and one that stays hidden.</summary>
    public List<SceneObject> splashScreenControlButtons = [];

    /// <summary>
    /// Whether the player has left the start screen. From then on, texts that are
    /// found by their English words are translated.
    /// </summary>
    [Runtime] public bool isClickPlay;
    [Runtime] public DNAStatusSaveLoadWhenEntered enterGameStatus;

    public void SwitchStateEnterGameNormal(bool hideAll = false)
    {
        if (goSuperMenu == null)
            return;
        for (int i = 0; i < splashScreenControlButtons.Count; i++)
            splashScreenControlButtons[i].SetActive(i < MenuControlCount && !hideAll);
    }

    void OpenStartScreen()
    {
        checkingLoadDataState = SubCheckLoadDataState.CHECKLOADDATA_STATE_NONE;
        Screens.lockAllControl.OrNull()?.SetActiveWithChildren(false);
        LangClick(null);
        if (goOver != null && arrLangOB.ElementAtOrDefault(userData.langUse) is { } selectedEntry)
            goOver.Transform.LocalPosition = selectedEntry.Transform.LocalPosition;
        userData.isLoginGoogle = Preferences.GetInt("isLoginGoogle", userData.isLoginGoogle ? 1 : 0) == 1;
        userData.isSynchonized = Preferences.GetInt("isSynchonized", userData.isSynchonized ? 1 : 0) == 1;
        if (Preferences.GetInt("playBatleTime") != 0)
            isAskedLoadData = true;
        else if (Preferences.Has("isAskedLoadData"))
            isAskedLoadData = Preferences.GetInt("isAskedLoadData") == 1;
        btnLoad.OrNull()?.SetActive(false);
        btnSave.OrNull()?.SetActive(false);
        ReadAhead.Map();
    }

    /// <summary>Opens the world map. The first loading then starts the session.</summary>
    void LeaveStartScreen(DNAStatusSaveLoadWhenEntered status)
    {
        // The background stays until the loading screen has covered it with the same picture.
        goSuperMenu.OrNull()?.Transform.Find("Menu")?.SceneObject.SetActive(false);
        goLangChoose.OrNull()?.DestroyNow();
        QMessageBox.instance.Hide();
        isClickPlay = true;
        _callEnterGameTrigger = true;
        enterGameStatus = status;
        SwitchState(GameState.GAME_STATE_LOADING_MAP);
    }

    /// <summary>Leaves the start screen without its menu, for scripts and developers.</summary>
    public void EnterMap() => LeaveStartScreen(DNAStatusSaveLoadWhenEntered.NONE);

    /// <summary>
    /// Whether the window may close. The player is only asked if something would be lost: on the map if saving fails, and
    /// from the first battle to the end of the first tutorial. Closing the window again confirms it.
    /// </summary>
    bool CanClose()
    {
        bool isAsking = QMessageBox.instance.isMessageBoxShowing && QMessageBox.instance.Caption == QUtil.GetString(LeaveWarningTextId);
        bool shouldAsk = gameCurState == GameState.GAME_STATE_MAP || WouldLoseTutorialProgress;
        if (isAsking || !shouldAsk || Preferences.IsLockedByOtherProcess || (TrySaveLocal() && !IsFirstPlayUnfinished))
            return true;
        AskToExitGame();
        if (gameCurState != GameState.GAME_STATE_MAP)
            PauseUntilAnswered();
        return false;
    }

    bool WouldLoseTutorialProgress => IsFirstPlayUnfinished && (IsInBattle || userData.playBatleTime > 0);

    /// <summary>
    /// Whether the exit question is waiting for an answer. It pauses battles, and also their loading,
    /// because they would start behind the question.
    /// </summary>
    internal bool IsWaitingForAnswer { get; private set; }

    void PauseUntilAnswered()
    {
        var messageBox = QMessageBox.instance;
        IsWaitingForAnswer = true;
        PauseGame(messageBox);
        messageBox.Hidden += Resume;

        void Resume()
        {
            messageBox.Hidden -= Resume;
            IsWaitingForAnswer = false;
            ResumeGame(messageBox);
        }
    }

    /// <summary>Id of the text that says what would be lost, or that nothing would be.</summary>
    int LeaveWarningTextId => isSaveFailing ? TextId.LeaveWithoutSaving
        : WouldLoseTutorialProgress ? TextId.LeaveDuringTutorial
        : TextId.LeaveGameMessage;

    public void AskToExitGame()
    {
        TrySaveLocal();
        QMessageBox.instance.ConfirmLoss(QUtil.GetString(TextId.LeaveGameTitle), QUtil.GetString(LeaveWarningTextId), DoPreApplicationQuit,
            QUtil.GetString(TextId.Exit), QUtil.GetString(TextId.Stay));
    }
}
