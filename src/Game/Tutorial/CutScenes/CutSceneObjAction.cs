using Morvane.Engine;

namespace QProject;

/// <summary>Something that a thing of the place does in the opening scene.</summary>
public abstract class CutSceneObjAction : Component
{
    public SceneObject Obj;

    /// <summary>The thing is put back for the fight.</summary>
    public bool isStoreOriginal = true;

    /// <summary>Seconds after the beginning.</summary>
    public float StartTime;

    public void Action()
    {
        if (StartTime <= 0)
            Act();
        else
            StartRoutine(ActionByTime(StartTime));
    }

    IEnumerator<Wait> ActionByTime(float time)
    {
        yield return Wait.Seconds(time);
        Act();
    }

    protected abstract void Act();

    /// <summary>The scene is over, whether its time had come or not.</summary>
    public abstract void Done();
}
