using Morvane.Engine;

namespace QProject;

/// <summary>
/// The progress bar with its percentage, and the text below it. It follows a piece of work, or shows the
/// progress that the owner of a download sets.
/// </summary>
public sealed partial class UILoadingController : Component
{
    public ProgressBar? progress;
    public Label? caption;
    public Label? curLoadText;
    public bool isManualProcess;

    [Runtime] public float manualProcessValue;
    [Runtime] public string? detailDownloadInfos;
    [Runtime] public ProgressableStatus curStatus;

    public event Action? onDownloadFinished;
    public event Action? onManualDownloadFinish;

    IProgressable? progressableObject;

    /// <summary>The time at which the current work started.</summary>
    float timeToStartProcess;

    /// <summary>Follows this work from now on; null for none.</summary>
    public void SetObject(IProgressable? obj)
    {
        if (progress != null)
            progress.Value = 0;
        if (caption != null)
            caption.Text = QUtil.GetString(TextId.Loading) + " . . .";
        progressableObject = obj;
        curStatus = ProgressableStatus.Pending;
        UpdateProgress();
        timeToStartProcess = Clock.Time;
    }

    public void UpdateAll() => UpdateProgress();

    public void UpdateProgress()
    {
        if (progress == null)
            return;
        if (progressableObject != null)
            ShowProgressOf(progressableObject);
        else if (isManualProcess)
            ShowManual();
    }

    void ShowProgressOf(IProgressable work)
    {
        float value = work.GetProgress();
        var status = work.GetProgressStatus();
        if (value == progress!.Value && status == curStatus)
            return;
        progress.Value = value;
        curStatus = status;
        ShowPercent(QUtil.GetString(TextId.Loading), "%");
        if (curStatus != ProgressableStatus.Finished)
            return;
        if (curLoadText != null)
            curLoadText.Text = "";
        onDownloadFinished?.Invoke();
    }

    void ShowManual()
    {
        if (curLoadText != null)
            curLoadText.Text = QSystem.GetDescriptionDownloadFake(Clock.Time - timeToStartProcess);
        if (progress!.Value == manualProcessValue)
            return;
        progress.Value = manualProcessValue;
        curStatus = manualProcessValue >= 1 ? ProgressableStatus.Finished : ProgressableStatus.Running;
        ShowPercent(QSystem.GetDownloadDataLable(),
            string.IsNullOrEmpty(detailDownloadInfos) ? "%" : $"% [D6D46D]( {detailDownloadInfos} )");
        if (curStatus == ProgressableStatus.Finished)
            onManualDownloadFinish?.Invoke();
    }

    void ShowPercent(string label, string suffix)
    {
        if (caption != null)
            caption.Text = $"{label} . . . [FF0000]{(int)(progress!.Value * 100)}{suffix}";
    }
}
