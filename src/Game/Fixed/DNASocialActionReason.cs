namespace QProject;

/// <summary>The reason for a <see cref="DNASocialAction"/>.</summary>
public enum DNASocialActionReason { NONE = 0, LEVEL_UP = 1, KILL_BOSS = 2, ACHIEVEMENT = 3, ENDLESS = 4 }
