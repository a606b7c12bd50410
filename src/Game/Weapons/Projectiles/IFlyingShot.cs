namespace QProject;

/// <summary>A shot that flies on after a hit. Its kills are counted together when it ends, or when the battle does.</summary>
interface IFlyingShot
{
    void CountKills();
}
