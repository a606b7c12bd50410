namespace QProject;

/// <summary>The troll, who calls servants.</summary>
public partial class ZombieTroll : ZombieWalk;
