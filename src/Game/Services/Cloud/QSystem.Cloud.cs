using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The copy of the game in the cloud: what is known of it, loading it and saving to it.</summary>
public sealed partial class QSystem
{
    /// <summary>Real seconds from one upload to the next: on the map something is saved nearly every second.</summary>
    const float UploadEvery = 60;

    /// <summary>What the copy holds; -1 for what is not known.</summary>
    [Runtime] public int crtLevelOnCloud = -1, crtGoldOnCloud = -1, crtCashOnCloud = -1;
    /// <summary>The server has said whether there is a copy.</summary>
    [Runtime] public bool isAlreadyAskUserDataOnCloud;
    /// <summary>The map is entered with a game that came from the cloud.</summary>
    [Runtime] public bool isLoadCloudBefore;

    bool isUploadDue;
    float nextUpload;

    /// <summary>The rank in the colour in which questions name it.</summary>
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
        crtGoldOnCloud = Money(QXKeys.QX_RESP_KEY_INT_RESULT_02);
        crtCashOnCloud = Money(QXKeys.QX_RESP_KEY_INT_RESULT_03);

        int Money(int key) =>
            int.TryParse(de.getString(key, null), NumberStyles.Integer, CultureInfo.InvariantCulture, out int money) ? money : -1;
    }

    /// <summary>A game that was equal to its copy stays so: after each save the copy follows, with pauses.</summary>
    void OfferToCloud() => isUploadDue = userData.isSynchonized;

    void UploadWhenDue()
    {
        if (!isUploadDue || Clock.RealTime < nextUpload || !isDataLoadOK || client.OrNull() is not { } cloud || !gPGSManager.isSignedIn())
            return;
        nextUpload = Clock.RealTime + UploadEvery;
        cloud.SaveUserData(code => isUploadDue = code != SaveLoadResultCode.SUCCESS);
    }

    /// <summary>Saves to the cloud; what came of it waits in the queue of pop-ups.</summary>
    /// <param name="callback">Told after the player has read it.</param>
    public void QuickSaveGameOnCloud(PopupController.DISPLAY_TYPE displayType, Action<int>? callback) => client!.SaveUserData(code =>
    {
        var (name, text) = code == SaveLoadResultCode.SUCCESS ? (PopupController.POPUP_NAME.UPLOADSUCCESS, QUtil.GetString(TextId.GameIsSaved))
            : gPGSManager.isSignedIn() ? (PopupController.POPUP_NAME.UPLOADFAIL, QUtil.GetString(TextId.CloudSaveFailed))
            : (PopupController.POPUP_NAME.LOGINFAIL, QUtil.GetString(TextId.NotSavedSignedOut));
        PopupController.Instance?.Push(_ => QMessageBox.instance.Tell(text, () =>
        {
            if (code == SaveLoadResultCode.SUCCESS && !QTutorialManager.callLoadGameFromTutorial)
                Screens.optionControllerController.HideSynBtn();
            callback?.Invoke(code);
        }), name, PopupController.POPUP_TYPE.MESSAGEBOX, displayType, [], 0);
    });

    /// <summary>Loads from the cloud. The game then starts again with it, or enters the map from the start screen.</summary>
    /// <param name="callFromIG">The player is past the start screen.</param>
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
                TellNotLoaded(callFromIG, callback);
                return;
            }
            SaveGameLocal();
            if (callFromIG)
                StartAgainWithLoaded(callback);
            else
                EnterWithLoaded();
        });
    }

    /// <summary>The player is where he was before: with the start menu, and with a map on which dialogs open.</summary>
    void TellNotLoaded(bool callFromIG, Action? callback)
    {
        if (!callFromIG)
            SwitchStateEnterGameNormal();
        if (QTutorialManager.callLoadGameFromTutorial)
            QTutorialManager.GoOnWithThisGame();
        GuiManager.FindMap()?.waitForPopupLoadData = false;
        QMessageBox.instance.Tell(QUtil.GetString(gPGSManager.isSignedIn() ? TextId.CloudDidNotLoad : TextId.NotLoadedSignedOut), callback);
    }

    void EnterWithLoaded() => ShowGDPRPolicy(() =>
    {
        Preferences.SetInt("isAskedLoadData", 1);
        btnLoad.OrNull()?.SetActive(false);
        btnSave.OrNull()?.SetActive(false);
        isLoadCloudBefore = true;
        LeaveStartScreen(DNAStatusSaveLoadWhenEntered.LOAD_SUCCESS);
    });

    void StartAgainWithLoaded(Action? callback)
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
        QMessageBox.instance.Tell(QUtil.GetString(TextId.GameIsLoaded), () =>
        {
            callback?.Invoke();
            RestartGame(Pause);
        });
    }
}
