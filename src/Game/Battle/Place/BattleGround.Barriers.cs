using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Barriers that zombies have to break. Doors and panes are parts of the scene's own model.</summary>
public sealed partial class BattleGround
{
    /// <summary>Seconds of a shake in one direction.</summary>
    const float ShakeSeconds = 0.08f;

    const float OpenSeconds = 0.7f, DoorShake = 2.5f, GratingShake = 0.04f;

    /// <summary>Metres from a pane to where zombies stand after they have come through it.</summary>
    const float StepIn = 1.4f;

    /// <summary>
    /// Creates an object at the marker, and makes the part of the scene's model that the marker names its
    /// child. Returns null if there is no such part.
    /// </summary>
    SceneObject? Frame(BattlePlace place, Markers mark)
    {
        if (place.Transform.Find(mark.Text("node")) is not { } piece)
            return null;
        var frame = Make(mark.Text("node"), mark);
        frame.Layer = (int)QLayer.Fence;
        frame.Transform.Position = frame.Transform.ToWorld(mark.Vector("hinge"));
        piece.SetParent(frame.Transform);
        return frame;
    }

    void MakeBarrier(BattlePlace place, Markers mark)
    {
        if (Frame(place, mark) is not { } frame)
            return;
        // With a rigid body it is ignored by path finding, which therefore treats the passage as free.
        frame.AddComponent<RigidBody>().IsKinematic = true;
        float[] size = mark.Numbers("size");
        var box = frame.AddComponent<BoxCollider>();
        (box.Size, box.Center) = (new Vector3(size[0], size[1], size[2]), Vector3.UnitY * size[1] / 2 - mark.Vector("hinge"));
        // Walking zombies only react to triggers, not to solid colliders.
        var noticed = frame.AddComponent<BoxCollider>();
        (noticed.Size, noticed.Center, noticed.IsTrigger) = (box.Size, box.Center, true);
        var push = new SceneObject("Push", frame.Transform).Transform;
        push.LocalPosition = new Vector3(0, size[1] * 0.8f, 0);
        var open = mark.Vector("open");
        ObstacleBase obstacle = mark.Text("kind") switch
        {
            "door" => MakeDoor(frame, push, open),
            "fence" => MakeFence(frame, push),
            "prison_door" => MakeGrating(frame, open),
            "scroll_door" => MakeRollerDoor(frame, open),
            var kind => throw new InvalidDataException($"There are no barriers of the kind {kind}"),
        };
        obstacle.HP = (int)mark.Number("hp", 100);
    }

    static T Shaking<T>(SceneObject piece) where T : Tweener, new()
    {
        var shake = piece.AddComponent<T>();
        (shake.Duration, shake.Style, shake.Enabled) = (ShakeSeconds, PlayStyle.PingPong, false);
        return shake;
    }

    /// <summary>Adds a component, and sets it up before its OnCreated is called.</summary>
    static T Add<T>(SceneObject piece, Action<T> setUp) where T : Component, new()
    {
        bool wasActive = piece.ActiveSelf;
        piece.SetActive(false);
        var added = piece.AddComponent<T>();
        setUp(added);
        piece.SetActive(wasActive);
        return added;
    }

    static ObstacleDoor MakeDoor(SceneObject piece, Transform push, Vector3 open) => Add<ObstacleDoor>(piece, door =>
        (door.shakeeffect, door.ForcePoint, door.ShakeDir, door.OpenRot, door.TimeOpen) =
            (Shaking<TweenRotation>(piece), push, Vector3.UnitY * DoorShake, piece.Transform.LocalEulerAngles + open, OpenSeconds));

    static ObstacleFence MakeFence(SceneObject piece, Transform push)
    {
        Show("Props/fence_planks", new SceneObject("Planks", piece.Transform));
        return Add<ObstacleFence>(piece, fence => (fence.shakeeffect, fence.ForcePoint) = (Shaking<TweenRotation>(piece), push));
    }

    static ObstaclePrisonDoor MakeGrating(SceneObject piece, Vector3 open) => Add<ObstaclePrisonDoor>(piece, grating =>
        (grating.shakeeffect, grating.moveDir, grating.moveTarget, grating.TimeOpen) =
            (Shaking<TweenPosition>(piece), piece.Transform.DirectionToWorld(Vector3.Normalize(open)) * GratingShake,
                piece.Transform.LocalPosition + piece.Transform.DirectionToWorld(open), OpenSeconds));

    static ObstacleScrollDoor MakeRollerDoor(SceneObject piece, Vector3 open) => Add<ObstacleScrollDoor>(piece, door =>
    {
        door.shakeeffect = Shaking<TweenRotation>(piece);
        door.scrollup = piece.AddComponent<TweenPosition>();
        (door.scrollup.From, door.scrollup.To) = (piece.Transform.LocalPosition, piece.Transform.LocalPosition + piece.Transform.DirectionToWorld(open));
        door.scrollup.Duration = OpenSeconds;
    });

    /// <summary>Adds a pane that breaks as soon as a zombie arrives behind it.</summary>
    void MakeBreakable(BattlePlace place, Markers mark)
    {
        if (Frame(place, mark) is not { } frame)
            return;
        frame.Tag = ObjWindow.WindowTag;
        float[] size = mark.Numbers("size");
        var box = frame.AddComponent<BoxCollider>();
        (box.Size, box.Center, box.IsTrigger) = (new Vector3(size[0], 2 * mark.Vector("at").Y, StepIn), Vector3.UnitZ * StepIn / 2, true);
        var pane = frame.Transform.GetChild(0).SceneObject;
        string kind = mark.Text("kind");
        if (kind == "tube")
            Add<ObjTube>(frame, tube => (tube.Obj, tube.EffectRoot, tube.PoisonWaterEffect) = (pane, splinters, spills));
        else
            Add<ObjWindow>(frame, window => (window.Obj, window.EffectRoot, window.Noise) =
                kind == "boards" ? (pane, boards, EffectID.DoorKick) : (pane, splinters, EffectID.WindowBroken));
    }
}
