using Morvane.Engine;

namespace QProject;

/// <summary>
/// Offers that nobody asked for. Each may come when its time is there, but only every other day does one: it is worth a look then.
/// </summary>
public static class UninvitedSale
{
    public const int DaysBetween = 2;

    const string LastDay = "lastUninvitedSale", LastOfferedPack = "lastOfferedPack";

    /// <summary>The pack that a dialog has offered last, as <see cref="RecommendPackMng.GetUniqueID"/> names it.</summary>
    public static string LastPack { get => Preferences.GetText(LastOfferedPack); set => Preferences.SetText(LastOfferedPack, value); }

    /// <summary>The starter offer has had its dialog.</summary>
    public static bool HasShown(int starterOffer) =>
        LastPack == RecommendPackMng.GetUniqueID(RecommendPackMng.TYPE.STARTER, starterOffer, 0);

    /// <summary>Answers whether one may come now, and counts it.</summary>
    /// <param name="daysBetween">Days after the last one. With 0 it waits for no other, and others wait for it.</param>
    public static bool TakeTurn(int daysBetween = DaysBetween)
    {
        int today = (int)(Clock.LocalNow.Ticks / TimeSpan.TicksPerDay);
        // A last one that lies ahead was noted by a clock that was wrong.
        if (today - Preferences.GetInt(LastDay) is >= 0 and var days && days < daysBetween)
            return false;
        Preferences.SetInt(LastDay, today);
        return true;
    }
}
