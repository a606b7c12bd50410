namespace QProject;

public sealed partial class ConfigManager
{
    ConfigChallengeMode? _configChallengeMode;
    ConfigChallengeMission? _configChallengeMission;

    public ConfigChallengeMode configChallengeMode => Load(ref _configChallengeMode, "Config/Map/ConfigChallengeMode");

    public ConfigChallengeMission configChallengeMission =>
        Load(ref _configChallengeMission, "Config/Map/ConfigChallengeMission");
}
