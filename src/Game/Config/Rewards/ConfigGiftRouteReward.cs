namespace QProject;

public sealed class ConfigGiftRouteReward : GConfigDataTable<ConfigGiftRouteRewardRecord>
{
    public float sumPercent { get; private set; }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ConfigGiftRouteRewardRecord.ID));
        sumPercent = records.Sum(gift => gift.ParseData());
    }

    public ConfigGiftRouteRewardRecord? GetRadomReward() => WeightedDraw.From(records, gift => gift.percent, sumPercent);

    public ConfigGiftRouteRewardRecord? GetRadomZombieGiftReward(int percent) =>
        QSystem.random.Next(0, 100) > percent ? null : GetRadomReward();
}
