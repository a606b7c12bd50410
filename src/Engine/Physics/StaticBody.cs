using Core = Jitter2.Dynamics.RigidBody;

namespace Morvane.Engine;

/// <summary>The static body of a solid collider that has no falling body of its own. It holds up falling bodies.</summary>
sealed class StaticBody(Simulation simulation, Collider collider)
{
    /// <summary>Number of steps for which a collider that has moved must stand still before it holds up bodies again.</summary>
    const int StepsToStand = 10;

    Core? core;
    int placed, still = StepsToStand;

    /// <summary>Updates the static body before a step if the collider has moved.</summary>
    public void Update()
    {
        if (collider.Placed != placed)
        {
            Drop();
            still = placed == 0 ? StepsToStand : 0;
            placed = collider.Placed;
        }
        if (core == null && still++ >= StepsToStand)
            core = simulation.Stand(collider);
    }

    public void Drop()
    {
        if (core != null)
            simulation.Remove(core);
        core = null;
    }
}
