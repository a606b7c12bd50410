namespace QProject;

public sealed class ConfigMissionARBiasHealthRecord : BiasHealthRecord;
