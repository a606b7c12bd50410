namespace QProject;

// Texts that are shown during a download.
public sealed partial class QSystem
{
    const int SecondsPerTip = 3;

    public static string GetDownloadDataLable() => QUtil.GetString(TextId.DownloadingExtraData);

    /// <summary>Returns the text to show during a download. It changes every few seconds.</summary>
    /// <param name="time">Seconds since the download began.</param>
    public static string GetDescriptionDownloadFake(float time) =>
        QUtil.GetString(TextId.FirstLoadingText + (int)(time / SecondsPerTip) % LoadingManager.LoadingTextCount);
}
