using Morvane.Engine;

namespace QProject;

/// <summary>Waves without an end: after five of them five more are drawn, and their dead are tougher.</summary>
public abstract class OpenEndedMode : BattleMode
{
    /// <summary>Once the tables have no more to say, each block adds half as much again.</summary>
    protected const float Growth = 1.5f;

    public sealed override bool IsOpenEnded => true;

    public sealed override bool HasGoal => false;

    /// <summary>A run that ends in its first wave has come to nothing.</summary>
    public sealed override bool KnowsDefeat(Gameplay battle) => battle.GetCurrentWave() == 0;

    public sealed override bool PaysItself => false;

    public sealed override int PaidOf(int cash) => Paid(eTypeLuckyGift.GameMoney, cash);

    /// <summary>Nobody wins a run, and a defeat leaves a part.</summary>
    protected static int Paid(eTypeLuckyGift kind, int amount) => Game.PaidAmount(Settlement.Money(kind, amount), isWon: false);

    public sealed override void Settle() => Settlement.SettleRun();

    /// <summary>The first mission of the campaign serves for what all waves share.</summary>
    public sealed override BattleConfig? Battle(int number) => Tables.configBattle.GetConfigByID(1);

    public sealed override bool BringsLater(ZombieModel kind) =>
        AllWaves.records.Exists(row => Tables.configZombie.GetZombieRecord(row.IDZombie)?.zombieType == (int)kind);

    /// <summary>Burning tanks, and grenades with them, keep up with the dead.</summary>
    public override int FuelDamage(Gameplay battle) => (int)(base.FuelDamage(battle) * Toughness(battle));

    public override void PrepareWave(Gameplay battle, int wave)
    {
        if (Game.player.OrNull()?.spAbFireEnvir is { } burningTank)
            burningTank.fireSpABConfig!.totalDam = FuelDamage(battle);
    }

    /// <summary>All missions out of which blocks are drawn.</summary>
    protected abstract ConfigMission AllWaves { get; }

    /// <summary>Draws the waves from one number to another, and says how tough their dead are.</summary>
    public abstract List<ConfigMissionRecord> DrawBlock(Gameplay battle, int first, int last);

    /// <summary>A block is over. Answers after how many seconds the next one is drawn.</summary>
    public abstract float EndBlock(Gameplay battle);
}
