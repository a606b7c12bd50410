using System.Collections;
using System.Globalization;
using System.Reflection;
using QProject;

namespace Morvane.Game.Tests;

/// <summary>Fills a record so that no field has its default value, and compares two records.</summary>
static class FullRecord
{
    const BindingFlags AllFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Fill(UserData record)
    {
        int number = 3;
        int[] boosts = [.. record.inventoryBoostItem.Keys];
        foreach (var field in typeof(UserData).GetFields(AllFields))
            if (CreateValue(field.FieldType, ref number, field.GetValue(record)) is { } value)
                field.SetValue(record, value);
        record.EndlessGunUsed = [];
        record.levelQuestMission = record.level;
        record.curPromo = 2;
        record.inventoryBoostItem = boosts.ToDictionary(boost => boost, boost => boost % 3);
        record.currAchievementActive = new() { [AchievementType.KillBoss] = true, [AchievementType.UpgradeGun_05_ToLevel] = false };
        record.currAchievementData = new() { [AchievementType.KillZombie] = 250 };
        record.armor = new() { [2] = new() { level = 3, durability = 80 }, [1] = new() { level = 1, durability = 0 } };
        record.questMissionData = new() { [203] = QuestData.createQuestData(203, 4, 50, 12, 10, -1, 300, true, 2) };
        record.dailyQuestData = [DailyQuestData.createDailyQuestData(3, 12, 0, 20, 5, 5, 500, 0, 1, 1)];
        record.eventQuestData = [EventQuestData.createEventQuestData(2, 40, 0, 10, 10, 7, 0, 30, 2, 1)];
        record.crossbowminieventdata =
        [
            new() { token = 120, ticket = -3, haveplayminievent = true, rankclaimed = [1, 2], timenextfree = new() { [5] = 900 } },
            new(),
        ];
        record.lootboxs =
        [
            new LootBox(LootBoxType.Gold, 638000000000000000, LootBoxStatus.Waiting),
            null,
            new LootBox(LootBoxType.Free, 0, LootBoxStatus.Open),
        ];
        record.boughtRecommendPack = new() { [RecommendPackMng.TYPE.STARTER] = new() { [3] = [7, 8], [5] = [] } };
        record.ignoredRecommendPack = new() { [RecommendPackMng.TYPE.PIGGYBANK] = new() { [1] = [2] } };
        record.gunSkinData["MP5"].AddPart(1, 12);
        record.gunSkinData["MP5"].CurrentIndex = 1;
        record.dicMission = new[] { 12, 3, 40 }.Select(battle => new MisssionInfo(battle, 2, 0))
            .ToDictionary(mission => (int)mission.idPosition);
        record.dicVideoAdsInfo = new() { adsSpin = 4, viewAdsCount = 9 };
        record.friendlist = new() { strInvitedList = "12;34" };
        record.abTestingManager!.LoadFromRawData("A;B;B;");
    }

    /// <summary>Returns one line of text for each field, including private ones.</summary>
    public static Dictionary<string, string> GetFieldTexts(UserData record) => typeof(UserData).GetFields(AllFields)
        .ToDictionary(field => field.Name, field => Format(field.GetValue(record)));

    static object? CreateValue(Type type, ref int number, object? current) => current switch
    {
        bool flag => !flag,
        _ when type == typeof(int) => ++number,
        _ when type == typeof(long) => 638_500_000_000_000_000 + ++number,
        _ when type == typeof(float) => ++number + 0.625f,
        _ when type == typeof(string) => $"İstanbul {++number}",
        _ when type == typeof(int[]) => new[] { ++number, 0, -number },
        _ when type == typeof(long[]) => new[] { ++number, long.MaxValue, long.MinValue },
        _ when type == typeof(float[]) => new[] { 0, 1.5f, 120.25f },
        _ when type == typeof(List<int>) => new List<int> { ++number, -number },
        _ when type == typeof(List<string>) => new List<string> { "AB12", $"ıi{++number}" },
        _ when type == typeof(Dictionary<int, int>) => new Dictionary<int, int> { [++number] = 5, [2] = -number },
        _ when type == typeof(Dictionary<int, long>) => new Dictionary<int, long> { [++number] = 638_500_000_000_000_000 },
        _ when type == typeof(Dictionary<int, bool>) => new Dictionary<int, bool> { [++number] = true, [2] = false },
        _ when type == typeof(Dictionary<int, string>) => new Dictionary<int, string> { [++number] = "470000000" },
        _ when type == typeof(Dictionary<int, int[]>) => new Dictionary<int, int[]?> { [++number] = [number, 0] },
        _ when type == typeof(Dictionary<string, int>) => new Dictionary<string, int> { ["Sound Breaker"] = ++number },
        _ when type == typeof(Dictionary<string, string>) => new Dictionary<string, string> { ["StarterPack"] = "J", ["ItemPrice"] = "" },
        _ => null,
    };

    static string Format(object? value) => value switch
    {
        null => "null",
        string text => $"'{text}'",
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        IDictionary map => $"{{{string.Join(", ", map.Keys.Cast<object>().Select(key => $"{Format(key)}: {Format(map[key])}"))}}}",
        IEnumerable list => $"[{string.Join(", ", list.Cast<object?>().Select(Format))}]",
        bool flag => flag.ToString(),
        _ => $"({string.Join(", ", value.GetType().GetFields(AllFields).Select(field => Format(field.GetValue(value))))})",
    };
}
