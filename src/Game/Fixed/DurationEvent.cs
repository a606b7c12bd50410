using Morvane.Engine;

namespace QProject;

/// <summary>Measures real time without pauses.</summary>
public sealed class DurationEvent
{
    double startTime;

    /// <summary>Milliseconds.</summary>
    public float msDuration;

    public void StartTracking()
    {
        startTime = Clock.Now;
        msDuration = 0;
    }

    public void EndTracking() => msDuration += (float)((Clock.Now - startTime) * 1000);

    public void PauseTracking()
    {
        EndTracking();
        startTime = Clock.Now;
    }

    public void ResumeTracking() => startTime = Clock.Now;
}
