using Morvane.Engine;

namespace QProject;

/// <summary>Conditions of offers that not every player sees.</summary>
public static class SpecialCondition
{
    /// <summary>Offer for players who have not paid within a day of their first start.</summary>
    const int UnpaidUserOffer = 12;

    /// <param name="idPack">Id of a permanent offer.</param>
    public static bool IsShowPackForUnpaidUser(int idPack) => idPack != UnpaidUserOffer
        || (!Game.isPaidUser() && Record.firstStartTime != 0 && Clock.LocalNow.Ticks - Record.firstStartTime >= TimeSpan.TicksPerDay);
}
