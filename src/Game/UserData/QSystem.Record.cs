using Morvane.Engine;

namespace QProject;

// The values of the record, as the rest of the game reads and changes them. If screens
// show a value, its setter raises an event.
public sealed partial class QSystem
{
    // Higher balances cannot result from playing, and would distort the statistics.
    const int MaxPlausibleGold = 50000, MaxPlausibleCash = 25000000;

    public UserData userData = new();

    /// <summary>
    /// Whether something worth saving has changed since the last save. Setting this is enough: the
    /// record is saved at the end of the frame.
    /// </summary>
    public bool isGameResourceChanged;

    /// <summary>Gold, the hard currency. Spend it with <see cref="AddPayMoney"/>.</summary>
    public int payMoney
    {
        get
        {
            if (userData.payMoney > MaxPlausibleGold)
                trackingManager.OrNull()?.StopTracking(TrackingManager.StopTrackingReason.PAYMONEY_OVER_50K);
            return userData.payMoney;
        }
        set
        {
            userData.payMoney = value;
            Raise(PaymoneyChange);
        }
    }

    /// <summary>Cash, the soft currency. Spend it with <see cref="AddGameMoney"/>.</summary>
    public int gameMoney
    {
        get
        {
            if (userData.gameMoney > MaxPlausibleCash)
                trackingManager.OrNull()?.StopTracking(TrackingManager.StopTrackingReason.GAMEMONEY_OVER_25M);
            return userData.gameMoney;
        }
        set
        {
            userData.gameMoney = value;
            Raise(GamemoneyChange);
        }
    }

    public int lazyEventTokens
    {
        get => userData.lazyEventTokens;
        set
        {
            userData.lazyEventTokens = value;
            Raise(LazyEventTokensChange);
        }
    }

    /// <summary>The rank in the chain of quests, which is also the player's rank.</summary>
    public int levelQuestMission
    {
        get => userData.levelQuestMission;
        set
        {
            userData.levelQuestMission = value;
            level = value;
        }
    }

    public int XP
    {
        get => userData.XP;
        set
        {
            userData.XP = value;
            Raise(XPChange);
        }
    }

    /// <summary>Skulls collected towards the next rank.</summary>
    public int currSkull
    {
        get => userData.currSkull;
        set
        {
            userData.currSkull = value;
            Raise(CurrSkullChange);
        }
    }

    /// <summary>The gun on sale, 0 for none.</summary>
    public int idGunSale
    {
        get => userData.idGunSale;
        set
        {
            userData.idGunSale = value;
            Raise(idGunSaleChange);
        }
    }

    /// <summary>The boost on sale, -1 for none.</summary>
    public int idBoostSale
    {
        get => userData.idBoostSale;
        set
        {
            userData.idBoostSale = value;
            Raise(idBoostSaleChange);
        }
    }

    public int grenadesCount
    {
        get => userData.grenadesCount;
        set
        {
            userData.grenadesCount = value;
            Raise(GrenadesCountChange);
        }
    }

    public int aidKitCount
    {
        get => userData.aidKitCount;
        set
        {
            userData.aidKitCount = value;
            Raise(AidKitCountChange);
        }
    }

    public Country_Use_Lang langUseByCountry
    {
        get => (Country_Use_Lang)userData.langUse;
        set => userData.langUse = (int)value;
    }

    public bool isReceiveGoldLiked { get => userData.isReceiveGoldLiked; set => userData.isReceiveGoldLiked = value; }

    public bool isReceiveGoldInvited
    {
        get => userData.isReceiveGoldInvited;
        set => userData.isReceiveGoldInvited = value;
    }

    public int numPeopleInvited { get => userData.numPeopleInvited; set => userData.numPeopleInvited = value; }
    /// <summary>Day number on which the invitations of the day were last reset.</summary>
    public int dayGetFreeFB { get => userData.dayGetFreeFB; set => userData.dayGetFreeFB = value; }
    /// <summary>Day number from which the daily gifts are counted.</summary>
    public int dayFirstGetGift { get => userData.dayFirstGetGift; set => userData.dayFirstGetGift = value; }
    /// <summary>Day number of the last daily gift, 0 for none.</summary>
    public int countLastDayGift { get => userData.countLastDayGift; set => userData.countLastDayGift = value; }

    /// <summary>Maximum cash for a battle past the end of the table; 0 before the first one.</summary>
    public int moneyGameRewardLimit
    {
        get => userData.moneyGameRewardLimit;
        set => userData.moneyGameRewardLimit = value;
    }
}
