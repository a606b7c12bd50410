namespace QProject;

/// <summary>All kinds of rewards. The numbers are saved with pending rewards, so they must not change.</summary>
public enum RewardKind
{
    Cash = 0,
    Gold = 1,
    /// <summary>Skulls, which count towards the next rank.</summary>
    Skulls = 2,
    Grenades = 3,
    AidKits = 4,
    /// <summary>A boost; its id is one of <see cref="BoostItems"/>.</summary>
    Boost = 5,
    /// <summary>The amount is the number of battles for which the boost is lent.</summary>
    LentBoost = 6,
    /// <summary>Bullets for the gun with this id.</summary>
    Bullets = 7,
    /// <summary>A gun with ten magazines.</summary>
    Gun = 8,
    /// <summary>A complete skin, and its gun if the player does not own it.</summary>
    GunWithSkin = 9,
    /// <summary>A complete skin without its gun.</summary>
    Skin = 10,
    SkinPieces = 11,
    Glove = 12,
    /// <summary>The tokens of the live event.</summary>
    EventTokens = 13,
    /// <summary>The score of the event's boss challenge.</summary>
    BossScore = 14,
    /// <summary>Tokens of a mini game of the crossbow trial. The id is the form of the mini game.</summary>
    TrialTokens = 15,
    TrialTickets = 16,
    /// <summary>A gun. The amount is the number of its bullets. If the player already owns it, it keeps its level.</summary>
    StockedGun = 17,
}
