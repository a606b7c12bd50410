using Morvane.Engine;

namespace QProject;

/// <summary>What a player reads while something is fetched, and when all of it is there.</summary>
public sealed partial class QSystem
{
    const int SecondsPerTip = 3, TextNewData = 5524;

    public static string GetDownloadDataLable() => QUtil.GetString("Downloading extra data", true);

    /// <summary>The line to read during a download; another one comes every few seconds.</summary>
    /// <param name="time">Seconds since the download began.</param>
    public static string GetDescriptionDownloadFake(float time) =>
        QUtil.GetLabelText(LoadingManager.FirstWaitingText + (int)(time / SecondsPerTip) % LoadingManager.WaitingTexts);

    /// <summary>What has come counts from the next start on: the game closes once the player has read that.</summary>
    public IEnumerator<Wait> OpenPopupAskRestartGameWhenCompleteLoadBundle(float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        PopupController.Instance?.Push(_ => QMessageBox.instance.Tell(QUtil.GetString(TextNewData), DoPreApplicationQuit),
            PopupController.POPUP_NAME.RESTART_WHEN_COMPLETE_CDN, PopupController.POPUP_TYPE.MESSAGEBOX, PopupController.DISPLAY_TYPE.ANYWHERE, [], 0);
    }
}
