using Morvane.Engine;

namespace QProject;

/// <summary>Destroys its object after a number of seconds.</summary>
public sealed class AutoDestroyObj : Component
{
    public float time;

    float elapsedTime;

    protected override void OnFrame()
    {
        elapsedTime += Clock.Delta;
        if (elapsedTime >= time)
            SceneObject.Destroy();
    }
}
