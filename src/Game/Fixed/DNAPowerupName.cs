namespace QProject;

// Callers outside the game rely on these names.
public enum DNAPowerupName { GRENADE = 0, HEALING = 1 }
