using System.Globalization;
using Morvane.Engine;

namespace QProject;

// The copy of the saved game in the cloud: its state, loading and saving.
public sealed partial class QSystem
{
    /// <summary>Minimum seconds of real time between two uploads, because on the map something is saved nearly every second.</summary>
    const float UploadIntervalSeconds = 60;

    /// <summary>Rank, gold and cash of the copy; -1 if unknown.</summary>
    [Runtime] public int crtLevelOnCloud = -1, crtGoldOnCloud = -1, crtCashOnCloud = -1;
    /// <summary>Whether the server has responded to the query for a copy.</summary>
    [Runtime] public bool isAlreadyAskUserDataOnCloud;
    /// <summary>Whether the map is opened with a game that was loaded from the cloud.</summary>
    [Runtime] public bool isLoadCloudBefore;

    bool isUploadDue;
    float nextUploadTime;

    /// <summary>Returns the text with a rank, in the colour used in questions.</summary>
    public static string GetTextSpecialRank(int number) => $"[00B500]{QUtil.ParseString(TextId.CloudRank, number)}[-]";

    public void HandleResponseAskUserData(int code, FBDecode de)
    {
        crtLevelOnCloud = crtGoldOnCloud = crtCashOnCloud = -1;
        if (code != HttpClient.Success)
            return;
        isAlreadyAskUserDataOnCloud = true;
        if (de.getInt(QXKeys.QX_RESP_KEY_SUCCESS, -1) != 1)
            return;
        crtLevelOnCloud = de.getInt(QXKeys.QX_RESP_KEY_INT_RESULT, -1);
        crtGoldOnCloud = ParseMoney(QXKeys.QX_RESP_KEY_INT_RESULT_02);
        crtCashOnCloud = ParseMoney(QXKeys.QX_RESP_KEY_INT_RESULT_03);

        int ParseMoney(int key) =>
            int.TryParse(de.getString(key, null), NumberStyles.Integer, CultureInfo.InvariantCulture, out int money) ? money : -1;
    }

    /// <summary>Called after each save. A copy that was in sync is updated, at most once per <see cref="UploadIntervalSeconds"/>.</summary>
    void ScheduleUpload() => isUploadDue = userData.isSynchonized;

    void UploadWhenDue()
    {
        if (!isUploadDue || Clock.RealTime < nextUploadTime || !isDataLoadOK || client.OrNull() is not { } cloud || !gPGSManager.isSignedIn())
            return;
        nextUploadTime = Clock.RealTime + UploadIntervalSeconds;
        cloud.SaveUserData(code => isUploadDue = code != SaveLoadResultCode.SUCCESS);
    }

    /// <summary>Saves to the cloud, and adds the result to the queue of pop-ups.</summary>
    /// <param name="callback">Called after the player has read the result.</param>
    public void QuickSaveGameOnCloud(PopupController.DISPLAY_TYPE displayType, Action<int>? callback) => client!.SaveUserData(code =>
    {
        var (name, text) = code == SaveLoadResultCode.SUCCESS ? (PopupController.POPUP_NAME.UPLOADSUCCESS, QUtil.GetString(TextId.GameIsSaved))
            : gPGSManager.isSignedIn() ? (PopupController.POPUP_NAME.UPLOADFAIL, QUtil.GetString(TextId.CloudSaveFailed))
            : (PopupController.POPUP_NAME.LOGINFAIL, QUtil.GetString(TextId.NotSavedSignedOut));
        PopupController.Instance?.Push(_ => QMessageBox.instance.ShowNotice(text, () =>
        {
            if (code == SaveLoadResultCode.SUCCESS && !QTutorialManager.callLoadGameFromTutorial)
                Screens.optionControllerController.HideSynBtn();
            callback?.Invoke(code);
        }), name, PopupController.POPUP_TYPE.MESSAGEBOX, displayType, [], 0);
    });

    /// <summary>Loads from the cloud. Then the game restarts, or the start screen opens the map.</summary>
    /// <param name="callFromIG">Whether the player has left the start screen.</param>
    /// <param name="callback">Called after the player has read the result. Not called if the start screen opens the map.</param>
    public void QuickEnterGameByLoadDataFromCloud(bool callFromIG, Action? callback)
    {
        if (!callFromIG)
        {
            SwitchStateEnterGameNormal(hideAll: true);
            trackingManager.OrNull()?.LogFBGameTimeBeginDownloadGameData();
        }
        client!.LoadUserData(code =>
        {
            bool isLoaded = code == SaveLoadResultCode.SUCCESS;
            trackingManager.OrNull()?.LogFBGameTimeEndDownloadGameData(!isLoaded,
                isLoaded ? "n/a" : gPGSManager.isSignedIn() ? "Server login response error" : "Do not sign-in playstore|appstore");
            if (!isLoaded)
            {
                ShowLoadFailure(callFromIG, callback);
                return;
            }
            SaveGameLocal();
            if (callFromIG)
                RestartWithLoadedRecord(callback);
            else
                EnterWithLoadedRecord();
        });
    }

    /// <summary>Reports the failure. The start screen shows its menu again, and the map can open dialogs again.</summary>
    void ShowLoadFailure(bool isCalledFromGame, Action? callback)
    {
        if (!isCalledFromGame)
            SwitchStateEnterGameNormal();
        if (QTutorialManager.callLoadGameFromTutorial)
            QTutorialManager.ResumeAfterFailedLoad();
        GuiManager.FindMap()?.waitForPopupLoadData = false;
        QMessageBox.instance.ShowNotice(QUtil.GetString(gPGSManager.isSignedIn() ? TextId.CloudLoadFailed : TextId.NotLoadedSignedOut), callback);
    }

    void EnterWithLoadedRecord() => ShowGDPRPolicy(() =>
    {
        Preferences.SetInt("isAskedLoadData", 1);
        btnLoad.OrNull()?.SetActive(false);
        btnSave.OrNull()?.SetActive(false);
        isLoadCloudBefore = true;
        LeaveStartScreen(DNAStatusSaveLoadWhenEntered.LOAD_SUCCESS);
    });

    void RestartWithLoadedRecord(Action? callback)
    {
        const float Pause = 0.1f;
        if (QTutorialManager.callLoadGameFromTutorial)
        {
            QTutorialManager.CompleteTutorialToRestartGame();
            QTutorialManager.callLoadGameFromTutorial = false;
        }
        else
        {
            Screens.Hide(Screens.optionControllerController);
        }
        QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.RestartAfterCloudLoad), () =>
        {
            callback?.Invoke();
            RestartGame(Pause);
        });
    }
}
