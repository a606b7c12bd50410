using Morvane.Engine;

namespace QProject;

/// <summary>Positions that a scene can define.</summary>
public sealed class InitPosZombie : SingletonMono<InitPosZombie>
{
    public Transform[] pos = [];
}
