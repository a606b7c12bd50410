namespace QProject;

/// <summary>How a crate of the crossbow trial is opened; <see cref="None"/> if it cannot be opened.</summary>
public enum MiniEventGachaOpenType { FreeByTime, FreeByKillZombie, PriceGold, PriceTicket, None = 100 }
