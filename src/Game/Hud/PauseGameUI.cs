using Morvane.Engine;

namespace QProject;

/// <summary>The menu of a battle that stands still.</summary>
public sealed partial class PauseGameUI : Component;
