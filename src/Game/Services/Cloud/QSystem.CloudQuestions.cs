using Morvane.Engine;

namespace QProject;

/// <summary>What the player is asked about his copy in the cloud, and what reminds him of it.</summary>
public sealed partial class QSystem
{
    const int TextLoad = 5213, TextLoadRank = 5214, TextSave = 5215, TextReplaceLocal = 5216, TextReplaceCloud = 5217, TextReplaceCloudRank = 5218,
        TextSignInFailed = 5222, TextReminder = 5617, TextAfterPurchase = 5618, TextAfterBattle = 5619, TextBackUp = 5620, TextGuide = 5649, TextWay = 10478;

    const string RemindersKey = "syncCancelCounter";

    /// <summary>There is a copy, but the player was being taught: he is asked afterwards.</summary>
    [Runtime] public bool askLoadDataWhenDoneTutorial;

    /// <summary>The actions close the question themselves.</summary>
    public void DetectDataOnCloudAndAskUser(Action yes, Action no)
    {
        isClickPlay = true;
        QMessageBox.instance.Show(QMessageType.Question, QUtil.GetString(TextBox),
            crtLevelOnCloud == -1 ? QUtil.GetString(TextLoad) : QUtil.ParseString(TextLoadRank, GetTextSpecialRank(crtLevelOnCloud)),
            yes, no, warningText: QUtil.ParseString(TextReplaceLocal, GetTextSpecialRank(userData.level)));
    }

    public void AskUserToSaveDataToCloud(Action yes, Action no)
    {
        isClickPlay = true;
        QMessageBox.instance.Show(QMessageType.Question, QUtil.GetString(TextBox), QUtil.ParseString(TextSave, GetTextSpecialRank(userData.level)), yes, no,
            warningText: crtLevelOnCloud == -1 ? QUtil.GetString(TextReplaceCloud) : QUtil.ParseString(TextReplaceCloudRank, GetTextSpecialRank(crtLevelOnCloud)));
    }

    /// <summary>The start screen's way to the cloud; <see cref="CheckCloud"/> goes on from there.</summary>
    public void LoadFromCloud() =>
        AskOnStartScreen("Do you want to check and load saved data on cloud ?", isLoad: true, static () => Preferences.SetInt("isAskedLoadData", 1));

    public void SaveToCloud() => AskOnStartScreen("Do you want to save data to cloud ?", isLoad: false, null);

    void AskOnStartScreen(string question, bool isLoad, Action? declined) =>
        QMessageBox.instance.Show(QMessageType.Question, QUtil.GetString(TextBox), QUtil.GetString(question, true), () =>
        {
            QMessageBox.instance.Hide();
            (checkingLoadDataState, isConfirmedLoadData) = (SubCheckLoadDataState.CHECKLOADDATA_STATE_LOGIN, isLoad);
        }, () =>
        {
            declined?.Invoke();
            QMessageBox.instance.Hide();
        });

    public void AskSyncDataAtTutorial() => StartRoutine(AskSyncDataBeginTutorial(0.5f));

    public IEnumerator<Wait> AskSyncDataBeginTutorial(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        if (askLoadDataWhenDoneTutorial)
            AskToLoadInTutorial(null);
    }

    /// <param name="declined">What goes on when the player wants to keep this game.</param>
    internal void AskToLoadInTutorial(Action? declined)
    {
        askLoadDataWhenDoneTutorial = false;
        HoldPopups(true);
        DetectDataOnCloudAndAskUser(() =>
        {
            QMessageBox.instance.Hide();
            QTutorialManager.callLoadGameFromTutorial = true;
            QuickEnterGameByLoadDataFromCloud(true, null);
        }, () =>
        {
            Preferences.SetInt(GPGSHelper.KEY_IGNORE_ASK_SYNC_DATA, 1);
            HoldPopups(false);
            declined?.Invoke();
            QMessageBox.instance.Hide();
        });
    }

    static void HoldPopups(bool held) => GuiManager.FindMap()?.waitForPopupLoadData = held;

    public void QuickRemindSyncDataWhenShoppingSuccessful() => Remind(TextAfterPurchase);

    public IEnumerator<Wait> QuickRemindSyncDataWhenShoppingSuccessful_WithDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        QuickRemindSyncDataWhenShoppingSuccessful();
    }

    public void QuickRemindSyncDataWhenCompleteBattle() => Remind(TextAfterBattle);

    /// <summary>Asks once; whatever the answer, the player knows of it then.</summary>
    void Remind(int text)
    {
        int answered = Preferences.GetInt(RemindersKey);
        if (userData.isSynchonized || answered > 0 || NetworkInfos.CLOUD_SERVER == "")
            return;
        QMessageBox.instance.ShowCustom(QMessageType.Question, QUtil.GetString(TextReminder), QUtil.GetString(text), () =>
        {
            QMessageBox.instance.Hide();
            Preferences.SetInt(RemindersKey, answered + 1);
            QuickRemindUserSyncData();
        }, () =>
        {
            Preferences.SetInt(RemindersKey, answered + 1);
            QMessageBox.instance.Hide();
            StartRoutine(ShowManualSyncDataGuide(0.1f));
        }, QUtil.GetString(TextBackUp), "Cancel");
    }

    /// <summary>Tells where the copy can be made at any time.</summary>
    public IEnumerator<Wait> ShowManualSyncDataGuide(float delay)
    {
        yield return Wait.Seconds(delay);
        string way = QUtil.ParseString(TextWay, QUtil.GetString("SETTINGS", true), QUtil.GetString("SYNC DATA", true));
        QMessageBox.instance.Tell(QUtil.ParseString(TextGuide, way));
    }

    /// <summary>Opens the panel that sets this game beside its copy, after signing in and asking for the copy where that is needed.</summary>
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
                    QMessageBox.instance.Tell(QUtil.GetString(TextSignInFailed));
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
            HandleResponseAskUserData(code, QClient.Read(bytes));
            Open();
        });

        static void Open() => GuiManager.instance.Show(GuiManager.instance.guiSyncDataController);
    }
}
