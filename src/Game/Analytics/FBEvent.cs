namespace QProject;

/// <summary>Names of the events for the social network, exactly as it expects them.</summary>
public static partial class FBEvent
{
    // Session
    public const string ENTER_GAME = "Enter Game";
    public const string REGISTERUSER_STARTSESSION = "RegisterUserStartSession";
    public const string STOP_EVENT = "Stop game";
    public const string SHOW_PROMOPACK = "PromoPack showed";
    public const string CREATE_ROLE_ABTESTING_PROMOPACK = "ABTesting PromoPack CreateRole";
    public const string BUY_PROMO_PACK = "Buy PromoPack";
    public const string USER_BUY_STARTER_1_USD = "User Buy Starter 1USD";
    public const string USER_BUY_STARTER_5_USD = "User Buy Starter 5USD";
    public const string SPENT_GOLD = "Spent gold";
    public const string RECEIVE_GOLD = "Receive gold";
    public const string BUY_GUN = "Buy Gun All";
    public const string UPGRADE_GUN = "Upgrade Gun All";
    public const string EVENT_SELLING_SKIN = "Selling Skin";

    // Ads
    public const string GAME_ADS = "Game Ads";
    public const string INTERSTITIAL_ADS = "Interstitial Ads";
    public const string EVENT_WM_VIDEO_SHOWING = "WMVideoOffer_Showing";
    public const string EVENT_WM_VIDEO_CLICKED = "WMVideoOffer_Clicked";
    public const string EVENT_WM_VIDEO_IGNORED = "WMVideoOffer_Ignored";

    // Battles and modes
    public const string START_BATTLE_INFOS = "Start Battle";
    public const string START_GAMEPLAY = "Start Gameplay";
    public const string END_BATTLE_INFOS = "End Battle";
    public const string FORCE_KILL_ZOMBIE = "Force kill zombie";
    public const string ENTER_GUNTRIAL = "Enter gun trial";
    public const string END_GUNTRIAL = "End gun trial";
    public const string BUY_GUNTRIAL = "Buy gun trial";
    public const string MISSION_ENDLESS_START = "Start Endless";
    public const string MISSION_ENDLESS_PROGRESS = "Progress Mission Endless";
    public const string MISSION_ENDLESS_LUCKYGIFT = "LuckyGift Mission Endless";
    public const string MISSION_ENDLESS_REBORN = "Endless Reborn";
    public const string EVENT_CHALLENGE_START_BATTLE = "Challenge Battle Start";
    public const string EVENT_CHALLENGE_END_BATTLE = "Challenge Battle End";
    public const string EVENT_CHALLENGE_CLAIM_GUN = "Challenge Claim Guns";
    public const string EVENT_SURVEY_SNIPER = "Sniper Survey Form01";

    // Quests and items
    public const string DAILY_QUEST_COMPLETE = "DailyQuest Complete";
    public const string DAILY_QUEST_GET_BIG_REWARD = "DailyQuest BigReward";
    public const string UI_QUEST_CLICK = "UI Quest Click";
    public const string BOOSTITEM_DEBUGGING = "BoostItem Debugging";
    public const string BOOSTITEM_MONITOR = "BoostItem Monitor";
    public const string LAZY_EVENT_OPEN_BOX = "LazyEvent Open Box";
    public const string LAZY_EVENT_CLAIM_MILESTONE = "LazyEvent Claim Milestones";
    public const string LAZY_EVENT_PURCHASE = "LazyEvent Purchases";
    public const string LAZY_EVENT_QUESTCOMPLETED = "LazyEvent QuestCompleted";
    public const string LAZY_EVENT_QUEST_BIG_REWARDS = "LazyEvent QuestBigRewards";
    public const string LAZY_EVENT_VIEW_UI = "LazyEvent ViewUI";
    public const string LAZY_EVENT_GOTO_MINIGAME = "LazyEvent GotoMiniGame";
    public const string LAZY_EVENT_START_MINIGAME_BATTLE = "LazyEvent StartBattleMiniGame";
    public const string LAZY_EVENT_END_MINIGAME_BATTLE = "LazyEvent EndBattleMiniGame";
    public const string LAZY_EVENT_OPEN_LOOT_BOX = "LazyEvent OpenLootbox";
    public const string LAZY_EVENT_SHOT_TARGET = "LazyEvent ShotTarget";
    public const string LAZY_EVENT_BUY_TICKET = "LazyEvent BuyTickets";
    public const string LAZY_EVENT_RECEIVE_TOKENS = "LazyEvent ReceiveTokens";
    public const string EVENT_FRANK_CLAIM_REWARD = "Event Frankenstein Claim Rewards";
    public const string EVENT_DELETE_ACCOUNT = "Delete Account";

    // Game time and downloads
    public const string GAMETIME_FIRST_TIME_WORLDMAP = "First Time WorldMap";
    public const string GAMETIME_BEGIN_DOWNLOAD_GAMEDATA = "Begin Download GameData";
    public const string GAMETIME_END_DOWNLOAD_GAMEDATA = "End Download GameData";
    public const string GAMETIME_BEGIN_DOWNLOAD_CDN = "Begin Download CDN";
    public const string GAMETIME_END_DOWNLOAD_CDN = "End Download CDN";
    public const string GAMETIME_ASK_TIME_FROM_3RD_SERVICE = "Ask Game Time From 3rd";
}
