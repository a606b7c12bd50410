using System.Diagnostics.CodeAnalysis;

namespace QProject;

public sealed partial class ConfigManager
{
    ConfigBattle? _configBattle;
    ConfigBattle? _configBattleCaseB;
    ConfigBattle? _configBattleSniper;
    ConfigBattle? _configBattleChallengeMode;
    ConfigGunTrainBattle? _configGunTrainBattle;
    ConfigBattle? _configBattleCrossbowTrialTarget;
    ConfigBattle? _configBattleCrossbowTrialZombie;
    ConfigBattle? _configBattleCrossbowTrialBullseye;

    /// <summary>The campaign.</summary>
    public ConfigBattle configBattle => Load(ref _configBattle, "Config/Map/ConfigBattleUpBurningTown");

    public ConfigBattle configBattleSniper => Load(ref _configBattleSniper, "Config/Map/ConfigBattleSniper");

    public ConfigBattle configBattleChallengeMode =>
        Load(ref _configBattleChallengeMode, "Config/Map/ConfigBattleChallengeMode");

    public ConfigGunTrainBattle configGunTrainBattle => Load(ref _configGunTrainBattle, "Config/Map/ConfigBattleGunTrial");

    [AllowNull]
    public ConfigBattle configBattleCrossbowTrialTarget
    {
        get => Load(ref _configBattleCrossbowTrialTarget, "Config/CroosbowMission/ConfigBattleCrossbowTrialTarget");
        set => _configBattleCrossbowTrialTarget = value;
    }

    [AllowNull]
    public ConfigBattle configBattleCrossbowTrialZombie
    {
        get => Load(ref _configBattleCrossbowTrialZombie, "Config/CroosbowMission/ConfigBattleCrossbowTrialZombie");
        set => _configBattleCrossbowTrialZombie = value;
    }

    [AllowNull]
    public ConfigBattle configBattleCrossbowTrialBullseye
    {
        get => Load(ref _configBattleCrossbowTrialBullseye, "Config/CroosbowMission/ConfigBattleCrossbowTrialBullseye");
        set => _configBattleCrossbowTrialBullseye = value;
    }
}
