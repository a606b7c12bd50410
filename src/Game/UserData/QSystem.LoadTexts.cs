using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Readers for the texts that QSystem.SaveTexts.cs writes. If a text is invalid, the whole load fails, because a
// guess would be saved as if it were correct.
public sealed partial class QSystem
{
    /// <summary>Parts that are not numbers are skipped.</summary>
    public List<int> LoadListInt(string key)
    {
        var list = new List<int>();
        foreach (string part in Parts(key))
            if (int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value))
                list.Add(value);
        return list;
    }

    public List<string> LoadListString(string key) => [.. Filled(key)];

    public int[]? LoadIntArrayData(string key) => LoadArray(key, SavedText.Int);

    public long[]? LoadLongArrayData(string key) => LoadArray(key, SavedText.Long);

    public float[]? LoadFloatArrayData(string key) => LoadArray(key, SavedText.Float);

    public Dictionary<int, int>? LoadDictionaryIntInt(string key) => LoadPairs(key, SavedText.Int, SavedText.Int);

    public Dictionary<int, long>? LoadDictionaryIntLong(string key) => LoadPairs(key, SavedText.Int, SavedText.Long);

    public Dictionary<int, string>? LoadDictionaryIntString(string key) => LoadPairs(key, SavedText.Int, text => text);

    public Dictionary<string, int>? LoadDictionaryStringInt(string key) => LoadPairs(key, text => text, SavedText.Int);

    public Dictionary<string, string>? LoadDictionaryStringString(string key) => LoadPairs(key, text => text, text => text);

    /// <summary>Overwrites the existing counts with the stored ones.</summary>
    public void LoadDictionaryBoost(Dictionary<int, int> boosts, string key)
    {
        string[] parts = Parts(key);
        for (int i = 0; i + 2 < parts.Length; i += 2)
            boosts[SavedText.Int(parts[i])] = SavedText.Int(parts[i + 1]);
    }

    public Dictionary<int, int[]?>? LoadDictionaryIntIntArray(string key)
    {
        if (!Preferences.Has(key))
            return null;
        var map = new Dictionary<int, int[]?>();
        foreach (string part in Parts(key)[..^1])
        {
            string[] values = part.Split(':');
            map.Add(SavedText.Int(values[0]), [SavedText.Int(values[1]), SavedText.Int(values[2])]);
        }
        return map;
    }

    public Dictionary<int, InfoArmor>? LoadDictionaryIntInfoArmor(string key)
    {
        if (!Preferences.Has(key))
            return null;
        var map = new Dictionary<int, InfoArmor>();
        string[] parts = [.. Filled(key)];
        for (int i = 0; i + 2 < parts.Length; i += 3)
            map.Add(SavedText.Int(parts[i]),
                new InfoArmor { level = SavedText.Int(parts[i + 1]), durability = SavedText.Int(parts[i + 2]) });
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
        string[] parts = Parts(key);
        for (int i = 0; i + 4 < parts.Length; i += 4)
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
        string[] parts = Parts(key);
        for (int i = 0; i + 2 < parts.Length; i += 2)
            skins[parts[i]] = SkinData.Parse(parts[i + 1]);
        return skins;
    }

    public Dictionary<AchievementType, int> LoadAchievementData(string key) =>
        LoadMarked(key, number => (AchievementType)number, SavedText.Int);

    public Dictionary<AchievementType, bool> LoadAchievementActive(string key) =>
        LoadMarked(key, number => (AchievementType)number, SavedText.Flag);

    public Dictionary<int, bool> LoadQuestReceivedStatus(string key) => LoadMarked(key, number => number, SavedText.Flag);

    public Dictionary<int, QuestData> LoadQuestMissionData(string key)
    {
        var quests = new Dictionary<int, QuestData>();
        foreach (string part in Filled(key))
        {
            string[] entry = part.Split(':');
            string[] fields = entry[1].Split(';');
            int[] counts = Array.ConvertAll(fields[..7], SavedText.Int);
            quests[SavedText.Int(entry[0])] = QuestData.createQuestData(counts[0], counts[1], counts[2], counts[3], counts[4],
                counts[5], counts[6], SavedText.Flag(fields[7]), SavedText.Int(fields[8]));
        }
        return quests;
    }

    public Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> LoadDictionaryRecommendInfo(string key)
    {
        var offers = new Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>>();
        foreach (string part in Filled(key))
        {
            if (Filled(part, ':') is not [var kind, var list])
                continue;
            var packs = offers[(RecommendPackMng.TYPE)SavedText.Int(kind)] = [];
            foreach (string pack in Filled(list, ';'))
            {
                int[] rows = Array.ConvertAll(Filled(pack, ','), SavedText.Int);
                packs[rows[0]] = [.. rows[1..]];
            }
        }
        return offers;
    }

    public List<DailyQuestData> LoadDailyQuestData(string key) => LoadQuests(key, DailyQuestData.From,
        out userData.dailyQuestClaimedBigReward, out userData.dailyQuestNewFeature);

    public List<EventQuestData> LoadEventQuestData(string key) => LoadQuests(key, EventQuestData.From,
        out userData.eventQuestClaimedBigReward, out userData.eventQuestNewFeature);

    public List<LootBox?> LoadLootBoxData(string key) => [.. Filled(key).Select(ParseLootBox)];

    public void LoadMiniEventData(string key)
    {
        if (Preferences.Has(key))
            userData.crossbowminieventdata = [.. Filled(key).Select(MiniEventStoreData.Parse)];
    }

    static LootBox? ParseLootBox(string text)
    {
        if (text == "null")
            return null;
        string[] fields = text.Split(';');
        var (type, status) = ((LootBoxType)SavedText.Int(fields[0]), (LootBoxStatus)SavedText.Int(fields[2]));
        return new LootBox(type, SavedText.Long(fields[1]), status);
    }

    static List<T> LoadQuests<T>(string key, Func<int[], T> make, out bool claimedBigReward, out bool isNewFeature)
    {
        string[] pieces = Preferences.GetText(key).Split(':');
        claimedBigReward = pieces[0] == "1";
        isNewFeature = pieces[1] == "1";
        return [.. Filled(pieces[2], '|').Select(quest => make(Array.ConvertAll(quest.Split(';'), SavedText.Int)))];
    }

    static T[]? LoadArray<T>(string key, Converter<string, T> parse)
    {
        string[] parts = Parts(key);
        return parts.Length == 1 ? null : Array.ConvertAll(parts[..^1], parse);
    }

    static Dictionary<TKey, TValue>? LoadPairs<TKey, TValue>(
        string key, Func<string, TKey> parseKey, Func<string, TValue> parseValue)
        where TKey : notnull
    {
        if (!Preferences.Has(key))
            return null;
        var map = new Dictionary<TKey, TValue>();
        string[] parts = Parts(key);
        for (int i = 0; i + 2 < parts.Length; i += 2)
            map.Add(parseKey(parts[i]), parseValue(parts[i + 1]));
        return map;
    }

    /// <summary>Reads entries that consist of a number, ":" and a value. Others are skipped.</summary>
    static Dictionary<TKey, TValue> LoadMarked<TKey, TValue>(string key, Func<int, TKey> parseKey, Func<string, TValue> parseValue)
        where TKey : notnull
    {
        var map = new Dictionary<TKey, TValue>();
        foreach (string part in Parts(key))
            if (part.Split(':') is [var number, var value])
                map[parseKey(SavedText.Int(number))] = parseValue(value);
        return map;
    }

    static string[] Parts(string key) => Preferences.GetText(key).Split('|');

    static string[] Filled(string key) => Filled(Preferences.GetText(key), '|');

    static string[] Filled(string text, char separator) => text.Split(separator, StringSplitOptions.RemoveEmptyEntries);
}
