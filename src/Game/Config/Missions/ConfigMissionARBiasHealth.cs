namespace QProject;

public sealed class ConfigMissionARBiasHealth : BiasHealthTable<ConfigMissionARBiasHealthRecord>;
