namespace QProject;

/// <summary>Rewards of a battle in addition to its own pay.</summary>
public enum eTypeLuckyGift : byte
{
    /// <summary>Cash.</summary>
    GameMoney = 0,
    /// <summary>Gold.</summary>
    PayMoney = 1,
    /// <summary>Grenades or aid kits.</summary>
    Consumable = 2,
    Boost = 3,
    Event = 4,
    Piece = 5,
    FrankScore = 6,
    SpecialWeaponEventScore = 7,
    CrossbowPiece = 8,
    CrossbowArrow = 9,
}
