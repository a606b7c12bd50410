using System.Reflection;

namespace QProject;

/// <summary>
/// Every table of the game. A table is read when it is first asked for and then kept; clearing it makes the next one who asks
/// read it again, from wherever it lies by then. The tables themselves stand in the folders of their families.
/// </summary>
public sealed partial class ConfigManager : Singleton<ConfigManager>
{
    public bool isLoadCheatConfig { get; private set; }

    /// <summary>Seconds that the special cash pack stays open.</summary>
    public long specialCashPackTimelife { get; private set; }

    /// <summary>Reads what the game needs from the start and lets the live events bring theirs. May be called again.</summary>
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

    /// <summary>Clears the tables of which the asset list now names another copy.</summary>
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

    /// <summary>Lets the table of the ranking system set the ranks that open parts of the game.</summary>
    public void ResetRankingSystemConst()
    {
        if (!configABTestRankSystem.isEmpty)
            QDefine.SetRanks(configABTestRankSystem.records[0]);
    }

    /// <summary>Decides how starter offers follow each other, and which gun is lent to advertise them.</summary>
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
