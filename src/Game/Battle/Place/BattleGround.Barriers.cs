using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Barriers that zombies have to break. Doors and panes are parts of the scene's own model.
public sealed partial class BattleGround
{
    /// <summary>Seconds of a shake in one direction.</summary>
    const float ShakeSeconds = 0.08f;

    const float OpenSeconds = 0.7f;

    /// <summary>How far a hit shakes a door in degrees, and a grating in metres.</summary>
    const float DoorShakeDegrees = 2.5f, GratingShakeDistance = 0.04f;

    /// <summary>Metres from a pane to where zombies stand after they have come through it.</summary>
    const float StepInDistance = 1.4f;

    /// <summary>
    /// Creates an object at the marker, and makes the part of the scene's model that the marker names its
    /// child. Returns null if there is no such part.
    /// </summary>
    SceneObject? CreateFrame(BattlePlace place, YamlBlock marker)
    {
        if (place.Transform.Find(marker.Text("node")) is not { } modelPart)
            return null;
        var frame = CreateObject(marker.Text("node"), marker);
        frame.Layer = (int)QLayer.Fence;
        frame.Transform.Position = frame.Transform.ToWorld(marker.Vector("hinge"));
        modelPart.SetParent(frame.Transform);
        return frame;
    }

    void CreateBarrier(BattlePlace place, YamlBlock marker)
    {
        if (CreateFrame(place, marker) is not { } frame)
            return;
        // With a rigid body it is ignored by path finding, which therefore treats the passage as free.
        frame.AddComponent<RigidBody>().IsKinematic = true;
        float[] size = marker.Numbers("size");
        var box = frame.AddComponent<BoxCollider>();
        (box.Size, box.Center) = (new Vector3(size[0], size[1], size[2]), Vector3.UnitY * size[1] / 2 - marker.Vector("hinge"));
        // Walking zombies only react to triggers, not to solid colliders.
        var trigger = frame.AddComponent<BoxCollider>();
        (trigger.Size, trigger.Center, trigger.IsTrigger) = (box.Size, box.Center, true);
        var forcePoint = new SceneObject("Push", frame.Transform).Transform;
        forcePoint.LocalPosition = new Vector3(0, size[1] * 0.8f, 0);
        var open = marker.Vector("open");
        ObstacleBase obstacle = marker.Text("kind") switch
        {
            "door" => CreateDoor(frame, forcePoint, open),
            "fence" => CreateFence(frame, forcePoint),
            "prison_door" => CreateGrating(frame, open),
            "scroll_door" => CreateRollerDoor(frame, open),
            var kind => throw new InvalidDataException($"There are no barriers of the kind {kind}"),
        };
        obstacle.HP = (int)marker.Number("hp", 100);
    }

    static T AddShakeTween<T>(SceneObject frame) where T : Tweener, new()
    {
        var shake = frame.AddComponent<T>();
        (shake.Duration, shake.Style, shake.Enabled) = (ShakeSeconds, PlayStyle.PingPong, false);
        return shake;
    }

    /// <summary>Adds a component, and sets it up before its OnCreated is called.</summary>
    static T AddConfigured<T>(SceneObject frame, Action<T> setUp) where T : Component, new()
    {
        bool wasActive = frame.ActiveSelf;
        frame.SetActive(false);
        var added = frame.AddComponent<T>();
        setUp(added);
        frame.SetActive(wasActive);
        return added;
    }

    static ObstacleDoor CreateDoor(SceneObject frame, Transform forcePoint, Vector3 open) => AddConfigured<ObstacleDoor>(frame, door =>
        (door.shakeeffect, door.ForcePoint, door.ShakeDir, door.OpenRot, door.TimeOpen) =
            (AddShakeTween<TweenRotation>(frame), forcePoint, Vector3.UnitY * DoorShakeDegrees, frame.Transform.LocalEulerAngles + open, OpenSeconds));

    static ObstacleFence CreateFence(SceneObject frame, Transform forcePoint)
    {
        Show("Props/fence_planks", new SceneObject("Planks", frame.Transform));
        return AddConfigured<ObstacleFence>(frame, fence => (fence.shakeeffect, fence.ForcePoint) = (AddShakeTween<TweenRotation>(frame), forcePoint));
    }

    static ObstaclePrisonDoor CreateGrating(SceneObject frame, Vector3 open) => AddConfigured<ObstaclePrisonDoor>(frame, grating =>
        (grating.shakeeffect, grating.moveDir, grating.moveTarget, grating.TimeOpen) =
            (AddShakeTween<TweenPosition>(frame), frame.Transform.DirectionToWorld(Vector3.Normalize(open)) * GratingShakeDistance,
                frame.Transform.LocalPosition + frame.Transform.DirectionToWorld(open), OpenSeconds));

    static ObstacleScrollDoor CreateRollerDoor(SceneObject frame, Vector3 open) => AddConfigured<ObstacleScrollDoor>(frame, door =>
    {
        door.shakeeffect = AddShakeTween<TweenRotation>(frame);
        door.scrollup = frame.AddComponent<TweenPosition>();
        (door.scrollup.From, door.scrollup.To) = (frame.Transform.LocalPosition, frame.Transform.LocalPosition + frame.Transform.DirectionToWorld(open));
        door.scrollup.Duration = OpenSeconds;
    });

    /// <summary>Adds a pane that breaks as soon as a zombie arrives behind it.</summary>
    void CreateBreakable(BattlePlace place, YamlBlock marker)
    {
        if (CreateFrame(place, marker) is not { } frame)
            return;
        frame.Tag = ObjWindow.WindowTag;
        float[] size = marker.Numbers("size");
        var box = frame.AddComponent<BoxCollider>();
        // The marker is above the ground. Twice its height lets the trigger reach down to it.
        (box.Size, box.Center) = (new Vector3(size[0], 2 * marker.Vector("position").Y, StepInDistance), Vector3.UnitZ * StepInDistance / 2);
        box.IsTrigger = true;
        var pane = frame.Transform.GetChild(0).SceneObject;
        string kind = marker.Text("kind");
        if (kind == "tube")
            AddConfigured<ObjTube>(frame, tube => (tube.Obj, tube.EffectRoot, tube.PoisonWaterEffect) = (pane, splinters, spills));
        else
            AddConfigured<ObjWindow>(frame, window => (window.Obj, window.EffectRoot, window.BreakSound) =
                kind == "boards" ? (pane, boards, EffectID.DoorKick) : (pane, splinters, EffectID.WindowBroken));
    }
}
