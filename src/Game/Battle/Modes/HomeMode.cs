namespace QProject;

/// <summary>The fight at home: zombies come out of the room in front of the camera.</summary>
public sealed class HomeMode : OpenEndedMode
{
    /// <summary>Last wave whose zombie health the tables define.</summary>
    const int LastWaveInTable = 20;

    protected override MissionType Type => MissionType.AR;

    public override byte? PlaceId => 31;

    protected override ConfigMission AllWaves => Tables.configARMission;

    public override void ShowInfo(ControlMission window, int marker) { }

    public override bool HasCutScene => false;

    public override ConfigLoadingTipRecord? GetLoadingTip(ConfigLoadingTip tips) => tips.GetRecordForHome();

    public override float GetHealthFactor(Gameplay battle) => battle.CurrARBiasHealth;

    public override int GetTankCount(BattleConfig battle) => 0;

    public override string PlayerTemplate => "Prefab/Player/PlayerAR";

    public override bool HasFreeCamera => true;

    public override bool HasGround => false;

    public override bool HasPortals => true;

    public override bool HasScore => true;

    public override bool HasRage => false;

    public override List<ConfigMissionRecord> PickBlock(Gameplay battle, int firstWave, int lastWave)
    {
        var waves = AllWaves.GetConfigARMission(firstWave, lastWave, out int mission);
        battle.CurrARBiasHealth = firstWave < LastWaveInTable
            ? Tables.configARMissionBiasHealth.GetBiasHealhByMissionId(mission)
            : battle.CurrARBiasHealth * HealthGrowth;
        return waves;
    }

    public override float EndBlock(Gameplay battle)
    {
        battle.isLoadingARWave = true;
        return 1;
    }

    public override ConfigGiftReward Gifts => Tables.configGiftRewardHome;

    protected override int Title => TextId.AtHome;

    public override void ShowResult(ControlResult resultScreen) => resultScreen.ShowMainResultAR();
}
