using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A fitting of a scene that moves to and fro, a little, all the time.</summary>
public abstract class SwayingThing : Component
{
    /// <summary>Metres a second, and how far it goes before it turns back.</summary>
    public float speed, distance;
    [Runtime] public float movedistance;

    /// <summary>In the object's own axes.</summary>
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

    /// <summary>Plays the next of some effects, which are shared by all things of a kind.</summary>
    protected static void PlayNext(SceneObject? effects, ref int next, Vector3 place, Quaternion? rotation)
    {
        if (effects == null || effects.Transform.ChildCount == 0)
            return;
        next %= effects.Transform.ChildCount;
        var effect = effects.Transform.GetChild(next++);
        effect.SceneObject.SetActive(true);
        effect.SetPose(place, rotation ?? effect.Rotation);
        effect.GetComponent<Effect>()?.Restart();
    }
}
