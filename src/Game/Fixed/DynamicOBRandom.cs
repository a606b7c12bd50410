using Morvane.Engine;

namespace QProject;

/// <summary>Where things for random places lie, and how those places are called.</summary>
public sealed class DynamicOBRandom : Component
{
    public string preFlix = "Pos", path = "Prefab/ObjectDynamicOnScene";
}
