using System.Numerics;

namespace Morvane.Engine;

public sealed class TweenPosition : Tweener
{
    /// <summary>Local positions.</summary>
    public Vector3 From, To;

    protected override void Apply(float fraction) => Transform.LocalPosition = From + (To - From) * fraction;
}
