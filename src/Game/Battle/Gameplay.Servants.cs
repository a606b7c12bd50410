using Morvane.Engine;

namespace QProject;

// The troll's servants: when it calls, those on the field die, and the next wave takes their place.
public sealed partial class Gameplay
{
    public enum ZombieServant { None = 0, KillAllZombieServant = 1, WaitingForZombieServantDead = 2, SpawnZombieServant = 3 }

    const float SecondsToFall = 2;

    [Runtime] public ZombieServant currentZombieServantState;

    /// <summary>Seconds since the last servants were killed.</summary>
    [Runtime] public float timeDead;

    public void TrollCallServant() => currentZombieServantState = ZombieServant.KillAllZombieServant;

    void UpdateZombieServant()
    {
        switch (currentZombieServantState)
        {
            case ZombieServant.KillAllZombieServant:
                KillAllZombieServant();
                (currentZombieServantState, timeDead) = (ZombieServant.WaitingForZombieServantDead, 0);
                break;
            case ZombieServant.WaitingForZombieServantDead:
                timeDead += Clock.Delta;
                if (timeDead >= SecondsToFall)
                    currentZombieServantState = ZombieServant.SpawnZombieServant;
                break;
            case ZombieServant.SpawnZombieServant:
                SpawnZombieServant();
                currentZombieServantState = ZombieServant.None;
                break;
        }
    }

    public void KillAllZombieServant()
    {
        StopAllSpawnZombieCoroutine();
        foreach (var servant in CurrentWave?.zombieList ?? [])
        {
            if (servant.zombieBase.OrNull() is not { isStartedAction: true, isDespawned: false } zombie || zombie is ZombieTroll)
                continue;
            zombie.Dead(ZombiePart.BodyBelow, AnimSkill.None, AnimStrength.Normal);
            ControlEffectObject.instance.ZombieServantDead((zombie.Transform.Position + GetHeadPosition(zombie)) / 2);
            zombie.Despawn();
        }
        currZombieAlive = currZombieActive = 1;     // only the troll is left
    }

    public void SpawnZombieServant()
    {
        currWaveBattle = (currWaveBattle + 1) % numberWaveBattle;
        // All are selected before the first one gets a body, because a body that one
        // servant has left may be given to another.
        var servantsWithoutBody = gamePlayWaves[currWaveBattle].zombieList.FindAll(
            static servant => servant.zombieTrans == null || servant.zombieBase!.isDespawned);
        foreach (var servant in servantsWithoutBody)
            if (servant.zombieTrans == null)
                SpawnAndCountBody(servant);
            else
                SpawnBody(servant);
        CalculateSpawnZombie(time: 0, currWaveBattle);
    }
}
