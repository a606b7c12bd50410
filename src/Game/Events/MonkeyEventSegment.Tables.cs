using Morvane.Engine;

namespace QProject;

// Loads the tables that a group of players may have for a mini game.
public sealed partial class MonkeyEventSegment
{
    void ApplyTables(AssetBundle bundle)
    {
        switch ((MiniEventForm)formId)
        {
            case MiniEventForm.Form1:
                Tables.configEventGunTrialRewardForm1 = Read(bundle, "EventGunTrialRewardForm1", Tables.configEventGunTrialRewardForm1);
                Tables.configEventGunTrialItemRequiredForm1 = Read(bundle, "EventGunTrialRandForm1", Tables.configEventGunTrialItemRequiredForm1);
                break;
            case MiniEventForm.Form2:
                Tables.configEventGunTrialRewardForm2 = Read(bundle, "EventGunTrialRewardForm2", Tables.configEventGunTrialRewardForm2);
                Tables.configEventGunTrialItemRequiredForm2 = Read(bundle, "EventGunTrialRandForm2", Tables.configEventGunTrialItemRequiredForm2);
                break;
            case MiniEventForm.Form3:
                Tables.configForm3GachaBox = Read(bundle, "ConfigForm3GachaBox", Tables.configForm3GachaBox);
                Tables.configForm3GachaReward = Read(bundle, "ConfigForm3GachaReward", Tables.configForm3GachaReward);
                ProcessDownloadSkinForm3IfNeeded();
                break;
            case MiniEventForm.Form4:
                Tables.configCrossbowBullseyeRewardInfo = Read(bundle, "CrossbowBullseyeRewardInfo", Tables.configCrossbowBullseyeRewardInfo);
                break;
        }
    }

    /// <summary>Returns the bundle's table, or the current one if the bundle has none that is valid.</summary>
    static TTable Read<TTable>(AssetBundle bundle, string name, TTable current) where TTable : class, IConfigDataTable, new()
    {
        TTable? table = null;
        try
        {
            ConfigLoader.LoadConfigDirect(ref table, bundle.Text(name));
        }
        catch (Exception error) when (error is FormatException or InvalidDataException or OverflowException or IndexOutOfRangeException)
        {
            Log.Error($"The table {name} of a mini game cannot be read: {error.Message}");
            return current;
        }
        return table ?? current;
    }

    /// <summary>Downloads the pictures of the skins and gloves that the crates may contain.</summary>
    public static void ProcessDownloadSkinForm3IfNeeded()
    {
        foreach (var row in Tables.configForm3GachaReward.records)
            EventStatics.FetchRewardImage(row.rewardid);
    }
}
