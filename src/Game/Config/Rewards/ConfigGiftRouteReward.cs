namespace QProject;

public sealed partial class ConfigGiftRouteReward : GConfigDataTable<ConfigGiftRouteRewardRecord>
{
    public float sumPercent { get; private set; }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ConfigGiftRouteRewardRecord.ID));
        sumPercent = records.Sum(gift => gift.ParseData());
    }

    public ConfigGiftRouteRewardRecord? GetRadomReward() => WeightedRandom.From(records, gift => gift.percent, sumPercent);
}
