using Morvane.Engine;

namespace QProject;

/// <summary>The trigger volume around the butcher. While the butcher runs, it kills the zombies that get in there.</summary>
public sealed class ButcherColliderTrigger : Component
{
    public ZombieBossButcher? butcher;

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.SceneObject.Tag == "Zombie" && other.GetComponent<ZombieBase>() is { } zombie)
            butcher.OrNull()?.OnEnterZombie(zombie);
    }
}
