namespace QProject;

/// <summary>How a crate of the crossbow trial is opened; <see cref="None"/> while there is no way.</summary>
public enum MiniEventGachaOpenType { FreeByTime, FreeByKillZombie, PriceGold, PriceTicket, None = 100 }
