using System.Numerics;
using Morvane.Engine;
using static QProject.RecommendPackMng;

namespace QProject;

// The packs on the tabs. They are created again whenever a tab is opened, or a pack on it was bought or has expired.
public sealed partial class GuiPayment
{
    const string BasicPackTemplate = "Prefab/UI/PaymentGuiItem";

    /// <summary>Delay in seconds before expired packs are removed from a tab, so that several are removed together.</summary>
    const float OfferDelaySeconds = 1, CashDelaySeconds = 0.5f;

    /// <summary>Types of packs that tables may contain, but that the store does not sell.</summary>
    static readonly byte[] unsoldTypes = [3, 4, 5];

    /// <summary>Boosts that can only be bought once, by the names of their packs.</summary>
    static readonly Dictionary<string, BoostItems> permanentBoosts = new()
    {
        ["Infinite bullets"] = BoostItems.NoLimitBullet, ["No reload"] = BoostItems.NeverReload,
        ["Double cash"] = BoostItems.DoubleGold, ["Unbreakable"] = BoostItems.NeverRepair,
    };

    public PromoPackObject PromoPackTemplate;

    /// <summary>Whether the tab of offers, or that of cash, is about to be filled again after its delay.</summary>
    bool reinitRecommendPack, reinitCashPack;

    void FillTab(TabIndex tab)
    {
        switch (tab)
        {
            case TabIndex.Pack: InitRecommendPack(); break;
            case TabIndex.Gold: InitGoldPack(); break;
            case TabIndex.Cash: InitCashPack(); break;
            case TabIndex.Item:
                AidKitCountChange();
                GrenadesCountChange();
                InitItemPack();
                break;
            case TabIndex.Extra:
                InventoryBoostItemChange();
                InitBoostPack();
                break;
            case TabIndex.Skin: bankskin.Show(); break;
        }
    }

    /// <summary>Shows all current offers, or a message if there are none.</summary>
    public void InitRecommendPack()
    {
        reinitRecommendPack = false;
        posShowItem[(int)TabIndex.Pack].Transform.DestroyChildren();
        float right = 0;
        var offers = Game.recommendPackManager.GetShownOffers();
        foreach (var offer in offers)
        {
            var tables = GetConfigRecommendSet(offer.type)!;
            foreach (var pack in GetShownPacks(offer))
                right = AddPack(TabIndex.Pack, right, pack, tables.GetItems(pack), offer.type, GetRemainTicks(offer));
        }
        InitAllBankingGUI(right);
        goInven[(int)TabIndex.Pack].SetActive(offers.Count == 0 && curTagIndex == TabIndex.Pack);
        QSystem.showNotiForPromoPack = false;
        Game.CallCheckPromoNotification();
    }

    /// <summary>Adds the basic packs of this tab. One that gives nothing leaves a gap.</summary>
    void InitAllBankingGUI(float right)
    {
        foreach (var pack in Tables.configBasicGamePack.records)
        {
            if (pack.tagIndex != (int)TabIndex.Pack || unsoldTypes.Contains(pack.typeA))
                continue;
            if (pack.value != 0 && Resources.Template(BasicPackTemplate)?.Create(posShowItem[(int)TabIndex.Pack].Transform) is { } cell)
            {
                cell.Transform.LocalPosition = new Vector3(right, 0, 0);
                cell.GetComponent<GuiPaymentItem>()!.SetUp(pack, idItemBuy);
            }
            right += PromoPackObject.NarrowWidth;
        }
    }

    public void InitGoldPack() => InitPaymentPack(TabIndex.Gold, new(Tables.configGold, Tables.configGoldPack, Tables.configGoldPackItem));

    /// <summary>Adds the cash packs, starting with the special offer for the player's guns.</summary>
    public void InitCashPack()
    {
        reinitCashPack = false;
        posShowItem[(int)TabIndex.Cash].Transform.DestroyChildren();
        float right = 0;
        var special = GetConfigRecommendSet(TYPE.SPEICAL_CASH)!;
        foreach (var offer in Game.isAccountAllowCheat ? Game.GetSpecialCashPackFullForCheat() : Game.GetSpecialCashPackFromUserData())
            foreach (var pack in special.GetPacks(offer.packID))
                right = AddPack(TabIndex.Cash, right, pack, special.GetItems(pack), TYPE.SPEICAL_CASH, Game.GetRemainTicksOfSpecialCashPack());
        AddPacks(TabIndex.Cash, right, new(Tables.configGameMoney, Tables.configGameMoneyPack, Tables.configGameMoneyPackItem));
    }

    public void InitItemPack() =>
        InitPaymentPack(TabIndex.Item, new(Tables.configSupportItem, Tables.configSupportItemPack, Tables.configSupportItemPackItem));

    public void InitBoostPack()
    {
        // A sale may have ended while the tab was closed.
        if (Record.idBoostSale != (int)BoostItems.None && BoostSaleUI.SecondsLeft <= 0)
        {
            Game.idBoostSale = (int)BoostItems.None;
            ShowBadges();
        }
        InitPaymentPack(TabIndex.Extra, new(Tables.configSupportBoost, Tables.configSupportBoostPack, Tables.configSupportBoostPackItem));
    }

    void InitPaymentPack(TabIndex tab, PackTables tables)
    {
        posShowItem[(int)tab].Transform.DestroyChildren();
        AddPacks(tab, 0, tables);
    }

    void AddPacks(TabIndex tab, float right, PackTables tables)
    {
        foreach (var offer in tables.Offers.records)
            if (tables.GetPacks(offer.id) is [var first, ..] packs && !IsUnavailable(first))
                foreach (var pack in packs)
                    right = AddPack(tab, right, pack, tables.GetItems(pack), TYPE.OTHER, PromoPackObject.IsSaleOffNoreload(pack)
                        ? BoostSaleUI.SecondsLeft * TimeSpan.TicksPerSecond
                        : 0);
    }

    /// <summary>
    /// Whether a pack cannot be bought now: it still pays its daily gold, was bought the maximum number of
    /// times, or contains a boost that the player owns forever.
    /// </summary>
    static bool IsUnavailable(RecommendPackRecord pack) =>
        (pack.purchaseId == (int)PurchaseItems.PermanentDailyGold && Record.serverTimeStartDailyPacks.ContainsKey(pack.purchaseId))
        || (Record.boughtLimitedPacks.TryGetValue(pack.purchaseId, out int times) && times >= pack.buyTimes)
        || (permanentBoosts.TryGetValue(pack.name, out var boost) && Game.GetRemainBoostItemValue(boost) > 0);

    /// <summary>Adds a pack beside the previous ones. Returns where the next one starts.</summary>
    /// <param name="lifeTime">Remaining time of the pack in ticks; below 1 if there is no limit.</param>
    float AddPack(TabIndex tab, float left, RecommendPackRecord pack, List<RecommendPackItemRecord> items, TYPE type, long lifeTime)
    {
        int width = PromoPackObject.GetWidth(pack);
        var panel = PromoPackTemplate.SceneObject.Copy(posShowItem[(int)tab].Transform).GetComponent<PromoPackObject>()!;
        panel.Transform.LocalPosition = new Vector3(left + width / 2 - PromoPackObject.NarrowWidth / 2, 0, 0);
        panel.InitInfo(pack, items, type, lifeTime);
        return left + width;
    }

    /// <summary>Called when something was bought. Removes packs from the open tab that cannot be bought again.</summary>
    public void RefreshContents()
    {
        FillTab(curTagIndex);
        ShowBadges();
    }

    public void StartInitRecommendPackWithDelay()
    {
        if (!reinitRecommendPack)
            StartRoutine(InitRecommendPackWithDelay());
        reinitRecommendPack = true;
    }

    IEnumerator<Wait> InitRecommendPackWithDelay()
    {
        yield return Wait.Seconds(OfferDelaySeconds);
        InitRecommendPack();
    }

    public void StartInitCashPackWithDelay()
    {
        if (!reinitCashPack)
            StartRoutine(InitCashPackWithDelay());
        reinitCashPack = true;
    }

    IEnumerator<Wait> InitCashPackWithDelay()
    {
        yield return Wait.Seconds(CashDelaySeconds);
        InitCashPack();
    }
}
