using System.Text.Json.Nodes;
using QProject;

namespace DataNetworkTransfer;

// Reads the complete record from a JSON object.
public sealed partial class UserData
{
    /// <summary>Applies every field that the object contains.</summary>
    public void ToThis(JsonNode? userNode)
    {
        if (userNode is not JsonObject user)
            return;
        var record = new RecordJson(user);
        ReadIdentity(record);
        ReadInventory(record);
        ReadOptions(record);
        ReadQuests(record);
        ReadModes(record);
        ReadOffers(record);
        ReadSkins(record);
        ReadEvent(record);
        ReadSessions(record);
        ReadServices(record, user);
        ClampToMinimums();
        GuiManager.FindMap()?.LoadPromoPackageBinary();
        Game.isLoadedCountry = true;
        Game.LoadBoostItemToTracker("Cloud");
    }

    void ReadModes(RecordJson record)
    {
        record.Field("tutorialStep", ref tutorialStep);
        record.Field("tutorialStep2", ref tutorialStep2);
        record.Field("tutorialStep2Act", ref tutorialStep2Active);
        record.Field("tutorialStep3", ref tutorialStep3);
        record.Field("tutorialStep3Act", ref tutorialStep3Active);
        record.Field("dayHaveBonusMission", ref dayHaveBonusMission);
        record.Field("idGunSale", ref idGunSale);
        record.Field("idBoostSale", ref idBoostSale);
        record.Field("HaveTrialMissionInDay", ref HaveTrialMissionInDay);
        record.Field("FirstTimeGunTrial", ref FirstTimeGunTrial);
        record.Field("TrialAK47", ref TrialAK47);
        if (record.IsArray("MissionTriggerTrial"))
            record.List("MissionTriggerTrial", ref MissionTriggerTrial);
        record.Field("MissionTrialId", ref MissionTrialId);
        record.Field("GunTrialSkin", ref GunTrialSkin);
        record.Field("DateTriggerMission", ref DateTriggerMission);
        record.Field("CurrentEndlessWave", ref CurrentEndlessWave);
        record.Field("RemainTimeOfPlayEndless", ref RemainTimeOfPlayEndless);
        record.Field("FirstTimeEndlessMission", ref FirstTimeEndlessMission);
        record.Field("FirstTimeShowUnlockEndless", ref FirstTimeShowUnlockEndless);
        record.Field("FirstTimeShowUnlockGunTrial", ref FirstTimeShowUnlockGunTrial);
        record.Field("FirstTimeChallengeMission", ref FirstTimeChallengeMission);
        record.Field("CurrentEndlessZombieKilled", ref CurrentEndlessZombieKilled);
        record.Field("CurrentBonusEndlessWave", ref CurrentBonusEndlessWave);
        record.Field("TimeRefreshRewardEndless", ref TimeRefreshRewardEndless);
        record.Field("TimeServerRefreshRewardEndless", ref TimeServerRefreshRewardEndless);
        record.Field("TimeDetectUserViewAds", ref TimeDetectUserViewAds);
        record.Pairs("EndlessGunUsed", ref EndlessGunUsed);
        MigrateEndlessGuns(hasNewForm: record.Has("EndlessGunUsed_v2"));
        if (record.Has("EndlessGunUsed_v2"))
            EndlessGunUsed_v2 = [];
        foreach (var entry in record.GetObjects("EndlessGunUsed_v2"))
            if (entry["value"] is JsonArray { Count: > 1 } values)
                EndlessGunUsed_v2[RecordJson.GetInt(entry["key"]) ?? 0] =
                    [RecordJson.GetInt(values[0]) ?? 0, RecordJson.GetInt(values[1]) ?? 0];
        record.Pairs("challengeMode_missions", ref challengeMode_missions);
        record.Field("CurMissionSniper", ref CurMissionSniper);
        record.Field("timeSaleEnd", ref timeSaleEnd);
        record.Field("timeSaleBoostEnd", ref timeSaleBoostEnd);
    }

    void ReadOffers(RecordJson record)
    {
        record.Field("playBatleTime", ref playBatleTime);
        record.Field("playFreeSpinTime", ref playFreeSpinTime);
        record.Field("playGoldSpinTime", ref playGoldSpinTime);
        record.Array("playFreeSpinCounter", ref playFreeSpinCounter!, RecordJson.GetInt);
        record.Array("playGoldSpinCounter", ref playGoldSpinCounter!, RecordJson.GetInt);
        record.Field("isShowingPromoPack", ref isShowingPromoPack);
        record.Field("curPromo_v2", ref curPromo_);
        int repeat = curPromoRepeat;
        record.Field("curPromoRepeat", ref repeat);
        if (record.Has("curPromoRepeat"))
            curPromoRepeat = repeat;
        record.Field("watchedVideoCount", ref watchedVideoCount);
        record.List("boughtPromoPack", ref boughtPromoPack);
        record.List("boughtMoneyCount", ref boughtMoneyCount);
        ReadPacks(record, "boughtRecommendPack", ref boughtRecommendPack);
        ReadPacks(record, "ignoredRecommendPack", ref ignoredRecommendPack);
        record.Pairs("boughtLimitedPacks", ref boughtLimitedPacks);
        record.Pairs("serverTimeStartDailyPacks", ref serverTimeStartDailyPacks);
        record.Pairs("localTimeStartDailyPacks", ref localTimeStartDailyPacks);
        record.Pairs("localTimeLastDailyPacks", ref localTimeLastDailyPacks);
        record.Pairs("inventoryBoostItemTrialTime", ref inventoryBoostItemTrialTime);
        record.Pairs("inventoryBoostItemTrialReason", ref inventoryBoostItemTrialReason);
        record.Pairs("inventoryBoostItemTimeOfPlay", ref inventoryBoostItemTimeOfPlay);
    }

    static void ReadPacks(RecordJson record, string key, ref Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> offers)
    {
        if (!record.Has(key))
            return;
        offers = [];
        foreach (var offer in record.GetObjects(key))
        {
            var packs = offers[(RecommendPackMng.TYPE)(RecordJson.GetInt(offer["key"]) ?? 0)] = [];
            var packRecord = new RecordJson(offer);
            foreach (var pack in packRecord.GetObjects("value"))
            {
                List<int> rows = [];
                new RecordJson(pack).List("value", ref rows);
                packs[RecordJson.GetInt(pack["key"]) ?? 0] = rows;
            }
        }
    }

    void ReadSkins(RecordJson record)
    {
        record.Pairs("gunSkinInfo", ref gunSkinInfo);
        if (record.Has("gunSkinData"))
            gunSkinData = Game.InitDefaultGunSkin();
        foreach (var entry in record.GetObjects("gunSkinData"))
            if (RecordJson.GetText(entry["key"]) is { } gun && entry["value"] is JsonObject value)
            {
                var skins = new SkinData(RecordJson.GetInt(value["GunID"]) ?? 0, RecordJson.GetInt(value["CurrentIndex"]) ?? 0, []);
                foreach (var part in new RecordJson(value).GetObjects("PartInfo"))
                    skins.AddPart(RecordJson.GetInt(part["key2"]) ?? 0, RecordJson.GetInt(part["value2"]) ?? 0);
                gunSkinData[gun] = skins;
            }
        MigrateSkins();
    }

    void ReadEvent(RecordJson record)
    {
        record.Decimal(LazyEventController.crtUserDataEventTokenCode, ref lazyEventTokens);
        record.Field(LazyEventController.crtUserDataEventIsPaidUserCode, ref isLazyEventPaidUser);
        record.Field(LazyEventController.crtUserDataEventHadGetLoginReward, ref hadGetLoginReward);
        record.Field(LazyEventController.crtUserDataEventHaveX2TokenCode, ref havex2Token);
        if (EventStatics.Form == EventForm.FORM2)
            record.List(LazyEventController.crtUserDataEventClaimedRankReward, ref claimRankRewardEvent2);
        if (EventStatics.Form != EventForm.FORM1)
            return;
        record.Field(LazyEventController.crtUserDataEventSilverBoxOpenedCode, ref SilverBoxOpened);
        record.Field(LazyEventController.crtUserDataEventGoldBoxOpenedCode, ref GoldenBoxOpened);
        record.List(LazyEventController.crtUserDataEventSkinPackListPurchased, ref skinPackListPurchased);
        if (record.Has(LazyEventController.crtUserDataEventQuestData))
            eventQuestData = [.. record.GetObjects(LazyEventController.crtUserDataEventQuestData)
                .Select(entry => EventQuestData.From(ReadDailyQuest(entry)))];
        record.Field(LazyEventController.crtUserDataEventQuestDataClaimBigReward, ref eventQuestClaimedBigReward);
        record.Field(LazyEventController.crtUserDataEventQuestDataNewFeature, ref eventQuestNewFeature);
    }

    void ReadSessions(RecordJson record)
    {
        record.Field("isFirstPurchase", ref isFirstPurchase);
        record.Field("langUse2", ref langUse);
        record.Field("countryCode2", ref countryCode);
        record.Field("dayFirstGetGift", ref dayFirstGetGift);
        record.Field("curGiftGot", ref countLastDayGift);
        record.Field("isRate5OK", ref isRate5OK);
        record.Field("isReceiveGoldLiked", ref isReceiveGoldLiked);
        record.Field("isFirstInvited", ref isFirstInvited);
        record.Field("isReceiveGoldInvited", ref isReceiveGoldInvited);
        record.Field("numPeopleInvited", ref numPeopleInvited);
        record.Field("dayGetFreeFB", ref dayGetFreeFB);
        record.List("usedGiftCode", ref usedGiftCode);
        record.Field("dataPreviewZombie", ref dataPreviewZombie);
        record.Pairs("inventoryOverHeat", ref inventoryOverHeat);
        record.Field("moneyGameRewardLimit", ref moneyGameRewardLimit);
        record.Field("newUserVersion", ref newUserVersion);
        record.Decimal("firstStartTime", ref firstStartTime);
    }

    void ReadServices(RecordJson record, JsonObject user)
    {
        if (user["ABTestingTypes"] is { } groups)
            (abTestingManager ??= new ABTestingManager()).LoadFromRawData(groups.ToJsonString());
        record.Field("abTesting_ddsdk_user_id", ref abTesting_ddsdk_user_id);
        record.Field("IsBAdsStart", ref isTriggerBannerAdsStart);
        if (RecordJson.GetText(user["FriendInvited"]) is { } friends)
            Game.SetInvitedFriends(friends);
        record.Field("IsG5FriendFb", ref IsGetRewards5FriendsFB);
        record.Field("IsG10FriendFb", ref IsGetRewards10FriendsFB);
        record.Array("getRewardsFriendsInfo", ref getRewardsFriendsInfo, RecordJson.GetInt);
        record.Field("numOfOtherFriend", ref numOfOtherFriend);
        record.List("otherInviterList", ref otherInviterList);
        record.Field("IsNewAdsWordMap", ref isNewAdsWordMap);
        record.Field("IntersAmountOfDay", ref intersAmountOfDay);
        record.Field("CMPlayableCounter", ref challengeMode_playableCounter);
        record.Field("CMTimeRChargeMarker", ref challengeMode_timeRechargeMarker);
        record.Field("CMIsCheatTimeUser", ref challengeMode_isCheatTimeUser);
        record.Field("IsReqLoginFB", ref isReqLoginFacebook);
        if (Server.hasSpecialOfferFromServer)
        {
            record.Field("SpOffer1" + Server.currentSpecialOfferCode, ref isBoughtCurrentSpeicalOfferPack1);
            record.Field("SpOffer2" + Server.currentSpecialOfferCode, ref isBoughtCurrentSpeicalOfferPack2);
        }
        record.Field("isFeedBackSniper", ref isFeedBackSniper);
        if (record.IsArray("listHandSkin"))
            record.List("listHandSkin", ref listHandSkin!);
        record.Field("curHandSkin", ref curHandSkin);
        record.Field("highScoreAR", ref highScoreAR);
        int firstTime = firstTimePlayAR ? 1 : 0;
        record.Field("firstTimePlayAR", ref firstTime);
        firstTimePlayAR = firstTime == 1;
        record.Field("countClickAR", ref countClickAR);
    }
}
