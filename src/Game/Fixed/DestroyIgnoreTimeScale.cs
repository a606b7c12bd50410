using Morvane.Engine;

namespace QProject;

/// <summary>Destroys its object at a time that pauses do not delay: after ten seconds, unless another time is set.</summary>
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
