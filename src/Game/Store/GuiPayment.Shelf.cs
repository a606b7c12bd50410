using System.Numerics;
using Morvane.Engine;
using static QProject.RecommendPackMng;

namespace QProject;

// The packs on the tabs. They are created again whenever a tab is opened, or a pack on it was bought or has expired.
public sealed partial class GuiPayment
{
    const string PlainTemplate = "Prefab/UI/PaymentGuiItem";

    /// <summary>Delay in seconds before expired packs are removed from a tab, so that several are removed together.</summary>
    const float RecommendDelay = 1, CashDelay = 0.5f;

    /// <summary>Types of packs that tables may contain, but that the store does not sell.</summary>
    static readonly byte[] notSold = [3, 4, 5];

    /// <summary>Boosts that can only be bought once, by the names of their packs.</summary>
    static readonly Dictionary<string, BoostItems> lastingBoosts = new()
    {
        ["Infinite bullets"] = BoostItems.NoLimitBullet, ["No reload"] = BoostItems.NeverReload,
        ["Double cash"] = BoostItems.DoubleGold, ["Unbreakable"] = BoostItems.NeverRepair,
    };

    public PromoPackObject PromoPackTemplate;

    bool reinitRecommendPack, reinitCashPack;

    void Fill(TabIndex tab)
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
        float end = 0;
        var offers = Game.recommendPackManager.GetShownOffers();
        foreach (var offer in offers)
        {
            var tables = GetConfigRecommendSet(offer.type)!;
            foreach (var pack in GetShownPacks(offer))
                end = Add(TabIndex.Pack, end, pack, tables.ItemsOf(pack), offer.type, GetRemainTicks(offer));
        }
        InitAllBankingGUI(end);
        goInven[(int)TabIndex.Pack].SetActive(offers.Count == 0 && curTagIndex == TabIndex.Pack);
        QSystem.showNotiForPromoPack = false;
        Game.CallCheckPromoNotification();
    }

    /// <summary>Adds the basic packs of this tab. One that gives nothing leaves a gap.</summary>
    void InitAllBankingGUI(float end)
    {
        foreach (var pack in Tables.configBasicGamePack.records)
        {
            if (pack.tagIndex != (int)TabIndex.Pack || notSold.Contains(pack.typeA))
                continue;
            if (pack.value != 0 && Resources.Template(PlainTemplate)?.Create(posShowItem[(int)TabIndex.Pack].Transform) is { } made)
            {
                made.Transform.LocalPosition = new Vector3(end, 0, 0);
                made.GetComponent<GuiPaymentItem>()!.SetUp(pack, idItemBuy);
            }
            end += PromoPackObject.Narrow;
        }
    }

    public void InitGoldPack() => InitPaymentPack(TabIndex.Gold, new(Tables.configGold, Tables.configGoldPack, Tables.configGoldPackItem));

    /// <summary>Adds the cash packs, starting with the special offer for the player's guns.</summary>
    public void InitCashPack()
    {
        reinitCashPack = false;
        posShowItem[(int)TabIndex.Cash].Transform.DestroyChildren();
        float end = 0;
        var special = GetConfigRecommendSet(TYPE.SPEICAL_CASH)!;
        foreach (var offer in Game.isAccountAllowCheat ? Game.GetSpecialCashPackFullForCheat() : Game.GetSpecialCashPackFromUserData())
            foreach (var pack in special.PacksOf(offer.packID))
                end = Add(TabIndex.Cash, end, pack, special.ItemsOf(pack), TYPE.SPEICAL_CASH, Game.GetRemainTicksOfSpecialCashPack());
        AddAll(TabIndex.Cash, end, new(Tables.configGameMoney, Tables.configGameMoneyPack, Tables.configGameMoneyPackItem));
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
        AddAll(tab, 0, tables);
    }

    void AddAll(TabIndex tab, float end, PackTables tables)
    {
        foreach (var offer in tables.Offers.records)
            if (tables.PacksOf(offer.id) is [var first, ..] packs && !IsUsedUp(first))
                foreach (var pack in packs)
                    end = Add(tab, end, pack, tables.ItemsOf(pack), TYPE.OTHER, PromoPackObject.IsSaleOffNoreload(pack)
                        ? BoostSaleUI.SecondsLeft * TimeSpan.TicksPerSecond
                        : 0);
    }

    /// <summary>
    /// Whether a pack cannot be bought now: it still pays, was bought the maximum number of times, or
    /// contains a boost that the player owns forever.
    /// </summary>
    static bool IsUsedUp(RecommendPackRecord pack) =>
        (pack.purchaseId == (int)PurchaseItems.PermanentDailyGold && Record.serverTimeStartDailyPacks.ContainsKey(pack.purchaseId))
        || (Record.boughtLimitedPacks.TryGetValue(pack.purchaseId, out int times) && times >= pack.buyTimes)
        || (lastingBoosts.TryGetValue(pack.name, out var boost) && Game.GetRemainBoostItemValue(boost) > 0);

    /// <summary>Adds a pack beside the previous ones. Returns where the next one starts.</summary>
    float Add(TabIndex tab, float begin, RecommendPackRecord pack, List<RecommendPackItemRecord> items, TYPE type, long lifeTime)
    {
        int width = PromoPackObject.WidthOf(pack);
        var panel = PromoPackTemplate.SceneObject.Copy(posShowItem[(int)tab].Transform).GetComponent<PromoPackObject>()!;
        panel.Transform.LocalPosition = new Vector3(begin + width / 2 - PromoPackObject.Narrow / 2, 0, 0);
        panel.InitInfo(pack, items, type, lifeTime);
        return begin + width;
    }

    /// <summary>Called when something was bought. Removes packs from the open tab that cannot be bought again.</summary>
    public void RefreshContents()
    {
        Fill(curTagIndex);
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
        yield return Wait.Seconds(RecommendDelay);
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
        yield return Wait.Seconds(CashDelay);
        InitCashPack();
    }
}
