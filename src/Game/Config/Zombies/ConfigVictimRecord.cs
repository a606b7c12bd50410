namespace QProject;

/// <summary>Somebody to protect.</summary>
public sealed class ConfigVictimRecord
{
    [Unique] public int Id;

    /// <summary>The victim's name, which its object in the scene has, too.</summary>
    public string Name;
    public int HP;
    public float Radius;
}
