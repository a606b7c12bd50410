namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Cash for a zombie's shield or hat that was knocked off.</summary>
    public int shotOffShieldGold = 2, shotOffHatGold = 2;
}
