using Morvane.Engine;

namespace QProject;

/// <summary>Tips for players who wait: each once, then at random.</summary>
public sealed class ConfigLoadingTip : GConfigDataTable<ConfigLoadingTipRecord>
{
    /// <summary>The tip of the fight at home; it has no turn among the others.</summary>
    const int HomeTip = 16;

    readonly List<byte> view = [];

    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigLoadingTipRecord.ID));
        view.Clear();
    }

    public ConfigLoadingTipRecord? GetConfigLoadingTipByID(byte ID) => FindRecordByIndex(nameof(ConfigLoadingTipRecord.ID), ID);

    /// <summary>The tip for the battle that is about to load. Call it once a battle.</summary>
    public ConfigLoadingTipRecord? GetRecord()
    {
        if (QSystem.instance.Mode.Tip(this) is { } own)
            return own;
        int draw = RandomSource.Engine.Next(0, 100);
        if (records.Find(tip => tip.ID != HomeTip && !view.Contains(tip.ID)) is { } unseen)
        {
            view.Add(unseen.ID);
            return unseen;
        }
        int sum = 0;
        return records.Find(tip => (sum += tip.Percent) >= draw);
    }

    public ConfigLoadingTipRecord? GetRecordForHome() => GetConfigLoadingTipByID(HomeTip);

    public ConfigLoadingTipRecord GetRecordForGunTrial()
    {
        int trial = QSystem.instance.userData.MissionTrialId;
        int? gun = ConfigManager.instance.configGunTrainBattle.GetConfigByID(trial)?.suggestGun;
        return records.Find(tip => tip.GunId == gun) ?? records[0];
    }
}
