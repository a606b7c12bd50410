using Morvane.Engine;

namespace QProject;

/// <summary>
/// Compares the game with its copy in the cloud, and loads or saves it. The game itself does not use this dialog.
/// </summary>
public sealed partial class GuiSyncDataEvent_Obsolete : GameComparison
{
    public SceneObject labelWait;

    /// <summary>Whether the start screen has opened the dialog and is notified of the result.</summary>
    [Runtime] public bool isMainMenuCalled;
    [Runtime] public SaveLoadType saveLoadType = SaveLoadType.SaveData;

    public void SetSaveLoadType(SaveLoadType type)
    {
        saveLoadType = type;
        SetCaption(type == SaveLoadType.LoadData);
    }

    public void SetMainMenuCalled(bool called) => isMainMenuCalled = called;

    public void Show()
    {
        SceneObject.SetActive(true);
        ShowLines(isInitialData);
        labelWait.SetActive(!isInitialData);
    }

    public void Hide()
    {
        (isMainMenuCalled, isInitialData, cloudDataNode, saveLoadType) = (false, false, null, SaveLoadType.SaveData);
        SceneObject.SetActive(false);
    }

    [Message]
    public void OnBtnCancelClick()
    {
        if (isMainMenuCalled)
            Game.OnCheckSaveGameComplete(CheckSaveLoadResult.CANCEL);
        if (QTutorialManager.callLoadGameFromTutorial)
        {
            GuiManager.FindMap()?.waitForPopupLoadData = false;
            QTutorialManager.CompleteTutorial();
            Preferences.SetInt(GPGSHelper.KEY_IGNORE_ASK_SYNC_DATA, 1);
        }
        Hide();
    }

    [Message]
    public void OnBtnSaveLoadClick()
    {
        if (!Device.HasNetwork || !Game.isNetworkAvailable)
        {
            End(QUtil.GetString(TextId.NoNetwork), CheckSaveLoadResult.FAILED);
            return;
        }
        if (Game.gPGSManager.isSignedIn())
        {
            Begin();
            return;
        }
        QMessageBox.instance.ShowPleaseWait();
        Game.gPGSManager.SignIn(result =>
        {
            if (result == GPGSResult.SUCCESS)
                Begin();
            else
                End(QUtil.GetString(TextId.SignInFailed), CheckSaveLoadResult.FAILED);
        });
    }

    void Begin()
    {
        if (saveLoadType == SaveLoadType.LoadData)
            Game.client!.LoadUserData(OnLoaded);
        else
            Game.client!.SaveUserData(OnSaved);
    }

    static bool IsInTutorial => QTutorialManager.callLoadGameFromTutorial;

    void OnSaved(int code)
    {
        bool isSaved = code == SaveLoadResultCode.SUCCESS;
        End(QUtil.GetString(isSaved ? TextId.GameIsSaved : TextId.GameIsNotSaved),
            isSaved ? CheckSaveLoadResult.SUCCESS : CheckSaveLoadResult.FAILED,
            isSaved && !isMainMenuCalled && !IsInTutorial ? Screens.optionControllerController.HideSynBtn : null);
    }

    void OnLoaded(int code)
    {
        if (code != SaveLoadResultCode.SUCCESS)
        {
            End(QUtil.GetString(TextId.GameIsNotLoaded), CheckSaveLoadResult.FAILED);
            return;
        }
        if (!isMainMenuCalled && !IsInTutorial)
            Screens.Hide(Screens.optionControllerController);
        bool notifiesStartScreen = isMainMenuCalled && !IsInTutorial;
        if (IsInTutorial)
        {
            QTutorialManager.CompleteTutorialToRestartGame();
            QTutorialManager.callLoadGameFromTutorial = false;
        }
        Game.SaveGameLocal();
        if (notifiesStartScreen)
        {
            Game.OnCheckSaveGameComplete(CheckSaveLoadResult.SUCCESS);
            return;
        }
        Hide();
        QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.RestartAfterCloudLoad), static () => Game.RestartGame(0.1f));
    }

    /// <summary>Shows the result. The start screen is notified after the player has read it.</summary>
    void End(string text, CheckSaveLoadResult result, Action? onClosed = null) =>
        QMessageBox.instance.ShowNotice(text, () =>
        {
            onClosed?.Invoke();
            if (isMainMenuCalled && !IsInTutorial)
                Game.OnCheckSaveGameComplete(result);
            Hide();
        });
}
