namespace QProject;

// Callers outside the game rely on these names.
public static partial class DataPlayerDefault
{
    public const int Default_LevelArmor = 1;
    public const int Default_PercentDameBossByCurHP = 80;
}
