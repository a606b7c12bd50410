namespace QProject;

/// <summary>What a player reads while something is fetched, and when all of it is there.</summary>
public sealed partial class QSystem
{
    const int SecondsPerTip = 3;

    public static string GetDownloadDataLable() => QUtil.GetString(TextId.DownloadingExtraData);

    /// <summary>The line to read during a download; another one comes every few seconds.</summary>
    /// <param name="time">Seconds since the download began.</param>
    public static string GetDescriptionDownloadFake(float time) =>
        QUtil.GetString(TextId.FirstWaiting + (int)(time / SecondsPerTip) % LoadingManager.WaitingTexts);
}
