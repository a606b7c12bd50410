namespace QProject;

/// <summary>What a new player starts with, and the fixed numbers of the economy.</summary>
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
    /// <summary>Bullets in stock with each default gun.</summary>
    public const int Default_Ammo = 90;
    /// <summary>Rank at which the first armour is granted.</summary>
    public const int Default_LevelGetArmor = 5;
    /// <summary>Percentage of a battle's reward that a lost one pays.</summary>
    public const int Default_PercentGetMoneyLose = 0;
    public const int Default_SaleInSeconds = 3600;
    /// <summary>Cash for one point of armour.</summary>
    public const int GOLD_REPAIR_ARMOR = 50;
    /// <summary>The least cap on a battle's cash reward.</summary>
    public const int MAX_GOLD_REWARD_IN_BATTLE = 300000;
    /// <summary>Cash added for each battle past the end of the battle table.</summary>
    public const int GOLD_BATTLE_LOOP = 1000;
    public const int CHALLENGEMODE_FREEPLAY_TOTAL = 3;
    public const int CHALLENGEMODE_UNLOCK_NUMOFDAY = 3;
    /// <summary>The balance version of players who start now.</summary>
    public const int CUR_NEW_USER_VERSION = 9;
}
