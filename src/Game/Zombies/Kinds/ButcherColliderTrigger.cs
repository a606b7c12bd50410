using Morvane.Engine;

namespace QProject;

/// <summary>Around the butcher: whoever gets in there while he runs is run over.</summary>
public sealed class ButcherColliderTrigger : Component
{
    public ZombieBossButcher? butcher;

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.SceneObject.Tag == "Zombie" && other.GetComponent<ZombieBase>() is { } zombie)
            butcher.OrNull()?.OnEnterZombie(zombie);
    }
}
