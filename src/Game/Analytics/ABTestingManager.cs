using Morvane.Engine;

namespace QProject;

/// <summary>
/// The player's group in each A/B test. It is assigned once: by the server, or by the device if the server does not respond.
/// </summary>
public sealed partial class ABTestingManager
{
    public enum ABTestingType { NONE = 0, EDITOR = 1, A = 2, B = 3 }

    public enum ABTestingFunction { PROMOTE_PACK = 0, NRU_BALANCE_V1 = 1, NRU_BALANCE_NEW_MISSION = 2, ALL = 3 }

    public enum ABTestingRandomType { TYPE_50_50 = 0, TYPE_10_90 = 1 }

    const string PLAYERPREFS_ROOT_KEY = "ABTestingTypes";
    const int TestCount = (int)ABTestingFunction.ALL, NewMissionsTest = (int)ABTestingFunction.NRU_BALANCE_NEW_MISSION;
    /// <summary>The lowest balance version whose players may get other missions.</summary>
    const int FirstVersionWithNewMissions = 7;

    public bool isInit;

    /// <summary>One group per test; null until the groups have been read or drawn.</summary>
    public ABTestingType[]? allTestingAB;

    static bool IsOldPlayer => Record.newUserVersion < FirstVersionWithNewMissions;

    /// <param name="forceOffline">Whether the device draws the missing groups without asking the server.</param>
    public void Init(bool forceOffline)
    {
        PreInitArray();
        LoadABType(forceOffline);
        UploadCacheData();
        isInit = true;
    }

    public void PreInitArray() => allTestingAB = new ABTestingType[TestCount];

    /// <summary>Reads the saved groups, and assigns the missing ones.</summary>
    public void LoadABType(bool forceOffline) => AskABType(ParseGroups(Preferences.GetText(PLAYERPREFS_ROOT_KEY, ""), includeAbsent: true), forceOffline);

    /// <summary>Reads groups that were written by <see cref="GetContentData"/>, possibly on another device.</summary>
    public void LoadFromRawData(string rawData)
    {
        PreInitArray();
        string missing = ParseGroups(rawData, includeAbsent: false);
        if (missing != "")
            AskABType(missing, forceOffline: false);
        else
            SaveABType(isLoadFromCloud: true);
    }

    /// <summary>Reads the groups from a text. Returns the tests without a group, each followed by ";".</summary>
    /// <param name="includeAbsent">Whether tests that the text leaves out are also returned.</param>
    string ParseGroups(string text, bool includeAbsent)
    {
        string[] names = text.Replace("\"", "").Split(';');
        string missing = "";
        for (int test = 0; test < TestCount; test++)
        {
            string name = names.ElementAtOrDefault(test) ?? "";
            if (name == "" && !includeAbsent)
                continue;
            allTestingAB![test] = test == NewMissionsTest && IsOldPlayer ? ABTestingType.B : GetTypeFromString(name);
            if (allTestingAB[test] == ABTestingType.NONE)
                missing += $"{SavedText.Format(test)};";
        }
        return missing;
    }

    /// <summary>Returns the name of each test's group, each followed by ";".</summary>
    public string GetContentData() => string.Concat(Enumerable.Range(0, TestCount).Select(test => GetGroupName(test) + ";"));

    string GetGroupName(int test) => (allTestingAB?[test] ?? ABTestingType.NONE).ToString();

    public string GetPromotePackABType() => GetGroupName((int)ABTestingFunction.PROMOTE_PACK);

    /// <summary>Always empty, because this test has ended.</summary>
    public string GetNRUBalanceABType() => "";

    public string GetNRUNewMissionBalanceABType() => GetGroupName(NewMissionsTest);

    public ABTestingType GetTypeFromString(string? type) => type?.Trim('"') switch
    {
        "A" => ABTestingType.A,
        "B" => ABTestingType.B,
        _ => ABTestingType.NONE,
    };
}
