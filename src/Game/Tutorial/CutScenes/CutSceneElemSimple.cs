using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The camera goes from one mark to another, and turns on its way.</summary>
public sealed class CutSceneElemSimple : CutSceneElemBase
{
    public Transform From, To;

    /// <summary>Metres and degrees a second.</summary>
    public float MoveSpeed = 1, RotSpeed = 30;

    /// <summary>Seconds before each begins.</summary>
    public float MoveDelay, RotateDelay;

    /// <summary>Degrees that take the place of those of the second mark, where they are not 0.</summary>
    public Vector3 ForceRotate;
    public Ease Ease = Ease.SineInOut;
}
