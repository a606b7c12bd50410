namespace QProject;

/// <summary>Two ways to the player, handed out in turn.</summary>
public sealed partial class DummyTargetManager : SingletonMono<DummyTargetManager>;
