using System.Numerics;

namespace Morvane.Engine;

public sealed class TweenScale : Tweener
{
    public Vector3 From = Vector3.One, To = Vector3.One;

    protected override void Apply(float fraction) => Transform.LocalScale = From + (To - From) * fraction;
}
