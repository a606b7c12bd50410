using Morvane.Engine;

namespace QProject;

/// <summary>The endless mode at the railroad, with a bonus after each block of waves.</summary>
public sealed class EndlessMode : OpenEndedMode
{
    /// <summary>Last wave for which the tables define zombie health and a fixed bonus.</summary>
    const int LastWaveInTable = 45;

    /// <summary>Seconds before the next block. A spinning prize reel needs more time.</summary>
    const float BlockDelaySeconds = 1, ReelDelaySeconds = 3.5f;

    /// <summary>Fraction of the rage meter that each wave after the first one adds.</summary>
    const float RageBonus = 0.2f;

    /// <summary>Damage that each completed wave adds to fuel tanks.</summary>
    const int FuelBonus = 100;

    protected override MissionType Type => MissionType.Endless;

    public override byte? PlaceId => 25;

    /// <summary>Returns how much a run actually pays for the gold of a wave bonus.</summary>
    public static int CalculatePaidGold(int amount) => CalculatePaidAmount(eTypeLuckyGift.PayMoney, amount);

    /// <summary>Returns how much a run actually pays for the cash of a wave bonus.</summary>
    public static int CalculatePaidCash(int amount) => CalculatePaidAmount(eTypeLuckyGift.GameMoney, amount * Game.CashFactor);

    protected override ConfigMission AllWaves => Tables.configEndlessMission;

    public override int GetCutSceneText(BattleConfig? battle) => TextId.EndlessMissionDescription;

    public override void ShowInfo(ControlMission window, int marker) => window.ShowEndlessMissionInfo();

    public override void OnEntered() => BattleEquip.CountEndlessBattle();

    public override float GetHealthFactor(Gameplay battle) => battle.CurrEndlessBiasHealth;

    public override int GetTankCount(BattleConfig battle) => 1;

    public override bool CanRefillRage => true;

    public override int? GetRevivesLeft(Gameplay battle) => battle.remainReviveTimeEndless;

    public override List<ConfigMissionRecord> PickBlock(Gameplay battle, int firstWave, int lastWave)
    {
        var waves = AllWaves.GetConfigEndlessMission(firstWave, lastWave, out int mission);
        battle.CurrEndlessBiasHealth = firstWave < LastWaveInTable
            ? Tables.configEndlessMissionBiasHealth.GetBiasHealhByMissionId(mission)
            : battle.CurrEndlessBiasHealth * HealthGrowth;
        return waves;
    }

    public override float EndBlock(Gameplay battle)
    {
        battle.isLoadingEndlessWave = true;
        int wave = battle.currWaveBattle;
        var screen = BattleScreen;
        screen?.ShowWaveBonus(wave);
        screen?.targetPanel.OrNull()?.SceneObject.SetActive(false);
        bool spinsReel = wave <= Record.CurrentBonusEndlessWave || wave > LastWaveInTable;
        Settlement.SecureRunRewards();
        return spinsReel ? ReelDelaySeconds : BlockDelaySeconds;
    }

    public override int FuelDamage(Gameplay battle) => base.FuelDamage(battle) + FuelBonus * Math.Max(0, battle.currWaveBattle);

    public override void PrepareWave(Gameplay battle, int wave)
    {
        base.PrepareWave(battle, wave);
        if (wave < 1)
            return;
        BattleScreen?.GiveBonusRage(RageBonus);
        if (!QEnvironment.instance.StillHaveObjectOnMap())
            QEnvironment.instance.CreateEnvironment();
    }

    /// <summary>Also updates the display of the progress, and reports the wave.</summary>
    public override string? GetWaveAnnouncement(int wave)
    {
        MyTools.CommLog($"stage_{wave + 1}", null);
        BattleScreen?.endlessProcess.OrNull()?.UpdateWave(wave + 1);
        Game.trackingManager.OrNull()?.LogFBProgressMissionEndless(wave + 1);
        Game.trackingManager.OrNull()?.LogGA_EndlessWave(wave + 1);
        return QUtil.ParseString(TextId.Wave, wave + 1);
    }

    protected override int Title => TextId.EndlessMode;

    public override void ShowResult(ControlResult resultScreen) => resultScreen.ShowMainResultEndless();
}
