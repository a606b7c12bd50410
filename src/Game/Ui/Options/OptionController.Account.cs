using Morvane.Engine;

namespace QProject;

// The player's account: signing in and out, the copy in the cloud, and deleting the account.
public sealed partial class OptionController
{
    const float DeletingSeconds = 2, QuitSeconds = 0.2f;

    /// <summary>Everything about the account, which is hidden in battles.</summary>
    public SceneObject goGameService;
    public TagButton playgameserviceSP;

    /// <summary>Buttons for the cloud and for support, which are only visible if their addresses are known.</summary>
    public SceneObject syncBtns, goSupport;
    public Grid accountButtons;

    void ShowAccount()
    {
        goGameService.SetActive(IsOnMap);
        ShowSignedIn();
        goSupport.SetActive(NetworkInfos.FEEDBACK_MAIL != "");
        ShowSyncButtons(!Record.isSynchonized || !Game.gPGSManager.isSignedIn());
    }

    void ShowSyncButtons(bool isVisible)
    {
        syncBtns.SetActive(isVisible && NetworkInfos.CLOUD_SERVER != "");
        accountButtons.Reposition();
    }

    void ShowSignedIn() => playgameserviceSP.TextId = Game.gPGSManager.isSignedIn() ? TextId.SignOut : TextId.SignIn;

    [Message]
    public void GameServcieClick()
    {
        if (!Game.gPGSManager.isSignedIn())
        {
            OptionSignGGBehavior(null);
            return;
        }
        Game.gPGSManager.SignOut();
        Record.isLoginGoogle = Record.isSynchonized = false;
        ShowUserId(Record.udid ?? "");
        ShowSignedIn();
        ShowSyncButtons(true);
    }

    public void OptionSignGGBehavior(Action? afterSignInCallback) => Game.gPGSManager.SignIn(result =>
    {
        if (result != GPGSResult.SUCCESS)
        {
            if (IsOnMap)
                QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.SignInFailed));
            return;
        }
        ShowUserId(Game.GetUserId());
        ShowSignedIn();
        if (Record.isSynchonized && NetworkInfos.CLOUD_SERVER != "")
            AskIfCloudCopyMatches();
        else
            afterSignInCallback?.Invoke();
    });

    void AskIfCloudCopyMatches()
    {
        QMessageBox.instance.Show(QMessageType.Question, QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.CloudCopyMatches),
            () => SetSynchronized(isEqual: true), () => SetSynchronized(isEqual: false));

        void SetSynchronized(bool isEqual)
        {
            Record.isSynchonized = isEqual;
            ShowSyncButtons(!isEqual);
            QMessageBox.instance.Hide();
        }
    }

    [Message]
    public void OnSyncSaveClick()
    {
        Game.QuickRemindUserSyncData();
        Close();
    }

    [Message] public void OnSyncLoadClick() => OnSyncSaveClick();

    [Message]
    public void OnOpenCustomerSupportClick()
    {
        Close();
        Screens.customerSupport.Show();
    }

    [Message]
    public void OnOpenGiftCodeClick()
    {
        Close();
        Screens.Show(Screens.giftCodeGuiController);
    }

    [Message]
    public void DeleteAccountClick() => Confirm(TextId.DeleteAccount, () =>
    {
        if (NetworkInfos.CLOUD_SERVER == "")
            DeleteAccountLocal(isDeleteCloudSuccess: false);        // there is no copy anywhere else
        else if (Game.gPGSManager.isSignedIn())
            DeleteAccountOnServer();
        else
            Confirm(TextId.DeleteLocalGame, () => DeleteAccountLocal(isDeleteCloudSuccess: false));
    });

    static void Confirm(int textId, Action onConfirmed) =>
        QMessageBox.instance.ConfirmLoss(QUtil.GetString(TextId.WarningCaption), QUtil.GetString(textId), onConfirmed);

    /// <summary>
    /// Deletes the local save only after the server has confirmed: otherwise the copy there would be left without an owner.
    /// </summary>
    static void DeleteAccountOnServer()
    {
        var request = new FBEncode();
        request.addString(QXKeys.QX_PROTOCOL_KEY_USER_ID, Game.GetUserId());
        HttpClient.instance.SendCmd(QXCmd.QX_CMD_DELETE_ACCOUNT, request.toByteArray(), static (code, response) =>
        {
            if (code == HttpClient.Success && QClient.DecodeResponse(response).getInt(QXKeys.QX_RESP_KEY_SUCCESS, -1) == 1)
                DeleteAccountLocal(isDeleteCloudSuccess: true);
            else
                QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.CloudCopyNotDeleted));
        });
    }

    static void DeleteAccountLocal(bool isDeleteCloudSuccess)
    {
        QMessageBox.instance.ShowPleaseWait();
        Game.gPGSManager.SignOut();
        Game.trackingManager.OrNull()?.LogFBDeleteAccount(isDeleteCloudSuccess);
        // From here on the record must not be saved again.
        Game.isDataLoadOK = false;
        Preferences.DeleteAll();
        for (int copy = 0; copy < 2; copy++)
            Preferences.Save();                     // twice, because the previous save is kept as well
        Game.StartRoutine(QuitAfterDeletion());
    }

    static IEnumerator<Wait> QuitAfterDeletion()
    {
        yield return Wait.RealSeconds(DeletingSeconds);
        // The box stays open until the game has ended, because there is no record any more.
        QMessageBox.instance.Show(QMessageType.OKBtnOnly, QUtil.GetString(TextId.Notice),
            $"{QUtil.GetString(TextId.AccountIsDeleted)}\n{QUtil.GetString(TextId.SaveIsDeleted)}\n\n{QUtil.GetString(TextId.GameClosesAfterOK)}",
            static () => Game.ApplicationQuitWithoutSaveData(QuitSeconds), null);
    }
}
