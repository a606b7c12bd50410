using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Resolves shots, one frame after they were fired. A line is cast from the camera with a random deviation, and the type of
// gun decides how it hits what lies on that line.
public sealed partial class MainUIEvent
{
    /// <summary>Seconds for which the deviation of a shot affects the next one.</summary>
    const float DeviationSeconds = 0.1f;

    /// <summary>Extra damage of shots with a held trigger: what the gun does in this many seconds.</summary>
    const float HeldBonusSeconds = 1 / 120f;

    /// <summary>Distance in metres at which the radius of the spread is measured.</summary>
    const float SpreadDistance = 100;

    /// <summary>Distance to the camera in metres below which a zombie is at the muzzle. They only come this close in a crowd.</summary>
    const float CrowdDistance = 2;

    /// <summary>Stats of the gun in hand.</summary>
    [Runtime] public UpgradeWeaponRecord? gunConfigCur;

    /// <summary>Range of shots in metres.</summary>
    [Runtime] public float lenghtTest = 30;

    /// <summary>Deviation of the last shot, and the minimum for the next one.</summary>
    [Runtime] public float randomRadius, minRandRadius;
    [Runtime] public Tween? tweenerMin;

    /// <summary>Damage of all shots so far.</summary>
    [Runtime] public float dam;

    /// <summary>Impacts of this shot, the nearest first.</summary>
    [Runtime] public List<BulletHit>? bulletHits = [];

    /// <summary>The zombies that this shot has hit already.</summary>
    [Runtime] public List<SceneObject> listZBOBHitted = [];

    readonly List<ZombieBase> killed = [];

    int PenetrateLimit => Player?.IsPow() == true ? int.MaxValue : gunConfigCur!.penetrateLimit_;

    /// <summary>Called by the gun in the frame after a shot.</summary>
    public void FireDoneEvent()
    {
        if (Player is not { } player || Gun is not { } gun)
            return;
        gunConfigCur = gun.gunConfig ?? Game.GetDefaultGun();
        if (gunConfigCur is not { } row)
            return;
        var kind = (GunType)row.gunType;
        if (kind != GunType.ShockWave)
        {
            (countFrameCheckShot, isShotUncounted) = (Clock.Frame + 2, true);
            Battle.CountZBDeadAtOneShot = 0;
            Battle.ZBHeadShotAtOneShot.Clear();
        }
        CountShot(gun, row);

        var direction = PickDirection(player, gun);
        var cameraPosition = (player.mainCamera.OrNull()?.Transform ?? player.Transform).Position;
        var fromPoint = IsZombieAtMuzzle(cameraPosition) ? cameraPosition : cameraPosition + direction;
        var toPoint = gun.lastTargetPoint = fromPoint + direction * lenghtTest;
        listZBOBHitted.Clear();
        Game.zombilePool.OrNull()?.ZombieHearShot();
        var shot = new HitInfo { Freezes = RandomSource.Engine.Next(1, 101) / 100f <= gun.iceBulletPercent };
        bool isHitFastCollider = ResolveShot(kind, gun, fromPoint, toPoint, shot);
        gun.BulletBurstEffect(toPoint);
        if (isHitFastCollider)
            Battle.numberOfShootedAmmoOnZombie++;
        Battle.IsShoted = true;
    }

    /// <summary>
    /// Whether a zombie is right at the muzzle. Shots start a metre ahead, past the player's cover, which would be behind
    /// such a zombie. Height is ignored and bats count, because the muzzle matters here, not the space on the ground.
    /// </summary>
    static bool IsZombieAtMuzzle(Vector3 cameraPosition) => Game.zombilePool.OrNull()?.zombiesSpawned.Exists(zombie =>
        zombie.livingState == ZombieLivingState.ZOMBIE_LIVING
        && ((zombie.Transform.Position - cameraPosition) with { Y = 0 }).LengthSquared() < CrowdDistance * CrowdDistance) == true;

    /// <summary>
    /// A held trigger fires at most once per frame. On a very slow computer a shot also
    /// does the damage of those that were missed.
    /// </summary>
    void CountShot(GunController gun, UpgradeWeaponRecord row)
    {
        gun.damageRecoup = isFireBtnPressed && row.fire_Rate > 0 ? (missedSeconds + HeldBonusSeconds) * 1000 / row.fire_Rate * row.damage_ : 0;
        dam += gun.damageRecoup + row.damage_;
        tt = Clock.Time;
        if (!Battle.listGunFireInBattle.Contains(gun.gunID))
            Battle.listGunFireInBattle.Add(gun.gunID);
        Battle.numberOfShootedAmmo++;
    }

    /// <summary>
    /// Returns the direction of the shot: random within the spread, but with at least
    /// what is left of the last shot's deviation.
    /// </summary>
    Vector3 PickDirection(PlayerController player, GunController gun)
    {
        randomRadius = RandomSource.Engine.Range(minRandRadius, gun.curRadius);
        var (sin, cos) = MathF.SinCos(RandomSource.Engine.Range(0, MathF.Tau));
        tweenerMin?.Kill();
        minRandRadius = randomRadius;
        tweenerMin = Tween.Value(randomRadius, 0, DeviationSeconds, radius => minRandRadius = radius).With(Ease.Linear).EndWith(this);
        return player.Transform.DirectionToWorld(Vector3.Normalize(new Vector3(randomRadius * sin, randomRadius * cos, SpreadDistance)));
    }

    /// <summary>
    /// Returns whether a zombie was hit. Always false for shock waves, flames and arrows, because they hit later.
    /// </summary>
    bool ResolveShot(GunType kind, GunController gun, Vector3 fromPoint, Vector3 toPoint, in HitInfo shot)
    {
        bool isHitFastCollider = false;
        if (kind == GunType.AutoAim)
        {
            FireDoneAutoAim(fromPoint, toPoint, shot);
            return listTarget.Count > 0;            // its shots follow the locked targets
        }
        gun.DescreaseAccuracy();
        listPlayEff.Clear();
        switch (kind)
        {
            case GunType.ShotGun: FireDoneShotgun(fromPoint, toPoint, ref isHitFastCollider, shot); break;
            case GunType.MiniGrenades: FireDoneMiniGrenades(fromPoint, toPoint, ref isHitFastCollider, shot); break;
            case GunType.Lightning: FireDoneLighting(fromPoint, toPoint, ref isHitFastCollider, shot); break;
            case GunType.ShockWave: gun.ShockWaveEffectMove(toPoint, shot); break;
            case GunType.Flame: gun.FlameEffectMove(toPoint, shot); break;
            case GunType.Crossbow: gun.ArrowEffectMove(toPoint, shot); break;
            default: FireDoneNormal(fromPoint, toPoint, out isHitFastCollider, kind, shot); break;
        }
        return isHitFastCollider;
    }

    /// <summary>Finds the impacts along a line, the nearest first.</summary>
    bool FindHits(Vector3 fromPoint, Vector3 toPoint, float radius, int limit, bool isPiercing)
    {
        QUtil.GetZombieColForGun(fromPoint, toPoint, radius, out var colliders);
        return QUtil.GetZombiePartColForGun(fromPoint, toPoint, colliders, gunConfigCur!.radius_Cast, limit, isPiercing, ref bulletHits);
    }

    public void FireDoneNormal(Vector3 fromPoint, Vector3 toPoint, out bool isHitFastCollider, GunType gunType, in HitInfo shot)
    {
        Player!.lastAct = LastAction.FireNormal;
        isHitFastCollider = false;
        if (!FindHits(fromPoint, toPoint, gunConfigCur!.radius_Cast, PenetrateLimit, gunConfigCur.armorPiercing))
            return;
        killed.Clear();
        var nearest = Vector3.Zero;
        foreach (var hit in bulletHits!)
        {
            if (hit.hitObject.GetComponent<ZombiePartDetectOnHit>() is not { } part)
            {
                BulletFreeHit(hit, gunType, gunConfigCur.trailSize, order: 0);
                continue;
            }
            isHitFastCollider = true;
            if (!BulletHitZombie(gunType, part, hit.hitPosition, toPoint, fromPoint, listZBOBHitted, gunConfigCur.trailSize, order: 0, shot))
                continue;
            var player = Player!.Transform.Position;
            if (killed.Count == 0 || Vector3.DistanceSquared(player, hit.hitPosition) < Vector3.DistanceSquared(player, nearest))
                nearest = hit.hitPosition;
            killed.Add(part.zombieRoot!.GetComponent<ZombieBase>()!);
        }
        if (!Battle.ShouldActionLastShotSniper(killed.Count, killed, nearest))
            return;
        Gun!.SpawnSniperBullet(nearest, killed[^1]);
        GetSocialManager.CaptureTriggerZombieDead(countZBDeadAtOneShot: 0, countZBHeadShotAtOneShot: 0, isLastShot: true);
    }

    /// <summary>Each pellet has its own direction, and may hit several parts of the same body.</summary>
    public void FireDoneShotgun(Vector3 fromPoint, Vector3 toPoint, ref bool isHitFastCollider, in HitInfo shot)
    {
        Player!.lastAct = LastAction.FireShotGun;
        for (int pellet = 0; pellet < gunConfigCur!.bulletCount; pellet++)
        {
            listPlayEff.Clear();
            var end = RandomPoint(fromPoint, toPoint, gunConfigCur.angle);
            if (!FindHits(fromPoint, end, radius: 0, PenetrateLimit, gunConfigCur.armorPiercing))
                continue;
            foreach (var hit in bulletHits!)
                if (hit.hitObject.GetComponent<ZombiePartDetectOnHit>() is { } part)
                {
                    isHitFastCollider = true;
                    BulletHitZombie(GunType.ShotGun, part, hit.hitPosition, end, fromPoint, listZBOBHitted: null, gunConfigCur.trailSize, pellet, shot);
                }
                else
                {
                    BulletFreeHit(hit, GunType.ShotGun, gunConfigCur.trailSize, pellet);
                }
        }
    }

    /// <summary>Returns a random point in a cone around the far end. The distribution is the same in every direction.</summary>
    public static Vector3 RandomPoint(Vector3 fromPoint, Vector3 toPoint, float angle)
    {
        float maxRadius = Vector3.Distance(fromPoint, toPoint) * MathF.Tan(angle * Angles.ToRadians);
        float radius = RandomSource.Engine.Range(0, maxRadius);
        var (sin, cos) = MathF.SinCos(RandomSource.Engine.Range(0, MathF.Tau));
        return toPoint + radius * Vector3.Transform(new Vector3(cos, sin, 0), Angles.LookRotation(toPoint - fromPoint));
    }
}
