using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A severed body part. It tumbles, lies for a while, then fades.</summary>
public sealed class DropPart : Component
{
    const float LifetimeSeconds = 6, FadeSeconds = 0.6f;

    /// <summary>Radius of the capsule collider, in metres.</summary>
    const float ColliderRadius = 0.07f;

    /// <summary>Drag: the fraction of its speed that it loses per second.</summary>
    const float AirDrag = 0.6f;

    /// <summary>Maximum spin, in radians per second.</summary>
    const float MaxSpin = 9;

    /// <summary>Copies the pose of the body, and adds a capsule collider from one end of the part to the other.</summary>
    public void MapToParentBones(SceneObject parent, Zombie5Part piece)
    {
        if (parent.GetComponent<Figure>() is not { } body || GetComponent<Figure>() is not { } figure)
            return;
        figure.CopyPose(body);
        var (from, to) = piece switch
        {
            Zombie5Part.Head => ("Head", "HeadNub"),
            Zombie5Part.HandL => ("L UpperArm", "L Hand"),
            Zombie5Part.HandR => ("R UpperArm", "R Hand"),
            Zombie5Part.LegL => ("L Thigh", "L Foot"),
            _ => ("R Thigh", "R Foot"),
        };
        var (start, end) = (figure.GetBone("Bip001 " + from)!.Position, figure.GetBone("Bip001 " + to)!.Position);
        var colliderObject = new SceneObject("Shape", Transform) { Layer = SceneObject.Layer };
        colliderObject.Transform.SetPose((start + end) / 2, Angles.LookRotation(end - start));
        var capsule = colliderObject.AddComponent<CapsuleCollider>();
        (capsule.Axis, capsule.Radius, capsule.Height) = (Axis.Z, ColliderRadius, Vector3.Distance(start, end) + 2 * ColliderRadius);
    }

    /// <summary>Throws the part. It is removed after a while.</summary>
    public void Fly(Vector3 velocity)
    {
        var body = SceneObject.GetOrAddComponent<RigidBody>();
        (body.Drag, body.Velocity) = (AirDrag, velocity);
        var random = RandomSource.Engine;
        body.AngularVelocity = new Vector3(random.Range(-MaxSpin, MaxSpin), random.Range(-MaxSpin, MaxSpin), random.Range(-MaxSpin, MaxSpin));
        SceneObject.Destroy(after: LifetimeSeconds);
        StartRoutine(FadeAfter(SceneObject, LifetimeSeconds));
    }

    /// <summary>Fades a severed part out, so that it is gone after this many seconds.</summary>
    internal static IEnumerator<Wait> FadeAfter(SceneObject piece, float seconds)
    {
        yield return Wait.Seconds(seconds - FadeSeconds);
        if (piece.GetComponentInChildren<Figure>() is not { } figure)
            yield break;
        for (; figure.DissolveFraction < 1; figure.DissolveFraction += Clock.Delta / FadeSeconds)
            yield return Wait.Frame;
    }
}
