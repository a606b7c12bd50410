using Morvane.Engine;

namespace QProject;

public sealed partial class ZombieRagdoll
{
    public void EnableRagdoll() => LetTouch(true);

    /// <summary>Disables the colliders of the ragdoll.</summary>
    public void DisableRagdoll() => LetTouch(false);

    void LetTouch(bool touches)
    {
        foreach (var part in ragdoll.Parts)
            foreach (var collider in BoneOf(part)?.GetComponentsInChildren<Collider>(includeInactive: true) ?? [])
                collider.Enabled = touches;
    }

    /// <summary>Returns the bone of a limb by its name in the skeleton.</summary>
    public Transform? FindBone(string text) => ragdoll.Parts.FirstOrDefault(part => part.Bone == text) is { } limb ? BoneOf(limb) : null;

    Transform? BoneOf(RagdollPart part) => owner.GetComponent<Figure>()?.GetBone(part.Bone);
}
