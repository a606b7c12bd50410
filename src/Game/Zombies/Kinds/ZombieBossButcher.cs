using Morvane.Engine;

namespace QProject;

/// <summary>The butcher, who runs from place to place.</summary>
public partial class ZombieBossButcher : ZombieWalk
{
    [Runtime] public int CurTargetIndex;

    /// <summary>What he has thrown.</summary>
    [Runtime] public List<SceneObject> goPoisons = [];
}
