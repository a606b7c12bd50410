namespace QProject;

public sealed class ConfigMissionEndlessBiasHealthRecord : BiasHealthRecord;
