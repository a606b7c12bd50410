using QProject;

namespace DataNetworkTransfer;

/// <summary>
/// The player's whole saved state. It only contains data: the rules that change it are in <see cref="QSystem"/>. Local saves
/// distinguish null from empty in collections, but not in most texts. Times are in ticks of local time unless stated
/// otherwise; milestone seconds count from 1 January 2011. To save a new field, add a line to QSystem.Entries.cs, and one to
/// UserData.Binary.cs to transfer it to other devices. Some fields, such as <see cref="tapjoyMoney"/>, are only loaded and
/// saved: the game does not use them.
/// </summary>
public sealed partial class UserData
{
    // Who the player is
    public string? udid;
    public string? fbid;
    public string? twid;
    /// <summary>Player id of the game service, which is the key of the copy on the server.</summary>
    public string? ggid;
    /// <summary>Real money spent so far, in US dollars.</summary>
    public float purchasedmoney;
    /// <summary>A <see cref="UserType"/>.</summary>
    public int userType;
    public bool isLoginGoogle;
    public bool isReqLoginFacebook;
    /// <summary>Whether the copy on the server matches this device.</summary>
    public bool isSynchonized;

    // Currencies and progress
    /// <summary>Cash, the soft currency.</summary>
    public int gameMoney;
    /// <summary>Gold, the hard currency.</summary>
    public int payMoney;
    public int tapjoyMoney;
    public int level;

    /// <summary>Experience points. Nothing depends on them; skulls raise the rank.</summary>
    public int XP;
    public int grenadesCount;
    public int aidKitCount;
    /// <summary>Number of boss missions won, plus 1.</summary>
    public int curLevelBossMission;
    /// <summary>The main mission placed last on the world map.</summary>
    public int curIndexMission;
    /// <summary>Number of missions that the world map should contain.</summary>
    public int countBattleInit;

    // The three reels of the gift machine, and when offers began
    public int[]? numOfFreeSpin = [2, 2, 2];
    public long[]? lastTimeFreeSpin = [0, 0, 0];
    /// <summary>Seconds until the next free spin.</summary>
    public float[]? remainFreeSpinTime;
    /// <summary>When the current starter offer began.</summary>
    public long lastTimeOpenPromoPack;
    /// <summary>Always set together with <see cref="lastTimeOpenPromoPack"/>, and only saved.</summary>
    public long lastTimeWaitPromoPack;
    /// <summary>When the special cash offer began, 0 for none.</summary>
    public long lastTimeOpenSpecialCashPack;
    /// <summary>The special cash offer, which depends on the player's strongest gun; less than 1 for none.</summary>
    public int curIdSpecialCashPackByGun = -1;

    // What the player owns and wears
    public int curArmor;
    /// <summary>Armour by id.</summary>
    public Dictionary<int, InfoArmor> armor = [];
    /// <summary>Gun id to its upgrade level. The player owns exactly the guns in this dictionary.</summary>
    public Dictionary<int, int> inventory = [];
    /// <summary>Gun id to the milestone second at which the gun has cooled down, as decimal text.</summary>
    public Dictionary<int, string> inventoryOverHeat = [];
    /// <summary>Gun id to the player's rank when it was unlocked.</summary>
    public Dictionary<int, int> unlockinventory = [];
    /// <summary>Gun id to the bullets in reserve, without those in the magazine.</summary>
    public Dictionary<int, int> ammoInventory = [];
    /// <summary>Equipment slot to gun id.</summary>
    public Dictionary<int, int> equipedItems = [];
    /// <summary>Battles that wait for a place on the world map.</summary>
    public List<int> listBattleWaitInit = [];
    Dictionary<int, MisssionInfo>? _dicMission;

    // Options
    public float sensitivity = 1;
    public bool isEnableSoundBG = true;
    public bool isEnableSoundEffect = true;
    public bool isAutoBuyAmmo = true;
    /// <summary>An <see cref="eShowDamage"/>.</summary>
    public int showDamageType;
    public bool isUseNotification = true;
    public bool isNotifyGunRepaired = true;
    public bool isNotifyPromoPack = true;
    public bool isNotifyDailyQuest = true;
    public bool isNotifyDaily = true;
    public bool isNotifyEvent = true;
    public int DailyRecallRewardLevel = -1;
    public bool isGet3DayOffReward;
    public bool isGet7DayOffReward;
    public bool isGet14DayOffReward;
    /// <summary>When the player last played, before this run.</summary>
    public long lastLocalTimePlaying;

    // Event items and boosts
    /// <summary>Description of the current exchange event. Unclaimed rewards are paid from it after the event.</summary>
    public string? dataEvent = "";
    public Dictionary<string, int> eventItems = [];
    /// <summary>
    /// Boost to its count. For boosts that can be lent, 1 or more means that the player
    /// has it; for others it is the number left.
    /// </summary>
    public Dictionary<int, int> inventoryBoostItem = [];
    /// <summary>Boost to the time at which its loan ends.</summary>
    public Dictionary<int, long> inventoryBoostItemTrialTime = [];
    /// <summary>Boost to the reason for which it is lent, an <see cref="eBoostTrialReason"/>.</summary>
    public Dictionary<int, int> inventoryBoostItemTrialReason = [];
    /// <summary>Boost to the number of battles for which it is still lent.</summary>
    public Dictionary<int, int> inventoryBoostItemTimeOfPlay = [];

    // Achievements and quests
    /// <summary>Achievements whose reward was taken.</summary>
    public List<int>? listAchievedId;
    public Dictionary<AchievementType, int>? currAchievementData;
    /// <summary>Whether progress waits to be submitted.</summary>
    public Dictionary<AchievementType, bool>? currAchievementActive;
    /// <summary>The player's rank, like <see cref="level"/>, which is set together with it.</summary>
    public int levelQuestMission;
    /// <summary>The running rank quests by quest id.</summary>
    public Dictionary<int, QuestData>? questMissionData;
    public List<int> skippedQuest = [];
    /// <summary>Skulls collected towards the next rank.</summary>
    public int currSkull;
    /// <summary>Rank quest id to whether the player has ever received the quest.</summary>
    public Dictionary<int, bool> questReceivedStatus = [];

    /// <summary>Rank quest id to the number of its repetitions.</summary>
    public Dictionary<int, int> questLoopCount = [];
    /// <summary>Achievement id to the number of its repetitions.</summary>
    public Dictionary<int, int> achievementLoopCount = [];
    public List<DailyQuestData> dailyQuestData = [];
    public bool dailyQuestClaimedBigReward;
    public bool dailyQuestNewFeature = true;
    public List<EventQuestData> eventQuestData = [];
    public bool eventQuestClaimedBigReward;
    public bool eventQuestNewFeature = true;

    // Tutorials, sales and gun trials
    public int tutorialStep = 1;
    public int tutorialStep2 = 1;
    public int tutorialStep3 = 1;
    public bool tutorialStep2Active;
    public bool tutorialStep3Active;
    /// <summary>Day number on which the last bonus mission was placed.</summary>
    public int dayHaveBonusMission;
    /// <summary>The gun on sale, 0 for none.</summary>
    public int idGunSale;
    /// <summary>The boost on sale, -1 for none. Only callers outside the game start such a sale.</summary>
    public int idBoostSale = -1;
    /// <summary>1 if the gun trial of the day has been created.</summary>
    public int HaveTrialMissionInDay;
    /// <summary>Main missions that have already led to a gun trial.</summary>
    public List<int> MissionTriggerTrial = [];
    /// <summary>The battle of the current gun trial, 0 for none.</summary>
    public int MissionTrialId;
    /// <summary>Skin of the lent gun; 0 for its default look.</summary>
    public int GunTrialSkin;

    /// <summary>When the current gun trial was created.</summary>
    public long DateTriggerMission;
    public bool FirstTimeGunTrial = true;

    /// <summary>Whether the starter pack's gun has never been lent.</summary>
    public bool TrialAK47 = true;
    public bool FirstTimeEndlessMission = true;
    public bool FirstTimeChallengeMission = true;
    public bool FirstTimeShowUnlockEndless = true;
    public bool FirstTimeShowUnlockGunTrial = true;

    // Endless and sniper modes, cut scenes, timed sales
    public int RemainTimeOfPlayEndless = 1;
    public int CurrentEndlessWave;
    public int CurrentEndlessZombieKilled;
    /// <summary>The highest wave whose bonus was paid in this reward period.</summary>
    public int CurrentBonusEndlessWave;

    /// <summary>The highest wave of this reward period for which a prize was drawn. Repeated waves have worse prizes.</summary>
    public int CurrentBoxBonusEndlessWave;

    /// <summary>End of the reward period by the local clock.</summary>
    public long TimeRefreshRewardEndless;
    /// <summary>End of the reward period by the server's clock, 0 while it is not set.</summary>
    public long TimeServerRefreshRewardEndless;
    /// <summary>When a rewarded video was last paid, as a file time of the server's clock.</summary>
    public long TimeDetectUserViewAds;
    /// <summary>Like <see cref="EndlessGunUsed_v2"/>, but without skins. Some saves only contain this form.</summary>
    public Dictionary<int, int> EndlessGunUsed = [];
    /// <summary>Guns of the best endless run: gun id to upgrade level and skin.</summary>
    public Dictionary<int, int[]?> EndlessGunUsed_v2 = [];
    /// <summary>The selected sniper mission. After a win it is the next one.</summary>
    public int CurMissionSniper = 1;
    /// <summary>Scenes whose cut scene has been seen.</summary>
    public List<int> CutSceneMapPlayed = [];
    /// <summary>Milestone second at which the gun sale ends.</summary>
    public long timeSaleEnd;
    /// <summary>Milestone second at which the boost sale ends.</summary>
    public long timeSaleBoostEnd;
    /// <summary>Battles finished.</summary>
    public int playBatleTime;
    public long timePopupRemindFB;
    /// <summary>Gloves owned, in the order gained.</summary>
    public List<int>? listHandSkin = [];
    /// <summary>The glove worn, 0 for none.</summary>
    public int curHandSkin;

    // Spins played, and offers
    public int playFreeSpinTime;
    public int playGoldSpinTime;
    public int[] playFreeSpinCounter = [0, 0, 0];
    public int[] playGoldSpinCounter = [0, 0, 0];
    public int totalSpinCount;
    public bool receiveMilestone01;
    public bool receiveMilestone02;
    public bool receiveMilestone03;
    public bool isShowingPromoPack;
    /// <summary>Number of visits to the skin shop, which is marked as new at first.</summary>
    public int numofvisitskinshop;
    int curPromo_;
    int curPromoRepeat_;
    public int watchedVideoCount;
    public List<int> boughtPromoPack = [];
    /// <summary>The price of each store purchase in US cents.</summary>
    public List<int> boughtMoneyCount = [];
    /// <summary>Bought packs: kind of offer to offer id to the rows of the packs.</summary>
    public Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> boughtRecommendPack = [];
    public Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> ignoredRecommendPack = [];
    /// <summary>Store product to the number of times it was bought.</summary>
    public Dictionary<int, int> boughtLimitedPacks = [];
    // Daily packs by store product
    /// <summary>File time of the purchase, by the server's clock.</summary>
    public Dictionary<int, long> serverTimeStartDailyPacks = [];

    /// <summary>Number of payments that are left. Some saves contain the file time of the purchase instead.</summary>
    public Dictionary<int, long> localTimeStartDailyPacks = [];

    /// <summary>File time of the last payment.</summary>
    public Dictionary<int, long> localTimeLastDailyPacks = [];

    // Skins and live events
    /// <summary>
    /// Complete skins. Some saves contain these instead of <see cref="gunSkinData"/>. The game only reads them.
    /// </summary>
    public Dictionary<string, int> gunSkinInfo = [];
    /// <summary>By <see cref="ItemConfig.picName"/>.</summary>
    public Dictionary<string, SkinData> gunSkinData = [];
    public int lazyEventTokens;

    /// <summary>Number of cheap crates of the event that the player has opened.</summary>
    public int SilverBoxOpened;

    /// <summary>Number of epic crates of the event that the player has opened.</summary>
    public int GoldenBoxOpened;

    /// <summary>Whether the player has paid during the live event.</summary>
    public bool isLazyEventPaidUser;

    /// <summary>Whether the player has bought the pass that doubles the tokens of event quests.</summary>
    public bool havex2Token;
    /// <summary>Ranks of the event whose reward was claimed.</summary>
    public List<int> claimRankRewardEvent2 = [];
    public int lazyEventFrankensteinScore;
    public List<int> claimRewardFrankensteinEvent = [];
    /// <summary>The selected battle of the boss challenge. If it is not positive, a random one is selected.</summary>
    public int frankensteinBattelId;
    /// <summary>Suffix of the event's files for the player's segment; null until the segment is known.</summary>
    public string? lazyEventCDNSuffix;
    public bool skipEventPopupToday;
    public bool hadGetLoginReward;
    /// <summary>Skins of the event that were bought: 0 for the first, 1 for the second.</summary>
    public List<int> skinPackListPurchased = [];
    /// <summary>One entry for each mini game of the crossbow trial, in their order.</summary>
    public List<MiniEventStoreData> crossbowminieventdata = [];
    public bool isFirstPurchase;

    // Language, social and analytics
    public int langUse = 1;
    public string? countryCode = "";
    /// <summary>Day number from which the daily gifts are counted.</summary>
    public int dayFirstGetGift;
    /// <summary>Day number of the last daily gift, 0 for none.</summary>
    public int countLastDayGift;
    public bool isRate5OK;

    /// <summary>The kinds of zombies that were introduced to the player, such as "[1][4]".</summary>
    public string? dataPreviewZombie = "";
    /// <summary>Added to <see cref="dataPreviewZombie"/> when the mission ends. Never saved.</summary>
    public string? dataPreviewZombieTemp = "";
    public bool isReceiveGoldLiked;
    public bool isFirstInvited;
    public bool isReceiveGoldInvited;
    public int numPeopleInvited;

    /// <summary>Day number on which the invitations of the day were last reset.</summary>
    public int dayGetFreeFB;
    public List<string> usedGiftCode = [];
    public int sessionId;
    public bool isFirstIAPSession = true;
    public int numberOf100Pack;
    public int numberOf50Pack;
    public bool skipTracking;
    /// <summary>The balance version with which the player started.</summary>
    public int newUserVersion;
    public long firstStartTime;
    /// <summary>Maximum cash for a battle past the end of the table; 0 before the first one.</summary>
    public int moneyGameRewardLimit;
    public VideoAdsInfo? dicVideoAdsInfo = new();
    public bool isNewAdsWordMap = true;
    /// <summary>Number of interstitial ads shown today.</summary>
    public int intersAmountOfDay;
    public ABTestingManager? abTestingManager = new();
    public string? abTesting_ddsdk_user_id = "";
    /// <summary>Campaign to the player's variant.</summary>
    public Dictionary<string, string> abTestingInfo = [];
    public bool isTriggerBannerAdsStart;
    public FacebookFriendList? friendlist;
    public bool IsGetRewards5FriendsFB;
    public bool IsGetRewards10FriendsFB;
    /// <summary>For each milestone in the number of friends: above 0 if its reward was claimed.</summary>
    public int[]? getRewardsFriendsInfo = [0, 0, 0, 0];
    public int numOfOtherFriend;
    public List<string> otherInviterList = [];
    public bool IsGetGoldFor1stLoginFB;

    // Challenge mode, server offers, fight at home, crates, piggy bank
    /// <summary>Free plays, -1 until the mode is unlocked.</summary>
    public int challengeMode_playableCounter = -1;
    public long challengeMode_timeRechargeMarker;
    public bool challengeMode_isCheatTimeUser;
    /// <summary>Gun id to its current challenge.</summary>
    public Dictionary<int, int> challengeMode_missions = [];
    /// <summary>Number of challenges in a row with the same gun.</summary>
    public int challengeMode_curbattleCounter;
    public string? challengeMode_curGunName = "";
    public bool isBoughtCurrentSpeicalOfferPack1;
    public bool isBoughtCurrentSpeicalOfferPack2;
    public bool isBoughtCurrentSpeicalOfferForm2Pack1;
    public bool isBoughtCurrentSpeicalOfferForm2Pack2;
    public bool isFlaggedCheatUser;

    /// <summary>Number of purchases with real money that have granted something.</summary>
    public int lifeIAPCounter;
    public bool isFeedBackSniper;
    public float highScoreAR;
    public bool firstTimePlayAR = true;

    /// <summary>Number of clicks on the guide to the fight at home, which decide what the guide says next.</summary>
    public int countClickAR;
    /// <summary>The slots in their order; an empty one is null.</summary>
    public List<LootBox?> lootboxs = [];
    public int piggyBank_PigLevel = 1;
    /// <summary>Number of times that gold was added since the piggy bank was last bought.</summary>
    public int piggyBank_CurStep;
    /// <summary>When the piggy bank was last bought.</summary>
    public long piggyBank_BuyingTime;

    /// <summary>Code number of the crossbow trial in which the player takes part; -1 for none.</summary>
    public int crtMonkeyCode = -1;

    /// <summary>The mini games of this trial that accept the player, each as "form,suffix;".</summary>
    public string? crtMonkeyFormIdAndSuffix = "";

    public float purchasedMoney { get => purchasedmoney; set => purchasedmoney = value; }

    /// <summary>The missions on the world map by position. They are read from the save when they are first used.</summary>
    public Dictionary<int, MisssionInfo> dicMission
    {
        get => _dicMission ??= Game.LoadMission(QSystem.MissionsKey) ?? [];
        set => _dicMission = value;
    }

    /// <summary>The current starter offer. If the player's table does not contain it, the last one in the table.</summary>
    public int curPromo
    {
        get
        {
            var offers = Tables.configRecommend_Starter;
            if (offers.isEmpty)
                return -1;
            bool isKnown = curPromo_ < 0 || offers.GetConfigById(curPromo_) != null;        // negative for no offer
            return isKnown ? curPromo_ : offers.records[^1].id;
        }
        set => curPromo_ = value;
    }

    /// <summary>Number of times that the starter offers have started again. Their durations depend on it.</summary>
    public int curPromoRepeat
    {
        get => curPromoRepeat_;
        set
        {
            curPromoRepeat_ = value;
            Tables.configRecommend_Starter.ResetLifeTime();
        }
    }

    /// <summary>The gold in the piggy bank.</summary>
    public int piggyBank_CurGoldAmount =>
        Tables.configPiggyBankInfo.GetPiggyBankInfoByLevel(piggyBank_PigLevel) is { } bank
            ? (int)Math.Min((long)piggyBank_CurStep * bank.GoldPerStep, bank.GoldMax)
            : 0;
}
