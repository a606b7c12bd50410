using Morvane.Engine;

namespace QProject;

/// <summary>Offers that not every player sees.</summary>
public static class SpecialCondition
{
    /// <summary>For players who have not paid by their second day.</summary>
    const int OfferForUnpaid = 12;

    /// <param name="idPack">An offer that is always on the shelf.</param>
    public static bool IsShowPackForUnpaidUser(int idPack) => idPack != OfferForUnpaid
        || (!Game.isPaidUser() && Record.firstStartTime != 0 && Clock.LocalNow.Ticks - Record.firstStartTime >= TimeSpan.TicksPerDay);
}
