using Morvane.Engine;

namespace QProject;

// Reminds the player to save a copy in the cloud, and leads there step by step. Each step waits in the queue of the map's
// dialogs.
public sealed partial class ControlMap2D
{
    public void OpenPopupToRemindSyncData()
    {
        if (NetworkInfos.CLOUD_SERVER != "")
            OpenRemindSyncPopup();
    }

    public void OpenRemindSyncPopup() => Queue(PopupController.POPUP_NAME.ASKTOSYNCDATA, box => box.Show(QMessageType.Question,
        QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.KeepCopyInCloud), () =>
        {
            box.Hide();
            DoSaveDataBecausePopupRemind();
        }, box.Hide));

    public void DoSaveDataBecausePopupRemind()
    {
        if (Game.gPGSManager.isSignedIn())
            QueueUploadQuestion();
        else if (Game.gamecenterMng.OrNull()?.IsAlreadyInitGC() == true)
            Queue(PopupController.POPUP_NAME.ASKTOLOGINGAME, static box => box.ShowNotice(QUtil.GetString(TextId.LeaderboardNeedsSignIn)));
        else if (!Record.isSynchonized)
            Game.gPGSManager.SignIn(static result =>
            {
                if (result == GPGSResult.SUCCESS)
                    QueueUploadQuestion();
                else if (Game.curSceneID == SceneID.Map)
                    QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.SignInFailed));
            });
    }

    static void QueueUploadQuestion() => Queue(PopupController.POPUP_NAME.ASKTOUPLOADDATA, static box => Game.AskUserToSaveDataToCloud(() =>
    {
        box.Hide();
        Game.QuickSaveGameOnCloud(PopupController.DISPLAY_TYPE.WORLDMAP, null);
    }, box.Hide));
}
