using Morvane.Engine;

namespace QProject;

/// <summary>Marks the scene of the fight at home.</summary>
public sealed class AR3DOFCameraManager : Component;
