using Morvane.Engine;

namespace QProject;

/// <summary>The player's group in each A/B test. No server hands the groups out: the device draws them, once for each player.</summary>
public sealed partial class ABTestingManager
{
    public enum ABTestingType { NONE = 0, EDITOR = 1, A = 2, B = 3 }

    public enum ABTestingFunction { PROMOTE_PACK = 0, NRU_BALANCE_V1 = 1, NRU_BALANCE_NEW_MISSION = 2, ALL = 3 }

    const string PLAYERPREFS_ROOT_KEY = "ABTestingTypes";
    const int Tests = (int)ABTestingFunction.ALL;
    /// <summary>Who began before this version stays with the missions as they are.</summary>
    const int FirstVersionWithNewMissions = 7;
    const int PercentOfNewMissions = 10;

    public bool isInit;

    /// <summary>One group a test; absent until the groups have been read or drawn.</summary>
    public ABTestingType[]? allTestingAB;

    /// <summary>Takes the groups as they were saved, and draws and saves those that are missing.</summary>
    public void Init()
    {
        LoadFromRawData(Preferences.GetText(PLAYERPREFS_ROOT_KEY, ""));
        for (int test = 0; test < Tests; test++)
            if (allTestingAB![test] == ABTestingType.NONE)
                allTestingAB[test] = Draw((ABTestingFunction)test);
        Preferences.SetText(PLAYERPREFS_ROOT_KEY, GetContentData());
        isInit = true;
    }

    static ABTestingType Draw(ABTestingFunction test)
    {
        int draw = RandomSource.Named("ab-tests").Next(1, 101);
        bool isA = test != ABTestingFunction.NRU_BALANCE_NEW_MISSION
            ? draw % 2 == 0
            : draw <= PercentOfNewMissions && QSystem.instance.userData.newUserVersion >= FirstVersionWithNewMissions;
        return isA ? ABTestingType.A : ABTestingType.B;
    }

    /// <summary>The name of each test's group, followed by ";".</summary>
    public string GetContentData()
    {
        string text = "";
        for (int test = 0; test < Tests; test++)
            text += $"{allTestingAB?[test] ?? ABTestingType.NONE};";
        return text;
    }

    /// <summary>Takes over groups that were written by <see cref="GetContentData"/>.</summary>
    public void LoadFromRawData(string rawData)
    {
        allTestingAB = new ABTestingType[Tests];
        string[] names = rawData.Replace("\"", "").Split(';');
        for (int test = 0; test < Tests && test < names.Length; test++)
            allTestingAB[test] = GetTypeFromString(names[test]);
    }

    public ABTestingType GetTypeFromString(string? type) => type?.Trim('"') switch
    {
        "A" => ABTestingType.A,
        "B" => ABTestingType.B,
        _ => ABTestingType.NONE,
    };
}
