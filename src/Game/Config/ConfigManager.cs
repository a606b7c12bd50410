using System.Reflection;

namespace QProject;

/// <summary>
/// All tables of the game. A table is loaded on first access and then cached. After it was cleared, the next access loads it
/// again, from wherever its text is by then. The tables are grouped by topic in the subfolders.
/// </summary>
public sealed partial class ConfigManager : Singleton<ConfigManager>
{
    public bool isLoadCheatConfig { get; private set; }

    /// <summary>Seconds for which the special cash pack is on offer.</summary>
    public long specialCashPackTimelife { get; private set; }

    /// <summary>
    /// Loads the tables that are needed from the start, and clears those that a live event replaces. May be called again.
    /// </summary>
    public void Init()
    {
        LoadSpecialOffers();
        _ = configLootBox;
        LoadConstSpecialCashPack();
        BundleUtil.LoadConfigForMiniEvent();
        BundleUtil.LoadResourceString();
        BundleUtil.LoadDefaultConfig();
    }

    public void LoadConstSpecialCashPack() => specialCashPackTimelife = configSuggestionCash.GetConfigById(0)?.lifeTime ?? 0;

    public void LoadAppleReviewCheatConfig() => isLoadCheatConfig = true;

    /// <summary>Clears tables by the names of their private fields. Other names are ignored.</summary>
    public void UnLoadConfigsInList(IEnumerable<string> configList)
    {
        foreach (string name in configList)
            GetType().GetField(name, BindingFlags.Instance | BindingFlags.NonPublic)?.SetValue(this, null);
    }

    /// <summary>Clears the tables that the asset list contains, so that they are loaded from there.</summary>
    public void UnloadConfigList()
    {
        UnLoadConfigsInList(dicConfigDynamic
            .Where(static table => Game.GetAsbAssetPath<string>(table.File) != QSystem.noFindPath)
            .Select(table => table.Field));
    }

    public void UnLoad()
    {
        UnloadSpecialOffers();
        UnloadPermanentPackConfig();
        _configBasicGamePack = null;
    }

    public void UnloadPermanentPackConfig() =>
        (_configRecommendPack_Permanent, _configRecommendPackItem_Permanent, _configRecommend_Permanent) = (null, null, null);

    public void UnloadStaticSelling() => (_configSellingPack, _configSellingPackItem, _configSelling) = (null, null, null);

    public void UnloadStarterPackConfig()
    {
        (_configRecommend_Starter_FUser, _configRecommend_Starter_PUser) = (null, null);
        (_configRecommendPack_Starter_FUser, _configRecommendPack_Starter_PUser) = (null, null);
        (_configRecommendPackItem_Starter_FUser, _configRecommendPackItem_Starter_PUser) = (null, null);
        (_configPromoRule_FUser, _configPromoRule_PUser) = (null, null);
    }

    /// <summary>Sets the ranks that unlock parts of the game, from the table of the ranking system.</summary>
    public void ResetRankingSystemConst()
    {
        if (!configABTestRankSystem.isEmpty)
            QDefine.SetRanks(configABTestRankSystem.records[0]);
    }

    /// <summary>Sets how starter offers follow one another, and which gun a trial lends to advertise them.</summary>
    public void ResetStarterPackConst()
    {
        if (configPromoRule.records.FirstOrDefault() is { } first)
            QSystem.recommendSystemType = first.nextID_Bought == -1 || first.nextID_Ignored == -1
                ? RecommendSytem.TYPE2
                : RecommendSytem.TYPE1;
        GunTrainManager.instance.GetGunTrialInStarterPack();
    }

    static TConfigTable Load<TConfigTable>(ref TConfigTable? table, string path)
        where TConfigTable : class, IConfigDataTable, new()
    {
        if (table == null)
            ConfigLoader.LoadDataConfig(ref table, path);
        return table!;
    }
}
