namespace QProject;

public enum DNAPowerupName { GRENADE = 0, HEALING = 1 }
