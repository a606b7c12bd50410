namespace QProject;

/// <summary>Health of the zombies in a mission of an open-ended mode.</summary>
public abstract class BiasHealthRecord
{
    [Unique] public ushort ID;
    [Blank(0)] public int Mission;
    [Blank(0)] public byte FromWave, ToWave;

    /// <summary>Factor on their health.</summary>
    [Blank(0)] public float BiasHealth;
}
