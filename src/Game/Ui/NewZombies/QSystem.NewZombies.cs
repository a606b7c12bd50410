using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Whether new kinds of zombies are being introduced before a battle.</summary>
    [Runtime] public bool isOpenIntroNewZombie;
}
