namespace QProject;

public sealed class ConfigMissionEndlessBiasHealth : BiasHealthTable<ConfigMissionEndlessBiasHealthRecord>;
