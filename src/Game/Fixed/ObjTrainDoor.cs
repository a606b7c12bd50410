using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The two leaves of a train's door.</summary>
public sealed class ObjTrainDoor : SwayingObject
{
    public TweenPosition TweenDoor1, TweenDoor2;

    protected override Vector3 Way => Transform.Forward;

    public void Open()
    {
        TweenDoor1.Enabled = TweenDoor2.Enabled = true;
        SceneObject.SetActive(false);
    }
}
