namespace QProject;

/// <summary>The initial values of a new player, and the constants of the economy.</summary>
public static partial class DataPlayerDefault
{
    public const int Default_Level = 1;
    public const int Default_GameMoney = 12500;
    public const int Default_PayMoney = 0;
    public const int Default_XP = 0;
    public const int Default_Grenades_Count = 4;
    public const int Default_AidKit_Count = 4;
    public const int Default_LevelBossMission = 1;
    public const int Default_CountBattleInit = 1;
    /// <summary>Upgrade level of a gun when first owned, and of one that is not owned.</summary>
    public const int Default_LevelGun = 0;
    /// <summary>Flags of the gun table that put a default gun into a slot.</summary>
    public const int Default_AldreadyEqui1 = 2;
    public const int Default_AldreadyEqui2 = 3;
    /// <summary>Keys of the two equipment slots.</summary>
    public const int Default_SlotEqui1 = 0;
    public const int Default_SlotEqui2 = 1;
    /// <summary>Bullets in reserve for each default gun.</summary>
    public const int Default_Ammo = 90;
    /// <summary>Rank at which the first armour is granted.</summary>
    public const int Default_LevelGetArmor = 5;
    /// <summary>
    /// Percentage of a mission's pay that the player gets after a defeat, multiplied by the fraction of zombies killed.
    /// </summary>
    public const int Default_PercentGetMoneyLose = 0;
    public const int Default_SaleInSeconds = 3600;
    /// <summary>Price in cash to repair a point of armour.</summary>
    public const int GOLD_REPAIR_ARMOR = 50;
    /// <summary>Minimum value of the limit for the cash that a battle pays.</summary>
    public const int MAX_GOLD_REWARD_IN_BATTLE = 300000;
    /// <summary>Cash that is added for each battle after the last one in the table.</summary>
    public const int GOLD_BATTLE_LOOP = 1000;
    public const int CHALLENGEMODE_FREEPLAY_TOTAL = 3;
    public const int CHALLENGEMODE_UNLOCK_NUMOFDAY = 3;
    /// <summary>The balance version for new players.</summary>
    public const int CUR_NEW_USER_VERSION = 9;
}
