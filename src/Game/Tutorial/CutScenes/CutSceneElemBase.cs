using Morvane.Engine;

namespace QProject;

/// <summary>A shot.</summary>
public abstract class CutSceneElemBase : Component
{
    /// <summary>Goes dark into the next shot.</summary>
    public bool UseBlackScene = true;

    /// <summary>Seconds that the camera rests at its end.</summary>
    public float EndSceneDelay;
}
