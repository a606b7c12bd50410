namespace QProject;

/// <summary>A shot that flies on after a hit. Its kills are counted together at its end, or when the battle ends before.</summary>
interface IFlyingShot
{
    void CountKills();
}
