using Morvane.Engine;

namespace QProject;

/// <summary>Raised ground: zombies inside stand so high.</summary>
public sealed class MapHieghtController : Component
{
    public float heightPlus;

    protected override void OnTriggerEntered(Collider other) => other.GetComponent<ZombieHieghtController>()?.ObjEnter(heightPlus);

    protected override void OnTriggerStayed(Collider other) => other.GetComponent<ZombieHieghtController>()?.ObjStay(heightPlus);

    protected override void OnTriggerLeft(Collider other) => other.GetComponent<ZombieHieghtController>()?.ObjExit();
}
