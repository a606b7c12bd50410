using Morvane.Engine;

namespace QProject;

/// <summary>Marks an object whose animator events are used.</summary>
public sealed class AnimatorEvents : Component;
