using System.Numerics;

namespace Morvane.Engine;

public sealed class TweenRotation : Tweener
{
    /// <summary>Local Euler angles in degrees. Differences above 360 result in several full turns.</summary>
    public Vector3 From, To;

    protected override void Apply(float fraction) => Transform.LocalEulerAngles = From + (To - From) * fraction;
}
