using Morvane.Engine;

namespace QProject;

/// <summary>The start screen: its menu, the notice line, the exit question and the way out of it.</summary>
public sealed partial class QSystem
{
    public SceneObject? goSuperMenu, goLangChoose, goGameLogo, goOver, btnLoad, btnSave;
    /// <summary>The start screen's controls: two of the menu, the download bar, and one that stays hidden.</summary>
    public List<SceneObject> splashScreenControlButtons = [];

    /// <summary>The player has left the start screen: texts found by their English words are translated from then on.</summary>
    [Runtime] public bool isClickPlay;
    [Runtime] public DNAStatusSaveLoadWhenEntered enterGameStatus;

    public void SwitchStateEnterGameNormal(bool hideAll = false)
    {
        if (goSuperMenu == null)
            return;
        for (int i = 0; i < splashScreenControlButtons.Count; i++)
            splashScreenControlButtons[i].SetActive(i < 2 && !hideAll);
    }

    void OpenStartScreen()
    {
        checkingLoadDataState = SubCheckLoadDataState.CHECKLOADDATA_STATE_NONE;
        Screens.lockAllControl.OrNull()?.SetActiveWithChildren(false);
        LangClick(null);
        if (goOver != null && arrLangOB.ElementAtOrDefault(userData.langUse) is { } chosen)
            goOver.Transform.LocalPosition = chosen.Transform.LocalPosition;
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

    /// <summary>Goes on to the world map, whose first loading then runs the steps that begin a session.</summary>
    void LeaveStartScreen(DNAStatusSaveLoadWhenEntered status)
    {
        // Its painting stays until the same one has come over it.
        goSuperMenu.OrNull()?.Transform.Find("Menu")?.SceneObject.SetActive(false);
        goLangChoose.OrNull()?.DestroyNow();
        QMessageBox.instance.Hide();
        isClickPlay = true;
        _callEnterGameTrigger = true;
        enterGameStatus = status;
        SwitchState(GameState.GAME_STATE_LOADING_MAP);
    }

    /// <summary>The way of those who skip the menu.</summary>
    public void EnterMap() => LeaveStartScreen(DNAStatusSaveLoadWhenEntered.NONE);

    /// <summary>
    /// Who closes the window is asked only when something would be lost: on the map, and from the first battle to the end of the first
    /// lessons. Closing it once more is an answer.
    /// </summary>
    bool MayClose()
    {
        bool isAsked = QMessageBox.instance.isMessageBoxShowing && QMessageBox.instance.Caption == QUtil.GetString(LossOnLeaving);
        bool mayAsk = gameCurState == GameState.GAME_STATE_MAP || WouldLoseLessons;
        if (isAsked || !mayAsk || Preferences.IsTaken || (TrySaveLocal() && !IsFirstPlayUnfinished))
            return true;
        AskToExitGame();
        if (gameCurState != GameState.GAME_STATE_MAP)
            HoldUntilAnswered();
        return false;
    }

    bool WouldLoseLessons => IsFirstPlayUnfinished && (IsInBattle || userData.playBatleTime > 0);

    /// <summary>A battle waits for the answer, and so does one that is loading: it would begin behind the question.</summary>
    internal bool IsAnswerDue { get; private set; }

    void HoldUntilAnswered()
    {
        var question = QMessageBox.instance;
        IsAnswerDue = true;
        PauseGame(question);
        question.Hidden += GoOn;

        void GoOn()
        {
            question.Hidden -= GoOn;
            IsAnswerDue = false;
            ResumeGame(question);
        }
    }

    /// <summary>The text that says what would be lost, or that nothing would.</summary>
    int LossOnLeaving => isSaveFailing ? TextId.LeaveUnsaved
        : WouldLoseLessons ? TextId.LeaveLessons
        : TextId.NothingIsLost;

    public void AskToExitGame()
    {
        TrySaveLocal();
        QMessageBox.instance.AskBeforeLoss(QUtil.GetString(TextId.LeaveGame), QUtil.GetString(LossOnLeaving), DoPreApplicationQuit,
            QUtil.GetString(TextId.Exit), QUtil.GetString(TextId.Stay));
    }
}
