using Morvane.Engine;

namespace QProject;

/// <summary>Marks the place in which the player fights at home.</summary>
public sealed class AR3DOFCameraManager : Component;
