using System.Reflection;
using System.Text.Json.Nodes;
using Morvane.Engine;
using QProject;
using static QProject.QXKeys;

namespace DataNetworkTransfer;

// The whole record as a tagged message. The server stores the copy in this form.
public sealed partial class UserData
{
    public byte[] ToBinayData()
    {
        var message = new FBEncode();
        SerializeMessage(new RecordMessage(message));
        return message.toByteArray();
    }

    /// <summary>
    /// Replaces the contents of this record, which is the one in use, with those of a message. Returns false if any of it
    /// cannot be read. Then nothing has changed.
    /// </summary>
    public bool ToThisByBinaryData(byte[]? data)
    {
        var message = new FBDecode();
        if (!IsRecord(message, data))
            return false;
        var backup = (UserData)MemberwiseClone();
        var record = new RecordMessage(message);
        try
        {
            SerializeMessage(record);
        }
        catch (Exception error) when (error is FormatException or OverflowException or IndexOutOfRangeException or ArgumentException)
        {
            Log.Error($"The copy of the record cannot be read: {error.Message}");
            CopyFields(backup);
            return false;
        }
        ClampToMinimums();
        record.Finish();
        if (purchasedmoney > 0)
            Preferences.SetInt("alreadyFirstSignalPurchase", 1);
        Game.LoadBoostItemToTracker("Cloud");
        GuiManager.FindMap()?.LoadPromoPackageBinary();
        return true;
    }

    /// <summary>
    /// Returns the values that the player sees when comparing two records, as an object for <see cref="ToUserData"/>. Returns
    /// null if the message is not a record.
    /// </summary>
    public static JsonObject? CreateSummary(byte[]? data)
    {
        var message = new FBDecode();
        return !IsRecord(message, data) ? null : new JsonObject
        {
            ["level"] = message.getInt(QX_USERDATA_KEY_LEVEL, 0),
            ["levelQuestMission"] = message.getInt(QX_USERDATA_KEY_LEVEL_QUEST_MISSION, 0),
            ["gameMoney"] = message.getString(QX_USERDATA_KEY_GAMEMONEY, null),
            ["payMoney"] = message.getString(QX_USERDATA_KEY_PAYMONEY, null),
            ["grenadesCount"] = message.getInt(QX_USERDATA_KEY_GRENADESCOUNT, 0),
            ["aidKitCount"] = message.getInt(QX_USERDATA_KEY_AIDKITCOUNT, 0),
        };
    }

    static bool IsRecord(FBDecode message, byte[]? data) => message.decode(data) && message.containsKey(QX_USERDATA_KEY_FIRST_START_TIME)
        && message.getString(QX_USERDATA_KEY_AB_TESTING_TYPE, null) != null;

    /// <summary>
    /// Copies all fields from a backup. This also restores the collections, because reading a message replaces them and
    /// never changes them.
    /// </summary>
    void CopyFields(UserData backup)
    {
        foreach (var field in typeof(UserData).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            field.SetValue(this, field.GetValue(backup));
    }

    void SerializeMessage(RecordMessage message)
    {
        SerializeIdentity(message);
        SerializeInventory(message);
        SerializeOptions(message);
        SerializeBoostsAndQuests(message);
        SerializeTutorialsAndModes(message);
        SerializeGiftMachine(message);
        SerializePurchases(message);
        SerializeSocial(message);
        SerializeServices(message);
        SerializeChallenges(message);
        SerializePendingRewards(message);
    }

    void SerializeIdentity(RecordMessage message)
    {
        message.OptionalField(QX_USERDATA_KEY_UDID, ref udid);
        message.OptionalField(QX_USERDATA_KEY_FBID, ref fbid);
        message.OptionalField(QX_USERDATA_KEY_TWID, ref twid);
        message.OptionalField(QX_USERDATA_KEY_GGID, ref ggid);
        message.OptionalField(QX_USERDATA_KEY_PURCHASEMONEY, ref purchasedmoney);
        message.OptionalField(QX_USERDATA_KEY_USERTYPE_V2, ref userType);
        message.Decimal(QX_USERDATA_KEY_GAMEMONEY, ref gameMoney);
        message.Decimal(QX_USERDATA_KEY_PAYMONEY, ref payMoney);
        message.OptionalField(QX_USERDATA_KEY_TAPJOYMONEY, ref tapjoyMoney);
        if (message.HasField(QX_USERDATA_KEY_LEVEL))
            message.FieldWithSetter(QX_USERDATA_KEY_LEVEL, level, value => Game.level = value, defaultValue: 0);
        message.Field(QX_USERDATA_KEY_XP, ref XP, defaultValue: 0);
        message.Field(QX_USERDATA_KEY_GRENADESCOUNT, ref grenadesCount, defaultValue: 0);
        message.Field(QX_USERDATA_KEY_AIDKITCOUNT, ref aidKitCount, defaultValue: 0);
        message.Field(QX_USERDATA_KEY_CUR_LEVEL_BOSSMISSION, ref curLevelBossMission, defaultValue: 0);
        message.Field(QX_USERDATA_KEY_CUR_INDEXMISSION, ref curIndexMission, defaultValue: 0);
        message.Field(QX_USERDATA_KEY_COUNT_BATTLE_INIT, ref countBattleInit, defaultValue: 0);
        message.Field(QX_USERDATA_KEY_FREE_CASINO_SPIN, ref numOfFreeSpin);
        message.Field(QX_USERDATA_KEY_LASTTIME_CASINO_FREE_SPIN, ref lastTimeFreeSpin);
        message.Field(QX_USERDATA_KEY_REMAIN_FREE_CASINO_SPINTIME, ref remainFreeSpinTime);
        message.Field(QX_USERDATA_KEY_LASTTIME_OPEN_PROMOPACK, ref lastTimeOpenPromoPack);
        message.Field(QX_USERDATA_KEY_LASTTIME_OPEN_SPECIALCASHPACK, ref lastTimeOpenSpecialCashPack);
        message.Field(QX_USERDATA_KEY_CURRENT_ID_SPECIAL_CASHPACK, ref curIdSpecialCashPackByGun);
        message.Field(QX_USERDATA_KEY_LASTTIME_WAIT_PROMOPACK, ref lastTimeWaitPromoPack);
    }

    void SerializeInventory(RecordMessage message)
    {
        message.Field(QX_USERDATA_KEY_CUR_ARMOR, ref curArmor);
        armor = message.Table(QX_USERDATA_KEY_ARMOR_LENGTH, armor, WriteArmor, ReadArmor);
        message.Table(QX_USERDATA_KEY_INVENTORY_LENGTH, ref inventory);
        message.Table(QX_USERDATA_KEY_UNLOCK_INVENTORY_LENGTH, ref unlockinventory);
        message.Table(QX_USERDATA_KEY_ARMOR_INVENTORY_LENGTH, ref ammoInventory);
        message.Table(QX_USERDATA_KEY_EQUIPITEMS_LENGTH, ref equipedItems);
        listBattleWaitInit = message.List(QX_USERDATA_KEY_LIST_BATTLE_WAIT_INIT_ROOT, listBattleWaitInit);
        SerializeMissions(message);
    }

    void SerializeOptions(RecordMessage message)
    {
        message.Field(QX_USERDATA_KEY_SEENSITIVITY, ref sensitivity);
        message.Field(QX_USERDATA_KEY_IS_ENABLE_SOUND_BACKGROUND, ref isEnableSoundBG);
        message.Field(QX_USERDATA_KEY_IS_ENABLE_SOUND_EFFECT, ref isEnableSoundEffect);
        message.Field(QX_USERDATA_KEY_IS_AUTO_BUY_ARMOR, ref isAutoBuyAmmo);
        message.Field(QX_USERDATA_KEY_SHOW_DAMAGE_TYPE, ref showDamageType);
        message.Field(QX_USERDATA_KEY_IS_NOTIFY_DAILY, ref isNotifyDaily);
        message.Field(QX_USERDATA_KEY_IS_NOTIFY_DAILY_QUEST, ref isNotifyDailyQuest);
        message.Field(QX_USERDATA_KEY_IS_NOTIFY_EVENT, ref isNotifyEvent);
        message.Field(QX_USERDATA_KEY_IS_NOTIFY_GUN_REPAIRED, ref isNotifyGunRepaired);
        message.Field(QX_USERDATA_KEY_IS_NOTIFY_PROMO_PACK, ref isNotifyPromoPack);
        message.Field(QX_USERDATA_KEY_IS_USE_NOTIFICATION, ref isUseNotification);
        message.Field(QX_USERDATA_KEY_DAILY_RECALL_REWARD_LEVEL, ref DailyRecallRewardLevel);
        message.Field(QX_USERDATA_KEY_IS_GET_3DAYS_REWARD, ref isGet3DayOffReward);
        message.Field(QX_USERDATA_KEY_IS_GET_7DAYS_REWARD, ref isGet7DayOffReward);
        message.Field(QX_USERDATA_KEY_IS_GET_14DAYS_REWARD, ref isGet14DayOffReward);
        message.FieldWithSetter(QX_USERDATA_KEY_LAST_LOCAL_TIME_PLAYING, Game.lastplayinglocaltime,
            value => Game.lastplayinglocaltime = value);
    }

    void SerializeBoostsAndQuests(RecordMessage message)
    {
        message.Table(QX_USERDATA_KEY_INVENTORY_BOOST_ITEMS_LENGTH, ref inventoryBoostItem);
        message.Table(QX_USERDATA_KEY_INVENTORY_BOOST_ITEM_TRIAL_REASON_LENGTH, ref inventoryBoostItemTrialReason);
        message.Table(QX_USERDATA_KEY_INVENTORY_BOOST_ITEM_TIME_OF_PLAY_LENGTH, ref inventoryBoostItemTimeOfPlay);
        message.Field(QX_USERDATA_KEY_DATA_EVENT, ref dataEvent);
        message.Table(QX_USERDATA_KEY_EVENT_ITEMS_LENGTH, ref eventItems);
        listAchievedId = message.List(QX_USERDATA_KEY_LIST_INT_ACHIEVEDID, listAchievedId);
        currAchievementData = message.Table(QX_USERDATA_KEY_CURRENT_ACHIEVEMENT_DATA_LENGTH, currAchievementData,
            (entry, type, count) => RecordMessage.Write(entry, [(int)type, count]),
            entry => ((AchievementType)entry.getInt(0, -1), entry.getInt(1, -1)));
        currAchievementActive = message.Table(QX_USERDATA_KEY_CURRENT_ACHIEVEMENT_ACTIVE_LENGTH, currAchievementActive,
            (entry, type, isActive) => { entry.addInt(0, (int)type); entry.addBoolean(1, isActive); },
            entry => ((AchievementType)entry.getInt(0, -1), entry.getBoolean(1, false)));
        message.Field(QX_USERDATA_KEY_LEVEL_QUEST_MISSION, ref levelQuestMission);
        message.Field(QX_USERDATA_KEY_CURRENT_SKULL, ref currSkull);
        questMissionData = message.Table(QX_USERDATA_KEY_QUEST_MISSION_DATA_LENGTH, questMissionData, WriteQuest, ReadQuest);
        SerializeLootBoxes(message);
        dailyQuestData = SerializeQuests(message, QX_USERDATA_KEY_DAILYQUEST_DATA_LENGTH, dailyQuestData,
            quest => quest.Values, DailyQuestData.From);
        message.Field(QX_USERDATA_KEY_DAILYQUEST_CLAIM_BIG_REWARD, ref dailyQuestClaimedBigReward);
        message.Field(QX_USERDATA_KEY_DAILYQUEST_NEW_FEATURE, ref dailyQuestNewFeature);
        SerializeEventQuests(message);
        message.Table(QX_USERDATA_KEY_QUEST_RECEIVE_STATUS_LENGTH, ref questReceivedStatus);
        message.Table(QX_USERDATA_KEY_QUEST_LOOP_COUNT_LENGTH, ref questLoopCount);
        message.Table(QX_USERDATA_KEY_ACHIEVEMENT_LOOP_COUNT_LENGTH, ref achievementLoopCount);
    }

    void SerializeTutorialsAndModes(RecordMessage message)
    {
        message.Field(QX_USERDATA_KEY_TUTORIAL_STEP, ref tutorialStep);
        message.Field(QX_USERDATA_KEY_TUTORIAL2_STEP, ref tutorialStep2, defaultValue: 1);
        message.Field(QX_USERDATA_KEY_TUTORIAL2_ACTIVE_STEP, ref tutorialStep2Active);
        message.Field(QX_USERDATA_KEY_TUTORIAL3_STEP, ref tutorialStep3, defaultValue: 1);
        message.Field(QX_USERDATA_KEY_TUTORIAL3_ACTIVE_STEP, ref tutorialStep3Active);
        message.Field(QX_USERDATA_KEY_HAVE_BONUS_MISSION, ref dayHaveBonusMission);
        message.Field(QX_USERDATA_KEY_GUN_SALE_ID, ref idGunSale);
        message.Field(QX_USERDATA_KEY_BOOST_SALE_ID, ref idBoostSale);
        message.Field(QX_USERDATA_KEY_FIRST_TIME_GUN_TRIAL, ref FirstTimeGunTrial);
        message.Field(QX_USERDATA_KEY_TRIAL_AK47, ref TrialAK47, defaultValue: true);
        message.Field(QX_USERDATA_KEY_HAVE_TRIAL_MISSION_IN_DAY, ref HaveTrialMissionInDay);
        MissionTriggerTrial = message.List(QX_USERDATA_KEY_MISSIONTRIGGER_TRIAL_LIST, MissionTriggerTrial);
        message.Field(QX_USERDATA_KEY_MISSIONTRIAL_ID, ref MissionTrialId);
        message.Field(QX_USERDATA_KEY_TRIAL_SKIN, ref GunTrialSkin, defaultValue: 0);
        message.Field(QX_USERDATA_KEY_DATE_TRIGGER_MISSION, ref DateTriggerMission);
        message.Field(QX_USERDATA_KEY_FIRST_TIME_ENDLESSMISSION, ref FirstTimeEndlessMission);
        message.Field(QX_USERDATA_KEY_FIRST_TIME_SHOW_UNLOCK_ENDLESS, ref FirstTimeShowUnlockEndless);
        message.Field(QX_USERDATA_KEY_FIRST_TIME_SHOW_UNLOCK_GUN_TRIAL, ref FirstTimeShowUnlockGunTrial);
        message.Field(QX_USERDATA_KEY_FIRST_TIME_CHALLENGEMISSION, ref FirstTimeChallengeMission);
        message.Field(QX_USERDATA_KEY_CURRENT_ENDLESS_WAVE, ref CurrentEndlessWave);
        message.Field(QX_USERDATA_KEY_REMAIN_TIME_OF_PLAY_ENDLESS, ref RemainTimeOfPlayEndless);
        message.Field(QX_USERDATA_KEY_CURRENT_ENDLESS_ZOMBIE_KILLED, ref CurrentEndlessZombieKilled);
        message.Field(QX_USERDATA_KEY_CURRENT_BONUS_ENDLESS_WAVE, ref CurrentBonusEndlessWave);
        message.Field(QX_USERDATA_KEY_TIME_REFRESH_REWARD_ENDLESS, ref TimeRefreshRewardEndless);
        message.Field(QX_USERDATA_KEY_TIME_SERVER_REFRESH_REWARD_ENDLESS, ref TimeServerRefreshRewardEndless);
        message.Field(QX_USERDATA_KEY_FIRST_TIME_USER_ENTER_THE_GAME, ref TimeDetectUserViewAds);
        listHandSkin = message.List(QX_USERDATA_KEY_LIST_HAND_SKIN, listHandSkin);
        message.Field(QX_USERDATA_KEY_CUR_HAND_SKIN, ref curHandSkin, defaultValue: 0);
        SerializeEndlessGuns(message);
        message.Table(QX_USERDATA_KEY_CHALLENGE_MODE_MISSION_LENGTH, ref challengeMode_missions);
        message.Field(QX_USERDATA_KEY_CUR_MISSION_SNIPER, ref CurMissionSniper, defaultValue: 1);
    }

    void SerializeGiftMachine(RecordMessage message)
    {
        message.Field(QX_USERDATA_KEY_TIME_SALE_END, ref timeSaleEnd);
        message.Field(QX_USERDATA_KEY_TIME_SALE_BOOST_END, ref timeSaleBoostEnd);
        message.Field(QX_USERDATA_KEY_PLAY_BATTLE_TIME, ref playBatleTime);
        message.Field(QX_USERDATA_KEY_PLAY_FREE_SPIN_TIME, ref playFreeSpinTime);
        message.Field(QX_USERDATA_KEY_PLAY_GOLD_SPIN_TIME, ref playGoldSpinTime);
        playFreeSpinCounter = message.Counters(QX_USERDATA_KEY_PLAY_FREE_SPIN_COUNTER, playFreeSpinCounter);
        playGoldSpinCounter = message.Counters(QX_USERDATA_KEY_PLAY_GOLD_SPIN_COUNTER, playGoldSpinCounter);
        message.Field(QX_USERDATA_KEY_CASINO_REWARD_CUR_SPIN, ref totalSpinCount, defaultValue: 0);
        message.Field(QX_USERDATA_KEY_CASINO_REWARD_RECEIVE_MS_01, ref receiveMilestone01);
        message.Field(QX_USERDATA_KEY_CASINO_REWARD_RECEIVE_MS_02, ref receiveMilestone02);
        message.Field(QX_USERDATA_KEY_CASINO_REWARD_RECEIVE_MS_03, ref receiveMilestone03);
        message.Field(QX_USERDATA_KEY_IS_SHOWING_PROMO_PACK, ref isShowingPromoPack);
    }

    void SerializePurchases(RecordMessage message)
    {
        message.FieldWithSetter(QX_USERDATA_KEY_CURRENT_PROMO_V2, curPromo, value => curPromo = value, defaultValue: 0);
        message.FieldWithSetter(QX_USERDATA_KEY_CURRENT_PROMO_REPEAT, curPromoRepeat, value => curPromoRepeat = value);
        message.Field(QX_USERDATA_KEY_WATCH_VIDEO_COUNT, ref watchedVideoCount);
        boughtPromoPack = message.List(QX_USERDATA_KEY_BOUGHT_PROMOPACK_LIST, boughtPromoPack);
        boughtMoneyCount = message.List(QX_USERDATA_KEY_BOUGHT_MONEY_COUNTER_LIST, boughtMoneyCount);
        boughtRecommendPack =
            SerializePacks(message, QX_USERDATA_KEY_BOUGHT_RECOMMEND_PACK_LENGTH, BoughtPacks, boughtRecommendPack);
        ignoredRecommendPack =
            SerializePacks(message, QX_USERDATA_KEY_IGNORED_RECOMMEND_PACK_LENGTH, IgnoredPacks, ignoredRecommendPack);
        message.Table(QX_USERDATA_KEY_BOUGHT_LIMMIT_PACK_LENGTH, ref boughtLimitedPacks);
        message.Table(QX_USERDATA_KEY_SERVERTIME_START_DAILYPACK_LENGTH, ref serverTimeStartDailyPacks);
        message.Table(QX_USERDATA_KEY_LOCALTIME_START_DAILYPACK_LENGTH, ref localTimeStartDailyPacks);
        message.Table(QX_USERDATA_KEY_LOCALTIME_LAST_DAILYPACK_LENGTH, ref localTimeLastDailyPacks);
        message.Table(QX_USERDATA_KEY_INVENTORY_BOOST_ITEM_TRIAL_TIME_LENGTH, ref inventoryBoostItemTrialTime);
        message.Table(QX_USERDATA_KEY_GUN_SKIN_INFO_LENGTH, ref gunSkinInfo);
        SerializeSkins(message);
        SerializeEvent(message);
    }

    void SerializeSocial(RecordMessage message)
    {
        message.Field(QX_USERDATA_KEY_IS_FIRST_PURCHASE, ref isFirstPurchase);
        message.OptionalField(QX_USERDATA_KEY_LANG_USE_2, ref langUse);
        message.Field(QX_USERDATA_KEY_COUNTRY_CODE_2, ref countryCode);
        message.Field(QX_USERDATA_KEY_DAY_FIRST_GET_GIFT, ref dayFirstGetGift);
        message.Field(QX_USERDATA_KEY_CURRENT_GIFT_GOT, ref countLastDayGift);
        message.Field(QX_USERDATA_KEY_IS_RATE_50K, ref isRate5OK);
        message.Field(QX_USERDATA_KEY_IS_RECEIVE_GOLD_LIKE, ref isReceiveGoldLiked);
        message.Field(QX_USERDATA_KEY_IS_FIRST_INVITED, ref isFirstInvited);
        message.Field(QX_USERDATA_KEY_IS_RECEIVE_GOLD_INVITE, ref isReceiveGoldInvited);
        message.Field(QX_USERDATA_KEY_NUM_PEOPLE_INVITED, ref numPeopleInvited);
        message.Field(QX_USERDATA_KEY_DAY_GET_FREE_FB, ref dayGetFreeFB);
        usedGiftCode = message.List(QX_USERDATA_KEY_USE_GIFT_CODE_LIST, usedGiftCode);
        message.Field(QX_USERDATA_KEY_DATA_REVIEW_ZOMBIE, ref dataPreviewZombie);
        message.Table(QX_USERDATA_KEY_INVENTORY_OVER_HEAT_LENGTH, ref inventoryOverHeat);
    }

    void SerializeServices(RecordMessage message)
    {
        message.Field(QX_USERDATA_KEY_MONEY_GAME_REWARD_LIMMIT, ref moneyGameRewardLimit);
        message.Field(QX_USERDATA_KEY_NEW_USER_VERSION, ref newUserVersion);
        message.Decimal(QX_USERDATA_KEY_FIRST_START_TIME, ref firstStartTime);
        message.FieldWithSetter(QX_USERDATA_KEY_AB_TESTING_TYPE, (abTestingManager ?? new()).GetContentData(),
            groups => (abTestingManager ??= new()).LoadFromRawData(groups!));
        message.Field(QX_USERDATA_KEY_AB_TESTING_DDSDK_USER_ID, ref abTesting_ddsdk_user_id);
        SerializeVariants(message);
        message.Field(QX_USERDATA_KEY_IS_BADS_START, ref isTriggerBannerAdsStart);
        message.FieldWithSetter(QX_USERDATA_KEY_FRIEND_INVITED, friendlist?.strInvitedList, Game.SetInvitedFriends);
        message.Field(QX_USERDATA_KEY_IS_G5_FRIEND_FB, ref IsGetRewards5FriendsFB);
        message.Field(QX_USERDATA_KEY_IS_G10_FRIEND_FB, ref IsGetRewards10FriendsFB);
        message.Field(QX_USERDATA_KEY_REWARDS_FRIENDINFO_LIST, ref getRewardsFriendsInfo);
        message.Field(QX_USERDATA_KEY_NUM_OF_OTHER_FRIENDS, ref numOfOtherFriend);
        otherInviterList = message.List(QX_USERDATA_KEY_OTHER_INVITED_LIST, otherInviterList);
        message.Field(QX_USERDATA_KEY_IS_NEW_ADS_WORLDMAP, ref isNewAdsWordMap);
        message.Field(QX_USERDATA_KEY_INTERSTITIAL_AMOUNT_OF_DAY, ref intersAmountOfDay);
        message.Field(QX_USERDATA_KEY_IS_GET_GOLD_FOR_1ST_LOGIN_FB, ref IsGetGoldFor1stLoginFB);
    }

    void SerializeChallenges(RecordMessage message)
    {
        message.Field(QX_USERDATA_KEY_CM_PLAYABLE_COUNTER, ref challengeMode_playableCounter);
        message.Field(QX_USERDATA_KEY_CM_TIME_RECHARGE_MARKER, ref challengeMode_timeRechargeMarker);
        message.Field(QX_USERDATA_KEY_CM_ISCHEAT_TIME_USER, ref challengeMode_isCheatTimeUser);
        message.Field(QX_USERDATA_KEY_CM_CUR_BATTLE_COUNTER, ref challengeMode_curbattleCounter);
        message.Field(QX_USERDATA_KEY_CM_CUR_GUN_NAME, ref challengeMode_curGunName);
        message.Field(QX_USERDATA_KEY_IS_REQ_LOGIN_FB, ref isReqLoginFacebook);
        SerializeOffers(message);
        message.Field(QX_USERDATA_KEY_IS_FCKING_USERCHEAT, ref isFlaggedCheatUser);
        message.Field(QX_USERDATA_KEY_LIFE_IAP_COUNTER, ref lifeIAPCounter, defaultValue: 0);
        message.Field(QX_USERDATA_KEY_IS_FEEDBACK_SNIPER, ref isFeedBackSniper);
        message.Field(QX_USERDATA_KEY_HIGHSCORE_AR, ref highScoreAR);
        message.Field(QX_USERDATA_KEY_FIRSTTIME_PLAY_AR, ref firstTimePlayAR);
        message.Field(QX_USERDATA_KEY_COUNT_CLICK_AR, ref countClickAR);
        SerializeMiniEvents(message);
        message.Field(QX_USERDATA_KEY_MONKEY_EVENT_SAVE_POINT_CODE, ref crtMonkeyCode);
        message.Field(QX_USERDATA_KEY_MONKEY_EVENT_SAVE_POINT_SUFFIX_INFO, ref crtMonkeyFormIdAndSuffix);
        message.OptionalField(QX_USERDATA_KEY_PIGGYBANK_PIGLEVEL, ref piggyBank_PigLevel);
        message.OptionalField(QX_USERDATA_KEY_PIGGYBANK_CURSTEP, ref piggyBank_CurStep);
        message.OptionalField(QX_USERDATA_KEY_PIGGYBANK_BUYINGTIME, ref piggyBank_BuyingTime);
    }

    /// <summary>
    /// Replaces the pending rewards of the previous game. This has to be the last step, because they are stored outside the
    /// record, and only the record is restored after a failure.
    /// </summary>
    static void SerializePendingRewards(RecordMessage message)
    {
        string? pendingRewards = Game.WritePendingRewards();
        message.Field(QX_USERDATA_KEY_PROMISES, ref pendingRewards);
        if (message.IsReading)
            Game.ReadPendingRewards(pendingRewards ?? "");
    }
}
