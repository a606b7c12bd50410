using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The player's abilities: those of the buttons, and those that explosions trigger.
public sealed partial class PlayerController
{
    /// <summary>Abilities that are triggered within this number of frames count as one when their kills are counted.</summary>
    const int FramesOfOneUse = 2;

    /// <summary>Speed of the fire ball in metres per second.</summary>
    public float speedSkill = 10;

    /// <summary>Minimum distance in metres from the player to the fire ball's target.</summary>
    public float rangeSkill = 10;

    /// <summary>Radius in metres and angle in degrees of the fire ball's search for a target.</summary>
    public float radius = 10, angle = 30;

    /// <summary>Radius of the fire ball for collisions.</summary>
    public float radiusSkill = 0.1f;

    /// <summary>Effect around the player that accompanies the lightning.</summary>
    public Effect? lightningShow;

    /// <summary>
    /// The abilities of the buttons (fire, ice, lightning), and the fires of bosses, fuel tanks and launched grenades.
    /// </summary>
    [Runtime] public SpAb? spAbFire, spAbFireSpecal, spAbFireEnvir, spAbFireMiniGrenade, spAbIce, spAbLight;

    void InitAbilities()
    {
        foreach (var ability in SpAb.All)
            ability.Initialize();
        spAbFire = SpAb.Of(Skill_Type.Fire);
        spAbFireSpecal = SpAb.Of(Skill_Type.FireSpecal);
        spAbFireEnvir = SpAb.Of(Skill_Type.FireEnvir);
        spAbFireMiniGrenade = SpAb.Of(Skill_Type.FireMiniGrenade);
        spAbIce = SpAb.Of(Skill_Type.Ice);
        spAbLight = SpAb.Of(Skill_Type.Lightning);
    }

    static void UpdateAbilities()
    {
        foreach (var ability in SpAb.All)
            ability.OnUpdate(Clock.Delta);
    }

    public bool IsFireSpAbReady() => IsReady(spAbFire);

    public bool IsNovaSpAbReady() => IsReady(spAbIce);

    public bool IsLightningSpAbReady() => IsReady(spAbLight);

    bool IsReady(SpAb? ability) => ability is { fireSpABConfig.totalDam: not 0, status: SpAbStatus.Ready } && ability.isEnoughMana(curMP);

    public void UseFireSpAb() => UseSpAb(spAbFire);

    /// <summary>Uses the ice ability.</summary>
    public void UseNovaSpAb() => UseSpAb(spAbIce);

    public void UseLightningSpAb() => UseSpAb(spAbLight);

    /// <summary>Uses an ability where the player aims.</summary>
    public void UseSpAb(SpAb? spAb)
    {
        if (spAb is not { status: SpAbStatus.Ready } || !spAb.isEnoughMana(curMP))
            return;
        spAb.status = SpAbStatus.Cooldown;
        if (spAb.skilltype == Skill_Type.Fire)
            new SceneObject("aaaaaaaaaaaaa")        // the name has no meaning
                .AddComponent<ControlSkillBullet>().FireSpAb(spAb, this);
        else if (spAb is not SpAbArea)              // other fires need a position
            spAb.OnFirstHit();
        SoundManager.instance.SkillShot(spAb.skilltype);
    }

    /// <summary>Triggers an ability at a position, even if it is not ready.</summary>
    public void UseSpAb(SpAb? spAb, Vector3 pos)
    {
        if (BattleScreen is { } screen && Clock.Frame < screen.countFrameCheckSkill)
        {
            screen.countFrameCheckSkill += FramesOfOneUse;
        }
        else
        {
            BattleScreen?.countFrameCheckSkill = Clock.Frame + FramesOfOneUse;
            Battle.CountZBDeadAtOneSkill = 0;
        }
        spAb?.OnFirstHit(zombie: null, pos);
    }

    public void UseFireSpAbForMiniGrenades(Vector3 pos) => UseSpAb(spAbFireMiniGrenade, pos);

    public void UseFireSpAbForGrenades(Vector3 pos) => UseSpAb(spAbFire, pos, OnfinishedGrenade);

    public void UseFireEnvirSpAb(Vector3 pos)
    {
        CameraGrenadesExplose();
        UseSpAb(spAbFireEnvir, pos, OnfinishedFireEnvir);
    }

    /// <summary>Freezes the zombies around a position, as a tank of liquid nitrogen does.</summary>
    public void UseNovaSpAb(Vector3 pos) => UseSpAb(spAbIce, pos, OnfinishedNova);

    public void UseFireSpecial(Vector3 pos) => UseSpAb(spAbFireSpecal, pos);

    /// <summary>
    /// Uses an ability. The handler is registered only once, and called now and whenever the ability is triggered again.
    /// </summary>
    void UseSpAb(SpAb? spAb, Vector3 pos, OnfinishedUserSpAb handler)
    {
        if (spAb != null)
        {
            spAb.onfinishedUserSpAb -= handler;
            spAb.onfinishedUserSpAb += handler;
        }
        UseSpAb(spAb, pos);
    }

    /// <summary>Explodes the fire ball if it has hit something between two points. Returns whether it has.</summary>
    public bool UseSpAbCallBack(SpAb spAb, Vector3 fromPoint, Vector3 toPoint)
    {
        FastCollider[] colliders = Game.zombilePool.OrNull()?.GetActiveFastColliders() ?? [];
        if (QUtil.GetFirstColForSkill(Transform.Position, fromPoint, toPoint, colliders, radiusSkill, out var point, out var collider))
        {
            if (collider.GetComponent<ZombiePartDetectOnHit>() is { zombieRoot: { } root } && root.GetComponent<ZombieBase>() is { } zombie)
            {
                if (!zombie.isDead())
                    spAb.OnFirstHit(root, point);
            }
            else if (collider.Transform.Parent.OrNull()?.GetComponent<OBThrowByZombie>() is { } thrown && gun.OrNull() is { } ownGun)
            {
                thrown.Behit(toPoint, ownGun.GetDamage(out bool isCrit), isCrit);
            }
            return true;
        }
        var offset = toPoint - fromPoint;
        if (!Physics.Raycast(fromPoint, offset, out var hit, offset.Length(), GlobalLayersMask.GroundMask))
            return false;
        SpAb.ShowEffect(spAb.skilltype, StepSkill.Step3, hit.Point);
        spAb.OnFirstHit(zombie: null, hit.Point);
        return true;
    }

    /// <summary>Plays <see cref="lightningShow"/> for two seconds.</summary>
    public void PlayLightingShow()
    {
        lightningShow.OrNull()?.Play();
        StartRoutine(StopLightingShow());
    }

    IEnumerator<Wait> StopLightingShow()
    {
        yield return Wait.Seconds(2);
        lightningShow.OrNull()?.Stop();
    }

    public void OnfinishedGrenade() => PlayerActions.GrenadeBurst(CountAffectedZombies(spAbFire));

    public void OnfinishedFireEnvir() => PlayerActions.BarrelBurst(CountAffectedZombies(spAbFireEnvir));

    public void OnfinishedNova() => PlayerActions.ZombiesFrozen(CountAffectedZombies(spAbIce));

    static int CountAffectedZombies(SpAb? ability) => ability?.GetListZombieAffected().Count ?? 0;
}
