namespace QProject;

/// <summary>What was bought.</summary>
public enum DNATransactionBuy
{
    NONE = 0,
    WEAPON = 1,
    ITEMS_GRENADES = 2,
    ITEMS_AIDKIT = 3,
    BOOST = 4,
    CASINO = 5,
    UPGRADE_ARMOR = 6,
    REPAIR_WEAPON = 7,
    BATTLE_REBORN = 8,
    QUEST = 9,
    REPAIR_ARMOR = 10,
    UPGRADE_WEAPON = 11,
    BULLETS = 12,
    SPECIAL_OFFER = 13,
    CASINO_ADS = 14,
    CASINO_FREE = 15,
    EVENT_CLAIM_MILESTONE = 16,
    EVENT_OPEN_CRATE = 17,
    GUN_SKIN = 18,
}
