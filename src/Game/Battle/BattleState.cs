namespace QProject;

public enum BattleState { NONE = 0, START = 1, END = 2 }
