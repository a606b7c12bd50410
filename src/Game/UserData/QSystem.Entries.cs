namespace QProject;

// All entries of the save, each listed once. The same methods write them and read them back, in this order. Entries that are
// missing in the store keep the values of a new player.
public sealed partial class QSystem
{
    void SerializeEntries(SavedEntries entries)
    {
        SerializeIdentity(entries);
        SerializeOptions(entries);
        SerializeTutorialsAndModes(entries);
        SerializeInventory(entries);
        SerializeQuests(entries);
        SerializeOffers(entries);
        SerializeEvent(entries);
        SerializeGiftsAndSessions(entries);
        SerializeServices(entries);
        SerializeCounters(entries);
    }

    void SerializeIdentity(SavedEntries entries)
    {
        var data = userData;
        entries.Field("udid", ref data.udid);
        entries.Field("fbid", ref data.fbid);
        entries.Field("twid", ref data.twid);
        entries.Field("ggid", ref data.ggid);
        entries.Field("purchasedMoney", ref data.purchasedmoney);
        entries.Field("userType_v2", ref data.userType);
        entries.Field("isLoginGoogle", ref data.isLoginGoogle);
        entries.Field("isSynchonized", ref data.isSynchonized);
        entries.Currency("gameMoney", ref data.gameMoney);
        entries.Currency("payMoney", ref data.payMoney);
        entries.Field("tapjoyMoney", ref data.tapjoyMoney);
        entries.Field("level", level, value => level = value);
        entries.Field("XP", XP, value => XP = value);
        entries.Field("grenadesCount", grenadesCount, value => grenadesCount = value);
        entries.Field("aidKitCount", aidKitCount, value => aidKitCount = value);
        entries.Field("curLevelBossMission", ref data.curLevelBossMission);
        entries.Field("curIndexMission", ref data.curIndexMission);
        entries.Field("countBattleInit", ref data.countBattleInit);
    }

    void SerializeOptions(SavedEntries entries)
    {
        var data = userData;
        entries.Field("sensitivity", ref data.sensitivity);
        entries.Field("isEnableSoundBG", ref data.isEnableSoundBG);
        entries.Field("isEnableSoundEffect", ref data.isEnableSoundEffect);
        entries.Field("isAutoBuyAmmo", ref data.isAutoBuyAmmo);
        entries.Field("showDamageType", ref data.showDamageType);
        entries.Field("isNotifyDaily", ref data.isNotifyDaily);
        entries.Field("isNotifyDailyQuest", ref data.isNotifyDailyQuest);
        entries.Field("isNotifyEvent", ref data.isNotifyEvent);
        entries.Field("isNotifyGunRepaired", ref data.isNotifyGunRepaired);
        entries.Field("isNotifyPromoPack", ref data.isNotifyPromoPack);
        entries.Field("isUseNotification", ref data.isUseNotification);
        entries.Field("DailyRecallRewardLevel", ref data.DailyRecallRewardLevel);
        entries.Field("isGet3DayOffReward", ref data.isGet3DayOffReward);
        entries.Field("isGet7DayOffReward", ref data.isGet7DayOffReward);
        entries.Field("isGet14DayOffReward", ref data.isGet14DayOffReward);
        entries.Field("lastLocalTimePlaying", ref lastplayinglocaltime);
    }

    void SerializeTutorialsAndModes(SavedEntries entries)
    {
        var data = userData;
        entries.Field("_tutorialStep", ref data.tutorialStep);
        entries.Field("_tutorialStep2", ref data.tutorialStep2);
        entries.Field("_tutorialStep2Act", ref data.tutorialStep2Active);
        entries.Field("_tutorialStep3", ref data.tutorialStep3);
        entries.Field("_tutorialStep3Act", ref data.tutorialStep3Active);
        entries.Field("dayHaveBonusMission", ref data.dayHaveBonusMission);
        entries.Field("idGunSale", idGunSale, value => idGunSale = value);
        entries.Field("CurMissionSniper", ref data.CurMissionSniper);
        entries.Field("timeSaleEnd", ref data.timeSaleEnd);
        entries.Field("timePopupRemindFB", ref data.timePopupRemindFB);
        entries.Field("idBoostSale", idBoostSale, value => idBoostSale = value);
        entries.Field("timeSaleBoostEnd", ref data.timeSaleBoostEnd);
        entries.Field("FirstTimeGunTrial", ref data.FirstTimeGunTrial);
        entries.Field("TrialAK47", ref data.TrialAK47);
        entries.Field("HaveTrialMissionInDay", ref data.HaveTrialMissionInDay);
        entries.Field("MissionTrialId", ref data.MissionTrialId);
        entries.Field("GunTrialSkin", ref data.GunTrialSkin);
        entries.Collection("MissionTriggerTrial", ref data.MissionTriggerTrial, SaveListInt, LoadListInt, skipIfEmpty: true);
        entries.Field("DateTriggerMission", ref data.DateTriggerMission);
        entries.Field("FirstTimeEndlessMission", ref data.FirstTimeEndlessMission);
        entries.Field("FirstTimeShowUnlockEndless", ref data.FirstTimeShowUnlockEndless);
        entries.Field("FirstTimeShowUnlockGunTrial", ref data.FirstTimeShowUnlockGunTrial);
        entries.Field("FirstTimeChallengeMission", ref data.FirstTimeChallengeMission);
        entries.Field("CurrentEndlessWave", ref data.CurrentEndlessWave);
        entries.Field("RemainTimeOfPlayEndless", ref data.RemainTimeOfPlayEndless);
        entries.Field("CurrentEndlessZombieKilled", ref data.CurrentEndlessZombieKilled);
        entries.Field("CurrentBonusEndlessWave", ref data.CurrentBonusEndlessWave);
        entries.Field("CurrentBoxBonusEndlessWave", ref data.CurrentBoxBonusEndlessWave);
        entries.Field("TimeRefreshRewardEndless", ref data.TimeRefreshRewardEndless);
        entries.Field("TimeServerRefreshRewardEndless", ref data.TimeServerRefreshRewardEndless);
        entries.Field("TimeDetectUserViewAds", ref data.TimeDetectUserViewAds);
        entries.Collection("EndlessGunUsed", ref data.EndlessGunUsed, SaveDictionaryIntInt, LoadDictionaryIntInt);
        entries.Collection("EndlessGunUsed_v2", ref data.EndlessGunUsed_v2, SaveDictionaryIntIntArray, LoadDictionaryIntIntArray);
        entries.Collection("challengeMode_missions", ref data.challengeMode_missions, SaveDictionaryIntInt, LoadDictionaryIntInt);
        entries.Collection("CutSceneMapPlayed", ref data.CutSceneMapPlayed, SaveListInt, LoadListInt, skipIfEmpty: true);
    }

    void SerializeInventory(SavedEntries entries)
    {
        var data = userData;
        entries.Collection("inventory", ref data.inventory, SaveDictionaryIntInt, LoadDictionaryIntInt);
        entries.Collection("unlockinventory", ref data.unlockinventory, SaveDictionaryIntInt, LoadDictionaryIntInt);
        entries.Collection("ammoInventory", ref data.ammoInventory, SaveDictionaryIntInt, LoadDictionaryIntInt);
        entries.Collection("equipedItems", ref data.equipedItems, SaveDictionaryIntInt, LoadDictionaryIntInt);
        entries.Collection("armor", ref data.armor, SaveDictionaryIntInfoArmor, LoadDictionaryIntInfoArmor);
        entries.Collection("inventoryBoostItem", ref data.inventoryBoostItem, SaveDictionaryIntInt, LoadBoosts);
        entries.Field("dataEvent", ref data.dataEvent, skipIfNull: true);
        entries.Collection("eventItems", ref data.eventItems, SaveDictionaryStringInt, LoadDictionaryStringInt);
        entries.Field("_curArmor", ref data.curArmor);
        entries.Collection("listAchievementId", ref data.listAchievedId, SaveListInt, LoadListInt);
        entries.Collection("listBattleWaitInit", ref data.listBattleWaitInit, SaveListInt, LoadListInt);
    }

    void SerializeQuests(SavedEntries entries)
    {
        var data = userData;
        entries.Field("promises", WritePendingRewards(), ReadPendingRewards);
        entries.Collection("currAchievementData", ref data.currAchievementData, SaveAchievementData, LoadAchievementData);
        entries.Collection("currAchievementActive", ref data.currAchievementActive, SaveAchievementActive, LoadAchievementActive);
        entries.Field("levelQuestMission", levelQuestMission, value => levelQuestMission = value);
        entries.Field("currSkull", currSkull, value => currSkull = value);
        entries.Collection("questMissionData", ref data.questMissionData, SaveQuestMissionData, LoadQuestMissionData);
        entries.Collection("questReceivedStatus", ref data.questReceivedStatus, SaveQuestReceivedStatus, LoadQuestReceivedStatus);
        entries.Collection("questLoopCount", ref data.questLoopCount, SaveDictionaryIntInt, LoadDictionaryIntInt);
        entries.Collection("achievementLoopCount", ref data.achievementLoopCount, SaveDictionaryIntInt, LoadDictionaryIntInt);
    }

    void SerializeOffers(SavedEntries entries)
    {
        var data = userData;
        entries.Collection("numOfFreeSpin", ref data.numOfFreeSpin, SaveIntArrayData, LoadIntArrayData);
        entries.Collection("lastTimeFreeSpin", ref data.lastTimeFreeSpin, SaveLongArrayData, LoadLongArrayData);
        entries.Collection("remainFreeSpinTime", ref data.remainFreeSpinTime, SaveFloatArrayData, LoadFloatArrayData);
        entries.Field("lastTimeOpenPromoPack", ref data.lastTimeOpenPromoPack);
        entries.Field("lastTimeWaitPromoPack", ref data.lastTimeWaitPromoPack);
        entries.Field("lastTimeOpenSpecialPack", ref data.lastTimeOpenSpecialCashPack);
        entries.Field("crtIdSpecialCashPack", ref data.curIdSpecialCashPackByGun);
        entries.Field("playBatleTime", ref data.playBatleTime);
        entries.Field("isShowingPromoPack", ref data.isShowingPromoPack);
        entries.Field("curPromo_v2", data.curPromo, value => data.curPromo = value);
        entries.Field("curPromoRepeat", data.curPromoRepeat, value => data.curPromoRepeat = value);
        entries.Field("watchedVideoCount", ref data.watchedVideoCount);
        entries.Collection("boughtPromoPack", ref data.boughtPromoPack, SaveListInt, LoadListInt);
        entries.Collection("boughtMoneyCount", ref data.boughtMoneyCount, SaveListInt, LoadListInt);
        entries.Collection("boughtRecommendPack", ref data.boughtRecommendPack,
            SaveDictionaryRecommendInfo, LoadDictionaryRecommendInfo);
        entries.Collection("ignoredRecommendPack", ref data.ignoredRecommendPack,
            SaveDictionaryRecommendInfo, LoadDictionaryRecommendInfo);
        entries.Collection("boughtLimitedPacks", ref data.boughtLimitedPacks, SaveDictionaryIntInt, LoadDictionaryIntInt);
        entries.Collection("serverTimeStartDailyPacks", ref data.serverTimeStartDailyPacks,
            SaveDictionaryIntLong, LoadDictionaryIntLong);
        entries.Collection("localTimeStartDailyPacks", ref data.localTimeStartDailyPacks,
            SaveDictionaryIntLong, LoadDictionaryIntLong);
        entries.Collection("localTimeLastDailyPacks", ref data.localTimeLastDailyPacks,
            SaveDictionaryIntLong, LoadDictionaryIntLong);
        entries.Collection("inventoryBoostItemTrialTime", ref data.inventoryBoostItemTrialTime,
            SaveDictionaryIntLong, LoadDictionaryIntLong);
        entries.Collection("inventoryBoostItemTrialReason", ref data.inventoryBoostItemTrialReason,
            SaveDictionaryIntInt, LoadDictionaryIntInt);
        entries.Collection("inventoryBoostItemTimeOfPlay", ref data.inventoryBoostItemTimeOfPlay,
            SaveDictionaryIntInt, LoadDictionaryIntInt);
        entries.Collection("gunSkinInfo", ref data.gunSkinInfo, SaveDictionaryStringInt, LoadDictionaryStringInt);
        entries.Collection("gunSkinData", ref data.gunSkinData, SaveDictionaryStringSkinData, LoadDictionaryStringSkinData);
    }

    void SerializeEvent(SavedEntries entries)
    {
        var data = userData;
        entries.Currency(LazyEventController.crtUserDataEventTokenCode, ref data.lazyEventTokens);
        entries.Field(LazyEventController.crtUserDataEventIsPaidUserCode, ref data.isLazyEventPaidUser);
        entries.Field(LazyEventController.crtUserDataEventHadGetLoginReward, ref data.hadGetLoginReward);
        entries.Field(LazyEventController.crtUserDataEventHaveX2TokenCode, ref data.havex2Token);
        if (EventStatics.Form == EventForm.FORM1)
        {
            entries.Field(LazyEventController.crtUserDataEventSilverBoxOpenedCode, ref data.SilverBoxOpened);
            entries.Field(LazyEventController.crtUserDataEventGoldBoxOpenedCode, ref data.GoldenBoxOpened);
            entries.Collection(LazyEventController.crtUserDataEventSkinPackListPurchased, ref data.skinPackListPurchased,
                SaveListInt, LoadListInt);
            entries.Collection(LazyEventController.crtUserDataEventQuestData, ref data.eventQuestData,
                SaveEventQuestData, LoadEventQuestData);
        }
        if (EventStatics.Form == EventForm.FORM2)
            entries.Collection(LazyEventController.crtUserDataEventClaimedRankReward, ref data.claimRankRewardEvent2,
                SaveListInt, LoadListInt);
        entries.Field(LazyEventController.crtUserDataEventFrankensteinScore, ref data.lazyEventFrankensteinScore);
        entries.Field(LazyEventController.crtUserDataEventFrankensteinBattleId, ref data.frankensteinBattelId);
        entries.Collection(LazyEventController.crtUserDataEventClaimFrankensteinReward, ref data.claimRewardFrankensteinEvent,
            SaveListInt, LoadListInt);
        entries.Field(LazyEventController.crtUserDataEventSegmentSuffix, ref data.lazyEventCDNSuffix, skipIfNull: true);
    }

    void SerializeGiftsAndSessions(SavedEntries entries)
    {
        var data = userData;
        entries.Field("skipEventPopupToday", ref data.skipEventPopupToday);
        entries.Field("isFirstPurchase", ref data.isFirstPurchase);
        entries.Field("playFreeSpinTime", ref data.playFreeSpinTime);
        entries.Field("playGoldSpinTime", ref data.playGoldSpinTime);
        entries.Field("totalSpinCount", ref data.totalSpinCount);
        entries.Field("receiveCasinoMs01", ref data.receiveMilestone01);
        entries.Field("receiveCasinoMs02", ref data.receiveMilestone02);
        entries.Field("receiveCasinoMs03", ref data.receiveMilestone03);
        entries.Collection("playFreeSpinCounter", ref data.playFreeSpinCounter, SaveIntArrayData, LoadIntArrayData);
        entries.Collection("playGoldSpinCounter", ref data.playGoldSpinCounter, SaveIntArrayData, LoadIntArrayData);
        entries.Field("langUse2", ref data.langUse);
        entries.Field("countryCode2", ref data.countryCode);
        entries.Field("dayFirstGetGift", ref data.dayFirstGetGift);
        entries.Field("curGiftGot", ref data.countLastDayGift);
        entries.Field("isRate5OK", ref data.isRate5OK);
        entries.Field("numofvisitskinshop", ref data.numofvisitskinshop);
        entries.Field("isReceiveGoldLiked", ref data.isReceiveGoldLiked);
        entries.Field("isFirstInvited", ref data.isFirstInvited);
        entries.Field("isReceiveGoldInvited", ref data.isReceiveGoldInvited);
        entries.Field("numPeopleInvited", ref data.numPeopleInvited);
        entries.Field("dayGetFreeFB", ref data.dayGetFreeFB);
        entries.Collection("usedGiftCode", ref data.usedGiftCode, SaveListString, LoadListString);
        entries.Field("SessionId", data.sessionId, value => data.sessionId = value + 1);      // each load starts a new session
        entries.Field("IsFirstIAPSession", ref data.isFirstIAPSession);
        entries.Field("NumberOf100Pack", ref data.numberOf100Pack);
        entries.Field("NumberOf50Pack", ref data.numberOf50Pack);
        entries.Field("SkipTracking", ref data.skipTracking);
        entries.Field("NewUserVersion", ref data.newUserVersion);
        entries.Field("FirstStartTime", ref data.firstStartTime);
        entries.Field("playingTimeInMin", ref playingTimeInMin);
        entries.Field("playingTimeInDay", ref playingTimeInDay);
        entries.Field("serverTimeStartPlayingGame", ref serverTimeStartPlayingGame);
        entries.Field("playingSession", ref playingSession);
        entries.Field("playingFailed", ref playingFailed);
        entries.Field("isPurchasedGold", ref isPurchasedGold);
        entries.Field("purchasedCount", ref purchasedCount);
        entries.Field("prevPurchased", ref prevPurchased);
        entries.Field("enterGiftCodeFailed", ref enterGiftCodeFailed);
        entries.Field("realTimeLockGiftCode", ref realTimeLockGiftCode);
        entries.Field("dataPreviewZombie", ref data.dataPreviewZombie);
        entries.Collection("inventoryOverHeat", ref data.inventoryOverHeat, SaveDictionaryIntString, LoadDictionaryIntString);
        entries.Field("moneyGameRewardLimit", ref data.moneyGameRewardLimit);
        entries.Collection("dailyQuestData", ref data.dailyQuestData, SaveDailyQuestData, LoadDailyQuestData);
        entries.Collection("lootBoxData", ref data.lootboxs, SaveLootBoxData, LoadLootBoxData);
    }

    void SerializeServices(SavedEntries entries)
    {
        var data = userData;
        entries.Field("IsNewAdsWordMap", ref data.isNewAdsWordMap);
        entries.Field("IntersAmountOfDay", ref data.intersAmountOfDay);
        entries.Field("abTesting_ddsdk_user_id", ref data.abTesting_ddsdk_user_id);
        entries.Collection("abTestingInfo", ref data.abTestingInfo, SaveDictionaryStringString, LoadDictionaryStringString);
        entries.Field("triggerInterstitialAdsStart", ref data.isTriggerBannerAdsStart);
        entries.Field("IsG5FriendFb", ref data.IsGetRewards5FriendsFB);
        entries.Field("IsG10FriendFb", ref data.IsGetRewards10FriendsFB);
        entries.Collection("getRewardsFriendsInfo", ref data.getRewardsFriendsInfo, SaveIntArrayData, LoadIntArrayData);
        entries.Field("numOfOtherFriend", ref data.numOfOtherFriend);
        entries.Collection("otherInviterList", ref data.otherInviterList, SaveListString, LoadListString);
        entries.Field("Is1stGetGold4LoginFB", ref data.IsGetGoldFor1stLoginFB);
        entries.Field("CMPlayableCounter", ref data.challengeMode_playableCounter);
        entries.Field("CMTimeRChargeMarker", ref data.challengeMode_timeRechargeMarker);
        entries.Field("CMCheatTimeUser", ref data.challengeMode_isCheatTimeUser);
        entries.Field("CMCurBattleCounter", ref data.challengeMode_curbattleCounter);
        entries.Field("CMCurGunName", ref data.challengeMode_curGunName);
        entries.Field("IsReqLoginFB", ref data.isReqLoginFacebook);
        entries.Field("CMPlayedPerDayCounter", ref playedChallengeModeCounterPerday);
        entries.Field("CMBoughtChallengeTurnCounterPerDay", ref boughtChallengeTurnCounterPerday);
        if (Server.hasSpecialOfferFromServer)
        {
            entries.Field("SpOffer1" + Server.currentSpecialOfferCode, ref data.isBoughtCurrentSpeicalOfferPack1);
            entries.Field("SpOffer2" + Server.currentSpecialOfferCode, ref data.isBoughtCurrentSpeicalOfferPack2);
        }
        if (Server.hasSpecialOfferForm2FromServer)
        {
            entries.Field("F2Offer1" + Server.currentSpecialOfferForm2Code, ref data.isBoughtCurrentSpeicalOfferForm2Pack1);
            entries.Field("F2Offer2" + Server.currentSpecialOfferForm2Code, ref data.isBoughtCurrentSpeicalOfferForm2Pack2);
        }
        entries.Field("isFeedBackSniper", ref data.isFeedBackSniper);
        entries.Collection("listHandSkin", ref data.listHandSkin, SaveListInt, LoadListInt, skipIfEmpty: true);
        entries.Field("curHandSkin", ref data.curHandSkin);
    }

    void SerializeCounters(SavedEntries entries)
    {
        var data = userData;
        entries.Field("trk_totalGolds", ref trk_totalGolds);
        entries.Field("trk_totalCashes", ref trk_totalCashes);
        entries.Field("trk_totalGrenades", ref trk_totalGrenades);
        entries.Field("trk_totalAidKits", ref trk_totalAidKits);
        entries.Field("trk_totalEndlessPlayedCounter", ref trk_totalEndlessPlayedCounter);
        entries.Field("trk_totalChallengePlayedCounter", ref trk_totalChallengePlayedCounter);
        entries.Field("trk_totalMainMissionPlayedCounter", ref trk_totalMainMissionPlayedCounter);
        entries.Field("trk_totalSessionPerDay", ref trk_totalSessionPerDay);
        entries.Field("trk_totalGrenadesUsed", ref trk_totalGrenadesUsed);
        entries.Field("trk_totalAidKitUsed", ref trk_totalAidKitUsed);
        entries.Field("trk_totalSkipQuest", ref trk_totalSkipQuest);
        entries.Field("trk_totalCompletedDailyQuest", ref trk_totalCompletedDailyQuest);
        entries.Field("trk_totalRebornCounter", ref trk_totalRebornCounter);
        entries.Field("trk_timeSpanToEnterGame", ref trk_timeSpanToEnterGame);
        entries.Field("lifeIAPCounter", ref data.lifeIAPCounter);
        entries.Field("highScoreAR", ref data.highScoreAR);
        entries.Field("firstTimePlayAR", ref data.firstTimePlayAR);
        entries.Field("countClickAR", ref data.countClickAR);
        entries.Field("restoredPurchase", ref isUsedRestoreNonConsumablePurchaseInThisDevice);
        entries.Field("requestLoginFBCounter", ref popupRequestLoginFacebookTimelifeCounter);
        entries.Field("timerecordToPlayingGame", ref timeToPlayingGameRecordOnceAtBeginning);
        entries.Field("sessionPlayingGamePerDay", ref sessionPlayingGamePerDay);
        entries.Field("dayOfTrialTickets", ref dayOfTrialTickets);
        entries.Field("dayOfHuntPrizes", ref dayOfHuntPrizes);
        entries.Field("consWin", ref consWin);
        entries.Field("consWinFullHP", ref consWinFullHP);
        entries.Field("countLose", ref countLose);
        entries.Field("crtMonkeyCode", ref data.crtMonkeyCode);
        entries.Field("crtMonkeyFormIdAndSuffix", ref data.crtMonkeyFormIdAndSuffix);
        entries.Field("piggyBank_PigLevel", ref data.piggyBank_PigLevel);
        entries.Field("piggyBank_CurStep", ref data.piggyBank_CurStep);
        entries.Field("piggyBank_BuyingTime", data.piggyBank_BuyingTime,
            value => data.piggyBank_BuyingTime = (long)value);
    }
}
