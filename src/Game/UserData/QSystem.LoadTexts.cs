using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Readers for the texts that QSystem.SaveTexts.cs writes. Each element ends with "|", so the last part of a split text
// is always empty and does not count. If a text is invalid, the whole load fails, because a guess would be saved as if
// it were correct.
public sealed partial class QSystem
{
    /// <summary>Parts that are not numbers are skipped.</summary>
    public List<int> LoadListInt(string key)
    {
        var list = new List<int>();
        foreach (string part in GetParts(key))
            if (int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value))
                list.Add(value);
        return list;
    }

    public List<string> LoadListString(string key) => [.. GetNonEmptyParts(key)];

    public int[]? LoadIntArrayData(string key) => LoadArray(key, SavedText.ParseInt);

    public long[]? LoadLongArrayData(string key) => LoadArray(key, SavedText.ParseLong);

    public float[]? LoadFloatArrayData(string key) => LoadArray(key, SavedText.ParseFloat);

    public Dictionary<int, int>? LoadDictionaryIntInt(string key) => LoadPairs(key, SavedText.ParseInt, SavedText.ParseInt);

    public Dictionary<int, long>? LoadDictionaryIntLong(string key) => LoadPairs(key, SavedText.ParseInt, SavedText.ParseLong);

    public Dictionary<int, string>? LoadDictionaryIntString(string key) => LoadPairs(key, SavedText.ParseInt, text => text);

    public Dictionary<string, int>? LoadDictionaryStringInt(string key) => LoadPairs(key, text => text, SavedText.ParseInt);

    public Dictionary<string, string>? LoadDictionaryStringString(string key) => LoadPairs(key, text => text, text => text);

    /// <summary>Overwrites the existing counts with the stored ones.</summary>
    public void LoadDictionaryBoost(Dictionary<int, int> boosts, string key)
    {
        string[] parts = GetParts(key);
        for (int i = 0; i + 2 < parts.Length; i += 2)
            boosts[SavedText.ParseInt(parts[i])] = SavedText.ParseInt(parts[i + 1]);
    }

    public Dictionary<int, int[]?>? LoadDictionaryIntIntArray(string key)
    {
        if (!Preferences.Has(key))
            return null;
        var map = new Dictionary<int, int[]?>();
        foreach (string part in GetParts(key)[..^1])
        {
            string[] values = part.Split(':');
            map.Add(SavedText.ParseInt(values[0]), [SavedText.ParseInt(values[1]), SavedText.ParseInt(values[2])]);
        }
        return map;
    }

    public Dictionary<int, InfoArmor>? LoadDictionaryIntInfoArmor(string key)
    {
        if (!Preferences.Has(key))
            return null;
        var map = new Dictionary<int, InfoArmor>();
        string[] parts = [.. GetNonEmptyParts(key)];
        for (int i = 0; i + 2 < parts.Length; i += 3)
            map.Add(SavedText.ParseInt(parts[i]),
                new InfoArmor { level = SavedText.ParseInt(parts[i + 1]), durability = SavedText.ParseInt(parts[i + 2]) });
        return map;
    }

    /// <summary>
    /// Reads the missions on the map, and places each at the current position of its battle. This happens when they are
    /// first used, long after the load. Therefore a mission that cannot be read is left out, and the map places another one.
    /// </summary>
    public Dictionary<int, MisssionInfo>? LoadMission(string key)
    {
        if (!Preferences.Has(key))
            return null;
        var missions = new Dictionary<int, MisssionInfo>();
        string[] parts = GetParts(key);
        for (int i = 0; i + 4 < parts.Length; i += 4)       // the first of the four parts, the old position, is ignored
            try
            {
                var mission = new MisssionInfo(
                    ushort.Parse(parts[i + 1], CultureInfo.InvariantCulture),
                    byte.Parse(parts[i + 2], CultureInfo.InvariantCulture),
                    byte.Parse(parts[i + 3], CultureInfo.InvariantCulture));
                missions[mission.idPosition] = mission;
            }
            catch (Exception error) when (error is FormatException or OverflowException)
            {
                Log.Error($"{key}: a mission is lost, {error.Message}");
            }
        return missions;
    }

    public Dictionary<string, SkinData> LoadDictionaryStringSkinData(string key)
    {
        var skins = InitDefaultGunSkin();
        string[] parts = GetParts(key);
        for (int i = 0; i + 2 < parts.Length; i += 2)
            skins[parts[i]] = SkinData.Parse(parts[i + 1]);
        return skins;
    }

    public Dictionary<AchievementType, int> LoadAchievementData(string key) =>
        LoadColonPairs(key, number => (AchievementType)number, SavedText.ParseInt);

    public Dictionary<AchievementType, bool> LoadAchievementActive(string key) =>
        LoadColonPairs(key, number => (AchievementType)number, SavedText.ParseFlag);

    public Dictionary<int, bool> LoadQuestReceivedStatus(string key) => LoadColonPairs(key, number => number, SavedText.ParseFlag);

    public Dictionary<int, QuestData> LoadQuestMissionData(string key)
    {
        var quests = new Dictionary<int, QuestData>();
        foreach (string part in GetNonEmptyParts(key))
        {
            string[] entry = part.Split(':');
            string[] fields = entry[1].Split(';');
            int[] counts = Array.ConvertAll(fields[..7], SavedText.ParseInt);
            quests[SavedText.ParseInt(entry[0])] = QuestData.createQuestData(counts[0], counts[1], counts[2], counts[3], counts[4],
                counts[5], counts[6], SavedText.ParseFlag(fields[7]), SavedText.ParseInt(fields[8]));
        }
        return quests;
    }

    public Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> LoadDictionaryRecommendInfo(string key)
    {
        var offers = new Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>>();
        foreach (string part in GetNonEmptyParts(key))
        {
            if (GetNonEmptyParts(part, ':') is not [var kind, var list])
                continue;
            var packs = offers[(RecommendPackMng.TYPE)SavedText.ParseInt(kind)] = [];
            foreach (string pack in GetNonEmptyParts(list, ';'))
            {
                int[] rows = Array.ConvertAll(GetNonEmptyParts(pack, ','), SavedText.ParseInt);
                packs[rows[0]] = [.. rows[1..]];
            }
        }
        return offers;
    }

    public List<DailyQuestData> LoadDailyQuestData(string key) => LoadQuests(key, DailyQuestData.From,
        out userData.dailyQuestClaimedBigReward, out userData.dailyQuestNewFeature);

    public List<EventQuestData> LoadEventQuestData(string key) => LoadQuests(key, EventQuestData.From,
        out userData.eventQuestClaimedBigReward, out userData.eventQuestNewFeature);

    public List<LootBox?> LoadLootBoxData(string key) => [.. GetNonEmptyParts(key).Select(ParseLootBox)];

    public void LoadMiniEventData(string key)
    {
        if (Preferences.Has(key))
            userData.crossbowminieventdata = [.. GetNonEmptyParts(key).Select(MiniEventStoreData.Parse)];
    }

    static LootBox? ParseLootBox(string text)
    {
        if (text == "null")
            return null;
        string[] fields = text.Split(';');
        var (type, status) = ((LootBoxType)SavedText.ParseInt(fields[0]), (LootBoxStatus)SavedText.ParseInt(fields[2]));
        return new LootBox(type, SavedText.ParseLong(fields[1]), status);
    }

    static List<T> LoadQuests<T>(string key, Func<int[], T> create, out bool claimedBigReward, out bool isNewFeature)
    {
        string[] sections = Preferences.GetText(key).Split(':');
        claimedBigReward = sections[0] == "1";
        isNewFeature = sections[1] == "1";
        return [.. GetNonEmptyParts(sections[2], '|').Select(quest => create(Array.ConvertAll(quest.Split(';'), SavedText.ParseInt)))];
    }

    static T[]? LoadArray<T>(string key, Converter<string, T> parse)
    {
        string[] parts = GetParts(key);
        return parts.Length == 1 ? null : Array.ConvertAll(parts[..^1], parse);
    }

    static Dictionary<TKey, TValue>? LoadPairs<TKey, TValue>(
        string key, Func<string, TKey> parseKey, Func<string, TValue> parseValue)
        where TKey : notnull
    {
        if (!Preferences.Has(key))
            return null;
        var map = new Dictionary<TKey, TValue>();
        string[] parts = GetParts(key);
        for (int i = 0; i + 2 < parts.Length; i += 2)
            map.Add(parseKey(parts[i]), parseValue(parts[i + 1]));
        return map;
    }

    /// <summary>Reads entries that consist of a number, ":" and a value. Others are skipped.</summary>
    static Dictionary<TKey, TValue> LoadColonPairs<TKey, TValue>(string key, Func<int, TKey> parseKey, Func<string, TValue> parseValue)
        where TKey : notnull
    {
        var map = new Dictionary<TKey, TValue>();
        foreach (string part in GetParts(key))
            if (part.Split(':') is [var number, var value])
                map[parseKey(SavedText.ParseInt(number))] = parseValue(value);
        return map;
    }

    static string[] GetParts(string key) => Preferences.GetText(key).Split('|');

    static string[] GetNonEmptyParts(string key) => GetNonEmptyParts(Preferences.GetText(key), '|');

    static string[] GetNonEmptyParts(string text, char separator) => text.Split(separator, StringSplitOptions.RemoveEmptyEntries);
}
