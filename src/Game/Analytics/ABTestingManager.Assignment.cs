using Morvane.Engine;

namespace QProject;

// Assigns players to groups, and reports the groups.
public sealed partial class ABTestingManager
{
    /// <summary>Key of the groups that were assigned offline and are not reported yet.</summary>
    const string PLAYERPREFS_ROOT_TMP_KEY = "ABTypeLocal";
    const string Campaign = "MisionTest_201705_Round01";

    /// <summary>Key of the first group in the server's response. The others follow it.</summary>
    const int FirstResponseKey = 2;

    /// <summary>Percentage of players in group A, if the groups are not of equal size.</summary>
    const int SmallGroupPercent = 10;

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
        HttpClient.instance.SendCmd(QXCmd.QX_CMD_ASK_AB_TYPE, request.toByteArray(), (code, response) =>
        {
            var message = new FBDecode();
            if (code == HttpClient.Success && message.decode(response))
                ApplyResponse(missingType, message);
            else
                DoRandomTypeLocal(missingType);
            SaveABType(isLoadFromCloud: false);
        });
    }

    /// <summary>Reads the groups, which are in the order of the request. Missing ones are drawn.</summary>
    void ApplyResponse(string missingType, FBDecode response)
    {
        int key = FirstResponseKey;
        foreach (int test in ParseNumbers(missingType))
        {
            var type = test == NewMissionsTest && IsOldPlayer ? ABTestingType.B : GetTypeFromString(response.getString(key, null));
            allTestingAB![test] = type != ABTestingType.NONE ? type : GetTypeRandom(ABTestingRandomType.TYPE_50_50);
            key++;
        }
    }

    static IEnumerable<int> ParseNumbers(string list) => list.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(SavedText.ParseInt);

    public void DoRandomTypeLocal(string missingType)
    {
        foreach (int test in ParseNumbers(missingType))
            allTestingAB![test] = test != NewMissionsTest ? GetTypeRandom(ABTestingRandomType.TYPE_50_50)
                : IsOldPlayer ? ABTestingType.B
                : GetTypeRandom(ABTestingRandomType.TYPE_10_90);
    }

    public ABTestingType GetTypeRandom(ABTestingRandomType type)
    {
        int roll = RandomSource.Named("ab-tests").Next(1, 101);
        bool isInGroupA = type == ABTestingRandomType.TYPE_10_90 ? roll <= SmallGroupPercent : roll % 2 == 0;
        return isInGroupA ? ABTestingType.A : ABTestingType.B;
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
        for (int test = 0; test < TestCount && test < names.Length; test++)
        {
            if (names[test] == "")
                continue;
            Game.trackingManager.OrNull()?.LogFBCreateRoleABTestingPromoPack(((ABTestingFunction)test).ToString(), names[test]);
            if (test == NewMissionsTest)
                Game.deltaDNATrackingManager.OrNull()?.RegisterABTestingType(Campaign, names[test]);
        }
    }
}
