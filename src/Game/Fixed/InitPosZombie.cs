using Morvane.Engine;

namespace QProject;

/// <summary>Places that a scene may list.</summary>
public sealed class InitPosZombie : SingletonMono<InitPosZombie>
{
    public Transform[] pos = [];
}
