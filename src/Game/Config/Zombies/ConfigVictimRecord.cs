namespace QProject;

/// <summary>A person whom the player has to protect.</summary>
public sealed class ConfigVictimRecord
{
    [Unique] public int Id;

    /// <summary>Name of the victim, and of its object in the scene.</summary>
    public string Name;
    public int HP;
    public float Radius;
}
