namespace QProject;

public static partial class QDefine
{
    // Equipment of zombies in live events.
    public const string Event_Hat_Equip_Path_1 = "Prefab/Equipment/Anniversary/Laurel_Wreath_001", Event_Hat_Equip_Path_2 = Event_Hat_Equip_Path_1;
    public const string Event_Hand_Equip_Path_1 = "Prefab/Equipment/HandEquip/Hammer_001";
    public const string Event_Hand_Equip_Path_2 = "Prefab/Equipment/HandEquip/Spanner_001";

    public const int defaultLanguage = 1;

    // Achievements at the game service.
    public const string PATH_OF_GLORY_1 = "path_of_glory_1", PATH_OF_GLORY_2 = "path_of_glory_2", PATH_OF_GLORY_3 = "path_of_glory_3";
    public const string PATH_OF_GLORY_4 = "path_of_glory_4", PATH_OF_GLORY_5 = "path_of_glory_5";

    // Videos: maximum per day, missions before the first one, and frequency. PAY_USER
    // means players who have bought something.
    public const int TIME_FREE_CASH_SECTION = 10, MAX_ADS_FREE_GOLD = 10;
    public const int MAX_ADS_WORLDMAP_FREE_USER = 300, MAX_ADS_WORLDMAP_PAY_USER = 300, MAX_ADS_WORLDMAP_IN_TIME = 7;
    public const int MAX_ADS_WORLDMAP_LIMIT_INTIME_FREE_USER = 7, MAX_ADS_WORLDMAP_LIMIT_INTIME_PAY_USER = 2;
    public const int MAX_ADS_SPIN_FREE_USER = 300, MAX_ADS_SPIN_PAY_USER = 300;
    public const int MAX_ADS_RESPAWN_FREE_USER = 300, MAX_ADS_RESPAWN_PAY_USER = 300, MAX_ADS_RESPAWN_NEW_USER = 0;
    public const int MAX_ADS_VICTORY_FREE_USER = 300, MAX_ADS_VICTORY_PAY_USER = 300;
    public const int CUR_MISSION_PASS_VIDEO_ADS = 2, CUR_MISSION_PASS_INTERSTITIAL_ADS = 10;
    public const int NUMBER_MISION_SHOW_ADS_1 = 2, NUMBER_MISION_SHOW_ADS_2 = 3;

    // Battles. The lengths of raycasts are in metres.
    public const int MAX_ZOMBIE = 15;
    public const SceneID MAX_SCENE_UNLOCK = SceneID.Slum;
    public const bool USE_CUSTOM_PLAYER_POSITION = true;
    public const float RATIO_FORCE_DIFF = 0.7f, RATE_OF_RANGE_ZOMBIE_TARGET_NORMAL = 0.7f;
    public const float LENGHT_RAYCAST_NORMAL = 45, LENGHT_RAYCAST_ENDLESS = 55, LENGHT_RAYCAST_SNIPER = 250;

    // The endless mode.
    public const bool UNLIMIT_TIME_OF_PLAY_ENDLESS = true, UNLIMIT_GOLD_REWARD = false, REFRESH_REWARD_BY_NEW_DAY = true;
    public const int NUM_OF_TIMES_PLAY_ENDLESS_PER_DAY = 1, NUM_OF_TIMES_REVIVE_ENDLESS = 1;
    public const float ENDLESS_WAVE_BIAS_HEALTH_MULTI = 0.5f, RATE_OF_RANGE_ZOMBIE_TARGET_ENDLESS = 0.5f;

    /// <summary>The last wave of the endless mode that has its own reward.</summary>
    public const int NUM_OF_ENDLESS_WAVE = 45;

    // The fight at home.
    public const int MIN_LEVEL_UNLOCK_AR_MISSION = 6, NUM_OF_AR_WAVE = 20;
    public const bool UNLIMIT_TIME_OF_PLAY_AR = true, UNLIMIT_GOLD_REWARD_AR = false, REFRESH_REWARD_BY_NEW_DAY_AR = true;
    public const int NUM_OF_TIMES_PLAY_AR_PER_DAY = 1, NUM_OF_TIMES_REVIVE_AR = 1;
    public const int NUM_OF_DAYS_REFRESH_AR_REWARD = 7, NUM_OF_HOURS_REFRESH_AR_REWARD_FOR_CHEAT = 1;
    public const float AR_WAVE_BIAS_HEALTH_MULTI = 0.5f, RATE_OF_RANGE_ZOMBIE_TARGET_AR = 0.5f;

    // Ranks and missions that unlock something. Values that end with DISABLE apply while the table of ranks is off.
    public const int MAX_DAILY_MISSION_SHOW_DISABLE = 1, MIN_LEVEL_UNLOCK_ENDLESS_MISSION_DISABLE = 1, MIN_LEVEL_UNLOCK_AR_MISSION_DISABLE = 1;
    public const int MIN_LEVEL_UNLOCK_SNIPER_MISSION_DISABLE = ControlMission.SniperRank;
    public const int LEVEL_UNLOCK_TUTORIAL_INVITEFRIEND = 3, LEVEL_UNLOCK_TUTORIAL_SNIPER = 4;
    public const int LEVEL_UNLOCK_POPUP_REMINDFB = 4, MAXIMUM_ASKING_POPUP_REMINDFB = 3;
    public const int CUR_MISSION_PASS_RECOMMEND_MISSION = 85, NUM_MISSION_WIN_FOR_TRIGGER_RECOMMEND = 2, MISSION_UNLOCK_PIGGY_BANK = 5;
}
