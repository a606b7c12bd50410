using Core = Jitter2.Dynamics.RigidBody;

namespace Morvane.Engine;

/// <summary>What falling bodies meet of a solid collider that has no falling body of its own.</summary>
sealed class Footing(Simulation simulation, Collider collider)
{
    /// <summary>Who has moved holds nothing up until it has stood still for so many steps.</summary>
    const int StepsToStand = 10;

    Core? core;
    int placed, still = StepsToStand;

    /// <summary>Brings the footing in line with the collider before a step.</summary>
    public void Renew()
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
