namespace QProject;

/// <summary>A battle: where it is fought, against whom, and what it pays.</summary>
public sealed class BattleConfig
{
    /// <summary>A negative one marks a pattern for the battles after the last written one.</summary>
    [Unique] public int battleInfoID;

    /// <summary>1 easy, 2 middling, 3 hard.</summary>
    [Blank(0)] public byte difficultInfo;

    /// <summary>The band of ranks that the battle is meant for.</summary>
    [Blank(0)] public byte difficultByLevel;
    [Blank(0)] public byte suggestGun;
    [Blank(3)] public byte suggestGunLevel;

    /// <summary>The place on the world map; it decides the scene.</summary>
    [Blank(0)] public byte idPosition;

    /// <summary>Cash and gold for a win.</summary>
    [Blank(0)] public int gamemoney, paymoney;

    /// <summary>E, M or H for an easy, middling or hard battle, B for a boss, T for the trial of a gun.</summary>
    public string type;

    /// <summary>Text id of the line that describes it.</summary>
    [Blank(0)] public int desID;
    [Blank(0)] public byte id_NameIconMap;

    /// <summary>A row of the zombie table; 0 without a boss.</summary>
    [Blank(0)] public ushort bossID;
    public string strSetZombie;

    /// <summary>The waves, by their number in the mission table.</summary>
    [Blank(0)] public int missionID;

    /// <summary>Seconds between waves.</summary>
    [Blank(0)] public float timeRelaxPerWave;

    /// <summary>Waves that carry gifts, and how many each, in the same order.</summary>
    public string giftInWave, numberGiftInWave;

    /// <summary>Health left at which the player may rage.</summary>
    [Blank(0)] public int powDamageReceived;

    /// <summary>How many tanks and the like stand in the scene; never more than it has room for.</summary>
    [Blank(0)] public int numberEnvironment;

    /// <summary>1 for an ordinary battle, anything else for a bonus battle.</summary>
    [Blank(0)] public ushort biasReward;

    /// <summary>Factor on the zombies' health.</summary>
    [Blank(0)] public float biasHealthZombie;
    [Blank(0)] public int lightmap;
    [Blank(0)] public int minbattleonmap;
    [Blank(0)] public int HealthStone;
    [Blank(0)] public ushort FuelDamage;
    [Blank(0)] public ushort IDZombiePreview;

    /// <summary>Which of the scene's stands the player takes.</summary>
    [Blank(0)] public ushort PlayerPos;

    /// <summary>Other than 0 when the zombies come by the clock.</summary>
    [Blank(0)] public ushort SpawnV2;
    [Blank(0)] public ushort PhysicObjects;

    /// <summary>What has to be done to win, by its number in the challenge table.</summary>
    [Blank(1)] public ushort ChallengeId;

    /// <summary>Wave to its number of gifts.</summary>
    [NoColumn] public Dictionary<int, int> dicNumberGiftInWave = [];

    public BattleConfig Clone() => (BattleConfig)MemberwiseClone();

    public void ParseData()
    {
        dicNumberGiftInWave = [];
        int[] waves = NumberList.Parse(giftInWave, nameof(giftInWave));
        int[] gifts = NumberList.Parse(numberGiftInWave, nameof(numberGiftInWave));
        for (int i = 0; i < waves.Length; i++)
            dicNumberGiftInWave[waves[i]] = gifts.ElementAtOrDefault(i);

        var place = Tables.configPosition.GetConfigByID(idPosition)
            ?? throw new FormatException($"{nameof(idPosition)}: there is no place {idPosition}");
        int room = Tables.configEnvironmentPosition.GetMaxNumberEnvironmentInScence(place.idScene);
        numberEnvironment = Math.Min(numberEnvironment, room);
    }
}
