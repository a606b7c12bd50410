namespace QProject;

public enum DNAAchievementType { NONE = 0, ACHIEVEMENT = 1, QUEST = 2, DAILY = 3, EVENT = 4 }
