using System.Text;
using Morvane.Engine;

namespace QProject;

// How collections are written to the preferences: each element is followed by "|", and nothing is escaped. A missing
// collection writes nothing, so that its entry does not change.
public sealed partial class QSystem
{
    public void SaveListInt(string key, List<int>? list) => SaveElements(key, list, SavedText.Of);

    public void SaveListString(string key, List<string>? list) => SaveElements(key, list, text => text);

    public void SaveIntArrayData(string key, int[]? values) => SaveElements(key, values, SavedText.Of);

    public void SaveLongArrayData(string key, long[]? values) => SaveElements(key, values, SavedText.Of);

    public void SaveFloatArrayData(string key, float[]? values) => SaveElements(key, values, SavedText.Of);

    public void SaveDictionaryIntInt(string key, Dictionary<int, int>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Of(entry.Key)}|{SavedText.Of(entry.Value)}");

    public void SaveDictionaryIntLong(string key, Dictionary<int, long>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Of(entry.Key)}|{SavedText.Of(entry.Value)}");

    public void SaveDictionaryIntString(string key, Dictionary<int, string>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Of(entry.Key)}|{entry.Value}");

    public void SaveDictionaryStringInt(string key, Dictionary<string, int>? map) =>
        SaveElements(key, map, entry => $"{entry.Key}|{SavedText.Of(entry.Value)}");

    public void SaveDictionaryStringString(string key, Dictionary<string, string>? map) =>
        SaveElements(key, map, entry => $"{entry.Key}|{entry.Value}");

    /// <summary>The reader requires two elements, so missing ones are written as 0.</summary>
    public void SaveDictionaryIntIntArray(string key, Dictionary<int, int[]?>? map) => SaveElements(key, map, entry =>
    {
        var values = entry.Value ?? [];
        if (values.Length < 2)
            values = [values.ElementAtOrDefault(0), 0];
        return $"{SavedText.Of(entry.Key)}:{Joined(values, ':', SavedText.Of)}";
    });

    public void SaveDictionaryIntInfoArmor(string key, Dictionary<int, InfoArmor>? map) => SaveElements(key, map,
        entry => $"{SavedText.Of(entry.Key)}|{SavedText.Of(entry.Value.level)}|{SavedText.Of(entry.Value.durability)}");

    public void SaveMission(string key, Dictionary<int, MisssionInfo>? map) => SaveElements(key, map, entry =>
        $"{SavedText.Of(entry.Key)}|{SavedText.Of(entry.Value.battleInfoID)}|"
        + $"{SavedText.Of(entry.Value.iconID)}|{SavedText.Of(entry.Value.idPosition)}");

    public void SaveDictionaryStringSkinData(string key, Dictionary<string, SkinData>? map) =>
        SaveElements(key, map, entry => $"{entry.Key}|{entry.Value}");

    public void SaveAchievementData(string key, Dictionary<AchievementType, int>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Of((int)entry.Key)}:{SavedText.Of(entry.Value)}");

    public void SaveAchievementActive(string key, Dictionary<AchievementType, bool>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Of((int)entry.Key)}:{SavedText.Of(entry.Value)}");

    public void SaveQuestReceivedStatus(string key, Dictionary<int, bool>? map) =>
        SaveElements(key, map, entry => $"{SavedText.Of(entry.Key)}:{SavedText.Of(entry.Value)}");

    public void SaveQuestMissionData(string key, Dictionary<int, QuestData>? map) => SaveElements(key, map, entry =>
    {
        var quest = entry.Value;
        int[] counts = [quest.questId, (int)quest.questType, quest.counterObjective, quest.currCounter, quest.oldCounter,
            quest.idObject, quest.rewardPaymentMoney];
        return $"{SavedText.Of(entry.Key)}:{Joined(counts, ';', SavedText.Of)}"
            + $"{SavedText.Of(quest.rewarded)};{SavedText.Of(quest.oneTimeOffer)}";
    });

    public void SaveDictionaryRecommendInfo(string key,
        Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>>? map) => SaveElements(key, map,
            kind => $"{SavedText.Of((int)kind.Key)}:{Joined(kind.Value, ';',
                pack => $"{SavedText.Of(pack.Key)},{Joined(pack.Value, ',', SavedText.Of)}")}");

    public void SaveDailyQuestData(string key, List<DailyQuestData>? quests) =>
        SaveElements(key, quests, quest => Joined(quest.Values, ';', SavedText.Of)[..^1],
            Head(userData.dailyQuestClaimedBigReward, userData.dailyQuestNewFeature));

    public void SaveEventQuestData(string key, List<EventQuestData>? quests) =>
        SaveElements(key, quests, quest => Joined(quest.Values, ';', SavedText.Of)[..^1],
            Head(userData.eventQuestClaimedBigReward, userData.eventQuestNewFeature));

    public void SaveLootBoxData(string key, List<LootBox?>? boxes) => SaveElements(key, boxes, box => box == null
        ? "null"
        : $"{SavedText.Of((int)box.Type)};{SavedText.Of(box.TimeOpen)};{SavedText.Of((int)box.Status)}");

    public void SaveMiniEventData(string key, List<MiniEventStoreData>? events)
    {
        if (events is { Count: > 0 })
            SaveElements(key, events, progress => progress.ToString());
    }

    static string Head(bool claimedBigReward, bool isNewFeature) =>
        $"{(claimedBigReward ? 1 : 0)}:{(isNewFeature ? 1 : 0)}:";

    static void SaveElements<T>(string key, IEnumerable<T>? elements, Func<T, string> text, string head = "")
    {
        if (elements != null)
            Preferences.SetText(key, head + Joined(elements, '|', text));
    }

    static string Joined<T>(IEnumerable<T> elements, char separator, Func<T, string> text)
    {
        var joined = new StringBuilder();
        foreach (var element in elements)
            joined.Append(text(element)).Append(separator);
        return joined.ToString();
    }
}
