using Core = Jitter2.Dynamics.RigidBody;        // the simulated body; RigidBody is the component

namespace Morvane.Engine;

/// <summary>The static body of a solid collider that has no falling body of its own. It holds up falling bodies.</summary>
sealed class StaticBody(Simulation simulation, Collider collider)
{
    /// <summary>Number of steps for which a collider that has moved must stand still before it holds up bodies again.</summary>
    const int RequiredStillSteps = 10;

    Core? core;
    int shapeVersion, stillSteps = RequiredStillSteps;

    /// <summary>Updates the static body before a step if the collider has moved.</summary>
    public void Update()
    {
        if (collider.ShapeVersion != shapeVersion)
        {
            Remove();
            stillSteps = shapeVersion == 0 ? RequiredStillSteps : 0;
            shapeVersion = collider.ShapeVersion;
        }
        if (core == null && stillSteps++ >= RequiredStillSteps)
            core = simulation.AddStaticBody(collider);
    }

    public void Remove()
    {
        if (core != null)
            simulation.Remove(core);
        core = null;
    }
}
