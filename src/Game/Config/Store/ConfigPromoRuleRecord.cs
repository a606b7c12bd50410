namespace QProject;

/// <summary>To whom a starter offer is made, and which follows it.</summary>
public sealed class ConfigPromoRuleRecord
{
    [Unique] public byte promoID;

    /// <summary>Guns separated by ";": the player's strongest must stand from one of the first to one of the second.</summary>
    public string gunPicMin, gunPicMax;
    public int rankMin, rankMax;

    /// <summary>The next offer after a purchase, or without one; -1 in the first row lets the rules choose.</summary>
    public int nextID_Bought, nextID_Ignored;
}
