namespace QProject;

/// <summary>Zombie health factors of the endless mode.</summary>
public sealed class ConfigMissionEndlessBiasHealth : BiasHealthTable<ConfigMissionEndlessBiasHealthRecord>;
