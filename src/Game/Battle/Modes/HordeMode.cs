namespace QProject;

/// <summary>Crossbow mini game: tough zombies. Kills score, however the battle ends.</summary>
public sealed class HordeMode : CrossbowMode
{
    protected override MissionType Type => MissionType.CrossbowEventTrialZombie;

    protected override MiniEventGameplay Gameplay => MiniEventGameplay.KillZombie;

    public override (int Name, int Rules) Texts => (TextId.CrossbowHunt, TextId.CrossbowHuntDescription);

    public override ConfigBattle Battles => Tables.configBattleCrossbowTrialZombie;

    public override void Start(int battle) => EventGunTrial.StartTrialZombie(battle);

    protected override ref int SelectedBattle => ref Game.curBattleCrossbowTrial2;

    public override ConfigMission GetWaves(BattleConfig battle) => Tables.configMissionCrossbowTrialZombie;

    public override bool HasFreeBullets => true;

    public override int? GetRevivesLeft(Gameplay battle) => 0;

    public override void AddKillScore(ZombieBase zombie) =>
        zombie.AddScore(eTypeLuckyGift.SpecialWeaponEventScore, Tables.configCrossbowZombieScore.GetScoreByZombieId((int)zombie.ZOMBIE_TYPE));

    public override bool CanBeLost(Gameplay battle) => false;

    public override bool ShouldOfferVideo(bool isWon) => false;
}
