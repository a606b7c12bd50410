namespace QProject;

// Keys of the server's responses. A nested message has its own numbering.
public static partial class QXKeys
{
    public const int QX_RESP_KEY_SUCCESS = 0;
    public const int QX_RESP_KEY_BINARY_DATA = 1;
    public const int QX_RESP_KEY_INT_RESULT = 2;
    public const int QX_RESP_KEY_STRING_RESULT = 3;
    public const int QX_RESP_KEY_SERVERTIME = 4;
    public const int QX_RESP_KEY_START_SPEC_EVENT = 5;
    public const int QX_RESP_KEY_END_SPEC_EVENT = 6;
    public const int QX_RESP_KEY_REMAIN_TIME = 7;
    public const int QX_RESP_KEY_SUB_EVENT = 8;
    public const int QX_RESP_KEY_SPECIAL_OFFER = 9;
    public const int QX_RESP_KEY_INT_RESULT_02 = 9;
    public const int QX_RESP_KEY_INT_RESULT_03 = 10;
    public const int QX_RESP_KEY_SPECIAL_OFFER2_OBSOLETE = 10;
    public const int QX_RESP_KEY_SPECIAL_POPUP = 11;
    public const int QX_RESP_KEY_PRIVATE_IOS_GIFT_CODE_ENABLE = 12;
    public const int QX_RESP_KEY_GIFTCODE_TYPE = 13;
    public const int QX_RESP_KEY_GIFTCODE_AMOUNT = 14;
    public const int QX_RESP_KEY_GIFTCODE_NAME = 15;
    public const int QX_RESP_KEY_ANDROID_CLIENTVERSION_CODE = 16;
    public const int QX_RESP_KEY_ANDROID_CLIENTVERSION_ACTION = 17;
    public const int QX_RESP_KEY_IOS_CLIENTVERSION_CODE = 18;
    public const int QX_RESP_KEY_IOS_CLIENTVERSION_ACTION = 19;
    public const int QX_RESP_KEY_SHOW_REVIVE_VIDEO_ADS = 20;
    public const int QX_RESP_KEY_SPECIAL_OFFER2 = 21;
    public const int QX_RESP_KEY_EVENT_EQUIPMENT_PACKID = 22;
    public const int QX_RESP_KEY_IOS_ACCOUNT_ALLOW_CHEAT_SHOWALL_IAP = 23;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_1_START = 24;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_2_START = 25;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_3_START = 26;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_4_START = 27;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_1_END = 28;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_2_END = 29;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_3_END = 30;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_4_END = 31;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_1_SELLINGTYPE = 32;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_2_SELLINGTYPE = 33;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_3_SELLINGTYPE = 34;
    public const int QX_RESP_KEY_MONKEY_EVENT_MINI_GAME_4_SELLINGTYPE = 35;
    public const int QX_RESP_KEY_MONKEY_EVENT_TIME_WILL_START = 36;
    public const int QX_RESP_KEY_EVENT_PLATFORM = 37;
    public const int QX_RESP_KEY_EVENT_COUNTRIES = 38;
    public const int QX_RESP_KEY_EVENT_SEGMENT_COUNTER = 39;
    public const int QX_RESP_KEY_EVENT_SEGMENT_ROOT = 40;
    public const int QX_RESP_KEY_EVENT_WAITING = 50;
    public const int QX_RESP_KEY_ADS_REWARDS_RULE_01 = 51;
    public const int QX_RESP_KEY_ADS_REWARDS_RULE_02 = 52;
    public const int QX_RESP_KEY_STATIC_SELLING = 53;
    public const int QX_RESP_KEY_STATIC_CASINO_ADS_RULES = 54;
    public const int SHOW_ADS_FAILED_BATTLE_N_TIME = 55;
    public const int SHOW_ADS_FAILED_BATTLE_N_MINS = 56;
    public const int SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD = 57;
    public const int SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH = 58;
    public const int QX_RESP_KEY_RESPAWN_USING_GRENADES = 59;
    public const int QX_RESP_KEY_STATIC_FREE_GOLD_ADS_RULES = 60;
    public const int QX_RESP_KEY_RESPAWN_TIME_IMMORTAL = 61;
    public const int QX_RESP_KEY_VIDEOADS_OFFER_ENABLE = 62;
    public const int QX_RESP_KEY_VIDEOADS_OFFER_MAX_MISSION_TO_SHOW = 63;
    public const int QX_RESP_KEY_VIDEOADS_OFFER_GOLD_VALUE = 64;
    public const int QX_RESP_KEY_VIDEOADS_OFFER_CASH_BASE_VALUE = 65;
    public const int QX_RESP_KEY_USING_THEME_ALIEN_BLOOD = 66;
    public const int QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE = 67;
    public const int QX_RESP_KEY_BATTLE_RESPAWN_EXTRA_RULE = 68;
    public const int QX_RESP_KEY_USING_THEME_ALIEN_BLOOD_FOR_USER_BEHIT = 69;
    public const int QX_RESP_KEY_SPEC_EVENT_ID_ROOT = 1000;
    public const int QX_RESP_KEY_EVENT_BUNDLE_ID_ROOT = 1510;

    // The crossbow trial: number of segments, and the keys of the first and the last possible segment.
    public const int QX_RESP_KEY_MONKEY_EVENT_SEGMENT_LENGTH = 0;
    public const int QX_RESP_KEY_MONKEY_EVENT_SEGMENT_ROOT = 1;
    public const int QX_RESP_KEY_MONKEY_EVENT_SEGMENT_ROOT_END = 100;

    // Offers, static selling and the server's pop-up.
    public const int QX_CHILD_RESP_CODE = 0;
    public const int QX_CHILD_RESP_CODENUMBER = 1;
    public const int QX_CHILD_RESP_PLATFORM = 2;
    public const int QX_CHILD_RESP_COUNTRIES = 3;
    public const int QX_CHILD_RESP_REMAINTIME = 4;
    public const int QX_CHILD_RESP_FORCEIDX = 5;
    public const int QX_CHILD_RESP_SPACKID = 6;
    public const int QX_CHILD_RESP_IMGNAME = 7;
    public const int QX_CHILD_RESP_ACTIONLINK = 8;
    public const int QX_CHILD_RESP_EVENTNAME = 9;
    public const int QX_CHILD_RESP_USER_SEGMENT = 10;
    public const int QX_CHILD_RESP_CODE_FORM2 = 11;
    public const int QX_CHILD_RESP_CODENUMBER_FORM2 = 12;
    public const int QX_CHILD_RESP_PLATFORM_FORM2 = 13;
    public const int QX_CHILD_RESP_COUNTRIES_FORM2 = 14;
    public const int QX_CHILD_RESP_REMAINTIME_FORM2 = 15;
    public const int QX_CHILD_RESP_SPACKID_FORM2 = 16;
}
