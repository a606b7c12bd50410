using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The direction of the player's view. The player's position limits the yaw, and the allowed range can include north.
public sealed partial class PlayerController
{
    /// <summary>How fast the view approaches its target direction, as a rate per second.</summary>
    const float EasingRate = 17.5f;

    /// <summary>Degrees per dragged pixel, on fast devices and on others.</summary>
    const float DegreesPerPixel = 0.18f, DegreesPerPixelElsewhere = 0.2f;

    /// <summary>Vertical field of view in degrees at which a sniper's scope turns as fast as the normal view.</summary>
    const float ReferenceFieldOfView = 45;

    /// <summary>Pixels above which a drag reduces accuracy, and the reduction per pixel.</summary>
    const float DragThreshold = 2, DragInaccuracy = 5;

    /// <summary>Metres from the centre of a zombie to its shoulder.</summary>
    const float ShoulderDistance = 0.28f;

    /// <summary>
    /// Limits of yaw (X) and pitch (Y) in degrees. A maximum yaw of 360 or more means a range that includes north.
    /// </summary>
    public float minimumX = -360, maximumX = 360, minimumY = -80, maximumY = 80;

    /// <summary>
    /// Length in pixels of a drag that the last two types of <see cref="SmoothType"/> leave as it is. They
    /// shorten smaller drags and extend larger ones.
    /// </summary>
    public float blX0 = 10;

    /// <summary>The yaw of the default view at the player's position.</summary>
    [Runtime] public float PlayerRotationDefaltY;

    /// <summary>Whether the view follows <see cref="destinationRot"/>.</summary>
    [Runtime] public bool canBeRotated;
    [Runtime] public Quaternion destinationRot = Quaternion.Identity;

    /// <summary>Yaw and pitch of the target direction in degrees. The pitch is positive upwards, unlike in Euler angles.</summary>
    [Runtime] public float rotationX, rotationY;
    [Runtime] public List<Vector2> deltaPosList = [];

    /// <summary>Whether something other than the player controls the view.</summary>
    bool IsViewControlled => pow || AlreadyDead() || Game.autoPlay.isAutoPlayBattle || CutSceneManager.isPlayingCutScene;

    void ApplyPositionLimits()
    {
        if (Game.GetPlayerPosition() is not { } playerPosition)
            return;
        (minimumX, maximumX, minimumY, maximumY) = (playerPosition.RotateMinX, playerPosition.RotateMaxX, playerPosition.RotateMinY, playerPosition.RotateMaxY);
        PlayerRotationDefaltY = playerPosition.PlayerY;
        TurnTo(playerPosition.PlayerY);
    }

    /// <summary>Turns the view to a yaw at once, and levels it.</summary>
    public void TurnTo(float yaw) => Transform.Rotation = destinationRot = Angles.ToRotation(new Vector3(0, yaw, 0));

    public void SetPlayerRotation(Quaternion newRot) => destinationRot = newRot;

    IEnumerator<Wait> AlwaysRotateObject()
    {
        while (canBeRotated)
        {
            if (!IsViewControlled)
                Transform.Rotation = Quaternion.Lerp(Transform.Rotation, destinationRot, Math.Min(Clock.Delta * EasingRate, 1));
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Turns the view at once, for a captured mouse. If the view is still easing towards its target direction, the easing
    /// continues. Otherwise each small movement of the mouse would interrupt it.
    /// </summary>
    /// <param name="angles">Degrees to the right and up.</param>
    public void TurnView(Vector2 angles)
    {
        if (IsViewControlled)
            return;
        Vector3 current = Angles.ToEuler(Transform.Rotation), target = Angles.ToEuler(destinationRot);
        TurnBy(target, angles);
        Transform.Rotation = Angles.ToRotation(current + Angles.ToEuler(destinationRot) - target);
    }

    /// <summary>Turns the view by a drag, with easing.</summary>
    public void UpdateCamera(Vector2 touchDeltaPosition, SmoothType smType)
    {
        if (Game.Mode.HasFreeCamera || IsViewControlled || Battle.isLoadingEndlessWave)
            return;
        deltaPosList.Add(touchDeltaPosition);
        var drag = GetAvarageDeltaPos(deltaPosList);
        deltaPosList.Clear();
        float sensitivity = Record.sensitivity * TurnSpeedFactor
            * (DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.High ? DegreesPerPixel : DegreesPerPixelElsewhere);
        TurnBy(Angles.ToEuler(destinationRot), sensitivity * new Vector2(ApplyDragCurve(drag.X, smType), ApplyDragCurve(drag.Y, smType)));
        if (drag.Length() > DragThreshold)
            gun.OrNull()?.DescreaseAccuracyMoving(drag.Length() * DragInaccuracy);
    }

    /// <summary>Factor on the speed of turning: lower through a sniper's scope, because of its zoom.</summary>
    public float TurnSpeedFactor =>
        gun.OrNull() is { isZoomIn: true } scoped && scoped.IsSniperGun() && mainCamera != null
            ? mainCamera.FieldOfView / ReferenceFieldOfView
            : 1;

    float ApplyDragCurve(float drag, SmoothType smoothType) => smoothType switch
    {
        SmoothType.SMOOTH_TYPE_2 => drag * MathF.Abs(drag) / MathF.Abs(blX0),
        SmoothType.SMOOTH_TYPE_3 => drag * MathF.Pow(MathF.Abs(drag) / MathF.Abs(blX0), 0.75f),
        _ => drag,
    };

    /// <summary>
    /// Turns the view from a direction, in Euler angles, by degrees to the right and up,
    /// within the limits of the player's position.
    /// </summary>
    public void TurnBy(Vector3 from, Vector2 angles)
    {
        rotationX = from.Y + ClampTurn(from.Y, angles.X);
        rotationY = Math.Clamp((from.X > 180 ? 360 : 0) - from.X + angles.Y, minimumY, maximumY);
        LockRotateX();
        destinationRot = Angles.ToRotation(new Vector3(-rotationY, rotationX, 0));
    }

    /// <summary>
    /// Shortens a turn so that it ends at the limit on its side. A longer one would end up at the opposite limit.
    /// </summary>
    float ClampTurn(float from, float turn)
    {
        if (maximumX - minimumX >= 360)
            return turn;
        float yaw = ClampRotate(Angles.Wrap(from));
        yaw += yaw < minimumX ? 360 : 0;
        return Math.Clamp(turn, minimumX - yaw, maximumX - yaw);
    }

    public void LockRotateX() => rotationX = ClampRotate(rotationX);

    /// <summary>Returns the nearest yaw within the limits.</summary>
    public float ClampRotate(float angle)
    {
        if (maximumX < 360)
            return Math.Clamp(angle, minimumX, maximumX);
        float low = maximumX - 360, wrapped = Angles.Wrap(angle);       // angles between low and minimumX are not allowed
        if (wrapped <= low || wrapped >= minimumX)
            return angle;
        return wrapped < (low + minimumX) * 0.5f ? maximumX : minimumX;
    }

    /// <summary>Whether the player can aim at a zombie at this position.</summary>
    /// <param name="nearestYaw">The allowed yaw that is nearest to it.</param>
    public bool CanTurnTo(Vector3 position, out float nearestYaw)
    {
        var offset = position - Transform.Position;
        float yaw = Angles.Wrap(MathF.Atan2(offset.X, offset.Z) * Angles.ToDegrees);
        nearestYaw = ClampRotate(yaw);
        return MathF.Abs(Angles.Difference(yaw, nearestYaw)) <= MathF.Atan2(ShoulderDistance, new Vector2(offset.X, offset.Z).Length()) * Angles.ToDegrees;
    }

    /// <summary>Returns the sum of the drags, despite its name.</summary>
    public static Vector2 GetAvarageDeltaPos(List<Vector2>? drags)
    {
        var sum = Vector2.Zero;
        foreach (var delta in drags ?? [])
            sum += delta;
        return sum;
    }
}
