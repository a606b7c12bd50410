using Morvane.Engine;

namespace QProject;

// Clears tables that an event may replace. They are loaded again at the next access.
public static partial class BundleUtil
{
    /// <summary>Clears the tables that belong to the descriptions of all events.</summary>
    public static void LoadDataFromEventMasterConfigs() => LoadConfigForMiniEvent();

    public static void LoadConfigForMiniEvent()
    {
        Tables.configMissionCrossbowTrialTarget = null;
        Tables.configBattleCrossbowTrialTarget = null;
        Tables.configCrossbowObject = null;
        Tables.configMissionCrossbowTrialZombie = null;
        Tables.configBattleCrossbowTrialZombie = null;
        Tables.configCrossbowZombieScore = null;
        Tables.configBattleCrossbowTrialBullseye = null;
        Tables.configMissionCrossbowTrialBullseye = null;
    }

    public static void LoadResourceString() => Tables.configResourceString_CDN = null;

    public static void LoadSkinConfig(bool isReload)
    {
        if (isReload)
            (Tables.configItemSkin, Tables.configItemSkinConvert, Tables.configHandSkin) = (null, null, null);
    }

    public static void LoadEventPackConfig()
    {
        if (!IsLoadFromBundle())
            return;
        Tables.UnloadEventOffers();
        Game.lazyEventController.OrNull()?.UnLoad();
    }

    public static void LoadEventQuestConfig()
    {
        if (!IsLoadFromBundle())
            return;
        Tables.configEventQuest = null;
        Game.eventQuestManager.OrNull()?.UpdateQuestInfo();
    }

    public static void LoadDecorConfig()
    {
        if (IsLoadFromBundle())
            Tables.configDecor = null;
    }

    public static void LoadDefaultConfig()
    {
        LoadEventPackConfig();
        LoadEventQuestConfig();
        LoadDecorConfig();
    }
}
