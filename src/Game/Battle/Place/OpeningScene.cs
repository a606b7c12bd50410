using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Writes the opening scene of a place that has none of its own: the dead come in by the main entrance, then the view falls
/// back over their heads into the player's eyes.
/// </summary>
static class OpeningScene
{
    const float EyeHeight = 1.7f;

    /// <summary>Of the first shot: metres before the entrance, to its side, up, and how far it glides.</summary>
    const float Before = 4.6f, Beside = 1.1f, Low = 1.25f, Glide = 0.7f;
    const float FirstShotSeconds = 3.4f;

    /// <summary>Of the second: metres ahead of the player where it begins, and up.</summary>
    const float Ahead = 7, Above = 0.9f;
    const float FallBackSpeed = 2;

    static readonly (string Actor, string Clip, float Speed, float Aside, float Behind)[] cast =
    [
        ("common_plaid", "Move.MoveWalk3", 0.9f, 0.25f, 0),
        ("common_nurse", "Move.MoveWalk1", 0.62f, -0.95f, 0.9f),
        ("common_heavy", "Move.MoveWalk2", 0.75f, 1.3f, 1.7f),
    ];

    /// <param name="entrance">Where they come in, looking where they go.</param>
    /// <param name="stand">The player's feet, looking ahead.</param>
    public static void Write(Transform parent, Transform entrance, Vector3 stand, float yaw)
    {
        var scene = new SceneObject(nameof(CutSceneManager), parent, active: false);
        var manager = scene.AddComponent<CutSceneManager>();
        manager.ZombieActions = [.. cast.Select(actor => Act(scene.Transform, entrance, actor))];
        manager.Path = [.. manager.ZombieActions.Select(action => action.Route!)];
        manager.Sounds = [new CutSceneSound { soundid = EffectID.s_zb_init_01, time = 0.4f }, new CutSceneSound { soundid = EffectID.s_zb_attack01, time = 2 }];
        manager.Scenarios = [new CutSceneItem { Elements = [ComeIn(scene.Transform, entrance), FallBack(scene.Transform, stand, yaw)] }];
        scene.SetActive(true);
    }

    static CutSceneAction Act(Transform parent, Transform entrance, (string Actor, string Clip, float Speed, float Aside, float Behind) part)
    {
        var mark = new SceneObject(part.Actor, parent);
        var from = entrance.Position + entrance.Right * part.Aside - entrance.Forward * part.Behind;
        mark.Transform.SetPose(from, entrance.Rotation);
        mark.AddComponent<Spline>().Points = [Vector3.Zero, Vector3.UnitZ * 10];
        var action = mark.AddComponent<CutSceneAction>();
        (action.ZombieCutscene, action.Anim) = (["Prefab/Battle/Actors/" + part.Actor], "Zombies/Animation/Walk/" + part.Clip);
        (action.isLoopAnim, action.MoveType, action.Speed, action.EndTime) = (true, CutSceneAction.eMoveType.MoveOnPath, part.Speed, 12);
        action.Route = mark.AddComponent<QRoute>();
        return action;
    }

    static CutSceneElemSimple ComeIn(Transform parent, Transform entrance)
    {
        var middle = entrance.Position + entrance.Forward * Before + Vector3.UnitY * Low;
        var (from, to) = (middle + entrance.Right * Beside, middle + entrance.Right * (Beside - Glide));
        var seen = entrance.Position + Vector3.UnitY * EyeHeight;
        return Shot(parent, "Entrance", (from, Angles.Look(seen - from)), (to, Angles.Look(seen - to)), Glide / FirstShotSeconds, fades: true);
    }

    static CutSceneElemSimple FallBack(Transform parent, Vector3 stand, float yaw)
    {
        var ahead = Angles.ToRotation(new Vector3(0, yaw, 0));
        var eyes = stand + Vector3.UnitY * EyeHeight;
        var from = eyes + Vector3.Transform(Vector3.UnitZ, ahead) * Ahead + Vector3.UnitY * Above;
        return Shot(parent, "Stand", (from, Angles.ToRotation(new Vector3(4, yaw, 0))), (eyes, ahead), FallBackSpeed, fades: false);
    }

    static CutSceneElemSimple Shot(Transform parent, string name, (Vector3 Place, Quaternion Turn) from, (Vector3 Place, Quaternion Turn) to, float speed, bool fades)
    {
        var shot = new SceneObject(name, parent);
        var element = shot.AddComponent<CutSceneElemSimple>();
        (element.From, element.To) = (Mark("From", from), Mark("To", to));
        (element.MoveSpeed, element.UseBlackScene) = (speed, fades);
        // Both motions end together.
        float seconds = Vector3.Distance(from.Place, to.Place) / speed;
        element.RotSpeed = Math.Max(0.01f, Angles.Between(Ahead(from.Turn), Ahead(to.Turn)) / seconds);
        return element;

        Transform Mark(string end, (Vector3 Place, Quaternion Turn) pose)
        {
            var mark = new SceneObject(end, shot.Transform).Transform;
            mark.SetPose(pose.Place, pose.Turn);
            return mark;
        }

        static Vector3 Ahead(Quaternion turn) => Vector3.Transform(Vector3.UnitZ, turn);
    }
}
