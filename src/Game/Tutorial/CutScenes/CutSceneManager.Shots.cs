using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The shots of a scene, one after the other, through the player's own camera.</summary>
public sealed partial class CutSceneManager
{
    /// <summary>Metres and degrees below which a shot stands still.</summary>
    const float LeastWay = 0.1f, LeastTurn = 0.5f;

    /// <summary>Seconds that the cover takes to close.</summary>
    const float FadeSeconds = 1;

    CutSceneItem? scenario;
    int element;
    bool isInMoving, isInRotate;
    Tween? moving, turning;
    MovingOnQRoute? riding;

    // The player's camera as it was before.
    Vector3 cameraPlace;
    Quaternion cameraTurn;

    static Transform Eye => Player.mainCamera!.Transform;

    /// <summary>Draws hands and gun over everything else.</summary>
    static Camera? HandsEye => Player.hand.OrNull()?.GetComponentInChildren<Camera>();

    void BeginShots()
    {
        (cameraPlace, cameraTurn) = (Eye.LocalPosition, Eye.LocalRotation);
        HandsEye?.Enabled = false;
        scenario = Scenarios[RandomSource.Engine.Next(0, Scenarios.Length)];
        element = 0;
        PlayElement();
    }

    void EndShots()
    {
        moving?.Kill();
        turning?.Kill();
        if (riding != null)
            riding.Enabled = false;
        Player.cameraAnim.OrNull()?.Rest();
        (Eye.LocalPosition, Eye.LocalRotation) = (cameraPlace, cameraTurn);
        HandsEye?.Enabled = true;
    }

    void PlayElement()
    {
        switch (scenario!.Elements[element])
        {
            case CutSceneElemSimple shot:
                PlayCutSceneSimple(shot);
                break;
            case CutSceneElemRoute ride:
                PlayCutSceneRoute(ride);
                break;
            case CutSceneElemRouteAnim motion:
                PlayCutSceneRouteAnim(motion);
                break;
        }
    }

    void PlayCutSceneSimple(CutSceneElemSimple shot)
    {
        Eye.SetPose(shot.From.Position, shot.From.Rotation);
        isInMoving = isInRotate = false;
        float total = 0, way = Vector3.Distance(shot.From.Position, shot.To.Position);
        if (way > LeastWay)
        {
            isInMoving = true;
            total = way / shot.MoveSpeed + shot.MoveDelay;
            moving = Tween.Move(Eye, shot.To.Position, way / shot.MoveSpeed).After(shot.MoveDelay).With(shot.Ease).Then(FinishedMove);
        }
        float turn = 2 * MathF.Acos(Math.Min(1, MathF.Abs(Quaternion.Dot(shot.From.Rotation, shot.To.Rotation)))) * Angles.ToDegrees;
        if (turn > LeastTurn)
        {
            isInRotate = true;
            total = Math.Max(total, turn / shot.RotSpeed + shot.RotateDelay);
            turning = Tween.Turn(Eye, EndOf(shot), turn / shot.RotSpeed).After(shot.RotateDelay).With(shot.Ease).Then(FinishedRot);
        }
        if (!isInMoving && !isInRotate)
            StartRoutine(NextCutSceneElemtDelay(shot.EndSceneDelay));
        if (shot.UseBlackScene)
            StartRoutine(ShowTransparent(total - FadeSeconds + shot.EndSceneDelay));
    }

    static Quaternion EndOf(CutSceneElemSimple shot)
    {
        var (end, forced) = (shot.To.EulerAngles, shot.ForceRotate);
        return Angles.ToRotation(new Vector3(
            forced.X != 0 ? forced.X : end.X, forced.Y != 0 ? forced.Y : end.Y, forced.Z != 0 ? forced.Z : end.Z));
    }

    void FinishedMove()
    {
        isInMoving = false;
        EndSimple();
    }

    void FinishedRot()
    {
        isInRotate = false;
        EndSimple();
    }

    void EndSimple()
    {
        if (isInMoving || isInRotate || !isPlayingCutScene)
            return;
        float delay = scenario!.Elements[element].EndSceneDelay;
        if (delay > 0)
            StartRoutine(NextCutSceneElemtDelay(delay));
        else
            NextCutSceneElemt();
    }

    void PlayCutSceneRoute(CutSceneElemRoute ride)
    {
        riding = Eye.SceneObject.AddComponent<MovingOnQRoute>();
        (riding.Route, riding.Speed, riding.Accelerate, riding.MinSpeed) = (ride.Route, ride.Speed, 2 * ride.Speed, ride.Speed / 5);
        (riding.Rotate, riding.AutoBrake, riding.OnFinishedQRoute) = (ride.Rotate, ride.AutoBrake, NextCutSceneElemt);
        if (ride.UseBlackScene)
            StartRoutine(ShowTransparent(ride.Route.GetLength() / ride.Speed + ride.DelayBlack));
    }

    void PlayCutSceneRouteAnim(CutSceneElemRouteAnim motion)
    {
        float length = Player.cameraAnim!.Play(motion.Anim, motion.Name);
        if (motion.UseBlackScene)
            StartRoutine(ShowTransparent(length + motion.EndSceneDelay - FadeSeconds));
        StartRoutine(NextCutSceneElemtDelay(length + motion.EndSceneDelay));
    }

    IEnumerator<Wait> NextCutSceneElemtDelay(float time)
    {
        yield return Wait.Seconds(time);
        NextCutSceneElemt();
    }

    void NextCutSceneElemt()
    {
        if (!isPlayingCutScene)
            return;
        if (++element < scenario!.Elements.Length)
            PlayElement();
        else
            CutSceneDone();
    }

    /// <summary>Closes the cover over the end of a shot; it opens again over the next.</summary>
    static IEnumerator<Wait> ShowTransparent(float time)
    {
        yield return Wait.Seconds(Math.Max(time, 0));
        Overlay?.StartTransparent();
    }
}
