namespace QProject;

public sealed partial class ConfigManager
{
    /// <summary>Tables that a download may replace: the name of the file, and the field that holds the table.</summary>
    static readonly (string File, string Field)[] dicConfigDynamic =
    [
        ("ConfigBasicGamePack", nameof(_configBasicGamePack)),
        ("ConfigBoost", nameof(_configSupportBoost)),
        ("ConfigBoostPacks", nameof(_configSupportBoostPack)),
        ("ConfigBoostPacksItems", nameof(_configSupportBoostPackItem)),
        ("ConfigGameMoney", nameof(_configGameMoney)),
        ("ConfigGameMoneyPacks", nameof(_configGameMoneyPack)),
        ("ConfigGameMoneyPacksItems", nameof(_configGameMoneyPackItem)),
        ("ConfigGameMoney_IOS", nameof(_configGameMoney)),
        ("ConfigGameMoneyPacks_IOS", nameof(_configGameMoneyPack)),
        ("ConfigGameMoneyPacksItems_IOS", nameof(_configGameMoneyPackItem)),
        ("ConfigGold", nameof(_configGold)),
        ("ConfigGoldPacks", nameof(_configGoldPack)),
        ("ConfigGoldPacksItems", nameof(_configGoldPackItem)),
        ("ConfigGold_IOS", nameof(_configGold)),
        ("ConfigGoldPacks_IOS", nameof(_configGoldPack)),
        ("ConfigGoldPacksItems_IOS", nameof(_configGoldPackItem)),
        ("ConfigItem", nameof(_configSupportItem)),
        ("ConfigItemPacks", nameof(_configSupportItemPack)),
        ("ConfigItemPacksItems", nameof(_configSupportItemPackItem)),
        ("ConfigSuggestionCash", nameof(_configSuggestionCash)),
        ("ConfigSuggestionCashPacks", nameof(_configSuggestionCashPack)),
        ("ConfigSuggestionCashPacksItems", nameof(_configSuggestionCashPackItem)),
        ("ConfigPermanent4_14", nameof(_configRecommend_Permanent)),
        ("ConfigPermanentPacks4_14", nameof(_configRecommendPack_Permanent)),
        ("ConfigPermanentPacksItems4_14", nameof(_configRecommendPackItem_Permanent)),
        ("ConfigPiggyBank", nameof(_configPiggyBank)),
        ("ConfigPiggyBankPacks", nameof(_configPiggyBankPack)),
        ("ConfigPiggyBankPacksItems", nameof(_configPiggyBankPackItem)),
        ("ConfigWeapon_4.15", nameof(_configItem)),
    ];
}
