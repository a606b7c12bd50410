namespace QProject;

/// <summary>Zombie health factors of the battle at home.</summary>
public sealed class ConfigMissionARBiasHealth : BiasHealthTable<ConfigMissionARBiasHealthRecord>;
