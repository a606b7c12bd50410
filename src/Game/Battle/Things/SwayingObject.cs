using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A scene object that constantly moves to and fro a little.</summary>
public abstract class SwayingObject : Component
{
    /// <summary>Metres per second, and metres after which it turns back.</summary>
    public float speed, distance;

    /// <summary>Metres that it has moved since it last turned back.</summary>
    [Runtime] public float movedistance;

    /// <summary>Direction in local space.</summary>
    protected abstract Vector3 Way { get; }

    protected override void OnFrame()
    {
        if (speed == 0)
            return;
        float step = speed * Clock.Delta;
        Transform.Position += Transform.DirectionToWorld(Way * step);
        movedistance += step;
        if (MathF.Abs(movedistance) <= distance)
            return;
        movedistance = 0;
        speed = -speed;
    }

    /// <summary>Plays the next of several effects, which all objects of a kind share.</summary>
    protected static void PlayNext(SceneObject? effects, ref int next, Vector3 position, Quaternion? rotation)
    {
        if (effects == null || effects.Transform.ChildCount == 0)
            return;
        next %= effects.Transform.ChildCount;
        var effect = effects.Transform.GetChild(next++);
        effect.SceneObject.SetActive(true);
        effect.SetPose(position, rotation ?? effect.Rotation);
        effect.GetComponent<Effect>()?.Restart();
    }
}
