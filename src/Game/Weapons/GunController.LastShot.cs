using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The final shot of a sniper battle: in extreme slow motion the camera follows the bullet.
public sealed partial class GunController
{
    const float BulletFieldOfView = 45, MaxFloorDistance = 1;

    /// <summary>Position of the camera behind the bullet after a shot through the scope, in the bullet's local space.</summary>
    static readonly Vector3 behindBullet = new(-78, 15, -510);

    public string strBloodSniper = "Effects/EF_Blood_Sniper", strHeadshotSniper = "Effects/EF_Blood_Sniper_Headshot", strBloodPool = "Effects/EF_Blood_Pool";

    /// <summary>The spray of blood. There is only one, which is moved to where it is needed.</summary>
    [Runtime] public SceneObject? effectBlood;

    [Runtime] public Transform? lastHitZombiePart;

    void PreloadLastShot()
    {
        EffectPoolManager.instance.InitOneTime(strBulletSniper, num: 1);
        EffectPoolManager.instance.InitOneTime(strHeadshotSniper, num: 2);
        EffectPoolManager.instance.InitOneTime(strBloodPool, num: 2);
        effectBlood = Resources.Template(strBloodSniper)?.Create();
        effectBlood.OrNull()?.SetActive(false);
    }

    public SceneObject? SpawnSniper(Vector3 pos) => EffectPoolManager.instance.SpawnEff(strBulletSniper, pos);

    public void SpawnSniperBullet(Vector3 target, ZombieBase zombie)
    {
        handAnimation.OrNull()?.Enabled = false;
        Battle.playingLastShotSniperStep = Gameplay.LastShotFlying;
        Battle.PauseAllZombie();
        if (SpawnSniper(MuzzlePosition) is not { } bullet)
            return;
        Game.sniperBullet = bullet;
        bullet.GetComponent<SniperBullet>()?.Init(target, zombie);
        if (PlayerCamera is { } camera)
            FollowBullet(camera, bullet);
        BattleScreen?.ShowZoomSniperUI(false);
        BattleScreen?.VisibleAll(false);
        handsEye.OrNull()?.Enabled = false;
    }

    void FollowBullet(Camera camera, SceneObject bullet)
    {
        camera.Transform.SetParent(bullet.Transform);
        if (isZoomIn)
            (camera.Transform.LocalPosition, camera.Transform.LocalRotation) = (behindBullet, Quaternion.Identity);
        (camera.FieldOfView, camera.Near) = (BulletFieldOfView, NearHands);
        camera.SceneObject.GetOrAddComponent<GD_IE_RadialBlurFilter>().Enabled = true;
        var flight = camera.SceneObject.GetOrAddComponent<CameraMoveLastShot>();
        flight.Enabled = true;
        flight.SetupRange(minX: -20, maxX: 20, minY: -5, maxY: 10, minZ: -225, maxZ: -175);
        flight.SetupSpeed(speedX: 250, speedY: 100, speedZ: 1500, accelerationX: 750, accelerationY: 600, accelerationZ: 10000);
        flight.StartMoving();
    }

    /// <summary>
    /// The bullet belongs to a pool that outlives the scene. The player's camera, which is attached to it, must not.
    /// </summary>
    protected override void OnRemoved()
    {
        if (!QSystem.IsInstanceValid() || Game.sniperBullet.OrNull() is not { } bullet)
            return;
        bullet.GetComponentInChildren<Camera>(includeInactive: true)?.SceneObject.DestroyNow();
        EffectPoolManager.instance.DeSpawnEff(bullet.Transform);
        Game.sniperBullet = null;
    }

    public SceneObject? SpawnBloodSniper(Vector3 pos)
    {
        effectBlood.OrNull()?.Transform.Position = pos;
        effectBlood.OrNull()?.SetActive(true);
        return effectBlood.OrNull();
    }

    public void PlayEffectHeadShotSniper(Vector3 pos) => EffectPoolManager.instance.SpawnEff(strHeadshotSniper, pos);

    public void PlayEffectBloodPool(Vector3 pos, float delaySeconds) => StartRoutine(SpreadBlood(pos, delaySeconds));

    /// <summary>Places the pool of blood under the body, wherever it lies after the delay.</summary>
    IEnumerator<Wait> SpreadBlood(Vector3 pos, float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        var origin = lastHitZombiePart.OrNull()?.Position ?? pos;
        bool isFound = Physics.Raycast(origin, -Vector3.UnitY, out var floor, MaxFloorDistance, GlobalLayersMask.GroundMask)
            || Physics.Raycast(origin, Vector3.UnitY, out floor, MaxFloorDistance, GlobalLayersMask.GroundMask);
        if (EffectPoolManager.instance.SpawnEff(strBloodPool, isFound ? floor.Point : origin, Angles.LookRotation(Vector3.UnitY)) is not { } pool)
            yield break;
        pool.Transform.LocalScale = Vector3.One;
        if (pool.GetComponent<TweenScale>() is { } growth)
        {
            growth.ResetToBeginning();
            growth.PlayForward();
        }
    }
}
