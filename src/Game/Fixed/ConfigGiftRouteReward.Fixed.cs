namespace QProject;

public sealed partial class ConfigGiftRouteReward
{
    public ConfigGiftRouteRewardRecord? GetRadomZombieGiftReward(int percent) =>
        QSystem.random.Next(0, 100) > percent ? null : GetRadomReward();
}
