namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class UILoadingController
{
    public void SetManualProcess(float v) => manualProcessValue = Math.Min(v, 1);

    public void SetDetailDownload(string s) => detailDownloadInfos = s;
}
