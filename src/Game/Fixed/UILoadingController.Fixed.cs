namespace QProject;

public sealed partial class UILoadingController
{
    public void SetManualProcess(float v) => manualProcessValue = Math.Min(v, 1);

    public void SetDetailDownload(string s) => detailDownloadInfos = s;
}
