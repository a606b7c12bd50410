namespace QProject;

/// <summary>
/// What differs between the kinds of battles. There is one stateless instance of each kind: the state of a battle is in
/// <see cref="Gameplay"/>, the player's progress in the record. The defaults here suit most kinds.
/// </summary>
public abstract class BattleMode
{
    protected static readonly BattleMode[] allModes =
    [
        new CampaignMode(), new LentGunMode(), new EndlessMode(), new ChallengeMode(), new SniperMode(), new HomeMode(), new BossChallengeMode(),
        new TargetMode(), new HordeMode(), new BullseyeMode(),
    ];

    static readonly Dictionary<MissionType, BattleMode> byType = allModes.ToDictionary(static mode => mode.Type);

    public static BattleMode Of(MissionType type) => byType[type == MissionType.None ? MissionType.Normal : type];

    /// <summary>The mode's name in reports.</summary>
    public string ReportName => Type.ToString();

    protected abstract MissionType Type { get; }

    // Entering the battle

    /// <summary>Whether the mode's battles are the missions on the map.</summary>
    public virtual bool IsCampaign => false;

    /// <summary>Returns the battle with this number. Modes that remember a selection return the selected one instead.</summary>
    public abstract BattleConfig? Battle(int number);

    /// <summary>
    /// Selects the battle with this number, in modes that remember a selection. A challenge also gives the player its gun and
    /// bullets, so that the command line can start it without the challenges screen.
    /// </summary>
    public virtual void Select(int number) { }

    /// <summary>Id of the place where all battles of the mode are played; null if each battle defines its own.</summary>
    public virtual byte? PlaceId => null;

    /// <summary>Opens the info window that comes before the battle.</summary>
    /// <param name="marker">Number of the marker on the map that was clicked.</param>
    public virtual void ShowInfo(ControlMission window, int marker) => window.ShowMainMissionInfo(marker);

    /// <summary>Called when the player enters the battle.</summary>
    public virtual void OnEntered() { }

    /// <summary>The tip on the loading screen; null for a general one.</summary>
    public virtual ConfigLoadingTipRecord? GetLoadingTip(ConfigLoadingTip tips) => null;

    /// <summary>Whether the battle may begin with a cut scene.</summary>
    public virtual bool HasCutScene => true;

    /// <summary>Returns the text id of the line that a cut scene displays.</summary>
    public virtual int GetCutSceneText(BattleConfig? battle) => battle?.desID ?? 0;

    // Enemies and goals

    /// <summary>Whether the battle goes on until the player dies or leaves.</summary>
    public virtual bool IsOpenEnded => false;

    /// <summary>The table that defines the waves.</summary>
    public virtual ConfigMission GetWaves(BattleConfig battle) => QSystem.IsUseZombieSpawnV2(battle) ? Tables.configMissionV2 : Tables.configMission;

    /// <summary>The table with the stats of the mode's zombies.</summary>
    public virtual ConfigZombie Zombies => Tables.configZombie;

    /// <summary>Whether a kind may appear in later waves even if the first ones do not contain it.</summary>
    public virtual bool SpawnsInLaterWaves(ZombieModel kind) => false;

    /// <summary>Whether new kinds are introduced before the battle.</summary>
    public virtual bool IntroducesZombies => true;

    /// <summary>The table of targets that are shot at instead of zombies; null for modes with zombies.</summary>
    public virtual ConfigCrossbowMission? Targets => null;

    public bool HasTargets => Targets != null;

    /// <summary>Whether there is a goal, which may just be to clear the field, and a progress bar for it.</summary>
    public virtual bool HasGoal => true;

    /// <summary>Whether the battle screen displays the goal as text.</summary>
    public virtual bool ShowsGoal => HasGoal;

    /// <summary>Reads the goal from the battle's row, and sets up anything else that the mode needs.</summary>
    public virtual void SetUp(Gameplay battle)
    {
        if (HasGoal)
            battle.SetUpGoal();
    }

    /// <summary>Factor on zombie health.</summary>
    public virtual float GetHealthFactor(Gameplay battle) => battle.currBattle!.biasHealthZombie;

    /// <summary>Initial damage of a burning fuel tank to everyone around it, and the minimum damage of thrown grenades.</summary>
    public virtual int FuelDamage(Gameplay battle) => battle.currBattle?.FuelDamage ?? 0;

    /// <summary>Number of fuel tanks placed on the field.</summary>
    public virtual int GetTankCount(BattleConfig battle) => battle.numberEnvironment;

    /// <summary>Called before each wave. The first is number 0.</summary>
    public virtual void PrepareWave(Gameplay battle, int wave) { }

    /// <summary>Text that is announced before each wave; null for none.</summary>
    public virtual string? GetWaveAnnouncement(int wave) => null;

    // The field and the player's view

    /// <summary>Template path of the player.</summary>
    public virtual string PlayerTemplate => "Prefab/Player/Player";

    /// <summary>
    /// Whether the player object has its own camera. It can look in any direction, and only the player turns it.
    /// </summary>
    public virtual bool HasFreeCamera => false;

    /// <summary>Whether there is ground on which gifts and shot flying zombies land.</summary>
    public virtual bool HasGround => true;

    /// <summary>Whether walkers come out of portals, exactly at their entrance instead of near it.</summary>
    public virtual bool HasPortals => false;

    /// <summary>Whether kills earn a score, which grows faster in a combo. The best score is saved.</summary>
    public virtual bool HasScore => false;

    public virtual bool HasRage => true;

    /// <summary>Whether rage can be charged again in the same battle.</summary>
    public virtual bool CanRefillRage => false;

    // Guns

    /// <summary>The gun in a slot; null if there is none.</summary>
    public virtual UpgradeWeaponRecord? GetGun(int slot) => Game.GetCurEquipedGunBattle(slot);

    /// <summary>Whether the mode chooses the gun, and there is no second one.</summary>
    public virtual bool HasOneGun => false;

    /// <summary>Whether the bonuses of the equipped gloves apply.</summary>
    public virtual bool HasGloveBonus => true;

    /// <summary>Whether the gun comes with its own bullets. Those of the player stay untouched.</summary>
    public virtual bool LendsBullets => LendsArrows;

    /// <summary>Whether the gun is a lent crossbow, without grenades, aid kits and rage.</summary>
    public virtual bool LendsArrows => false;

    /// <summary>Whether reloading is free and works even with an empty reserve.</summary>
    public virtual bool HasFreeBullets => false;

    /// <summary>Whether arrows are limited: they cost tickets, and stay where they hit.</summary>
    public virtual bool HasLimitedArrows => false;

    /// <summary>Called when a gun is equipped. Modes that lend guns add the bullets here.</summary>
    public virtual void LoadGun(GunController gun) { }

    // End of the battle

    /// <summary>Number of revives left; null if the player can pay for any number.</summary>
    public virtual int? GetRevivesLeft(Gameplay battle) => null;

    /// <summary>Whether the revive dialog offers a video, which pays gold.</summary>
    public virtual bool OffersReviveVideo => true;

    /// <summary>Whether the battle can be lost. If not, every end counts as a win.</summary>
    public virtual bool CanBeLost(Gameplay battle) => true;

    /// <summary>Whether the battle itself pays a reward, on top of what is won during it.</summary>
    public virtual bool HasBattleReward => true;

    /// <summary>The amount that is actually paid for cash won during the battle. Shown while fighting.</summary>
    public virtual int GetPaidCash(int cash) => cash;

    /// <summary>Text id of the title on the result screen.</summary>
    protected virtual int Title => TextId.Mission;

    public virtual string GetCaption(BattleConfig battle) => QUtil.GetString(Title);

    /// <summary>The table of gifts that zombies can drop.</summary>
    public virtual ConfigGiftReward Gifts => Tables.configGiftReward;

    /// <summary>Called when a zombie has died. Some modes give points for it.</summary>
    public virtual void AddKillScore(ZombieBase zombie) { }

    /// <summary>Fills the result screen.</summary>
    public virtual void ShowResult(ControlResult resultScreen) => resultScreen.ShowMainResult();

    /// <summary>Updates records, quests and streaks at the end of the battle.</summary>
    public virtual void ApplyResult() => Settlement.SettleMission();

    /// <summary>Called after a win. Removes the battle from the map, or advances the mode.</summary>
    public virtual void AdvanceProgress(BattleConfig battle) { }

    /// <summary>Called after the battle was lost or abandoned.</summary>
    public virtual void OnFailed(TrackingManager.BattleResult result) { }

    /// <summary>Whether a rewarded video may be offered after the battle.</summary>
    public virtual bool ShouldOfferVideo(bool isWon) => isWon;
}
