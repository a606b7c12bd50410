namespace QProject;

// File names of the tables that live events bring.
public static partial class EventStatics
{
    public const string currentFileNameDataEvent_BossChallengeConfigBattle = "SubEvent_ConfigBattle";
    public const string currentFileNameDataEvent_BossChallengeConfigMission = "SubEvent_ConfigMission";
    public const string currentFileNameDataEvent_BossChallengeConfigZombie = "SubEvent_ConfigZombie";
    public const string currentFileNameDataEvent_BossChallengeConfigSkin = "SubEvent_Skin";

    public const string currentFileNameDataEvent_BossChallengeReward = "SubEvent_Reward";
    public const string currentFileNameDataEvent_BossChallengeConfigBattleBiasHealth = "SubEvent_ConfigBattleBiasHealth";
    public const string currentFileNameDataEvent_EventObjectOnMap = "ConfigEventObjectPosition";

    /// <summary>Folder of the event's files on the content server.</summary>
    public static string dynamicEventDataRootFolder { get => current.Value.ServerFolder; set => current.Value.ServerFolder = value; }

    /// <summary>Tables of the equipment of zombies, and of its position on each kind. An event may name others.</summary>
    public static string currentFileNameDataEvent_ZombieEquip { get => current.Value.EquipmentTable; set => current.Value.EquipmentTable = value; }

    public static string currentFileNameDataEvent_ZombieEquipDetail
    {
        get => current.Value.EquipmentPositionTable;
        set => current.Value.EquipmentPositionTable = value;
    }

    /// <summary>Table of the colours of each kind.</summary>
    public static string currentFileNameDataEvent_ZombieSkin { get => current.Value.SkinTable; set => current.Value.SkinTable = value; }
}
