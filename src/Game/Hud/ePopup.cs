namespace QProject;

/// <summary>Types of pop-ups at the crosshair.</summary>
public enum ePopup
{
    HeadShort10 = 0, HeadShort20 = 1, Fatal = 2, MultiKill = 3, MegaKill = 4, SubMoney = 5, ShotOffHat = 6,
    ShotOffShield = 7, ArmShot = 8, LegShot = 9, BodyShot = 10, ForcedDead = 11, SubGold = 12, AddMoney = 13,
    AddGold = 14, Count = 15,
}
