namespace QProject;

// The event's tables. Each is loaded when it is first needed, and null if the event does not use it.
public sealed partial class LazyEventController
{
    ConfigLazyEventCtrler? _dataEventController;
    ConfigLazyEventRewardTypePct? _normalKinds, _epicKinds;
    ConfigLazyEventRewardValuePct? _normalValues, _epicValues;
    ConfigEnvironmentPosition? _configEventObjectPos;
    ConfigLazyEvent2ItemRequired? _dataEvent2Rank;
    ConfigLazyEvent2Reward? _dataEvent2Reward;
    ConfigLazyEventBossChallengeReward? _bossChallengeReward;
    ConfigLazyEventBossChallengeBiasHealth? _configBattleFrankensteinBiasHealth;
    ConfigBattle? _configBattleFrankenstein;
    ConfigMission? _configMissionFrankenstein;
    ConfigZombie? _configZombieFrankenstein;
    ConfigLazyEventFrankensteinSkin? _configFrankensteinSkin;
    ConfigLazyEventZombieEquip? _zombieEquip;
    ConfigLazyEventZombieEquipDetail? _zombieEquipDetail;
    ConfigLazyEventZombieSkin? _zombieSkin;

    /// <summary>The two crates: the cheap one, then the epic one.</summary>
    public ConfigLazyEventCtrler? dataEventController =>
        GetFormTable(EventForm.FORM1, ref _dataEventController, EventStatics.currentFileNameDataEvent_Controller);

    /// <summary>The probability of each reward in the cheap crate.</summary>
    public ConfigLazyEventRewardTypePct? dataEventNormalCrate_DropRewardPercent =>
        GetFormTable(EventForm.FORM1, ref _normalKinds, EventStatics.currentFileNameDataEvent_PercentRewardsNormal);

    /// <summary>The probabilities of the amounts of each reward in the cheap crate.</summary>
    public ConfigLazyEventRewardValuePct? dataEventNormalCrate_DropValuePercent =>
        GetFormTable(EventForm.FORM1, ref _normalValues, EventStatics.currentFileNameDataEvent_PercentRewardsValueNormal);

    /// <summary>The probability of each reward in the epic crate.</summary>
    public ConfigLazyEventRewardTypePct? dataEventEpicCrate_DropRewardPercent =>
        GetFormTable(EventForm.FORM1, ref _epicKinds, EventStatics.currentFileNameDataEvent_PercentRewardsEpic);

    /// <summary>The probabilities of the amounts of each reward in the epic crate.</summary>
    public ConfigLazyEventRewardValuePct? dataEventEpicCrate_DropValuePercent =>
        GetFormTable(EventForm.FORM1, ref _epicValues, EventStatics.currentFileNameDataEvent_PercentRewardsValueEpic);

    /// <summary>Positions of the event's objects that can be shot.</summary>
    public ConfigEnvironmentPosition? configEventObjectPos =>
        GetFormTable(EventForm.FORM1, ref _configEventObjectPos, EventStatics.currentFileNameDataEvent_EventObjectOnMap);

    /// <summary>The ladder's ranks.</summary>
    public ConfigLazyEvent2ItemRequired? dataEvent2Rank => GetFormTable(EventForm.FORM2, ref _dataEvent2Rank, EventStatics.currentFileNameDataEvent2_Rank);

    /// <summary>The rewards of each rank of the ladder.</summary>
    public ConfigLazyEvent2Reward? dataEvent2Reward => GetFormTable(EventForm.FORM2, ref _dataEvent2Reward, EventStatics.currentFileNameDataEvent2_Rewards);

    /// <summary>The rewards for scores in the boss challenge.</summary>
    public ConfigLazyEventBossChallengeReward? bossChallengeReward =>
        GetChallengeTable(ref _bossChallengeReward, EventStatics.currentFileNameDataEvent_BossChallengeReward);

    /// <summary>The health factors of the boss challenge for each gun.</summary>
    public ConfigLazyEventBossChallengeBiasHealth? configBattleFrankensteinBiasHealth =>
        GetChallengeTable(ref _configBattleFrankensteinBiasHealth, EventStatics.currentFileNameDataEvent_BossChallengeConfigBattleBiasHealth);

    /// <summary>The battles of the boss challenge.</summary>
    public ConfigBattle? configBattleFrankenstein =>
        GetChallengeTable(ref _configBattleFrankenstein, EventStatics.currentFileNameDataEvent_BossChallengeConfigBattle);

    /// <summary>The waves of the boss challenge.</summary>
    public ConfigMission? configMissionFrankenstein =>
        GetChallengeTable(ref _configMissionFrankenstein, EventStatics.currentFileNameDataEvent_BossChallengeConfigMission);

    /// <summary>The zombies of the boss challenge.</summary>
    public ConfigZombie? configZombieFrankenstein =>
        GetChallengeTable(ref _configZombieFrankenstein, EventStatics.currentFileNameDataEvent_BossChallengeConfigZombie);

    /// <summary>The clothes of the zombies in the boss challenge.</summary>
    public ConfigLazyEventFrankensteinSkin? configFrankensteinSkin =>
        GetChallengeTable(ref _configFrankensteinSkin, EventStatics.currentFileNameDataEvent_BossChallengeConfigSkin);

    /// <summary>The equipment that the event puts on zombies.</summary>
    public ConfigLazyEventZombieEquip? zombieEquip => GetEquipmentTable(ref _zombieEquip, EventStatics.currentFileNameDataEvent_ZombieEquip);

    /// <summary>Position, rotation and scale of this equipment on each kind of zombie.</summary>
    public ConfigLazyEventZombieEquipDetail? zombieEquipDetail =>
        GetEquipmentTable(ref _zombieEquipDetail, EventStatics.currentFileNameDataEvent_ZombieEquipDetail);

    /// <summary>The colours that the event gives to each kind of zombie.</summary>
    public ConfigLazyEventZombieSkin? zombieSkin =>
        GetOrLoad(ref _zombieSkin, EventStatics.EVENT_SKIN_FOR_ZOMBIE, "DataEvents/Configs/" + EventStatics.currentFileNameDataEvent_ZombieSkin);

    /// <summary>Called when another event starts, whose tables are then loaded on first use.</summary>
    public void UnLoad()
    {
        (_dataEvent2Rank, _dataEvent2Reward, _zombieEquip, _zombieEquipDetail, _dataEventController) = (null, null, null, null, null);
        (_normalKinds, _normalValues, _epicKinds, _epicValues) = (null, null, null, null);
    }

    static TTable? GetFormTable<TTable>(EventForm form, ref TTable? table, string name) where TTable : class, IConfigDataTable, new() =>
        GetOrLoad(ref table, EventStatics.Form == form, "DataEvents/Configs/" + name);

    static TTable? GetChallengeTable<TTable>(ref TTable? table, string name) where TTable : class, IConfigDataTable, new() =>
        GetOrLoad(ref table, EventStatics.EVENT_BOSS_CHALLENGE, "DataEvents/Frankenstein/" + name);

    static TTable? GetEquipmentTable<TTable>(ref TTable? table, string name) where TTable : class, IConfigDataTable, new() =>
        GetOrLoad(ref table, EventStatics.EVENT_EQUIP_FOR_ZOMBIE, "DataEvents/Configs/" + name);

    static TTable? GetOrLoad<TTable>(ref TTable? table, bool isUsed, string path) where TTable : class, IConfigDataTable, new()
    {
        if (table == null && isUsed)
            ConfigLoader.LoadDataConfig(ref table, path);
        return table;
    }
}
