namespace QProject;

/// <summary>Hit points of a zombie and of its parts, and its attack.</summary>
public sealed class ZombieType
{
    [Unique] public int zombieType;
    public string name;
    public int totalHP, headHP, bodyHP, lArmHP, rArmHP, lLegHP, rLegHP;
    public int damage, attackSpeed;
}
