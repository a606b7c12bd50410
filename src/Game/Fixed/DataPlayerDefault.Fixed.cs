namespace QProject;

public static partial class DataPlayerDefault
{
    public const int Default_LevelArmor = 1;
    public const int Default_PercentDameBossByCurHP = 80;
}
