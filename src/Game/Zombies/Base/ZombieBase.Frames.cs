using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The frame and physics updates that all zombies share. The callbacks of the subclasses call them.
public abstract partial class ZombieBase
{
    /// <summary>Seconds between two hits of burn damage.</summary>
    const float BurnInterval = 0.2f;

    /// <summary>Health bars to be shown, one per frame.</summary>
    [Runtime] public List<PosShowHP> listHpShow = [];
    [Runtime] public int indexShowHPBar;

    // Burning
    [Runtime] public bool beingFire;
    /// <summary>Seconds left, -1 when it does not burn.</summary>
    [Runtime] public float onFireTime = -1;
    [Runtime] public float onFireTakeDamageDelay = BurnInterval;
    [Runtime] public int onFireDamage;
    /// <summary>The flame that has lit it; null if something else has.</summary>
    [Runtime] public Flame? currentflame;

    /// <summary>
    /// Height of the head and distance from the player, in metres, below which a zombie is drawn through the player's hands.
    /// </summary>
    const float MaxHeadHeight = 1.1f, MaxFeetDistance = 6;

    /// <summary>The hands cover the screen to the right of this point and below it, in interface coordinates.</summary>
    static readonly Vector2 handsCorner = new(0.05f, -0.25f);

    /// <summary>
    /// Seconds after which a death ends even if no clip event reports it. Otherwise the battle would wait forever.
    /// </summary>
    protected virtual float MaxDeathSeconds => 20;

    static readonly Color silhouetteColour = Palette.Blood.WithAlpha(0.36f);

    [Runtime] bool hasSilhouette;

    protected void UpdateFrame()
    {
        if (isDespawned)
            return;
        ProcessQueuedHits();
        UpdateSilhouette();
        if (indexShowHPBar < listHpShow.Count)
        {
            var bar = listHpShow[indexShowHPBar++];
            EffectPoolManager.instance.ShowHPBarZB(SceneObject, bar.value, bar.hpType);
        }
        if (isDead() && livingState == ZombieLivingState.ZOMBIE_LIVING && !ForceDead && isDeadAlready)
        {
            (ForceDead, isDeadAlready) = (true, false);
            Dead(ZombiePart.None, AnimSkill.None, AnimStrength.Normal);
        }
        if (livingState == ZombieLivingState.ZOMBIE_DYING && !isDestroying && Clock.Time > timeDead + MaxDeathSeconds)
        {
            Game.trackingManager.OrNull()?.LogFBForceKillZomebie();
            timeDead = Clock.Time;
            DeadDone(timeLength: 0);
        }
        UpdateChangeBehavior();
        if (beingFire)
            Burn();
        if (immortal_Timer > 0)
            immortal_Timer -= Clock.Delta;
        if (Game.Mode is HomeMode && Battle.GetCurrentWave() == 0 && bodyPart != null)
            Screens.mainUIController?.mainUIEvent?.AddTargetCrosshair(uuid, bodyPart.fastCollider!);
    }

    /// <summary>
    /// Draws zombies at the player's feet through hands and gun, which would hide them. This only applies while the head is
    /// covered: otherwise the legs alone would look like scraps on the gun.
    /// </summary>
    void UpdateSilhouette()
    {
        // Looking up the head is the most expensive step here, and no zombie gets down within a few frames.
        if ((Clock.Frame + uuid) % 8 != 0)
            return;
        bool needsSilhouette = livingState == ZombieLivingState.ZOMBIE_LIVING && Game.player.OrNull() is { } player
            && Vector3.DistanceSquared(Transform.Position, player.Transform.Position) < MaxFeetDistance * MaxFeetDistance
            && headCollider?.Transform.Position is { Y: < MaxHeadHeight } head
            && GuiManager.WorldToInterface(head) is { } screenPosition && screenPosition.X > handsCorner.X && screenPosition.Y < handsCorner.Y;
        if (needsSilhouette == hasSilhouette)
            return;
        hasSilhouette = needsSilhouette;
        foreach (var body in skinnedMesh)
            body.GetComponent<Figure>()?.SilhouetteColour = needsSilhouette ? silhouetteColour : Color.Clear;
    }

    /// <summary>
    /// Whether its ragdoll falls in slow motion. The tutorial's slow motion does not apply: a body thrown by a grenade
    /// would hang in the air above the next hint.
    /// </summary>
    bool FallsInSlowMotion => beingFrozen || (beingSlow && !QTutorialManager.isSlowMotion);

    protected void UpdatePhysicsStep() => myRagdoll?.UpdateFall(FallsInSlowMotion);

    void Burn()
    {
        if (onFireTime <= 0 && !isDead())
        {
            beingFire = false;
            zombieSbApEffControl.OrNull()?.HideEffect(Skill_Type.FireEnvir);
            return;
        }
        onFireTime -= Clock.Delta;
        if (isDeadAlready)
            return;
        onFireTakeDamageDelay -= Clock.Delta;
        if (onFireTakeDamageDelay > 0)
            return;
        onFireTakeDamageDelay += BurnInterval;
        Screens.ShowDamage(onFireDamage, isCrit: false, headPart.OrNull()?.Transform.Position ?? Transform.Position);
        curTotalHP -= onFireDamage;
        if (curTotalHP > 0)
        {
            ShowTotalHP();
            return;
        }
        curTotalHP = 0;
        BeHitSkill(new HitInfo
        {
            Damage = onFireDamage, Point = Transform.Position, Direction = Transform.Position, Skill = Flame.PickBurningAnimation(this), Flame = currentflame,
        });
    }

    /// <summary>Queues the health bar. It is empty for dead zombies, since one that lost its head may have health left.</summary>
    void ShowTotalHP() => listHpShow.Add(new PosShowHP(isDead() ? 0 : (float)curTotalHP / totalHP, ShowHPType.Total));
}
