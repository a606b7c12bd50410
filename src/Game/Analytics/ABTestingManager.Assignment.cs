using Morvane.Engine;

namespace QProject;

// Assigns players to groups, and reports the groups.
public sealed partial class ABTestingManager
{
    /// <summary>Key of the groups that were assigned offline and are not reported yet.</summary>
    const string PLAYERPREFS_ROOT_TMP_KEY = "ABTypeLocal";
    const string Campaign = "MisionTest_201705_Round01";
    const int FirstAnswer = 2, PercentOfNewMissions = 10;

    static bool IsOffline => !QSystem.HasInternetStatus() || !Game.isNetworkAvailable;

    /// <param name="missingType">Numbers of the tests, each followed by ";".</param>
    public void AskABType(string missingType, bool forceOffline)
    {
        if (missingType == "")
            return;
        if (forceOffline || IsOffline)
        {
            DoRandomTypeLocal(missingType);
            SaveABType(isLoadFromCloud: false);
            return;
        }
        var request = new FBEncode();
        request.addString(QXKeys.QX_PROTOCOL_KEY_AB_TYPE, missingType);
        HttpClient.instance.SendCmd(QXCmd.QX_CMD_ASK_AB_TYPE, request.toByteArray(), (code, answer) =>
        {
            var message = new FBDecode();
            if (code == HttpClient.Success && message.decode(answer))
                TakeAnswer(missingType, message);
            else
                DoRandomTypeLocal(missingType);
            SaveABType(isLoadFromCloud: false);
        });
    }

    /// <summary>Reads the groups, which are in the order of the request. Missing ones are drawn.</summary>
    void TakeAnswer(string missingType, FBDecode answer)
    {
        int key = FirstAnswer;
        foreach (int test in Numbers(missingType))
        {
            var type = test == NewMissions && IsOldPlayer ? ABTestingType.B : GetTypeFromString(answer.getString(key, null));
            allTestingAB![test] = type != ABTestingType.NONE ? type : GetTypeRandom(ABTestingRandomType.TYPE_50_50);
            key++;
        }
    }

    static IEnumerable<int> Numbers(string list) => list.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(SavedText.Int);

    public void DoRandomTypeLocal(string missingType)
    {
        foreach (int test in Numbers(missingType))
            allTestingAB![test] = test != NewMissions ? GetTypeRandom(ABTestingRandomType.TYPE_50_50)
                : IsOldPlayer ? ABTestingType.B
                : GetTypeRandom(ABTestingRandomType.TYPE_10_90);
    }

    public ABTestingType GetTypeRandom(ABTestingRandomType type)
    {
        int draw = RandomSource.Named("ab-tests").Next(1, 101);
        bool isA = type == ABTestingRandomType.TYPE_10_90 ? draw <= PercentOfNewMissions : draw % 2 == 0;
        return isA ? ABTestingType.A : ABTestingType.B;
    }

    public void SaveABType(bool isLoadFromCloud)
    {
        string groups = GetContentData();
        Preferences.SetText(PLAYERPREFS_ROOT_KEY, groups);
        if (isLoadFromCloud)
            return;
        if (IsOffline)
            Preferences.SetText(PLAYERPREFS_ROOT_TMP_KEY, groups);
        else
            Register(groups);
    }

    /// <summary>Reports the groups that were assigned offline.</summary>
    public void UploadCacheData()
    {
        if (!Game.isNetworkAvailable || !Preferences.Has(PLAYERPREFS_ROOT_TMP_KEY))
            return;
        Register(Preferences.GetText(PLAYERPREFS_ROOT_TMP_KEY, ""));
        Preferences.Delete(PLAYERPREFS_ROOT_TMP_KEY);
    }

    static void Register(string groups)
    {
        string[] names = groups.Split(';');
        for (int test = 0; test < Tests && test < names.Length; test++)
        {
            if (names[test] == "")
                continue;
            Game.trackingManager.OrNull()?.LogFBCreateRoleABTestingPromoPack(((ABTestingFunction)test).ToString(), names[test]);
            if (test == NewMissions)
                Game.deltaDNATrackingManager.OrNull()?.RegisterABTestingType(Campaign, names[test]);
        }
    }
}
