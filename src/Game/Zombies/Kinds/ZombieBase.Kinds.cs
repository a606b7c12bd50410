using Morvane.Engine;

namespace QProject;

/// <summary>What the kinds do alike before they act, and how one dies by its own doing.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Starts as soon as somebody has asked for it, and gets ready one step a call; true once it can act.</summary>
    protected bool IsReadyToAct()
    {
        if (willStartAction)
            StartAction(zombieAppType, zombieStartPos, zombieRotateY);
        if (livingState is ZombieLivingState.ZOMBIE_DESPAWNED or ZombieLivingState.ZOMBIE_INIT_PENDING)
            return false;
        if (IsInitialized())
            return isStartedAction;
        UpdateInit();
        return false;
    }

    /// <summary>The steps that follow the base's: a whole body, a manager, a model.</summary>
    protected void UpdateInitOfKind()
    {
        switch (initZombieState)
        {
            case InitState.INIT_STEP_SUB_1:
                (isDeadImmediate, misspart, numOfDeadPart) = (false, ZombiePart.None, 0);
                BeginLife();
                if (IsBoss)
                    BeginFight();
                initZombieState = InitState.INIT_STEP_SUB_2;
                break;
            case InitState.INIT_STEP_SUB_2:
                CacheStateManager();
                if (!willStartAction)
                    livingState = ZombieLivingState.ZOMBIE_INIT_PENDING;
                initZombieState = InitState.INIT_STEP_SUB_3;
                break;
            case InitState.INIT_STEP_SUB_3:
                ZombieModelData.instance.ActivateModel(ZOMBIE_TYPE, ModelStatus.Full, this);
                (initZombieState, livingState) = (InitState.INIT_END, ZombieLivingState.ZOMBIE_INITIALIZED);
                break;
        }
    }

    /// <summary>Whether a burning tank sets it on fire.</summary>
    protected virtual bool CatchesFire => true;

    /// <summary>Whether a flame thrower spares head and limbs.</summary>
    protected virtual bool FlamesHurtTrunkOnly => true;

    /// <summary>Takes the kind's own fields back to what a new life begins with.</summary>
    protected virtual void BeginLife() { }

    /// <summary>It is in the battle from now on, and as slow as the others.</summary>
    protected void BeginActing()
    {
        (livingState, willStartAction) = (ZombieLivingState.ZOMBIE_LIVING, false);
        Battle.SlowDown(this);
    }

    /// <summary>Dies by its own doing: the battle hears of it, and nobody is paid for a kill.</summary>
    protected void DieUnkilled()
    {
        if (!isDeadAlready)
        {
            OwnCollider?.Enabled = false;
            (livingState, timeDead, isDeadAlready) = (ZombieLivingState.ZOMBIE_DYING, Clock.Time, true);
            ReportKill();
            stateManager?.Dead(ZombiePart.BodyBelow, AnimSkill.None, AnimStrength.Normal);
        }
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }

    /// <summary>Blown to pieces or frozen to splinters, it leaves nothing behind. False for any other death.</summary>
    protected bool BurstAtOnce()
    {
        if (!isDeadImmediate && !isDeadByIceExplosion)
            return false;
        if (!isDeadByIceExplosion)
        {
            ZombieEffect.instance.PlayEffectExplosionZombie(posEffexplore);
            SoundManager.instance.ZombieExplosivePart(partDead, posEffexplore);
        }
        Despawn();
        return true;
    }
}
