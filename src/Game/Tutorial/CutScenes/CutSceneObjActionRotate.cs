using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A door or gate turns.</summary>
public sealed class CutSceneObjActionRotate : CutSceneObjAction
{
    /// <summary>Local Euler angles in degrees.</summary>
    public Vector3 from, to;
    public float duration = 1;
    public PlayStyle style;

    TweenRotation? rotate;
    Quaternion? original;

    protected override void Act()
    {
        original = Obj.Transform.LocalRotation;
        if (from == to)
        {
            Obj.Transform.LocalEulerAngles = from;
            return;
        }
        rotate = Obj.GetOrAddComponent<TweenRotation>();
        (rotate.From, rotate.To, rotate.Duration, rotate.Style) = (from, to, duration, style);
        rotate.ResetToBeginning();
        rotate.PlayForward();
    }

    public override void Done()
    {
        rotate?.Enabled = false;
        if (isStoreOriginal && original is { } before)
            Obj.Transform.LocalRotation = before;
    }
}
