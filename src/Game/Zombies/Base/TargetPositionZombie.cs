using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The point on the ground under the player that zombies walk to.</summary>
public sealed class TargetPositionZombie : SingletonMono<TargetPositionZombie>
{
    /// <summary>Metres within which a zombie has reached the player.</summary>
    public float radius = 1.5f;

    [Runtime] public Vector3 position;

    public Transform getTarget() => Transform;

    public Vector3 GetPos() => position;

    public void SetPos(Vector3 pos) => position = pos;

    protected override void OnFirstFrame() => Follow();

    protected override void OnFrame() => Follow();

    void Follow()
    {
        if (Game.player.OrNull() is not { } player)
            return;
        position = player.Transform.Position with { Y = 0 };
        if (!Game.IsChinaTownMap())                 // in that scene the target stays where the street can be left
            Transform.Position = position;
    }
}
