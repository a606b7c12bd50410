namespace QProject;

/// <summary>Conditions for a starter offer, and the offers that follow it.</summary>
public sealed class ConfigPromoRuleRecord
{
    [Unique] public byte promoID;

    /// <summary>
    /// Guns separated by ";". The player's strongest gun must be at least as strong as one of the first list,
    /// and at most as strong as one of the second.
    /// </summary>
    public string gunPicMin, gunPicMax;
    public int rankMin, rankMax;

    /// <summary>
    /// The next offer after a purchase, and without one. If one of them is -1 in the first row, the next offer is
    /// chosen by the player's guns and rank instead.
    /// </summary>
    public int nextID_Bought, nextID_Ignored;
}
