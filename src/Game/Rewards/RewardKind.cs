namespace QProject;

/// <summary>Everything that the game can give. Numbers are saved with promised rewards: they stay as they are.</summary>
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
    /// <summary>Bullets for the gun that the id names.</summary>
    Bullets = 7,
    /// <summary>A gun with ten magazines.</summary>
    Gun = 8,
    /// <summary>A whole skin, and its gun if the player lacks it.</summary>
    GunWithSkin = 9,
    /// <summary>A whole skin without its gun.</summary>
    Skin = 10,
    SkinPieces = 11,
    Glove = 12,
    /// <summary>The tokens of the live event.</summary>
    EventTokens = 13,
    /// <summary>The score of the event's boss challenge.</summary>
    BossScore = 14,
    /// <summary>Tokens of the crossbow trial's mini game whose form is the id.</summary>
    TrialTokens = 15,
    TrialTickets = 16,
    /// <summary>A gun with as many bullets as the amount says. One that the player has keeps its level.</summary>
    StockedGun = 17,
}
