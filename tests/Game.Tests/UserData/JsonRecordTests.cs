using System.Text.Json.Nodes;
using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class JsonRecordTests : GameTest
{
    /// <summary>A record as a server sends it, with one example of every structure.</summary>
    const string ExampleRecord = """
        {
          "udid": "a1b2", "gameMoney": "777", "payMoney": "-5", "level": 9, "xp": 12, "purchasedMoney": 4.99, "sensitivity": 1.5,
          "isEnableSoundBG": false, "lastTimeOpenPromoPack": 638000000000000000, "numOfFreeSpin": [3, 0, 1], "lastTimeFreeSpin": 5,
          "armor": [{"key": 2, "InfoArmor": {"level": 3, "durability": 80}}],
          "inventory": [{"key": 1, "value": 4}, {"key": 8, "value": 0}, {"key": 1, "value": 5}],
          "dicMission": [{"key": 0, "MisssionInfo": {"battleInfoID": 1, "iconID": 2, "idPosition": 3}},
                         {"key": 0, "MisssionInfo": {"battleInfoID": 12, "iconID": 2, "idPosition": 3}}],
          "inventoryBoostItem": [{"key": 2, "value": 6}],
          "eventItems": [{"key": "clover", "value": 2}],
          "currAchievementActive": [{"key": 2, "value": true}],
          "questMissionData": [{"key": 203, "QuestData": {"questId": 203, "questType": 4, "counterObjective": 50, "currCounter": 12,
            "oldCounter": 10, "idObject": -1, "rewardPaymentMoney": 300, "rewarded": true, "oneTimeOffer": 2}}],
          "dailyQuestData": [{"QuestData": {"questType": 3, "descriptionId": 12, "objectId": 0, "counterObjective": 20,
            "curCounter": 5, "oldCounter": 5, "money": 500, "gold": 1, "diffculty": 2, "status": 1}}],
          "EndlessGunUsed": [{"key": 3, "value": 7}],
          "boughtRecommendPack": [{"key": 1, "value": [{"key": 3, "value": [7, 8]}]}],
          "gunSkinData": [{"key": "MP5", "value": {"GunID": 1, "CurrentIndex": 1,
            "PartInfo": [{"key2": 1, "value2": 2}, {"key2": 1, "value2": 3}]}}],
          "firstStartTime": "637999999999999999", "firstTimePlayAR": 2, "ABTestingTypes": "A;B;B;", "FriendInvited": "12;34",
          "usedGiftCode": ["X1", "Y2"], "aidKitCount": "many", "grenadesCount": null, "boughtMoneyCount": "none"
        }
        """;

    [Fact]
    public void A_JSON_record_is_loaded()
    {
        Record.boughtMoneyCount.Add(499);

        Record.ToThis(JsonNode.Parse(ExampleRecord));

        Assert.Equal(("a1b2", 777, -5, 9, 12), (Record.udid, Record.gameMoney, Record.payMoney, Record.level, Record.XP));
        Assert.Equal((4.99f, 1.5f, false), (Record.purchasedMoney, Record.sensitivity, Record.isEnableSoundBG));
        Assert.Equal((638000000000000000, 637999999999999999), (Record.lastTimeOpenPromoPack, Record.firstStartTime));
        Assert.Equal([3, 0, 1], Record.numOfFreeSpin!);
        Assert.Equal([0L, 0, 0], Record.lastTimeFreeSpin!);
        Assert.Equal(80, Record.armor[2].durability);
        Assert.Equal(new Dictionary<int, int> { [1] = 5, [8] = 0 }, Record.inventory);
        Assert.Equal(12, Assert.Single(Record.dicMission).Value.battleInfoID);
        Assert.Equal((8, 6, 0), (Record.inventoryBoostItem.Count, Record.inventoryBoostItem[2], Record.inventoryBoostItem[0]));
        Assert.Equal(2, Record.eventItems["clover"]);
        Assert.True(Record.currAchievementActive![AchievementType.KillBoss]);
        Assert.Equal((true, 2), (Record.questMissionData![203].rewarded, Record.questMissionData[203].oneTimeOffer));
        Assert.Equal((500, DailyQuestStatus.DONE), (Record.dailyQuestData[0].rewardMoney, Record.dailyQuestData[0].status));
        Assert.Equal([7, 0], Record.EndlessGunUsed_v2[3]!);
        Assert.Equal([7, 8], Record.boughtRecommendPack[RecommendPackMng.TYPE.STARTER][3]);
        Assert.Equal((1, 5), (Record.gunSkinData["MP5"].CurrentIndex, Record.gunSkinData["MP5"].GetPart(1)));
        Assert.Equal("A;B;B;", Record.abTestingManager!.GetContentData());
        Assert.Equal(["12", "34"], Game.listToInviteByUniqueId);
        Assert.Equal(["X1", "Y2"], Record.usedGiftCode);
        Assert.False(Record.firstTimePlayAR);
        // Invalid for their fields
        Assert.Equal((4, 4), (Record.aidKitCount, Record.grenadesCount));
        Assert.Empty(Record.boughtMoneyCount);
    }

    [Fact]
    public void An_empty_object_only_corrects_invalid_values()
    {
        var before = FullRecord.GetFieldTexts(Record);
        Record.gameMoney = -50;
        Record.CurMissionSniper = 0;
        Record.ToThis(new JsonObject());
        before["gameMoney"] = "0";
        Assert.Equal(before, FullRecord.GetFieldTexts(Record));
    }
}
