using Morvane.Engine;

namespace QProject;

// A group of players may get tables of its own with the mini game.
public sealed partial class MonkeyEventSegment
{
    void TakeTables(AssetBundle bundle)
    {
        var tables = Tables;
        switch ((MiniEventForm)formId)
        {
            case MiniEventForm.Form1:
                tables.configEventGunTrialRewardForm1 = Read(bundle, "EventGunTrialRewardForm1", tables.configEventGunTrialRewardForm1);
                tables.configEventGunTrialItemRequiredForm1 = Read(bundle, "EventGunTrialRandForm1", tables.configEventGunTrialItemRequiredForm1);
                break;
            case MiniEventForm.Form2:
                tables.configEventGunTrialRewardForm2 = Read(bundle, "EventGunTrialRewardForm2", tables.configEventGunTrialRewardForm2);
                tables.configEventGunTrialItemRequiredForm2 = Read(bundle, "EventGunTrialRandForm2", tables.configEventGunTrialItemRequiredForm2);
                break;
            case MiniEventForm.Form3:
                tables.configForm3GachaBox = Read(bundle, "ConfigForm3GachaBox", tables.configForm3GachaBox);
                tables.configForm3GachaReward = Read(bundle, "ConfigForm3GachaReward", tables.configForm3GachaReward);
                ProcessDownloadSkinForm3IfNeeded();
                break;
            case MiniEventForm.Form4:
                tables.configCrossbowBullseyeRewardInfo = Read(bundle, "CrossbowBullseyeRewardInfo", tables.configCrossbowBullseyeRewardInfo);
                break;
        }
    }

    /// <summary>The bundle's table, or the one that holds so far when it has none that can be read.</summary>
    static TTable Read<TTable>(AssetBundle bundle, string name, TTable old) where TTable : class, IConfigDataTable, new()
    {
        TTable? table = null;
        try
        {
            ConfigLoader.LoadConfigDirect(ref table, bundle.Text(name));
        }
        catch (Exception error) when (error is FormatException or InvalidDataException or OverflowException or IndexOutOfRangeException)
        {
            Log.Error($"The table {name} of a mini game cannot be read: {error.Message}");
            return old;
        }
        return table ?? old;
    }

    /// <summary>Fetches the pictures of the skins and gloves that the crates may hold.</summary>
    public static void ProcessDownloadSkinForm3IfNeeded()
    {
        foreach (var row in Tables.configForm3GachaReward.records)
            EventStatics.FetchPictureOf(row.rewardid);
    }
}
