using Morvane.Engine;

namespace QProject;

/// <summary>The fight at home: the search for a floor, marks on the zombies of the first wave, and the way back.</summary>
public sealed partial class MainUIEvent
{
    const float DETECT_PLANE_TIME = 60;

    /// <summary>Metres from the middle at which the player is offered to begin anew there.</summary>
    const float FarAway = 50;

    public SceneObject? ARScore, btnFireAR, btnResetAR;
    public SceneObject[] ObjsToHideInARBattle = [];

    /// <summary>The time that is left for the search, with its hint.</summary>
    public SceneObject? DetectPlaneCountdown;
    public Label? DetectPlaneCountdown_Minute, DetectPlaneCountdown_Second;
    public TweenScale? DetectPlaneHint;

    /// <summary>How much of the floor is found.</summary>
    public ProgressBar? ScanningProgress;
    public Label? ScanningText;

    /// <summary>The time for the search has run out; whoever acts on that takes it back.</summary>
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
        UpdateScanningProgress(0, true);
        HideObjsForARBattle();
    }

    public void HideObjsForARBattle()
    {
        foreach (var thing in ObjsToHideInARBattle)
            thing.SetActive(false);
    }

    public void UpdateScanningProgress(float value, bool forceUpdate)
    {
        if (canUpdateScanningProgressBar || forceUpdate)
            ShowScanned(TextId.DiggingUpFloor, value);
    }

    /// <summary>A floor is found.</summary>
    public void HighlightScanningProgressBar()
    {
        canUpdateScanningProgressBar = false;
        ShowScanned(TextId.HoleInFloor, 1);
    }

    public void ResetScanningProgressBar()
    {
        canUpdateScanningProgressBar = true;
        ShowScanned(TextId.DiggingUpFloor, 0);
    }

    void ShowScanned(int text, float share)
    {
        ScanningProgress.OrNull()?.Value = share;
        ScanningProgress.OrNull()?.GetComponent<Bar>()?.Color = canUpdateScanningProgressBar ? Ink.Bone : Ink.HiVis;
        ScanningText.OrNull()?.Text = $"{QUtil.GetString(text)} {MathF.Round(share * 100)}%";
    }

    /// <summary>A search that runs already keeps its time.</summary>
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
        bool searches = detectPlane_Timer > 0;
        if (searches && DetectPlaneCountdown.OrNull() is { ActiveSelf: false })
            DetectPlaneHint.OrNull()?.Replay();
        DetectPlaneCountdown.OrNull()?.SetActive(searches);
        ScanningProgress.OrNull()?.SceneObject.SetActive(searches);
        Player?.indicator.OrNull()?.SceneObject.SetActive(false);
        if (!searches)
            return;
        detectPlane_Timer -= Clock.Delta;
        float left = Math.Max(0, detectPlane_Timer);
        DetectPlaneCountdown_Minute.OrNull()?.Text = Game.ParseMinute(left);
        DetectPlaneCountdown_Second.OrNull()?.Text = Game.ParseSecond(left);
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
        foreach (var mark in zombieListWithTargetCrosshair.Values)
            mark.UpdateTargetPosition();
    }

    /// <summary>Who has walked far off may begin anew in the middle, but not before a wave of bonus zombies.</summary>
    void UpdateResetButton()
    {
        if (Game.Mode is HomeMode && Player is { } player)
            btnResetAR.OrNull()?.SetActive(player.Transform.Position.Length() > FarAway
                && !Tables.configARMission.IsBonusWave(Battle.GetCurrentWave() + 1));
    }
}
