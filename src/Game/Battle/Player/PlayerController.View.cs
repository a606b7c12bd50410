using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Where the player looks. Yaw is limited by the stand, and limits can lie across north.</summary>
public sealed partial class PlayerController
{
    /// <summary>How fast the view closes on where it shall look, a second.</summary>
    const float Easing = 17.5f;

    /// <summary>Degrees a dragged pixel turns, on strong devices and others.</summary>
    const float DragTurn = 0.18f, DragTurnElsewhere = 0.2f;

    /// <summary>Height of the view at which a sniper's sight turns as fast as everybody's.</summary>
    const float SightHeight = 45;

    /// <summary>A drag longer than this costs accuracy, and how much a pixel.</summary>
    const float SteadyDrag = 2, DragInaccuracy = 5;

    /// <summary>Metres from the middle of somebody to a shoulder.</summary>
    const float HalfBody = 0.28f;

    /// <summary>Degrees. A highest yaw of 360 and more means a range across north.</summary>
    public float minimumX = -360, maximumX = 360, minimumY = -80, maximumY = 80;

    /// <summary>Base of the curves by which some drags turn.</summary>
    public float blX0 = 10;

    /// <summary>The direction that the stand looks in.</summary>
    [Runtime] public float PlayerRotationDefaltY;

    /// <summary>The view follows <see cref="destinationRot"/>.</summary>
    [Runtime] public bool canBeRotated;
    [Runtime] public Quaternion destinationRot = Quaternion.Identity;
    [Runtime] public float rotationX, rotationY;
    [Runtime] public List<Vector2> deltaPosList = [];

    /// <summary>Whether anything but the player's own hand turns the view now.</summary>
    bool IsViewTaken => pow || AlreadyDead() || Game.autoPlay.isAutoPlayBattle || CutSceneManager.isPlayingCutScene;

    void TakeStand()
    {
        if (Game.GetPlayerStand() is not { } stand)
            return;
        (minimumX, maximumX, minimumY, maximumY) = (stand.RotateMinX, stand.RotateMaxX, stand.RotateMinY, stand.RotateMaxY);
        PlayerRotationDefaltY = stand.PlayerY;
        TurnTo(stand.PlayerY);
    }

    /// <summary>Looks level in a direction at once.</summary>
    public void TurnTo(float yaw) => Transform.Rotation = destinationRot = Angles.ToRotation(new Vector3(0, yaw, 0));

    public void SetPlayerRotation(Quaternion newRot) => destinationRot = newRot;

    IEnumerator<Wait> AlwaysRotateObject()
    {
        while (canBeRotated)
        {
            if (!IsViewTaken)
                Transform.Rotation = Quaternion.Lerp(Transform.Rotation, destinationRot, Math.Min(Clock.Delta * Easing, 1));
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// A captured mouse turns the view at once. Where the view is on its way to the other side, or back from beyond the limits, it
    /// goes on: the hand never lies quite still.
    /// </summary>
    /// <param name="turn">Degrees to the right and up.</param>
    public void TurnView(Vector2 turn)
    {
        if (IsViewTaken)
            return;
        Vector3 seen = Angles.ToEuler(Transform.Rotation), goal = Angles.ToEuler(destinationRot);
        TurnBy(goal, turn);
        Transform.Rotation = Angles.ToRotation(seen + Angles.ToEuler(destinationRot) - goal);
    }

    /// <summary>Turns by a drag, which eases in.</summary>
    public void UpdateCamera(Vector2 touchDeltaPosition, SmoothType smType)
    {
        if (Game.Mode.HasOwnEye || IsViewTaken || Battle.isLoadingEndlessWave)
            return;
        deltaPosList.Add(touchDeltaPosition);
        var drag = GetAvarageDeltaPos(deltaPosList);
        deltaPosList.Clear();
        float sensitivity = Record.sensitivity * SightFactor
            * (DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.High ? DragTurn : DragTurnElsewhere);
        TurnBy(Angles.ToEuler(destinationRot), sensitivity * new Vector2(Bend(drag.X, smType), Bend(drag.Y, smType)));
        if (drag.Length() > SteadyDrag)
            gun.OrNull()?.DescreaseAccuracyMoving(drag.Length() * DragInaccuracy);
    }

    /// <summary>Through a sniper's sight everything is nearer, and turns slower.</summary>
    public float SightFactor => gun.OrNull() is { isZoomIn: true } scoped && scoped.IsSniperGun() && mainCamera != null ? mainCamera.FieldOfView / SightHeight : 1;

    float Bend(float drag, SmoothType smType) => smType switch
    {
        SmoothType.SMOOTH_TYPE_2 => drag * MathF.Abs(drag) / MathF.Abs(blX0),
        SmoothType.SMOOTH_TYPE_3 => drag * MathF.Pow(MathF.Abs(drag) / MathF.Abs(blX0), 0.75f),
        _ => drag,
    };

    /// <summary>Looks from a direction, in Euler angles, so far to the right and up as the stand allows.</summary>
    public void TurnBy(Vector3 from, Vector2 turn)
    {
        rotationX = from.Y + UpToLimit(from.Y, turn.X);
        rotationY = Math.Clamp((from.X > 180 ? 360 : 0) - from.X + turn.Y, minimumY, maximumY);
        LockRotateX();
        destinationRot = Angles.ToRotation(new Vector3(-rotationY, rotationX, 0));
    }

    /// <summary>So much of a turn as leads to the limit on its side: a longer one would come out at the other.</summary>
    float UpToLimit(float from, float turn)
    {
        if (maximumX - minimumX >= 360)
            return turn;
        float yaw = ClampRotate(Angles.Wrap(from));
        yaw += yaw < minimumX ? 360 : 0;
        return Math.Clamp(turn, minimumX - yaw, maximumX - yaw);
    }

    public void LockRotateX() => rotationX = ClampRotate(rotationX);

    /// <summary>The nearest yaw that the stand allows.</summary>
    public float ClampRotate(float angle)
    {
        if (maximumX < 360)
            return Math.Clamp(angle, minimumX, maximumX);
        float low = maximumX - 360, wrapped = Angles.Wrap(angle);
        if (wrapped <= low || wrapped >= minimumX)
            return angle;
        return wrapped < (low + minimumX) * 0.5f ? maximumX : minimumX;
    }

    /// <summary>Whether the player can aim at somebody who stands there.</summary>
    /// <param name="nearest">The yaw that comes nearest to it.</param>
    public bool CanTurnTo(Vector3 place, out float nearest)
    {
        var way = place - Transform.Position;
        float yaw = Angles.Wrap(MathF.Atan2(way.X, way.Z) * Angles.ToDegrees);
        nearest = ClampRotate(yaw);
        return MathF.Abs(Angles.Difference(yaw, nearest)) <= MathF.Atan2(HalfBody, new Vector2(way.X, way.Z).Length()) * Angles.ToDegrees;
    }

    public static Vector2 GetAvarageDeltaPos(List<Vector2>? listIn)
    {
        var sum = Vector2.Zero;
        foreach (var delta in listIn ?? [])
            sum += delta;
        return sum;
    }
}
