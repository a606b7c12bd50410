using Morvane.Engine;

namespace QProject;

/// <summary>Raised ground. Zombies inside stand at this height.</summary>
public sealed class MapHieghtController : Component
{
    public float heightPlus;

    protected override void OnTriggerEntered(Collider other) => other.GetComponent<ZombieHieghtController>()?.ObjEnter(heightPlus);

    protected override void OnTriggerStayed(Collider other) => other.GetComponent<ZombieHieghtController>()?.ObjStay(heightPlus);

    protected override void OnTriggerLeft(Collider other) => other.GetComponent<ZombieHieghtController>()?.ObjExit();
}
