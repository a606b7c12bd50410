namespace QProject;

/// <summary>The event's tables, each read when it is first asked for. There is none while the event does without it.</summary>
public sealed partial class LazyEventController
{
    ConfigBattle? _configBattleFrankenstein;
    ConfigMission? _configMissionFrankenstein;
    ConfigZombie? _configZombieFrankenstein;
    ConfigLazyEventFrankensteinSkin? _configFrankensteinSkin;
    ConfigLazyEventZombieEquip? _zombieEquip;
    ConfigLazyEventZombieEquipDetail? _zombieEquipDetail;
    ConfigLazyEventZombieSkin? _zombieSkin;

    /// <summary>The battles of the boss challenge.</summary>
    public ConfigBattle? configBattleFrankenstein =>
        OfChallenge(ref _configBattleFrankenstein, EventStatics.currentFileNameDataEvent_BossChallengeConfigBattle);

    /// <summary>Its waves.</summary>
    public ConfigMission? configMissionFrankenstein =>
        OfChallenge(ref _configMissionFrankenstein, EventStatics.currentFileNameDataEvent_BossChallengeConfigMission);

    /// <summary>Its zombies.</summary>
    public ConfigZombie? configZombieFrankenstein =>
        OfChallenge(ref _configZombieFrankenstein, EventStatics.currentFileNameDataEvent_BossChallengeConfigZombie);

    /// <summary>Who comes to it in other clothes.</summary>
    public ConfigLazyEventFrankensteinSkin? configFrankensteinSkin =>
        OfChallenge(ref _configFrankensteinSkin, EventStatics.currentFileNameDataEvent_BossChallengeConfigSkin);

    /// <summary>What the event puts on zombies.</summary>
    public ConfigLazyEventZombieEquip? zombieEquip => OfGear(ref _zombieEquip, EventStatics.currentFileNameDataEvent_ZombieEquip);

    public ConfigLazyEventZombieEquipDetail? zombieEquipDetail =>
        OfGear(ref _zombieEquipDetail, EventStatics.currentFileNameDataEvent_ZombieEquipDetail);

    /// <summary>In what colours each kind comes.</summary>
    public ConfigLazyEventZombieSkin? zombieSkin =>
        Read(ref _zombieSkin, EventStatics.EVENT_SKIN_FOR_ZOMBIE, "DataEvents/Configs/" + EventStatics.currentFileNameDataEvent_ZombieSkin);

    static TTable? OfChallenge<TTable>(ref TTable? table, string name) where TTable : class, IConfigDataTable, new() =>
        Read(ref table, EventStatics.EVENT_BOSS_CHALLENGE, "DataEvents/Frankenstein/" + name);

    static TTable? OfGear<TTable>(ref TTable? table, string name) where TTable : class, IConfigDataTable, new() =>
        Read(ref table, EventStatics.EVENT_EQUIP_FOR_ZOMBIE, "DataEvents/Configs/" + name);

    static TTable? Read<TTable>(ref TTable? table, bool isWanted, string path) where TTable : class, IConfigDataTable, new()
    {
        if (table == null && isWanted)
            ConfigLoader.LoadDataConfig(ref table, path);
        return table;
    }
}
