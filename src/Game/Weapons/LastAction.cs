namespace QProject;

public enum LastAction { None = 0, FireNormal = 1, FireShotGun = 2, FireMGL = 3, FireAIM = 4, Grenade = 5, Revive = 6, FireLighting = 7 }
