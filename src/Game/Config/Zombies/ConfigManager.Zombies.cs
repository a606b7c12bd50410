namespace QProject;

public sealed partial class ConfigManager
{
    ConfigZombie? _configZombie;
    ConfigZombieBehavior? _configZombieBehavior;
    ConfigBehaviorTrigger? _configBehaviorTrigger;
    ConfigZombieTargetPos? _configZombieTargetPos;
    ConfigVictim? _configVictim;
    ConfigVictimOnMap? _configVictimOnMap;
    ConfigInfoZB? _configInfoZB;
    ConfigEquipment? _configEquipment;

    public ConfigZombie configZombie => Load(ref _configZombie, "Config/Zombie/ConfigZombie");

    public ConfigZombieBehavior configZombieBehavior =>
        Load(ref _configZombieBehavior, "Config/ZombieBehavior/ZombieBehavior");

    public ConfigBehaviorTrigger configBehaviorTrigger =>
        Load(ref _configBehaviorTrigger, "Config/ZombieBehavior/ZombieChangeBehaviorCondition");

    public ConfigZombieTargetPos configZombieTargetPos =>
        Load(ref _configZombieTargetPos, "Config/ZombieBehavior/ZombieTargetPositionOnMap");

    public ConfigVictim configVictim => Load(ref _configVictim, "Config/ZombieBehavior/ConfigVictim");

    public ConfigVictimOnMap configVictimOnMap => Load(ref _configVictimOnMap, "Config/Map/ConfigVictimOnMap");

    public ConfigInfoZB configInfoZB => Load(ref _configInfoZB, "Config/ConfigInfoZB");

    /// <summary>Hats and shields.</summary>
    public ConfigEquipment configEquipment => Load(ref _configEquipment, "Config/ConfigEquipment");
}
