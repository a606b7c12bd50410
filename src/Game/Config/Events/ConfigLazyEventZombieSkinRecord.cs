namespace QProject;

/// <summary>The look of a kind of zombie during an event.</summary>
public sealed class ConfigLazyEventZombieSkinRecord
{
    [Unique] public ushort ZombieId;
    public string SkinName;
}
