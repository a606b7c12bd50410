using Morvane.Engine;

namespace QProject;

// A line that sweeps over the map from time to time, and outlines the points that can be clicked.
public sealed partial class ControlMap2D
{
    /// <summary>Number of times that the line crosses the map before a pause.</summary>
    const int NUM_SCAN_PER_SECTION = 2;

    /// <summary>Length of the pause in seconds.</summary>
    const float SCAN_SECTION_TIME = 10;

    public TweenPosition scanner_line;

    float scanSectionTimer;
    int scanCounter;

    void Scan()
    {
        if (scanSectionTimer > 0)
        {
            scanSectionTimer -= Clock.Delta;
            return;
        }
        scanCounter = 0;
        StartPass();
        scanSectionTimer = scanner_line.Duration * NUM_SCAN_PER_SECTION + SCAN_SECTION_TIME;
    }

    void StartPass()
    {
        scanner_line.SceneObject.SetActive(true);
        scanner_line.ResetToBeginning();
        scanner_line.PlayForward();
    }

    /// <summary>Called when the line has crossed the map once.</summary>
    [Message]
    void OnFishishScan()
    {
        if (++scanCounter < NUM_SCAN_PER_SECTION)
            StartPass();
        else
            scanner_line.SceneObject.SetActive(false);
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
            ResetScanner();
    }

    /// <summary>Cancels a sweep. The next one starts after half the usual time.</summary>
    public void ResetScanner()
    {
        scanSectionTimer = (scanner_line.Duration * NUM_SCAN_PER_SECTION + SCAN_SECTION_TIME) / 2;
        scanner_line.SceneObject.SetActive(false);
        foreach (var highlight in obListPos.GetComponentsInChildren<ControlMap2DScanner>(includeInactive: true))
            highlight.Clear();
    }
}
