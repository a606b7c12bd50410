using Morvane.Engine;

namespace QProject;

/// <summary>Tips for players who wait: each once, then at random, but none twice running.</summary>
public sealed class ConfigLoadingTip : GConfigDataTable<ConfigLoadingTipRecord>
{
    /// <summary>The tip of the fight at home. Tips without a share belong to one kind of battle, and have no turn among the others.</summary>
    const int HomeTip = 16;

    const string SeenKey = "loadingTipsSeen";

    /// <summary>A bit for each that was shown, today or before: no evening begins with the first one again.</summary>
    static int Seen { get => Preferences.GetInt(SeenKey); set => Preferences.SetInt(SeenKey, value); }

    ConfigLoadingTipRecord? last;

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigLoadingTipRecord.ID));

    public ConfigLoadingTipRecord? GetConfigLoadingTipByID(byte ID) => FindRecordByIndex(nameof(ConfigLoadingTipRecord.ID), ID);

    /// <summary>The tip for the battle that is about to load. Call it once a battle.</summary>
    public ConfigLoadingTipRecord? GetRecord()
    {
        if (Game.Mode.Tip(this) is { } own)
            return own;
        int draw = RandomSource.Engine.Next(0, 100 - (last?.Percent ?? 0)), sum = 0;
        if (records.Find(tip => tip.Percent > 0 && (Seen & 1 << tip.ID) == 0) is { } unseen)
        {
            Seen |= 1 << unseen.ID;
            return last = unseen;
        }
        return last = records.Find(tip => tip != last && (sum += tip.Percent) > draw);
    }

    public ConfigLoadingTipRecord? GetRecordForHome() => GetConfigLoadingTipByID(HomeTip);

    public ConfigLoadingTipRecord GetRecordForGunTrial()
    {
        int trial = Record.MissionTrialId;
        return GetRecordForGun(Tables.configGunTrainBattle.GetConfigByID(trial)?.suggestGun);
    }

    public ConfigLoadingTipRecord GetRecordForGun(int? gun) => records.Find(tip => tip.GunId == gun) ?? records[0];
}
