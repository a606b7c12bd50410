using Morvane.Engine;

namespace QProject;

// What all kinds do in the same way before they act, and deaths without a kill by the player.
public abstract partial class ZombieBase
{
    /// <summary>
    /// Starts the zombie if this was requested too early, and runs one step of its
    /// initialisation per call. Returns whether it can act.
    /// </summary>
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

    /// <summary>
    /// The steps after those of the base class: restores the body, sets the state manager, and activates the model.
    /// </summary>
    protected void UpdateInitOfKind()
    {
        switch (initZombieState)
        {
            case InitState.INIT_STEP_SUB_1:
                (isDeadImmediate, misspart, numOfDeadPart) = (false, ZombiePart.None, 0);
                ResetForSpawn();
                if (IsBoss)
                    StartBossFight();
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

    /// <summary>Resets the fields of the kind for the next spawn.</summary>
    protected virtual void ResetForSpawn() { }

    /// <summary>Makes the zombie take part in the battle, slowed if the others are slowed.</summary>
    protected void StartActing()
    {
        (livingState, willStartAction) = (ZombieLivingState.ZOMBIE_LIVING, false);
        Battle.SlowDown(this);
    }

    /// <summary>Kills the zombie without a kill by the player: the battle counts the death, but there is no reward.</summary>
    protected void DieWithoutReward()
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

    /// <summary>Removes a zombie that was blown to pieces, or shattered by ice. Returns false for any other death.</summary>
    protected bool TryBurst()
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
