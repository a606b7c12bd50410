using Morvane.Engine;

namespace QProject;

/// <summary>Endless waves, in blocks of five. Each block has stronger zombies.</summary>
public abstract class OpenEndedMode : BattleMode
{
    /// <summary>Factor on zombie health from block to block, once the tables end.</summary>
    protected const float HealthGrowth = 1.5f;

    public sealed override bool IsOpenEnded => true;

    public sealed override bool HasGoal => false;

    /// <summary>A run counts as lost only if it ends in its first wave.</summary>
    public sealed override bool CanBeLost(Gameplay battle) => battle.GetCurrentWave() == 0;

    public sealed override bool HasBattleReward => false;

    public sealed override int GetPaidCash(int cash) => CalculatePaidAmount(eTypeLuckyGift.GameMoney, cash);

    /// <summary>Runs cannot be won, so they pay the same fraction as a defeat.</summary>
    protected static int CalculatePaidAmount(eTypeLuckyGift kind, int amount) => Game.PaidAmount(Settlement.CreateMoney(kind, amount), isWon: false);

    public sealed override void ApplyResult() => Settlement.SettleRun();

    /// <summary>The settings that all waves share come from the first mission of the campaign.</summary>
    public sealed override BattleConfig? Battle(int number) => Tables.configBattle.GetConfigByID(1);

    public sealed override bool SpawnsInLaterWaves(ZombieModel kind) =>
        AllWaves.records.Exists(row => Tables.configZombie.GetZombieRecord(row.IDZombie)?.zombieType == (int)kind);

    /// <summary>Fuel tanks, and grenades with them, scale with zombie health.</summary>
    public override int FuelDamage(Gameplay battle) => (int)(base.FuelDamage(battle) * GetHealthFactor(battle));

    public override void PrepareWave(Gameplay battle, int wave)
    {
        if (Game.player.OrNull()?.spAbFireEnvir is { } burningTank)
            burningTank.fireSpABConfig!.totalDam = FuelDamage(battle);
    }

    /// <summary>The table of the missions. Each block of waves uses a random one of those that are made for it.</summary>
    protected abstract ConfigMission AllWaves { get; }

    /// <summary>
    /// Picks a mission for the waves from the first number to the last, and sets the health factor of their
    /// zombies. Returns the rows of the mission.
    /// </summary>
    public abstract List<ConfigMissionRecord> PickBlock(Gameplay battle, int firstWave, int lastWave);

    /// <summary>Called at the end of a block. Returns the seconds until the next one is loaded.</summary>
    public abstract float EndBlock(Gameplay battle);
}
