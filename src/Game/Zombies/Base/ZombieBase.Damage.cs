using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Hits by guns. The damage is applied at once. The zombie reacts or dies a frame or two later, when all impacts of the shot
// have done their damage.
public abstract partial class ZombieBase
{
    const float BurnSeconds = 5;

    /// <summary>
    /// Minimum seconds between two loud cries. Every hit plays a cry, but those in between are quieter, so that they do not
    /// drown out other feedback.
    /// </summary>
    const float LoudCryInterval = 0.4f;

    const float QuietCryVolume = 0.2f;

    float lastLoudCryTime = float.NegativeInfinity;

    /// <summary>Health when hits were last processed. If it was full then, a single shot has killed the zombie.</summary>
    [Runtime] public int saveOldHPBulletHit;

    // Hits that have not been processed yet
    [Runtime] public List<ZombiePart> _beHitPart = [];
    [Runtime] public Vector3 _pointHit, _dir;
    [Runtime] public ShowHPType _showHpType;

    /// <summary>The first frame in which these hits can be processed.</summary>
    [Runtime] public int countFrameCheckDead;

    /// <summary>Whether it was frozen when it died, and has burst into pieces of ice.</summary>
    [Runtime] public bool isDeadByIceExplosion;

    static GunController? Gun => Game.player.OrNull()?.gun.OrNull();

    static GunType CurrentGunType => (GunType)(Gun?.gunConfig?.gunType ?? 0);

    /// <summary>Whether it is invulnerable, which bosses are at times.</summary>
    public virtual bool isProtected() => false;

    public virtual void BeHit(in HitInfo hit)
    {
        if (IsBoss)
        {
            HurtBoss(hit);
            return;
        }
        if (isDead() || IsImmune)
            return;
        int damage = hit.IsForcedDead ? totalHP : hit.Damage;
        _showHpType = Hurt(hit.Part, damage);
        (_pointHit, _dir) = (hit.Point, hit.Direction);
        // Set by the first hit only. At low frame rates a fast gun hits in every frame, and
        // would delay the processing until it stops.
        if (_beHitPart.Count == 0)
        {
            bool mayBeLast = Screens.mainUIController?.mainUIEvent?.IsRunLastHit() ?? true;
            countFrameCheckDead = Clock.Frame + (mayBeLast ? 2 : 1);
        }
        if (hit.Part is not (ZombiePart.Shield or ZombiePart.Hat) && !hit.ByFlameThrower)
            _beHitPart.Add(hit.Part);
        PlayHitFeedback(hit);
        if (isDead())
            DieOfHit(hit);
        else if (hit.ByFlameThrower)
            CatchFire(damage, hit.Flame);
        else if (hit.Freezes)
            Freeze(hit.Point);
    }

    /// <summary>Gives the player visible and audible feedback for a hit with any weapon, and for a kill.</summary>
    void PlayHitFeedback(in HitInfo hit)
    {
        if (hit.IsByBoss)
            return;
        bool isNoisy = hit.Ability != Skill_Type.None || Gun is { canHoldFire: true };
        EffectID? sound = hit.Flame == null ? ZombieEffect.GetHitSound(this, hit.Part) : null;
        BattleScreen?.hitMark.OrNull()?.Show(isDead(), sound, isNoisy);
        bool isQuietCry = Clock.Time - lastLoudCryTime < LoudCryInterval;
        if (!isQuietCry)
            lastLoudCryTime = Clock.Time;
        SoundManager.instance.ZombieBeHit(hit.Part, ZOMBIE_TYPE, Transform.Position, isQuietCry ? QuietCryVolume : 1);
    }

    /// <summary>Freezes the zombie for the time that the skin of the gun in hand defines.</summary>
    protected void Freeze(Vector3 pointHit) => zombieSbApEffControl.OrNull()?.InitializeSpAb(Game.GetTotalIceSkill(), pointHit, Skill_Type.Ice,
        isRagdoll: true, GunSkinManager.instance.GetFreezeTime(Gun?.gunID ?? 0));

    /// <summary>
    /// Whether hits have no effect. A homing shot may still follow a body that is being initialised for its next spawn.
    /// </summary>
    bool IsImmune => !IsInitialized() || (isARBonus && immortal_Timer > 0);

    /// <summary>Applies the damage. Returns which health bar shows it.</summary>
    ShowHPType Hurt(ZombiePart part, int damage)
    {
        switch (part)
        {
            case ZombiePart.Head:
                if (SubHeadHP(damage, deadByHead: false))
                    StartRoutine(AtFrameEnd(static () => SoundManager.instance.PlayHeadShotSound()));
                break;
            case ZombiePart.Shield:
                ControlResult.headShotContinuously = 0;
                if (zombieEquipment is { hasShield: true })
                    HurtShield(zombieEquipment, damage);
                return ShowHPType.Shield;
            case ZombiePart.Hat:
                return HurtHat(damage);
            case > ZombiePart.None and < ZombiePart.Shield:         // the other parts of the body
                ControlResult.headShotContinuously = 0;
                HurtPart(part, damage);
                curTotalHP = Math.Max(0, curTotalHP - damage);
                break;
        }
        return ShowHPType.Total;
    }

    void HurtPart(ZombiePart part, int damage)
    {
        switch (part)
        {
            case ZombiePart.BodyUpper or ZombiePart.BodyBelow:
                curBodyHP = Reduce(curBodyHP, damage, isLimb: false);
                AddShotEffectForSniper(ePopup.BodyShot);
                break;
            case ZombiePart.LeftArmUpper or ZombiePart.LeftArmBelow:
                curLArmHP = Reduce(curLArmHP, damage, isLimb: true);
                AddShotEffectForSniper(ePopup.ArmShot);
                break;
            case ZombiePart.RightArmUpper or ZombiePart.RightArmBelow:
                curRArmHP = Reduce(curRArmHP, damage, isLimb: true);
                AddShotEffectForSniper(ePopup.ArmShot);
                break;
            case ZombiePart.LeftLegUpper or ZombiePart.LeftLegBelow:
                curLLegHP = Reduce(curLLegHP, damage, isLimb: true);
                AddShotEffectForSniper(ePopup.LegShot);
                break;
            case ZombiePart.RightLegUpper or ZombiePart.RightLegBelow:
                curRLegHP = Reduce(curRLegHP, damage, isLimb: true);
                AddShotEffectForSniper(ePopup.LegShot);
                break;
        }
    }

    /// <summary>
    /// Reduces the health of a part. Arrows sever no parts, and none are lost while the zombie enters or changes posture.
    /// </summary>
    int Reduce(int health, int damage, bool isLimb)
    {
        if (health < 1 || (health -= damage) > 0)
            return health;
        if (isSpecicalState() || hitByArrow())
            return 1;
        if (isLimb)
            numOfDeadPart++;
        return 0;
    }

    void HurtShield(ZombieEquipment equipment, int damage)
    {
        equipment.BeHit(damage, EquipType.Shield);
        if (equipment.ShieldEquip is { } shield)
            listHpShow.Add(new PosShowHP((float)shield.curHP / shield.totalHp, ShowHPType.Shield));
        if (Game.player.OrNull()?.lastAct != LastAction.FireMGL && equipment.ShieldEquip is not { curHP: > 0 })
            PlayerActions.ShieldShotOff();
    }

    ShowHPType HurtHat(int damage)
    {
        if (zombieEquipment is not { hasHat: true } equipment)
            return ShowHPType.Total;
        equipment.BeHit(damage, EquipType.Hat);
        var hat = equipment.HatEquip;
        if (hat != null)
            listHpShow.Add(new PosShowHP((float)hat.curHP / hat.totalHp, ShowHPType.Hat));
        if (Game.player.OrNull()?.lastAct != LastAction.FireMGL && hat is not { curHP: > 0 })
            PlayerActions.HatShotOff();
        return hat != null ? ShowHPType.Hat : ShowHPType.Total;
    }

    void DieOfHit(in HitInfo hit)
    {
        if (beingFrozen)
        {
            isDeadByIceExplosion = true;
            zombieSbApEffControl.OrNull()?.DeActiveEffect();
            ZombieEffect.instance.PlayEffectIceExplosionZombie(Transform.Position);
            Dead(_beHitPart is [.., var last] ? last : hit.Part, AnimSkill.None, AnimStrength.Normal);
        }
        else if (_beHitPart.Count == 0)
            _beHitPart.Add(hit.Part);            // flames queue no part, but a death is only processed if one is queued
        if (!isHeadshot || hit.Flame != null)
            PlayerActions.KilledWithoutHeadShot();
    }

    void CatchFire(int damage, Flame? flame)
    {
        (onFireTime, beingFire, currentflame) = (BurnSeconds, true, flame);
        onFireDamage = (int)MathF.Round(damage * Flame.DAMAGE_PERCENT_ONFIRE);
        zombieSbApEffControl.OrNull()?.ActiveEffect(Skill_Type.FireEnvir);
    }

    /// <summary>
    /// Applies a headshot. Each one pays, and takes 1.5 times its damage from the total health. Returns whether it has
    /// killed the zombie.
    /// </summary>
    /// <param name="deadByHead">Whether to return true in any case.</param>
    public bool SubHeadHP(int damage, bool deadByHead)
    {
        bool wasDead = isDead();
        if (!wasDead)
            RewardHeadShot();
        if (curHeadHP >= 1 && (curHeadHP -= damage) <= 0)
        {
            bool survives = isSpecicalState();
            if (!survives)
                StartRoutine(AtFrameEnd(BreakHeadGear));
            curHeadHP = survives ? 1 : 0;
        }
        curTotalHP = Math.Max(0, curTotalHP - damage * 3 / 2);
        return deadByHead || (!wasDead && isDead());
    }

    void RewardHeadShot()
    {
        int gunID = Gun?.gunID ?? 0;
        int gold = (GunSkinManager.instance.GetHeadShotCashBonus(gunID) + Game.headShotPlusGold) * Battle.GetBiasReward() * Game.CashFactor;
        Battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = gold });
        var position = Screens.AimPoint;
        var popup = Battle.GetBiasReward() == 1 ? ePopup.HeadShort10 : ePopup.HeadShort20;
        StartRoutine(AtFrameEnd(() => ShowPopup(popup, position, gold)));

        ControlResult.headShots += gold;
        ControlResult.headShotContinuously++;
        Battle.CounterHeadShotPerBattle++;
        PlayerActions.HeadShot(gunID, CountsForEvent);
    }

    /// <summary>Processes queued hits as soon as their frame has come and nothing holds up the battle.</summary>
    void ProcessQueuedHits()
    {
        if (_beHitPart.Count == 0)
            saveOldHPBulletHit = curTotalHP;        // flames and explosions queue no hits
        if (Clock.Frame >= countFrameCheckDead && _beHitPart.Count > 0
            && Battle.playingLastShotSniperStep is not (Gameplay.LastShotFlying or Gameplay.LastShotHitting)
            && Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
            BeHitDelay(_pointHit, _dir, _showHpType, _beHitPart);
    }

    /// <summary>
    /// Processes a deadly hit at once, because the battle may end or be left before the death that would follow.
    /// </summary>
    internal void ProcessPendingHit()
    {
        if ((isKillReported || isDead()) && !isDeadAlready && _beHitPart.Count > 0)
            BeHitDelay(_pointHit, _dir, _showHpType, _beHitPart);
        CompleteBossDeath();
    }

    public virtual void BeHitDelay(Vector3 pointHit, Vector3 dir, ShowHPType showHpType, List<ZombiePart> beHitPart)
    {
        behitCount++;
        if (!isDead())
        {
            ReactToHits(beHitPart, dir);
            if (showHpType == ShowHPType.Total)
                ShowTotalHP();
        }
        else if (!isDeadByIceExplosion)
        {
            zombieSbApEffControl.OrNull()?.DeActiveEffect();
            ChooseRagdoll(pointHit, dir);
            if (showHpType == ShowHPType.Total && !isDeadAlready)
                ShowTotalHP();
            Dead(beHitPart[^1], AnimSkill.None, AnimStrength.Normal);
            beHitPart.Clear();
        }
        saveOldHPBulletHit = curTotalHP;
    }

    /// <summary>Plays one reaction per hit. Frozen zombies do not react, unless a walker has lost a leg.</summary>
    void ReactToHits(List<ZombiePart> parts, Vector3 dir)
    {
        if (beingFrozen)
        {
            if (stateManager is not ZombieWalkStateManager
                || !parts.Exists(part => ZombieStateManager.IsLeg(part) && isExplore(part)))
                return;
            zombieSbApEffControl.OrNull()?.DeActiveEffect();
        }
        bool isHeavy = IsHitHeavily;
        foreach (var part in parts)
            Stagger(part, isHeavy, dir);
        parts.Clear();
    }

    /// <summary>Whether kills with this type of gun throw the body with the gun's own force.</summary>
    protected virtual bool IsThrownBy(GunType gunType) => ApplyRagdollForGun(gunType);

    /// <summary>In slow motion gravity is a hundredth, and so is the force of a gun on the body.</summary>
    const float SlowMotionForceDivisor = 100;

    /// <summary>Force on the body for all other kills: normally, and in slow motion.</summary>
    protected virtual (float Normal, float SlowMotion) RagdollForce => (3000, 30);

    /// <summary>Decides whether the body is thrown, and how hard.</summary>
    void ChooseRagdoll(Vector3 pointHit, Vector3 dir)
    {
        int roll = RandomSource.Engine.Next(0, 100);
        var offsetFromPlayer = Game.player.OrNull() is { } player ? Transform.Position - player.Transform.Position : dir;
        if ((myRagdollState & RagdollState.DeadSpecialState) != 0 && isSpecicalState())
            Push(Vector3.Zero, 0);
        else if (Gun?.gunConfig is { } gun && roll < gun.ragdollPercent && IsThrownBy((GunType)gun.gunType)
            && (myRagdollState & RagdollState.DeadByShortGun) != 0 && offsetFromPlayer.Length() <= gun.ragdollDistance)
            Push(dir == Vector3.Zero ? offsetFromPlayer : dir, beingSlow ? gun.ragdollForce / SlowMotionForceDivisor : gun.ragdollForce);
        else if ((myRagdollState & RagdollState.DeadNormally) != 0)
            Push(dir, beingSlow ? RagdollForce.SlowMotion : RagdollForce.Normal);

        void Push(Vector3 direction, float force)
        {
            myRagdollEff = new RagdollEffect();
            myRagdollEff.SetForceEffect(direction == Vector3.Zero ? direction : Vector3.Normalize(direction) * force, pointHit);
        }
    }

    /// <summary>Whether it is entering, changing posture or burning. Body parts are not severed then.</summary>
    public bool isSpecicalState() => stateManager is { } manager
        && (manager.currentState is ZombieState.ChangeState or ZombieState.Appear or ZombieState.StepUpFenceAndJump
            || manager.IsLock(AnimLock.ChangingState | AnimLock.Appear) || manager.BeHitByFire);

    public static bool hitByArrow() => CurrentGunType == GunType.Crossbow;

    /// <summary>Whether a part is destroyed.</summary>
    public bool isExplore(ZombiePart part) => part switch
    {
        ZombiePart.Head => curHeadHP < 1,
        ZombiePart.BodyUpper or ZombiePart.BodyBelow => curBodyHP < 1,
        ZombiePart.LeftArmUpper or ZombiePart.LeftArmBelow => curLArmHP < 1,
        ZombiePart.RightArmUpper or ZombiePart.RightArmBelow => curRArmHP < 1,
        ZombiePart.LeftLegUpper or ZombiePart.LeftLegBelow => curLLegHP < 1,
        ZombiePart.RightLegUpper or ZombiePart.RightLegBelow => curRLegHP < 1,
        ZombiePart.Shield => zombieEquipment is not { hasShield: true },
        _ => false,
    };

    void AddShotEffectForSniper(ePopup popup)
    {
        if (Gun?.gunID == (int)GunInfos.GUNID.Sniper_AWM)
            StartRoutine(AtFrameEnd(() => ShowPopup(popup, Screens.AimPoint, number: 0)));
    }

    static void ShowPopup(ePopup popup, Vector3 position, int number) =>
        Screens.shotPopupController?.shotPopup?.CreateShotEffect(popup, position, number);

    /// <summary>
    /// Runs an action at the end of the frame, or once hits are no longer held back, if the battle is still going on.
    /// </summary>
    static IEnumerator<Wait> AtFrameEnd(Action action)
    {
        yield return Wait.FrameEnd;
        while (Battle.ShouldDelayHits)
            yield return Wait.Frame;
        if (Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
            action();
    }
}
