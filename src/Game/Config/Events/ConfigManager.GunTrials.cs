using System.Diagnostics.CodeAnalysis;

namespace QProject;

public sealed partial class ConfigManager
{
    ConfigGunTrainMission? _configGunTrainMission;
    ConfigGunTrainMissionDetail? _configGunTrainMissionDetail;
    ConfigEventGunTrialReward? _configEventGunTrialRewardForm1;
    ConfigEventGunTrialReward? _configEventGunTrialRewardForm2;
    ConfigEventGunTrialItemRequired? _configEventGunTrialItemRequiredForm1;
    ConfigEventGunTrialItemRequired? _configEventGunTrialItemRequiredForm2;
    ConfigForm3GachaBox? _configForm3GachaBox;
    ConfigForm3GachaReward? _configForm3GachaReward;

    public ConfigGunTrainMission configGunTrainMission => Load(ref _configGunTrainMission, "Config/Quest/ConfigGunTrainMission");

    public ConfigGunTrainMissionDetail configGunTrainMissionDetail =>
        Load(ref _configGunTrainMissionDetail, "Config/Quest/ConfigGunTrainMissionDetail");

    [AllowNull]
    public ConfigEventGunTrialReward configEventGunTrialRewardForm1
    {
        get => Load(ref _configEventGunTrialRewardForm1, "Config/CroosbowMission/EventGunTrialRewardForm1");
        set => _configEventGunTrialRewardForm1 = value;
    }

    [AllowNull]
    public ConfigEventGunTrialReward configEventGunTrialRewardForm2
    {
        get => Load(ref _configEventGunTrialRewardForm2, "Config/CroosbowMission/EventGunTrialRewardForm2");
        set => _configEventGunTrialRewardForm2 = value;
    }

    [AllowNull]
    public ConfigEventGunTrialItemRequired configEventGunTrialItemRequiredForm1
    {
        get => Load(ref _configEventGunTrialItemRequiredForm1, "Config/CroosbowMission/EventGunTrialRandForm1");
        set => _configEventGunTrialItemRequiredForm1 = value;
    }

    [AllowNull]
    public ConfigEventGunTrialItemRequired configEventGunTrialItemRequiredForm2
    {
        get => Load(ref _configEventGunTrialItemRequiredForm2, "Config/CroosbowMission/EventGunTrialRandForm2");
        set => _configEventGunTrialItemRequiredForm2 = value;
    }

    [AllowNull]
    public ConfigForm3GachaBox configForm3GachaBox
    {
        get => Load(ref _configForm3GachaBox, "Config/CroosbowMission/ConfigForm3GachaBox");
        set => _configForm3GachaBox = value;
    }

    [AllowNull]
    public ConfigForm3GachaReward configForm3GachaReward
    {
        get => Load(ref _configForm3GachaReward, "Config/CroosbowMission/ConfigForm3GachaReward");
        set => _configForm3GachaReward = value;
    }
}
