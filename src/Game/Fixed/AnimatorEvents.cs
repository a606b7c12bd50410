using Morvane.Engine;

namespace QProject;

/// <summary>Marks an object whose animator is listened to.</summary>
public sealed class AnimatorEvents : Component;
