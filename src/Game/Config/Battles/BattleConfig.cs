namespace QProject;

/// <summary>A battle: its place, its enemies and its rewards.</summary>
public sealed class BattleConfig
{
    /// <summary>Id of the battle. Negative ids are templates for the battles after the end of the table.</summary>
    [Unique] public int battleInfoID;

    /// <summary>1 easy, 2 medium, 3 hard.</summary>
    [Blank(0)] public byte difficultInfo;

    /// <summary>Rank for which the battle is meant. The highest rank in the table includes all higher ones.</summary>
    [Blank(0)] public byte difficultByLevel;
    /// <summary>The recommended gun, a <see cref="GunInfos.GUNID"/>; 0 for none.</summary>
    [Blank(0)] public byte suggestGun;
    [Blank(3)] public byte suggestGunLevel;

    /// <summary>The place on the world map, which also determines the scene.</summary>
    [Blank(0)] public byte idPosition;

    /// <summary>Cash and gold for a win.</summary>
    [Blank(0)] public int gamemoney, paymoney;

    /// <summary>E, M or H for an easy, medium or hard battle, B for a boss, T for a gun trial.</summary>
    public string type;

    /// <summary>Text id of the description.</summary>
    [Blank(0)] public int desID;

    /// <summary>Text id of the name on the world map; 0 for none.</summary>
    [Blank(0)] public byte id_NameIconMap;

    /// <summary>The boss, by <see cref="ZombieRecord.zombieId"/>; 0 for none.</summary>
    [Blank(0)] public ushort bossID;
    public string strSetZombie;

    /// <summary>The waves, by <see cref="ConfigMissionRecord.Mission"/>.</summary>
    [Blank(0)] public int missionID;

    /// <summary>Seconds between waves.</summary>
    [Blank(0)] public float timeRelaxPerWave;

    /// <summary>Waves with gifts, and the number of gifts in each. Both lists have the same order.</summary>
    public string giftInWave, numberGiftInWave;

    /// <summary>Rage is ready when the damage taken adds up to the full health minus this value. 0 for no rage.</summary>
    [Blank(0)] public int powDamageReceived;

    /// <summary>Number of tanks and similar objects in the scene, limited by the positions that it has for them.</summary>
    [Blank(0)] public int numberEnvironment;

    /// <summary>Factor on rewards. Any value but 1 marks a bonus battle.</summary>
    [Blank(0)] public ushort biasReward;

    /// <summary>Factor on the zombies' health.</summary>
    [Blank(0)] public float biasHealthZombie;
    [Blank(0)] public int lightmap;

    /// <summary>Number of missions that the world map should contain after this battle.</summary>
    [Blank(0)] public int minbattleonmap;

    /// <summary>Health of each object that zombies throw.</summary>
    [Blank(0)] public int HealthStone;

    /// <summary>Damage of an exploding fuel tank.</summary>
    [Blank(0)] public ushort FuelDamage;
    [Blank(0)] public ushort IDZombiePreview;

    /// <summary>The player's position in the scene, by <see cref="ConfigPlayerPositionRecord.PosIndex"/>.</summary>
    [Blank(0)] public ushort PlayerPos;

    /// <summary>1 if the zombies spawn on a schedule. Ignored in battles with a boss.</summary>
    [Blank(0)] public ushort SpawnV2;

    /// <summary>1 if loose objects of the scene can be knocked over.</summary>
    [Blank(0)] public ushort PhysicObjects;

    /// <summary>The goal, by <see cref="ConfigChallengeMissionRecord.ID"/>.</summary>
    [Blank(1)] public ushort ChallengeId;

    /// <summary>Number of gifts by wave. The game itself does not use it.</summary>
    [NoColumn] public Dictionary<int, int> dicNumberGiftInWave = [];

    public BattleConfig Clone() => (BattleConfig)MemberwiseClone();

    public void ParseData()
    {
        dicNumberGiftInWave = [];
        int[] waves = NumberList.Parse(giftInWave, nameof(giftInWave));
        int[] gifts = NumberList.Parse(numberGiftInWave, nameof(numberGiftInWave));
        for (int i = 0; i < waves.Length; i++)
            dicNumberGiftInWave[waves[i]] = gifts.ElementAtOrDefault(i);

        var mapPosition = Tables.configPosition.GetConfigByID(idPosition)
            ?? throw new FormatException($"{nameof(idPosition)}: there is no place {idPosition}");
        int capacity = Tables.configEnvironmentPosition.GetMaxNumberEnvironmentInScence(mapPosition.idScene);
        numberEnvironment = Math.Min(numberEnvironment, capacity);
    }
}
