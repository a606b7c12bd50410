using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Moves the camera about behind the sniper's final bullet until it hits, inside a box in the bullet's local space.
/// </summary>
public sealed class CameraMoveLastShot : Component
{
    public enum MoveState { FollowCamera = 0, FollowZombie = 1 }

    /// <summary>One axis of the box: the camera accelerates, brakes past the edge, and returns.</summary>
    sealed class Axis
    {
        public float Min, Max, TopSpeed, Acceleration, Speed;
        public int Direction;
        public bool IsSpeedingUp;

        public void Start(float position) => (Direction, Speed, IsSpeedingUp) = (position > (Min + Max) / 2 ? -1 : 1, 0, true);

        public float Move(float position, float seconds)
        {
            if (IsSpeedingUp && Speed < TopSpeed)
                Speed += seconds * Acceleration;
            else if (!IsSpeedingUp && Speed > 0)
                Speed -= seconds * Acceleration;
            if (!IsSpeedingUp && Speed <= 0)
                (Direction, IsSpeedingUp) = (-Direction, true);
            position += Speed * Direction * seconds;
            if (Direction > 0 ? position > Max : position < Min)
                IsSpeedingUp = false;
            return position;
        }
    }

    readonly Axis x = new(), y = new(), z = new();

    [Runtime] public MoveState followstate;

    public void SetupRange(float minX, float maxX, float minY, float maxY, float minZ, float maxZ) =>
        (x.Min, x.Max, y.Min, y.Max, z.Min, z.Max) = (minX, maxX, minY, maxY, minZ, maxZ);

    public void SetupSpeed(float speedX, float speedY, float speedZ, float accelerationX, float accelerationY, float accelerationZ)
    {
        (x.TopSpeed, y.TopSpeed, z.TopSpeed) = (speedX, speedY, speedZ);
        (x.Acceleration, y.Acceleration, z.Acceleration) = (accelerationX, accelerationY, accelerationZ);
    }

    public void StartMoving()
    {
        followstate = MoveState.FollowCamera;
        ChangeDirection();
    }

    public void ChangeDirection()
    {
        var position = Transform.LocalPosition;
        x.Start(position.X);
        y.Start(position.Y);
        z.Start(position.Z);
    }

    /// <summary>Stops the camera's own movements and the blur.</summary>
    public void FollowZombie()
    {
        followstate = MoveState.FollowZombie;
        GetComponent<GD_IE_RadialBlurFilter>()?.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (followstate != MoveState.FollowCamera)
            return;
        var (position, seconds) = (Transform.LocalPosition, Clock.Delta);
        Transform.LocalPosition = new Vector3(x.Move(position.X, seconds), y.Move(position.Y, seconds), z.Move(position.Z, seconds));
    }
}
