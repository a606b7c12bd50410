using Morvane.Engine;

namespace QProject;

/// <summary>The A/B campaigns. No service selects the variants, so players get the default ones.</summary>
public sealed class DeltaDNAABTestMng : Component
{
    /// <summary>The variant of players whose tables could not be read. They get the default tables.</summary>
    public const string NoTest = "no_ab_test";

    static Dictionary<string, string> Variants => Record.abTestingInfo;

    public List<ABTestCampaignInfo> CampaignInfos { get; } =
    [
        new("Set Ranking System Type", "RankingSystem", "rankingSystemType", "C",
            [
                "ConfigZombie", "ConfigQuest", "ConfigUpgradeWeapon", "ConfigBattleUpBurningTown", "ConfigWeapon_4.15",
                "ConfigMissionEndlessBiasHealth", "ConfigMissionEndlessReward", "ConfigABTestRankSystem_4.12",
            ],
            [
                "_configZombie", "_configQuest", "_configUpgradeItem", "_configBattle", "_configItem",
                "_configEndlessMissionBiasHealth", "_configEndlessReward", "_configABTestRankSystem",
            ],
            () => Tables.ResetRankingSystemConst()),
        new("Set Start Pack Type", "StarterPack", "starterPackType", "J",
            [
                "ConfigPromoV2FUserPacks", "ConfigPromoV2PUserPacks", "ConfigPromoV2FUserPacksItems",
                "ConfigPromoV2PUserPacksItems", "ConfigPromoV2FUser", "ConfigPromoV2PUser", "ConfigRomoRuleFUser",
                "ConfigRomoRulePUser",
            ],
            [
                "_configRecommendPack_Starter_FUser", "_configRecommendPack_Starter_PUser",
                "_configRecommendPackItem_Starter_FUser", "_configRecommendPackItem_Starter_PUser",
                "_configRecommend_Starter_FUser", "_configRecommend_Starter_PUser", "_configPromoRule_FUser",
                "_configPromoRule_PUser",
            ],
            () => Tables.ResetStarterPackConst()),
        new("Set Item Price Type", "ItemPrice", "itemPriceType", "A",
            ["ConfigItem", "ConfigItemPacks", "ConfigItemPacksItems"],
            ["_configSupportItem", "_configSupportItemPack", "_configSupportItemPackItem"], null),
        new("Set Piggy Bank Type", "PiggyBank", "piggyBankType", "A",
            ["ConfigPiggyBankInfo", "ConfigPiggyBank", "ConfigPiggyBankPacks", "ConfigPiggyBankPacksItems"],
            ["_configPiggyBankInfo", "_configPiggyBank", "_configPiggyBankPack", "_configPiggyBankPackItem"], null),
        new("Set Challenge Status", "ChallengeMode", "challengeStatus", "off", [], [], null),
        new("Set Popup Ads Offer Status", "WMVideoAdsOffer", "wmVideoAdsStatus", "on", [], [], null),
    ];

    /// <summary>Adds all campaigns for a new player, still without variants. Only the challenge mode is on.</summary>
    public void InitABTestDataDefault()
    {
        Variants.Clear();
        foreach (var campaign in CampaignInfos)
            Variants[campaign.CampaignName] = campaign.CampaignName == "ChallengeMode" ? "on" : "";
    }

    /// <summary>
    /// Called when the player enters the game. Sets missing variants to the default, and
    /// unloads the tables so that they are read again.
    /// </summary>
    public void StartCheck()
    {
        foreach (var campaign in CampaignInfos)
        {
            if (string.IsNullOrEmpty(Variants.GetValueOrDefault(campaign.CampaignName)))
                Variants[campaign.CampaignName] = campaign.DefaultValue;
            Tables.UnLoadConfigsInList(campaign.ConfigVarNames);
        }
    }
}
