using System.Text;
using Morvane.Engine;

namespace QProject;

// How collections are written to the preferences: each element is followed by "|", and nothing is escaped. A missing
// collection writes nothing, so that its entry does not change.
public sealed partial class QSystem
{
    public void SaveListInt(string key, List<int>? list) => SaveElements(key, list, SavedText.Format);

    public void SaveListString(string key, List<string>? list) => SaveElements(key, list, text => text);

    public void SaveIntArrayData(string key, int[]? values) => SaveElements(key, values, SavedText.Format);

    public void SaveLongArrayData(string key, long[]? values) => SaveElements(key, values, SavedText.Format);

    public void SaveFloatArrayData(string key, float[]? values) => SaveElements(key, values, SavedText.Format);

    public void SaveDictionaryIntInt(string key, Dictionary<int, int>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Format(entry.Key)}|{SavedText.Format(entry.Value)}");

    public void SaveDictionaryIntLong(string key, Dictionary<int, long>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Format(entry.Key)}|{SavedText.Format(entry.Value)}");

    public void SaveDictionaryIntString(string key, Dictionary<int, string>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Format(entry.Key)}|{entry.Value}");

    public void SaveDictionaryStringInt(string key, Dictionary<string, int>? map) =>
        SaveElements(key, map, entry => $"{entry.Key}|{SavedText.Format(entry.Value)}");

    public void SaveDictionaryStringString(string key, Dictionary<string, string>? map) =>
        SaveElements(key, map, entry => $"{entry.Key}|{entry.Value}");

    /// <summary>The reader requires two elements, so missing ones are written as 0.</summary>
    public void SaveDictionaryIntIntArray(string key, Dictionary<int, int[]?>? map) => SaveElements(key, map, entry =>
    {
        var values = entry.Value ?? [];
        if (values.Length < 2)
            values = [values.ElementAtOrDefault(0), 0];
        return $"{SavedText.Format(entry.Key)}:{Join(values, ':', SavedText.Format)}";
    });

    public void SaveDictionaryIntInfoArmor(string key, Dictionary<int, InfoArmor>? map) => SaveElements(key, map,
        entry => $"{SavedText.Format(entry.Key)}|{SavedText.Format(entry.Value.level)}|{SavedText.Format(entry.Value.durability)}");

    public void SaveMission(string key, Dictionary<int, MisssionInfo>? map) => SaveElements(key, map, entry =>
        $"{SavedText.Format(entry.Key)}|{SavedText.Format(entry.Value.battleInfoID)}|"
        + $"{SavedText.Format(entry.Value.iconID)}|{SavedText.Format(entry.Value.idPosition)}");

    public void SaveDictionaryStringSkinData(string key, Dictionary<string, SkinData>? map) =>
        SaveElements(key, map, entry => $"{entry.Key}|{entry.Value}");

    public void SaveAchievementData(string key, Dictionary<AchievementType, int>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Format((int)entry.Key)}:{SavedText.Format(entry.Value)}");

    public void SaveAchievementActive(string key, Dictionary<AchievementType, bool>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Format((int)entry.Key)}:{SavedText.Format(entry.Value)}");

    public void SaveQuestReceivedStatus(string key, Dictionary<int, bool>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Format(entry.Key)}:{SavedText.Format(entry.Value)}");

    public void SaveQuestMissionData(string key, Dictionary<int, QuestData>? map) => SaveElements(key, map, entry =>
    {
        var quest = entry.Value;
        int[] counts = [quest.questId, (int)quest.questType, quest.counterObjective, quest.currCounter, quest.oldCounter,
            quest.idObject, quest.rewardPaymentMoney];
        return $"{SavedText.Format(entry.Key)}:{Join(counts, ';', SavedText.Format)}"
            + $"{SavedText.Format(quest.rewarded)};{SavedText.Format(quest.oneTimeOffer)}";
    });

    public void SaveDictionaryRecommendInfo(string key,
        Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>>? map) => SaveElements(key, map,
            kind => $"{SavedText.Format((int)kind.Key)}:{Join(kind.Value, ';',
                pack => $"{SavedText.Format(pack.Key)},{Join(pack.Value, ',', SavedText.Format)}")}");

    public void SaveDailyQuestData(string key, List<DailyQuestData>? quests) =>
        SaveElements(key, quests, quest => Join(quest.Values, ';', SavedText.Format)[..^1],
            Head(userData.dailyQuestClaimedBigReward, userData.dailyQuestNewFeature));

    public void SaveEventQuestData(string key, List<EventQuestData>? quests) =>
        SaveElements(key, quests, quest => Join(quest.Values, ';', SavedText.Format)[..^1],
            Head(userData.eventQuestClaimedBigReward, userData.eventQuestNewFeature));

    public void SaveLootBoxData(string key, List<LootBox?>? boxes) => SaveElements(key, boxes, box => box == null
        ? "null"
        : $"{SavedText.Format((int)box.Type)};{SavedText.Format(box.TimeOpen)};{SavedText.Format((int)box.Status)}");

    public void SaveMiniEventData(string key, List<MiniEventStoreData>? events)
    {
        if (events is { Count: > 0 })
            SaveElements(key, events, progress => progress.ToString());
    }

    static string Head(bool claimedBigReward, bool isNewFeature) =>
        $"{(claimedBigReward ? 1 : 0)}:{(isNewFeature ? 1 : 0)}:";

    static void SaveElements<T>(string key, IEnumerable<T>? elements, Func<T, string> format, string prefix = "")
    {
        if (elements != null)
            Preferences.SetText(key, prefix + Join(elements, '|', format));
    }

    static string Join<T>(IEnumerable<T> elements, char separator, Func<T, string> format)
    {
        var result = new StringBuilder();
        foreach (var element in elements)
            result.Append(format(element)).Append(separator);
        return result.ToString();
    }
}
