using Morvane.Engine;

namespace QProject;

// Questions and reminders about the player's copy in the cloud.
public sealed partial class QSystem
{
    /// <summary>Whether to ask the player after the tutorial if the copy should be loaded.</summary>
    [Runtime] public bool askLoadDataWhenDoneTutorial;

    /// <summary>The callbacks have to close the question themselves.</summary>
    public void DetectDataOnCloudAndAskUser(Action yes, Action no)
    {
        isClickPlay = true;
        QMessageBox.instance.Show(QMessageType.Question, QUtil.GetString(TextId.Notice),
            crtLevelOnCloud == -1
                ? QUtil.GetString(TextId.LoadFromCloud)
                : QUtil.ParseString(TextId.LoadFromCloudWithRank, GetTextSpecialRank(crtLevelOnCloud)),
            yes, no, warningText: QUtil.ParseString(TextId.ReplacesLocalGame, GetTextSpecialRank(userData.level)));
    }

    public void AskUserToSaveDataToCloud(Action yes, Action no)
    {
        isClickPlay = true;
        QMessageBox.instance.Show(QMessageType.Question, QUtil.GetString(TextId.Notice),
            QUtil.ParseString(TextId.SaveToCloud, GetTextSpecialRank(userData.level)), yes, no,
            warningText: crtLevelOnCloud == -1 ? QUtil.GetString(TextId.ReplacesCloudCopy)
                : QUtil.ParseString(TextId.ReplacesCloudCopyWithRank, GetTextSpecialRank(crtLevelOnCloud)));
    }

    public void AskSyncDataAtTutorial() => StartRoutine(AskSyncDataBeginTutorial(0.5f));

    public IEnumerator<Wait> AskSyncDataBeginTutorial(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        if (askLoadDataWhenDoneTutorial)
            AskToLoadInTutorial(null);
    }

    /// <param name="onDeclined">Called if the player keeps the current game.</param>
    internal void AskToLoadInTutorial(Action? onDeclined)
    {
        askLoadDataWhenDoneTutorial = false;
        BlockPopups(true);
        DetectDataOnCloudAndAskUser(() =>
        {
            QMessageBox.instance.Hide();
            QTutorialManager.callLoadGameFromTutorial = true;
            QuickEnterGameByLoadDataFromCloud(callFromIG: true, null);
        }, () =>
        {
            Preferences.SetInt(GPGSHelper.KEY_IGNORE_ASK_SYNC_DATA, 1);
            BlockPopups(false);
            onDeclined?.Invoke();
            QMessageBox.instance.Hide();
        });
    }

    static void BlockPopups(bool isBlocked) => GuiManager.FindMap()?.waitForPopupLoadData = isBlocked;

    /// <summary>
    /// Opens the panel that compares this game with its copy. If necessary, it signs in and requests the copy first.
    /// </summary>
    public void QuickRemindUserSyncData()
    {
        if (userData.isSynchonized)
            return;
        if (gPGSManager.isSignedIn())
            ShowSyncPanel();
        else
            gPGSManager.SignIn(result =>
            {
                if (result == GPGSResult.SUCCESS)
                    ShowSyncPanel();
                else if (curSceneID == SceneID.Map)
                    QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.SignInFailed));
            });
    }

    void ShowSyncPanel()
    {
        if (isAlreadyAskUserDataOnCloud)
        {
            Open();
            return;
        }
        client!.DoAskUserDataVisible(userData.ggid, (code, bytes) =>
        {
            HandleResponseAskUserData(code, QClient.DecodeResponse(bytes));
            Open();
        });

        static void Open() => Screens.Show(Screens.guiSyncDataController);
    }
}
