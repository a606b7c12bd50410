using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>What every zombie does in each frame and physics step. The kind's callbacks call it.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Seconds between two bites of the flames.</summary>
    const float BurnPause = 0.2f;

    /// <summary>Bars that wait, one a frame.</summary>
    [Runtime] public List<PosShowHP> listHpShow = [];
    [Runtime] public int indexShowHPBar;

    // Burning
    [Runtime] public bool beingFire;
    /// <summary>Seconds left, -1 when it does not burn.</summary>
    [Runtime] public float onFireTime = -1;
    [Runtime] public float onFireTakeDamageDelay = BurnPause;
    [Runtime] public int onFireDamage;
    /// <summary>The burst of the flame thrower that has lit it; null when something else has.</summary>
    [Runtime] public Flame? currentflame;

    /// <summary>Nearer to the ground and to the player than these, a zombie shines through the player's hands.</summary>
    const float LowHead = 1.1f, AtFeet = 6;

    /// <summary>Left of and above this place in the interface's world the hands hide no head.</summary>
    static readonly Vector2 hands = new(0.05f, -0.25f);

    /// <summary>Seconds after which a death that no clip reports is over all the same: the battle would wait for it for ever.</summary>
    protected virtual float LongestDeath => 20;

    static readonly Color throughHands = Ink.Blood.WithAlpha(0.36f);

    [Runtime] bool shinesThroughHands;

    protected void UpdateFrame()
    {
        if (isDespawned)
            return;
        SettleHits();
        ShineThroughHands();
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
        if (livingState == ZombieLivingState.ZOMBIE_DYING && !isDestroying && Clock.Time > timeDead + LongestDeath)
        {
            Game.trackingManager.OrNull()?.LogFBForceKillZomebie();
            timeDead = Clock.Time;
            DeadDone(0);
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
    /// Whoever creeps about at the player's feet must not vanish behind the player's own gun. While the head can be seen, legs alone
    /// would only be scraps on the gun.
    /// </summary>
    void ShineThroughHands()
    {
        // To find a head costs more than all else here, and nobody is down within a few frames.
        if ((Clock.Frame + uuid) % 8 != 0)
            return;
        bool shines = livingState == ZombieLivingState.ZOMBIE_LIVING && Game.player.OrNull() is { } player
            && Vector3.DistanceSquared(Transform.Position, player.Transform.Position) < AtFeet * AtFeet
            && headCollider?.Transform.Position is { Y: < LowHead } head
            && GuiManager.PlaceInInterface(head) is { } place && place.X > hands.X && place.Y < hands.Y;
        if (shines == shinesThroughHands)
            return;
        shinesThroughHands = shines;
        foreach (var body in skinnedMesh)
            body.GetComponent<Figure>()?.ShinesThrough = shines ? throughHands : Color.Clear;
    }

    /// <summary>The tutorial holds only those who walk: a body that a grenade threw would hang above its next hint.</summary>
    bool FallsSlowly => beingFrozen || (beingSlow && !QTutorialManager.isSlowMotion);

    protected void UpdatePhysicsStep() => myRagdoll?.Fall(FallsSlowly);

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
        onFireTakeDamageDelay += BurnPause;
        Screens.ShowDamage(onFireDamage, false, headPart.OrNull()?.Transform.Position ?? Transform.Position);
        curTotalHP -= onFireDamage;
        if (curTotalHP > 0)
        {
            ShowTotalHP();
            return;
        }
        curTotalHP = 0;
        BeHitSkill(new Strike
        {
            Damage = onFireDamage, Point = Transform.Position, Direction = Transform.Position, Skill = Flame.DrawBurning(this), Flame = currentflame,
        });
    }

    /// <summary>Who dies of a lost head has health left that helps him no more.</summary>
    void ShowTotalHP() => listHpShow.Add(new PosShowHP(isDead() ? 0 : (float)curTotalHP / totalHP, ShowHPType.Total));
}
