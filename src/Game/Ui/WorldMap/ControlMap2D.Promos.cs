using Morvane.Engine;
using static QProject.RecommendPackMng;

namespace QProject;

// The starter offer: one at a time, for a limited time. After its last repetition the next one follows, depending on the
// player's rank and guns.
public sealed partial class ControlMap2D
{
    /// <summary>Seconds until the next offer starts, after one that was cancelled.</summary>
    const float PauseBeforeNext = 30;

    /// <summary>Seconds after any pack for which the current starter offer is not shown.</summary>
    const float PauseBeforeSame = 30;

    static readonly PerRun<HashSet<string>> shownPacks = new(() => []);

    /// <summary>The current starter offer.</summary>
    public RecommendRecord? promosCof;

    /// <summary>The next starter offer; -1 for none.</summary>
    int nextPromo_Temp = -1;

    /// <summary>Time from which the next offer may start.</summary>
    float nextPromoTime;

    /// <summary>The starter offer that was current when the last pack of any kind was queued; -1 for none.</summary>
    int lastpromo = -1;

    /// <summary>Time at which the last pack of any kind was queued.</summary>
    float lasttimepromoopen;

    /// <summary>Whether the starter offer has been handled in this run.</summary>
    bool showPromoPackCurSection;

    /// <summary>Whether the player has not seen the offer yet.</summary>
    bool firstTimeShow = true;

    /// <summary>Packs that were shown in this run, as <see cref="GetUniqueID"/> names them.</summary>
    public static HashSet<string> packBlacklist => shownPacks.Value;

    static bool HasPacks(int promo) => Game.GetPromoRecommend(promo, (int)TYPE.STARTER).Count > 0;

    /// <summary>
    /// Called when the map is shown. The first time in a run it handles the starter offer, later it shows any
    /// other offer if a battle has triggered one.
    /// </summary>
    void CheckPromo()
    {
        if (!showPromoPackCurSection)
        {
            showPromoPackCurSection = true;
            HandleStarterOffer();
        }
        else if (Game._triggered && !firstTimeShow && nextPromo_Temp == -1)
        {
            Game._triggered = false;
            OfferRandomPack();
        }
    }

    void HandleStarterOffer()
    {
        if (!Record.isShowingPromoPack)
        {
            Record.isShowingPromoPack = true;
            StartPromo(Tables.configRecommend_Starter.GetFirstPromoID());
            TryOpenPromoPackDialog(TYPE.STARTER, Record.curPromo, 0);
            Game.CallCheckPromoNotification();
            return;
        }
        LoadPromoPackageBinary();
        if (Record.curPromo >= 0 && promosCof is { } offer)
        {
            if (GetTicksLeft(Record.lastTimeOpenPromoPack, offer) > 0 && HasPacks(offer.id))
            {
                TryOpenPromoPackDialog(TYPE.STARTER, offer.id);
                return;
            }
            if (Record.curPromoRepeat >= offer.repeat)
                IgnoreUnboughtPacks(offer.id);
        }
        // Also if there is no offer: the next one may have been waiting when the game was closed.
        FindNextPromo(needToShowOnWM: true);
    }

    void StartPromo(int promo)
    {
        Record.curPromo = promo;
        Record.lastTimeOpenPromoPack = Record.lastTimeWaitPromoPack = Clock.LocalNow.Ticks;
        promosCof = Tables.configRecommend_Starter.GetConfigById(promo);
        Game.isGameResourceChanged = true;
        CheckRecommendPackBtn();
        Trace.Event("offer", $"promo={promo} repeat={Record.curPromoRepeat}");
    }

    /// <summary>Hides the packs of an expired offer that were not bought.</summary>
    static void IgnoreUnboughtPacks(int promo)
    {
        foreach (var pack in GetConfigRecommendSet(TYPE.STARTER)!.GetPacks(promo))
            if (!Game.IsBoughtPackInPromoType(promo, pack.index, (int)TYPE.STARTER))
                Game.SetIgnoredPackInPromoType(promo, pack.index, (int)TYPE.STARTER);
    }

    /// <summary>Repeats the offer if that is allowed. Otherwise the next one follows, at once or after some seconds.</summary>
    public void FindNextPromo(bool needToShowOnWM, float delay = 0)
    {
        int next;
        if (promosCof is { } offer && Record.curPromoRepeat < offer.repeat && HasPacks(offer.id))
        {
            Record.curPromoRepeat++;
            next = Record.curPromo;
        }
        else
        {
            Record.curPromoRepeat = 0;
            next = CheckNextPromo(isCrtPackExpired: true);
            Record.userType = Record.purchasedMoney > 0 ? 1 : 0;
            // The user type selects the tables: paying players have other offers, so the first choice may not exist.
            if (next >= 0 && Tables.configRecommend_Starter.GetConfigById(next) == null)
                next = CheckNextPromo(isCrtPackExpired: true);
        }
        if (next < 0)
            (Record.curPromo, firstTimeShow, promosCof) = (-1, false, null);
        else if (delay > 0)
            (nextPromo_Temp, nextPromoTime) = (next, Clock.Time + delay);
        else
            Begin(next, needToShowOnWM);
        Game.CallCheckPromoNotification();
    }

    void Begin(int promo, bool isShown)
    {
        StartPromo(promo);
        if (isShown)
            TryOpenPromoPackDialog(TYPE.STARTER, promo);
        else
            firstTimeShow = false;
    }

    /// <summary>Starts the offer that is waiting, once its time has come and the map is visible.</summary>
    void CheckNewPromoDelay()
    {
        if (nextPromo_Temp < 0 || Clock.Time < nextPromoTime)
            return;
        int next = nextPromo_Temp;
        nextPromo_Temp = -1;
        Begin(next, isShown: true);
    }

    /// <summary>Called when the offer has ended while the player looks at the map, or at the offer itself.</summary>
    public void EndStarterOffer()
    {
        if (QSystem.recommendSystemType == RecommendSytem.TYPE1 && promosCof is { } offer && Record.curPromoRepeat < offer.repeat)
            FindNextPromo(needToShowOnWM: false);
        else if (QSystem.recommendSystemType == RecommendSytem.TYPE2 && Record.curPromo == 0 && nextPromo_Temp == -1)
            ActiveTriggerPromo(isCrtPackExpired: true);
    }

    /// <summary>
    /// Called when the player's rank or guns have changed. If another offer is now more suitable, it replaces the current
    /// one after a pause. The very first offer always runs until its end.
    /// </summary>
    public void ActiveTriggerPromo(bool isCrtPackExpired)
    {
        if (QSystem.recommendSystemType != RecommendSytem.TYPE2 || !Record.isShowingPromoPack)
            return;
        int next = CheckNextPromo(isCrtPackExpired);
        if (next == -1 || next == Record.curPromo)
            return;
        if (Record.curPromo >= 0 && promosCof is { } offer)
        {
            if (offer.id == 0 && GetTicksLeft(Record.lastTimeOpenPromoPack, offer) > 0)
                return;
            IgnoreUnboughtPacks(offer.id);
            // Backdated, so that the replaced offer has expired.
            Record.lastTimeOpenPromoPack = Record.lastTimeWaitPromoPack = Clock.LocalNow.Ticks - (offer.lifeTime + offer.delayTime) * TimeSpan.TicksPerSecond;
        }
        FindNextPromo(needToShowOnWM: true, PauseBeforeNext);
    }

    /// <summary>Returns the offer that should follow; -1 if there is none.</summary>
    static int CheckNextPromo(bool isCrtPackExpired) =>
        QSystem.recommendSystemType == RecommendSytem.TYPE1 ? GetNextInChain() : GetNextByStrength(isCrtPackExpired);

    /// <summary>
    /// Each rule names the next offer after a purchase and without one. Offers with nothing
    /// left to sell are skipped, each only once.
    /// </summary>
    static int GetNextInChain()
    {
        var visited = new HashSet<int>();
        int promo = Record.curPromo;
        while (visited.Add(promo) && Tables.configPromoRule.records.Find(rule => rule.promoID == promo) is { } rule)
        {
            promo = Game.IsBoughtRecommendPack(promo, (int)TYPE.STARTER) ? rule.nextID_Bought : rule.nextID_Ignored;
            if (promo == -1 || HasPacks(promo))
                return promo;
            Game.SetBoughtAllPackInPromoType(promo, (int)TYPE.STARTER);
        }
        return -1;
    }

    /// <summary>
    /// Uses the last rule that suits the player's strongest gun or rank. The first rule is only for the beginning.
    /// </summary>
    static int GetNextByStrength(bool isExpired)
    {
        int strength = GunInfos.GetStrengthRank(Game.GetStrongestGunIdInStock(GunInfos.GUNID.Sniper_AWM, GunInfos.GUNID.Crossbow_001));
        var rules = Tables.configPromoRule.records;
        for (int i = rules.Count - 1; i > 0; i--)
        {
            var rule = rules[i];
            if (!IncludesGun(rule, strength) && (Game.level < rule.rankMin || Game.level > rule.rankMax))
                continue;
            if (HasPacks(rule.promoID))
                return rule.promoID;
            int other = isExpired ? rule.nextID_Ignored : rule.nextID_Bought;
            if (other >= 1 && HasPacks(other))
                return other;
            if (!isExpired && rule.nextID_Ignored >= 1 && rule.nextID_Ignored != rule.nextID_Bought)
                Game.SetIgnoredAllPackInPromoType(rule.nextID_Ignored, (int)TYPE.STARTER);
        }
        return -1;
    }

    /// <summary>
    /// Whether a rule includes guns of this strength. An empty list is no limit, but
    /// if both are empty, the rule names no guns.
    /// </summary>
    static bool IncludesGun(ConfigPromoRuleRecord rule, int strength)
    {
        int[] weakest = GetStrengthRanks(rule.gunPicMin), strongest = GetStrengthRanks(rule.gunPicMax);
        return weakest.Length + strongest.Length > 0 && (weakest.Length == 0 || weakest.Any(rank => rank <= strength))
            && (strongest.Length == 0 || strongest.Any(rank => rank >= strength));
    }

    static int[] GetStrengthRanks(string guns) =>
        [.. guns.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(static gun => GunInfos.GetStrengthRank(GetGunID(gun)))];

    /// <summary>Offers a pack of the store that was not shown in this run. When all were shown, starts again.</summary>
    void OfferRandomPack()
    {
        if (!OfferNewPack())
        {
            packBlacklist.Clear();
            OfferNewPack();
        }
    }

    bool OfferNewPack()
    {
        var offers = Game.recommendPackManager.GetRecommendPack();
        while (offers.Count > 0)
        {
            int pick = QSystem.random.Next(0, offers.Count);
            var offer = offers[pick];
            offers.RemoveAt(pick);
            foreach (var (index, pack) in GetShownPacks(offer).Index())
                if (pack.price > 0 && packBlacklist.Add(GetUniqueID(offer.type, offer.packID, index)))
                {
                    TryOpenPromoPackDialog(offer.type, offer.packID, index);
                    return true;
                }
        }
        return false;
    }

    /// <summary>Queues the dialog of an offer until the map is free.</summary>
    /// <param name="forcePackIndex">Index of the pack in the offer; -1 for the cheapest.</param>
    void TryOpenPromoPackDialog(TYPE packType, int packid, int forcePackIndex = -1)
    {
        if (PopupController.Instance is not { } queue)
            return;
        if (packType == TYPE.STARTER)
        {
            bool isTooEarly = lastpromo == Record.curPromo && Clock.Time - lasttimepromoopen < PauseBeforeSame;
            if (isTooEarly || queue.HavePopup(PopupController.POPUP_NAME.PROMOTIONPACK))
                return;
        }
        (lastpromo, lasttimepromoopen) = (Record.curPromo, Clock.Time);
        queue.Push(_ => ShowPack(packType, packid, forcePackIndex), NameOf(packType, packid), PopupController.POPUP_TYPE.CONTROLLER,
            PopupController.DISPLAY_TYPE.WORLDMAP, [packType, packid, forcePackIndex], 0);
    }

    void ShowPack(TYPE packType, int packId, int forcePackIndex)
    {
        firstTimeShow = false;
        Game.ShowStarterPackOffer &= packType != TYPE.STARTER;
        Screens.dialogPromoPackController.ShowMe(packType, packId, forcePackIndex);
        Game.deltaDNATrackingManager.OrNull()?.UiInteraction(
            Game.level, DNAUIAction.AUTO, DNAUILocation.WORLDMAP, $"PromoPack_{Record.curPromo}", DNAUIType.BUTTON);
        if (Record.curPromo >= 0)
            Game.trackingManager.OrNull()?.ShowPromoPack(Record.curPromo);
    }

    static PopupController.POPUP_NAME NameOf(TYPE packType, int packId) => packType switch
    {
        TYPE.STARTER when packId == 0 => PopupController.POPUP_NAME.STARTERPACK,
        TYPE.STARTER or TYPE.TRIGGER or TYPE.PERMANENT or TYPE.CHALLENGE => PopupController.POPUP_NAME.PROMOTIONPACK,
        TYPE.EVENT_TOKEN or TYPE.EVENT_SKIN or TYPE.EVENT_EQUIPMENT or TYPE.EVENT_SKIN_SALEOFF or TYPE.MONKEY_EVENT_TOKEN =>
            PopupController.POPUP_NAME.EVENTPACK,
        TYPE.SPECIALOFFERS or TYPE.SPECIALOFFERSFORM2 or (>= TYPE.SPECIALOFFERS00 and <= TYPE.SPECIALOFFERSPAID) or TYPE.STATIC_SELLING =>
            PopupController.POPUP_NAME.SPECIALOFFER,
        _ => PopupController.POPUP_NAME.UNKNOWN,
    };
}
