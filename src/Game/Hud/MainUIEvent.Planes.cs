using Morvane.Engine;

namespace QProject;

/// <summary>How long the search for planes may take.</summary>
public sealed partial class MainUIEvent
{
    const float LongestSearch = 60;

    /// <summary>No plane was found in time; whoever sees it takes it back.</summary>
    [Runtime] public bool detectPlane_Overtime;

    float searchEndsAt = float.PositiveInfinity;

    public void StartDetectPlane() => searchEndsAt = Math.Min(searchEndsAt, Clock.Time + LongestSearch);

    public void StopDetectPlane() => searchEndsAt = float.PositiveInfinity;

    void UpdatePlaneSearch()
    {
        if (Clock.Time < searchEndsAt)
            return;
        StopDetectPlane();
        detectPlane_Overtime = true;
    }
}
