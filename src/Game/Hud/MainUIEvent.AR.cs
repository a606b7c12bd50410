using Morvane.Engine;

namespace QProject;

// The battle at home: the search for a floor, the marks on the zombies of the first wave, and the button to restart in the
// centre.
public sealed partial class MainUIEvent
{
    /// <summary>Seconds that the search for a floor may take.</summary>
    const float DETECT_PLANE_TIME = 60;

    /// <summary>Distance from the centre in metres at which the player can restart there.</summary>
    const float RestartDistance = 50;

    public SceneObject? ARScore, btnFireAR, btnResetAR;
    public SceneObject[] ObjsToHideInARBattle = [];

    /// <summary>The time left for the search, with its hint.</summary>
    public SceneObject? DetectPlaneCountdown;
    public Label? DetectPlaneCountdown_Minute, DetectPlaneCountdown_Second;
    public TweenScale? DetectPlaneHint;

    /// <summary>Progress of the search for a floor.</summary>
    public ProgressBar? ScanningProgress;
    public Label? ScanningText;

    /// <summary>Whether the time for the search has run out. Reset by the code that handles it.</summary>
    [Runtime] public bool detectPlane_Overtime;

    float detectPlane_Timer;
    bool canUpdateScanningProgressBar = true;

    void SetUpAR()
    {
        bool isAR = Game.Mode is HomeMode;
        btnFireAR.OrNull()?.SetActive(isAR);
        btnResetAR.OrNull()?.SetActive(false);
        ScanningProgress.OrNull()?.SceneObject.SetActive(false);
        DetectPlaneCountdown.OrNull()?.SetActive(false);
        if (!isAR)
            return;
        UpdateScanningProgress(0, forceUpdate: true);
        HideObjsForARBattle();
    }

    public void HideObjsForARBattle()
    {
        foreach (var item in ObjsToHideInARBattle)
            item.SetActive(false);
    }

    public void UpdateScanningProgress(float value, bool forceUpdate)
    {
        if (canUpdateScanningProgressBar || forceUpdate)
            ShowScanProgress(TextId.FloorScanProgress, value);
    }

    /// <summary>Called when a floor has been found.</summary>
    public void HighlightScanningProgressBar()
    {
        canUpdateScanningProgressBar = false;
        ShowScanProgress(TextId.FloorScanComplete, fraction: 1);
    }

    public void ResetScanningProgressBar()
    {
        canUpdateScanningProgressBar = true;
        ShowScanProgress(TextId.FloorScanProgress, fraction: 0);
    }

    void ShowScanProgress(int text, float fraction)
    {
        ScanningProgress.OrNull()?.Value = fraction;
        ScanningProgress.OrNull()?.GetComponent<Bar>()?.Color = canUpdateScanningProgressBar ? Palette.Bone : Palette.HiVis;
        ScanningText.OrNull()?.Text = $"{QUtil.GetString(text)} {MathF.Round(fraction * 100)}%";
    }

    /// <summary>Starts the search. A search that is already running keeps its time.</summary>
    public void StartDetectPlane()
    {
        if (detectPlane_Timer <= 0)
            (detectPlane_Overtime, detectPlane_Timer) = (false, DETECT_PLANE_TIME);
    }

    public void StopDetectPlane() => detectPlane_Timer = 0;

    void UpdateDetectPlaneCountdown()
    {
        if (Game.Mode is not HomeMode)
            return;
        bool isSearching = detectPlane_Timer > 0;
        if (isSearching && DetectPlaneCountdown.OrNull() is { ActiveSelf: false })
            DetectPlaneHint.OrNull()?.Replay();
        DetectPlaneCountdown.OrNull()?.SetActive(isSearching);
        ScanningProgress.OrNull()?.SceneObject.SetActive(isSearching);
        Player?.indicator.OrNull()?.SceneObject.SetActive(false);
        if (!isSearching)
            return;
        detectPlane_Timer -= Clock.Delta;
        float secondsLeft = Math.Max(0, detectPlane_Timer);
        DetectPlaneCountdown_Minute.OrNull()?.Text = Game.ParseMinute(secondsLeft);
        DetectPlaneCountdown_Second.OrNull()?.Text = Game.ParseSecond(secondsLeft);
        detectPlane_Overtime |= detectPlane_Timer < 0;
    }

    void UpdateTargetCrosshairForFirstARWave()
    {
        if (Game.Mode is not HomeMode || targetCrosshairParent == null)
            return;
        bool isFirst = Battle.GetCurrentWave() == 0;
        targetCrosshairParent.SetActive(isFirst);
        if (!isFirst)
            return;
        foreach (var crosshair in zombieListWithTargetCrosshair.Values)
            crosshair.UpdateTargetPosition();
    }

    /// <summary>Lets a player who is far from the centre restart there, but not in a wave of bonus zombies.</summary>
    void UpdateResetButton()
    {
        if (Game.Mode is HomeMode && Player is { } player)
            btnResetAR.OrNull()?.SetActive(player.Transform.Position.Length() > RestartDistance
                && !Tables.configARMission.IsBonusWave(Battle.GetCurrentWave() + 1));
    }
}
