using Morvane.Engine;

namespace QProject;

/// <summary>The boss challenge of a live event. The event brings its own battles, waves and zombie stats.</summary>
public sealed class BossChallengeMode : BattleMode
{
    protected override MissionType Type => MissionType.Frankenstein;

    public override BattleConfig? Battle(int number) =>
        Game.lazyEventController.OrNull()?.configBattleFrankenstein?.GetConfigByID(Record.frankensteinBattelId);

    public override void Select(int number) => Record.frankensteinBattelId = number;

    public override ConfigMission GetWaves(BattleConfig battle) => LiveEvents.configMissionFrankenstein!;

    public override ConfigZombie Zombies => Game.lazyEventController.OrNull()?.configZombieFrankenstein ?? base.Zombies;

    public override bool ShowsGoal => false;

    public override float GetHealthFactor(Gameplay battle) => LiveEvents.GetZombieBiasHealthBattleFrankenstein();

    public override int FuelDamage(Gameplay battle) => (int)(base.FuelDamage(battle) * GetHealthFactor(battle));

    public override void AddKillScore(ZombieBase zombie)
    {
        if (EventStatics.EVENT_BOSS_CHALLENGE && Game.lazyEventController.OrNull() is { } challenge && challenge.isValidEventTimeAndDownloadDone())
            zombie.AddScore(eTypeLuckyGift.FrankScore, challenge.GetFrankensteinScoreByKillZombie(zombie.zombieConfig.zombieId));
    }

    protected override int Title => TextId.BossChallenge;

    public override void AdvanceProgress(BattleConfig battle) => Record.frankensteinBattelId = 0;
}
