using Morvane.Engine;

namespace QProject;

/// <summary>The player's group in each A/B test, which is assigned once: by the server, or by the device where none answers.</summary>
public sealed partial class ABTestingManager
{
    public enum ABTestingType { NONE = 0, EDITOR = 1, A = 2, B = 3 }

    public enum ABTestingFunction { PROMOTE_PACK = 0, NRU_BALANCE_V1 = 1, NRU_BALANCE_NEW_MISSION = 2, ALL = 3 }

    public enum ABTestingRandomType { TYPE_50_50 = 0, TYPE_10_90 = 1 }

    const string PLAYERPREFS_ROOT_KEY = "ABTestingTypes";
    const int Tests = (int)ABTestingFunction.ALL, NewMissions = (int)ABTestingFunction.NRU_BALANCE_NEW_MISSION;
    /// <summary>The lowest balance version whose players may get other missions.</summary>
    const int FirstVersionWithNewMissions = 7;

    public bool isInit;

    /// <summary>One group a test; absent until the groups have been read or drawn.</summary>
    public ABTestingType[]? allTestingAB;

    static bool IsOldPlayer => Record.newUserVersion < FirstVersionWithNewMissions;

    /// <param name="forceOffline">The device draws what is missing, without asking the server.</param>
    public void Init(bool forceOffline)
    {
        PreInitArray();
        LoadABType(forceOffline);
        UploadCacheData();
        isInit = true;
    }

    public void PreInitArray() => allTestingAB = new ABTestingType[Tests];

    /// <summary>Takes the groups as they were saved and has those assigned that are missing.</summary>
    public void LoadABType(bool forceOffline) => AskABType(Take(Preferences.GetText(PLAYERPREFS_ROOT_KEY, ""), isWhole: true), forceOffline);

    /// <summary>Takes over groups that were written by <see cref="GetContentData"/>, on another device perhaps.</summary>
    public void LoadFromRawData(string rawData)
    {
        PreInitArray();
        string missing = Take(rawData, isWhole: false);
        if (missing != "")
            AskABType(missing, forceOffline: false);
        else
            SaveABType(isLoadFromCloud: true);
    }

    /// <summary>Reads the groups of a text; answers the tests that have none, each with a ";" behind it.</summary>
    /// <param name="isWhole">A test that the text leaves out has none either; else nobody asks for it.</param>
    string Take(string text, bool isWhole)
    {
        string[] names = text.Replace("\"", "").Split(';');
        string missing = "";
        for (int test = 0; test < Tests; test++)
        {
            string name = names.ElementAtOrDefault(test) ?? "";
            if (name == "" && !isWhole)
                continue;
            allTestingAB![test] = test == NewMissions && IsOldPlayer ? ABTestingType.B : GetTypeFromString(name);
            if (allTestingAB[test] == ABTestingType.NONE)
                missing += $"{SavedText.Of(test)};";
        }
        return missing;
    }

    /// <summary>The name of each test's group, followed by ";".</summary>
    public string GetContentData() => string.Concat(Enumerable.Range(0, Tests).Select(test => NameOf(test) + ";"));

    string NameOf(int test) => (allTestingAB?[test] ?? ABTestingType.NONE).ToString();

    public string GetPromotePackABType() => NameOf((int)ABTestingFunction.PROMOTE_PACK);

    /// <summary>This test is over: reports no longer name its groups.</summary>
    public string GetNRUBalanceABType() => "";

    public string GetNRUNewMissionBalanceABType() => NameOf(NewMissions);

    public ABTestingType GetTypeFromString(string? type) => type?.Trim('"') switch
    {
        "A" => ABTestingType.A,
        "B" => ABTestingType.B,
        _ => ABTestingType.NONE,
    };
}
