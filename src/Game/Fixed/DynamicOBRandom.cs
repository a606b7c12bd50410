using Morvane.Engine;

namespace QProject;

/// <summary>The folder of objects for random positions, and the prefix in the names of these positions.</summary>
public sealed class DynamicOBRandom : Component
{
    public string preFlix = "Pos", path = "Prefab/ObjectDynamicOnScene";
}
