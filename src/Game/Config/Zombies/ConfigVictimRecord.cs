namespace QProject;

/// <summary>Somebody to protect.</summary>
public sealed class ConfigVictimRecord
{
    [Unique] public int Id;

    /// <summary>Also the name of the object in the scene.</summary>
    public string Name;
    public int HP;
    public float Radius;
}
