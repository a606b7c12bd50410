using Morvane.Engine;

namespace QProject;

// The battle's work per frame, and the consequences of deaths.
public sealed partial class Gameplay
{
    /// <summary>Minimum distance in metres at which a sniper's last shot is shown in slow motion.</summary>
    const float KillCamDistance = 15;

    /// <summary>Number of kills, in battles without a boss.</summary>
    [Runtime] public int currentZombieDestroyed;

    protected override void OnFrame()
    {
        if (!Game.isGameStarted || CutSceneManager.isPlayingCutScene)
            return;
        if (Game.Mode.HasTargets)
        {
            UpdateSpawnTargetObject();
            return;
        }
        if (CurrentWave is { zombieList.Count: > 0 } wave)
            UpdateRage(wave);
        UpdateZombieServant();
        if (Trace.IsOn)
            TrackCloseZombies();
        if (UseChallenge)
            UpdateChallengeObjective();
        if (Game.Mode is HomeMode)
            SpawnFromPlanes();
    }

    /// <summary>Called when a zombie has died.</summary>
    public void ReallyDead(ZombieBase zombie)
    {
        kills++;
        if (zombie.IsBoss)
            OnBossDied();
        if (UseChallenge)
            CountKill(zombie);
        if (HasBoss)
        {
            currZombieAlive--;
            return;
        }
        currentZombieDestroyed++;
        EndIfAllZombiesAreDead();
    }

    void EndIfAllZombiesAreDead()
    {
        if (currentZombieDestroyed >= totalZombie && !Game.Mode.IsOpenEnded)
            DecideWin();
    }

    void OnBossDied()
    {
        if (!isKilledBoss)
            PlayerActions.BossKilled(listGunFireInBattle);
        isKilledBoss = true;
        ReviveDeadPlayer();
    }

    /// <summary>Called when a zombie despawns.</summary>
    public void ZombieDestroyed(ZombieBase zombie)
    {
        if (currBattle == null)
            return;                                 // spawned outside of a battle, only to be looked at
        currZombieActive--;
        activeZombieCounts[zombie.GetZombieType()]--;
        if (!HasBoss)
        {
            EndClearedWave();
            return;
        }
        if (zombie.IsBoss)
            OnBossDied();
        if (currZombieActive < 1 && isKilledBoss)
        {
            DecideWin();
            Win();
        }
        else if (gamePlayWaves[^1].zombileBoss?.zombieBase is not (null or ZombieTroll))
            RespawnServant(zombie);                 // the troll calls its servants itself
    }

    void EndClearedWave()
    {
        if (CurrentWave is not { remainZombie: > 0 } && currZombieActive <= 0)
            EndWaveNormal();
    }

    /// <summary>Replaces a servant of a boss after it has despawned, because servants spawn again and again.</summary>
    void RespawnServant(ZombieBase zombie)
    {
        foreach (var entry in gamePlayWaves[^1].zombieList)
            if (entry.zombieTrans == zombie.Transform)
            {
                SpawnBody(entry);
                return;
            }
    }

    /// <summary>Freezes all zombies except the dying.</summary>
    public void PauseAllZombie()
    {
        foreach (var zombie in Game.zombilePool.OrNull()?.zombiesSpawned ?? [])
            if (zombie.SceneObject.ActiveInHierarchy && !zombie.isDeadAlready)
                zombie.SetSlowMotion(0);
    }

    public void ResumeAllZombie()
    {
        foreach (var zombie in Game.zombilePool.OrNull()?.zombiesSpawned ?? [])
            if (zombie.SceneObject.ActiveInHierarchy)
                zombie.ResumeSlowMotion();
    }

    /// <summary>Whether a sniper's shot decides the battle, from far enough away to be shown in slow motion.</summary>
    /// <param name="killCount">Number of zombies that it kills.</param>
    public bool ShouldActionLastShotSniper(int killCount, List<ZombieBase> killedZombies, System.Numerics.Vector3 hitPoint)
    {
        if (Game.player.OrNull() is not { gun: { } gun } player || !gun.IsSniperGun()
            || killedZombies.Exists(static zombie => zombie.isDeadAlready)         // shattered by ice: nothing to show, and already counted
            || System.Numerics.Vector3.Distance(hitPoint, player.Transform.Position) < KillCamDistance)
            return false;
        if (challengeChecker is not { challengeType: ChallengeType.KillZombieByType } goal)
            return currentZombieDestroyed + killCount >= totalZombie;
        int counted = goal.KillZombieByType;
        foreach (var zombie in killedZombies)
            counted += zombie != null && zombie.GetZombieType() == goal.killZombieType ? 1 : 0;
        return counted >= goal.CountTarget;
    }
}
