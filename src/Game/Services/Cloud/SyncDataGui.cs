using Morvane.Engine;

namespace QProject;

/// <summary>Shows the game on this computer next to its copy in the cloud. Each can replace the other.</summary>
public sealed class SyncDataGui : Component
{
    public enum SyncType { None = 0, Upload = 1, Download = 2 }

    /// <summary>Seconds of game time after which the panel closes without a response from the server.</summary>
    const float TimeoutSeconds = 17;

    public RankIconControl localLevelIcon, cloudLevelIcon;
    public Label localLevel, localGolds, localCashes, cloudLevel, cloudGolds, cloudCashes;
    public SceneObject cloudGroupInfo, cloudNoDataInfo, localAction, localWaiting, cloudAction, cloudWaiting, buttonCancel;

    [Runtime] public SyncType currentSyncType;

    /// <summary>Game time in seconds at which the panel closes by itself; -1 for never.</summary>
    [Runtime] public float waitingTimeout = -1;

    static string FormatOrUnknown(int number) => number == -1 ? "???" : QUtil.GetStringFormatNum(number);

    public void ShowMe()
    {
        SetButtonStatus(SyncType.None);
        waitingTimeout = -1;
        localLevelIcon.InitIcon(Game.level);
        localLevel.Text = QUtil.ParseString(TextId.CloudRank, Game.level);
        localGolds.Text = QUtil.GetStringFormatNum(Game.payMoney);
        localCashes.Text = QUtil.GetStringFormatNum(Game.gameMoney);
        bool hasCopy = (Game.crtLevelOnCloud, Game.crtGoldOnCloud, Game.crtCashOnCloud) != (-1, -1, -1);
        cloudGroupInfo.SetActive(hasCopy);
        cloudNoDataInfo.SetActive(!hasCopy);
        if (hasCopy)
        {
            cloudLevelIcon.InitIcon(Game.crtLevelOnCloud);
            cloudLevel.Text = QUtil.ParseString(TextId.CloudRank, Game.crtLevelOnCloud);
            cloudGolds.Text = FormatOrUnknown(Game.crtGoldOnCloud);
            cloudCashes.Text = FormatOrUnknown(Game.crtCashOnCloud);
        }
        SceneObject.SetActive(true);
    }

    public void HideMe() => SceneObject.SetActive(false);

    /// <summary>Replaces the button of the current transfer with a waiting sign, and disables the others.</summary>
    public void SetButtonStatus(SyncType type)
    {
        localAction.SetActive(type != SyncType.Upload);
        localWaiting.SetActive(type == SyncType.Upload);
        cloudAction.SetActive(type != SyncType.Download);
        cloudWaiting.SetActive(type == SyncType.Download);
        foreach (var button in (ReadOnlySpan<SceneObject>)[localAction, cloudAction, buttonCancel])
            button.GetComponent<Button>()!.Enabled = type == SyncType.None;
        currentSyncType = type;
    }

    [Message]
    public void OnUploadDataToCloud_Click()
    {
        if (currentSyncType == SyncType.None)
            Game.AskUserToSaveDataToCloud(() =>
            {
                Begin(SyncType.Upload);
                Game.QuickSaveGameOnCloud(PopupController.DISPLAY_TYPE.ANYWHERE, _ => HideMe());
            }, QMessageBox.instance.Hide);
    }

    [Message]
    public void OnDownloadDataFromCloud_Click()
    {
        if (currentSyncType == SyncType.None)
            Game.DetectDataOnCloudAndAskUser(() =>
            {
                Begin(SyncType.Download);
                Game.QuickEnterGameByLoadDataFromCloud(callFromIG: true, HideMe);
            }, QMessageBox.instance.Hide);
    }

    void Begin(SyncType type)
    {
        SetButtonStatus(type);
        waitingTimeout = Clock.Time + TimeoutSeconds;
        QMessageBox.instance.Hide();
    }

    [Message] public void OnCancel_Click() => HideMe();

    protected override void OnFrame()
    {
        if (waitingTimeout == -1 || waitingTimeout >= Clock.Time)
            return;
        waitingTimeout = -1;
        HideMe();
    }
}
