namespace QProject;

public enum SpAbStatus { Ready = 0, Cooldown = 1 }
