using Morvane.Engine;

namespace QProject;

/// <summary>Tips of the loading screen. Each run first shows all of them in order, then random ones.</summary>
public sealed class ConfigLoadingTip : GConfigDataTable<ConfigLoadingTipRecord>
{
    /// <summary>The tip of the fight at home. Tips with a weight of 0 belong to one kind of battle, and are not drawn.</summary>
    const int HomeTipId = 16;

    /// <summary>The tips that this run has shown.</summary>
    readonly HashSet<byte> view = [];

    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigLoadingTipRecord.ID));
        view.Clear();
    }

    public ConfigLoadingTipRecord? GetConfigLoadingTipByID(byte id) => FindRecordByIndex(nameof(ConfigLoadingTipRecord.ID), id);

    /// <summary>Returns the tip for the battle that is about to load. Call it once per battle.</summary>
    public ConfigLoadingTipRecord? GetRecord()
    {
        if (Game.Mode.GetLoadingTip(this) is { } modeTip)
            return modeTip;
        int roll = RandomSource.Engine.Next(0, 100), sum = 0;
        return records.Find(tip => tip.Percent > 0 && view.Add(tip.ID)) ?? records.Find(tip => (sum += tip.Percent) >= roll);
    }

    public ConfigLoadingTipRecord? GetRecordForHome() => GetConfigLoadingTipByID(HomeTipId);

    public ConfigLoadingTipRecord GetRecordForGunTrial()
    {
        int trial = Record.MissionTrialId;
        return GetRecordForGun(Tables.configGunTrainBattle.GetConfigByID(trial)?.suggestGun);
    }

    public ConfigLoadingTipRecord GetRecordForGun(int? gun) => records.Find(tip => tip.GunId == gun) ?? records[0];
}
