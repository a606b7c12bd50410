using Morvane.Engine;

namespace QProject;

/// <summary>Rocky, who throws stones.</summary>
public partial class ZombieBoss1 : ZombieWalk
{
    /// <summary>Those that he holds and throws.</summary>
    [Runtime] public List<SceneObject> stones = [];
}
