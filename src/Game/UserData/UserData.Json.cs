using System.Text.Json.Nodes;
using QProject;

namespace DataNetworkTransfer;

// The parts of the record that players see, as a JSON object. The game reads this form, but never writes it.
public sealed partial class UserData
{
    /// <summary>Fills a record that is only displayed. Other code is not notified.</summary>
    public static void ToUserData(JsonNode? userNode, UserData record)
    {
        if (userNode is not JsonObject user)
            return;
        var source = new RecordJson(user);
        record.ReadIdentity(source);
        record.ReadInventory(source);
        record.ReadOptions(source);
        record.ReadQuests(source);
    }

    void ReadIdentity(RecordJson record)
    {
        record.Field("udid", ref udid);
        record.Field("fbid", ref fbid);
        record.Field("twid", ref twid);
        record.Field("ggid", ref ggid);
        record.Field("purchasedMoney", ref purchasedmoney);
        record.Field("userType_v2", ref userType);
        record.Decimal("gameMoney", ref gameMoney);
        record.Decimal("payMoney", ref payMoney);
        record.Field("tapjoyMoney", ref tapjoyMoney);
        record.Field("level", ref level);
        record.Field("xp", ref XP);
        record.Field("grenadesCount", ref grenadesCount);
        record.Field("aidKitCount", ref aidKitCount);
        record.Field("curLevelBossMission", ref curLevelBossMission);
        record.Field("curIndexMission", ref curIndexMission);
        record.Field("countBattleInit", ref countBattleInit);
        record.Array("numOfFreeSpin", ref numOfFreeSpin, RecordJson.GetInt);
        record.Array("lastTimeFreeSpin", ref lastTimeFreeSpin, RecordJson.GetLong);
        record.Array("remainFreeSpinTime", ref remainFreeSpinTime, RecordJson.GetFloat);
        record.Field("lastTimeOpenPromoPack", ref lastTimeOpenPromoPack);
        record.Field("lastTimeWaitPromoPack", ref lastTimeWaitPromoPack);
    }

    void ReadInventory(RecordJson record)
    {
        record.Field("curArmor", ref curArmor);
        if (record.Has("armor"))
            armor = [];
        foreach (var entry in record.GetObjects("armor"))
            if (RecordJson.GetInts(entry["InfoArmor"], "level", "durability") is [var level, var durability])
                armor[RecordJson.GetInt(entry["key"]) ?? 0] = new InfoArmor { level = level, durability = durability };
        record.Pairs("inventory", ref inventory);
        record.Pairs("unlockinventory", ref unlockinventory);
        record.Pairs("ammoInventory", ref ammoInventory);
        record.Pairs("equipedItems", ref equipedItems);
        record.List("listBattleWaitInit", ref listBattleWaitInit);
        if (record.Has("dicMission"))
            dicMission.Clear();
        foreach (var entry in record.GetObjects("dicMission"))
        {
            int[] mission = RecordJson.GetInts(entry["MisssionInfo"], "battleInfoID", "iconID", "idPosition");
            AddMission(dicMission, mission[0], mission[1], mission[2]);
        }
    }

    void ReadOptions(RecordJson record)
    {
        record.Field("sensitivity", ref sensitivity);
        record.Field("isEnableSoundBG", ref isEnableSoundBG);
        record.Field("isEnableSoundEffect", ref isEnableSoundEffect);
        record.Field("isAutoBuyAmmo", ref isAutoBuyAmmo);
        record.Field("showDamageType", ref showDamageType);
        record.Field("isNotifyDaily", ref isNotifyDaily);
        record.Field("isNotifyDailyQuest", ref isNotifyDailyQuest);
        record.Field("isNotifyEvent", ref isNotifyEvent);
        record.Field("isNotifyGunRepaired", ref isNotifyGunRepaired);
        record.Field("isNotifyPromoPack", ref isNotifyPromoPack);
        record.Field("isUseNotification", ref isUseNotification);
        record.Field("DailyRecallRewardLevel", ref DailyRecallRewardLevel);
        record.Field("isGet3DayOffReward", ref isGet3DayOffReward);
        record.Field("isGet7DayOffReward", ref isGet7DayOffReward);
        record.Field("isGet14DayOffReward", ref isGet14DayOffReward);
        record.Field("lastLocalTimePlaying", ref lastLocalTimePlaying);
    }

    void ReadQuests(RecordJson record)
    {
        if (record.Has("inventoryBoostItem"))
        {
            Dictionary<int, int> owned = [];
            record.Pairs("inventoryBoostItem", ref owned);
            Game.InitDefaultBoost(ref inventoryBoostItem);
            foreach (var (boost, count) in owned)
                inventoryBoostItem[boost] = count;
        }
        record.Field("dataEvent", ref dataEvent);
        record.Pairs("eventItems", ref eventItems);
        if (record.Has("listAchievedId"))
            record.List("listAchievedId", ref listAchievedId!);
        if (record.Has("currAchievementData"))
            record.Pairs("currAchievementData", ref currAchievementData!, Achievement, RecordJson.GetInt);
        if (record.Has("currAchievementActive"))
            record.Pairs("currAchievementActive", ref currAchievementActive!, Achievement, RecordJson.GetFlag);
        record.Field("levelQuestMission", ref levelQuestMission);
        record.Field("currSkull", ref currSkull);
        if (record.Has("questMissionData"))
            questMissionData = [];
        foreach (var entry in record.GetObjects("questMissionData"))
            questMissionData![RecordJson.GetInt(entry["key"]) ?? 0] = ReadQuest(entry["QuestData"]);
        if (record.Has("dailyQuestData"))
            dailyQuestData = [.. record.GetObjects("dailyQuestData").Select(entry => DailyQuestData.From(ReadDailyQuest(entry)))];
        record.Field("dailyQuestData_ClaimBigReward", ref dailyQuestClaimedBigReward);
        record.Field("dailyQuestData_NewFeature", ref dailyQuestNewFeature);
        record.Pairs("questReceivedStatus", ref questReceivedStatus);
        record.Pairs("questLoopCount", ref questLoopCount);
        record.Pairs("achievementLoopCount", ref achievementLoopCount);
    }

    static AchievementType? Achievement(JsonNode? node) => (AchievementType?)RecordJson.GetInt(node);

    static QuestData ReadQuest(JsonNode? quest)
    {
        int[] values = RecordJson.GetInts(quest, "questId", "questType", "counterObjective", "currCounter", "oldCounter", "idObject",
            "rewardPaymentMoney", "oneTimeOffer");
        return QuestData.createQuestData(values[0], values[1], values[2], values[3], values[4], values[5], values[6],
            RecordJson.GetFlag((quest as JsonObject)?["rewarded"]) ?? false, values[7]);
    }

    static int[] ReadDailyQuest(JsonObject entry) => RecordJson.GetInts(entry["QuestData"], "questType", "descriptionId", "objectId",
        "counterObjective", "curCounter", "oldCounter", "money", "gold", "diffculty", "status");
}
