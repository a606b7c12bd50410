using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The final bullet of a sniper battle, with the camera attached. It accelerates; after the
/// impact the camera turns to the falling body.
/// </summary>
public sealed class SniperBullet : Component
{
    /// <summary>Metres per unit of the bullet's local space, in which its camera moves.</summary>
    public const float MetresPerUnit = 1 / 300f;

    const float MinFlightTimeScale = 0.05f, MaxFlightTimeScale = 0.15f, AftermathTimeScale = 0.25f, AftermathSeconds = 1.5f, ImpactSeconds = 0.1f;

    /// <summary>Seconds after the impact until the body lies on the ground and the battle may end.</summary>
    const float FallSeconds = 0.6f;

    /// <summary>
    /// How fast the camera turns, which matches a falling body, and the height in metres at which it then looks.
    /// </summary>
    const float TurnRate = 12, LyingHeight = 0.4f;

    /// <summary>Distance of the camera in metres. Closer up, blood would fill the view.</summary>
    const float CameraDistance = 3;

    /// <summary>The visible model.</summary>
    public Transform? Bullet;

    /// <summary>Maximum spin in degrees per second, and how fast it builds up.</summary>
    public float bulletRotateSpeed = 1440, bulletRotateAcc = 2000;
    public float lifeTime = 5;

    /// <summary>Maximum speed in distances to the target per second, and the acceleration.</summary>
    public float speed = 8, accelerate = 12;

    /// <summary>Speed at which the camera drifts back after the impact, in metres per second.</summary>
    public float backSpeed = 0.25f;

    /// <summary>Seconds from the impact until the camera turns to the body.</summary>
    public float timeDelayActionState2 = 0.25f;

    [Runtime] public Vector3 fromPoint, toPoint, direction;
    [Runtime] public float currentTime, currentspeed, currentrotatespeed, timeActionState2;
    [Runtime] public bool isTouchZombie;
    [Runtime] public ZombieBase? zombie;

    /// <summary>Where the body falls or has exploded, and the position from which the camera watches.</summary>
    Vector3 bodyPosition, cameraPosition;

    public void Init(Vector3 target, ZombieBase hitZombie)
    {
        Bullet.OrNull()?.SceneObject.SetActive(true);
        zombie = hitZombie;
        (fromPoint, toPoint, bodyPosition) = (Transform.Position, target, target);
        direction = toPoint - fromPoint;
        currentTime = lifeTime;
        Transform.Forward = direction;
        Transform.LocalScale = new Vector3(MetresPerUnit);
        currentspeed = currentrotatespeed = 0;
        isTouchZombie = false;
        if (Record.isEnableSoundEffect)
            StartRoutine(PlaySoundEffectDelay(delaySeconds: 0.05f));
        Game.SlowGame(this, MinFlightTimeScale);
        StartRoutine(ChangeTimeScaleDelay(delaySeconds: 0.04f));
    }

    IEnumerator<Wait> PlaySoundEffectDelay(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        GetComponent<SoundPlayer>()?.Play();
    }

    /// <summary>Speeds time up a little during the flight, except while the battle is paused.</summary>
    IEnumerator<Wait> ChangeTimeScaleDelay(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        float timeScale = MinFlightTimeScale;
        while (Battle.IsLastShotFlying && timeScale < MaxFlightTimeScale)
        {
            if (Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
            {
                timeScale += Clock.Delta * MaxFlightTimeScale * 20;
                Game.SlowGame(this, timeScale);
            }
            yield return Wait.Frame;
        }
    }

    protected override void OnFrame()
    {
        switch (Battle.playingLastShotSniperStep)
        {
            case Gameplay.LastShotFlying: Fly(); break;
            case Gameplay.LastShotHitting or Gameplay.AfterLastShot: TurnToBody(); break;
        }
    }

    void Fly()
    {
        var player = Game.player.OrNull()?.Transform.Position ?? fromPoint;
        var position = Transform.Position;
        float distanceLeft = Vector3.Distance(toPoint, player) - Vector3.Distance(position, player);
        if (Vector3.Distance(position, toPoint) < CameraDistance || distanceLeft < 1)
            OnTouchZombie();
        if (currentrotatespeed < bulletRotateSpeed)
            currentrotatespeed += Clock.Time * bulletRotateAcc;         // the game time, not the length of the frame: it spins fast at once
        if (Bullet.OrNull() is { } model)
            model.LocalRotation *= Angles.ToRotation(new Vector3(0, 0, Clock.Delta * currentrotatespeed));
        if (currentspeed < speed)
            currentspeed += Clock.Delta * accelerate;
        Transform.Position += direction * (currentspeed * Clock.Delta);
    }

    void TurnToBody()
    {
        if (zombie is { HasEnteredBattle: true } && zombie.bodyPart.OrNull() is { } body)
            bodyPosition = body.Transform.Position with { Y = zombie.Transform.Position.Y + LyingHeight };
        float fraction = Math.Min(1, Clock.Delta * TurnRate);
        Transform.Position = Vector3.Lerp(Transform.Position, cameraPosition, fraction);
        if (Clock.Time < timeActionState2)
            return;
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles.LookRotation(bodyPosition - Transform.Position), fraction);
        cameraPosition -= Vector3.UnitZ * (backSpeed * Clock.Delta);
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.SceneObject.Tag == "Zombie")
            OnTouchZombie();
    }

    public void OnTouchZombie()
    {
        if (isTouchZombie || !Battle.IsLastShotFlying)
            return;
        isTouchZombie = true;
        cameraPosition = toPoint - Vector3.Normalize(direction) * CameraDistance;
        GetComponent<SoundPlayer>()?.Stop();
        Bullet.OrNull()?.SceneObject.SetActive(false);
        timeActionState2 = Clock.Time + timeDelayActionState2;
        GetComponentInChildren<CameraMoveLastShot>()?.FollowZombie();
        Battle.playingLastShotSniperStep = Gameplay.LastShotHitting;
        StartRoutine(TimeScaleProcess());
    }

    IEnumerator<Wait> TimeScaleProcess()
    {
        Game.SlowGame(this, speed: 1);
        yield return Wait.Seconds(ImpactSeconds);
        Battle.playingLastShotSniperStep = Gameplay.AfterLastShot;
        Battle.ResumeAllZombie();
        Game.SlowGame(this, AftermathTimeScale);
        yield return Wait.Seconds(FallSeconds);
        Battle.EndIfWon();
        yield return Wait.Seconds(AftermathSeconds - FallSeconds);
        Game.SlowGame(this, speed: 1);
        // If a zombie survives the shot, the battle ends later.
        yield return Wait.Until(static () => Game.isGameEnded || (Battle.IsVictoryCertain && Battle.EndIfWon()));
    }
}
