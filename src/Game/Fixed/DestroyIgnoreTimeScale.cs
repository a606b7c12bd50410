using Morvane.Engine;

namespace QProject;

/// <summary>Removes its object at a moment of the clock that a pause does not stop; in ten seconds, if nobody says otherwise.</summary>
public sealed class DestroyIgnoreTimeScale : Component
{
    long curTime = QUtil.GetNumberOfMiliSecondsFromMilestone() + 10_000;

    public void SetupTime(float time) => curTime = QUtil.GetNumberOfMiliSecondsFromMilestone() + (long)(time * 1000);

    protected override void OnFrame()
    {
        if (QUtil.GetNumberOfMiliSecondsFromMilestone() > curTime)
            SceneObject.Destroy();
    }
}
