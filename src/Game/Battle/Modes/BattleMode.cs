namespace QProject;

/// <summary>
/// What a kind of battle does its own way. There is one object a kind, and it keeps nothing: what happens in a battle is in
/// <see cref="Gameplay"/>, what a player has reached is in the record. Here are the answers of most kinds.
/// </summary>
public abstract class BattleMode
{
    protected static readonly BattleMode[] all =
    [
        new CampaignMode(), new LentGunMode(), new EndlessMode(), new ChallengeMode(), new SniperMode(), new HomeMode(), new BossChallengeMode(),
        new TargetMode(), new HordeMode(), new BullseyeMode(),
    ];

    static readonly Dictionary<MissionType, BattleMode> byType = all.ToDictionary(static mode => mode.Type);

    public static BattleMode Of(MissionType type) => byType[type == MissionType.None ? MissionType.Normal : type];

    /// <summary>What reports call it.</summary>
    public string ReportName => Type.ToString();

    protected abstract MissionType Type { get; }

    // The way into the battle

    /// <summary>Its battles are the missions that stand on the map.</summary>
    public virtual bool IsCampaign => false;

    /// <summary>The battle of this number, or the one that is selected in the mode.</summary>
    public abstract BattleConfig? Battle(int number);

    /// <summary>Selects a battle of the mode by its number.</summary>
    public virtual void Select(int number) { }

    /// <summary>Row of the one place where it is fought; null where the battle names it.</summary>
    public virtual byte? Place => null;

    /// <summary>Opens the window that stands before it.</summary>
    /// <param name="mark">The point on the map that was clicked.</param>
    public virtual void ShowInfo(ControlMission window, int mark) => window.ShowMainMissionInfo(mark);

    /// <summary>The player goes in.</summary>
    public virtual void Enter() { }

    /// <summary>The tip while the place loads; null for one of those that belong to no mode.</summary>
    public virtual ConfigLoadingTipRecord? Tip(ConfigLoadingTip tips) => null;

    /// <summary>It may begin with a cut scene.</summary>
    public virtual bool HasCutScene => true;

    public virtual int CutSceneText(BattleConfig? battle) => battle?.desID ?? 0;

    // Who comes, and what for

    /// <summary>Whether the battle goes on until the player falls or leaves.</summary>
    public virtual bool IsOpenEnded => false;

    /// <summary>The table that says who comes.</summary>
    public virtual ConfigMission Waves(BattleConfig battle) => QSystem.IsUseZombieSpawnV2(battle) ? Tables.configMissionV2 : Tables.configMission;

    /// <summary>The figures of the zombies that its waves name.</summary>
    public virtual ConfigZombie Zombies => Tables.configZombie;

    /// <summary>Whether a kind comes in later waves, though the first ones need not have it.</summary>
    public virtual bool BringsLater(ZombieModel kind) => false;

    /// <summary>New kinds are introduced before the battle.</summary>
    public virtual bool IntroducesZombies => true;

    /// <summary>The boards that come in place of zombies.</summary>
    public virtual ConfigCrossbowMission? Targets => null;

    public bool HasTargets => Targets != null;

    /// <summary>There is a goal, be it only to clear the field, and a bar that shows how near it is.</summary>
    public virtual bool HasGoal => true;

    /// <summary>The goal is written above the field.</summary>
    public virtual bool WritesGoal => HasGoal;

    /// <summary>Takes the goal from the battle's row, and whatever else the mode wants on the field.</summary>
    public virtual void SetUp(Gameplay battle)
    {
        if (HasGoal)
            battle.TakeGoal();
    }

    /// <summary>Factor on the health of the dead.</summary>
    public virtual float Toughness(Gameplay battle) => battle.currBattle!.biasHealthZombie;

    /// <summary>What a burning tank does at first to whoever stands around it, and a grenade at least.</summary>
    public virtual int FuelDamage(Gameplay battle) => battle.currBattle?.FuelDamage ?? 0;

    /// <summary>Tanks that stand about.</summary>
    public virtual int Tanks(BattleConfig battle) => battle.numberEnvironment;

    /// <summary>A wave is about to come; the first is number 0.</summary>
    public virtual void PrepareWave(Gameplay battle, int wave) { }

    /// <summary>What is called out before each wave; null for nothing.</summary>
    public virtual string? Announce(int wave) => null;

    // The field, and how the player stands in it

    /// <summary>Template of the player.</summary>
    public virtual string Player => "Prefab/Player/Player";

    /// <summary>The player's own eye shows the battle. It looks anywhere, and only he turns it.</summary>
    public virtual bool HasOwnEye => false;

    /// <summary>What falls comes to lie on the ground.</summary>
    public virtual bool HasGround => true;

    /// <summary>Walkers step out of portals, each exactly where its entrance is.</summary>
    public virtual bool HasPortals => false;

    /// <summary>Kills make a score, which grows faster in a combo. The best one is kept.</summary>
    public virtual bool HasScore => false;

    public virtual bool HasRage => true;

    /// <summary>Rage can be filled again in the same battle.</summary>
    public virtual bool RageComesAgain => false;

    // Guns

    /// <summary>The gun that is fought with, for a slot; null without one.</summary>
    public virtual UpgradeWeaponRecord? Gun(int slot) => Game.GetCurEquipedGunBattle(slot);

    /// <summary>The mode decides on the gun, and there is no other.</summary>
    public virtual bool HasOneGun => false;

    /// <summary>The worn glove adds to what the gun does.</summary>
    public virtual bool GloveHelps => true;

    /// <summary>The gun comes with bullets of its own. Those of the player stay as they are.</summary>
    public virtual bool LendsBullets => LendsArrows;

    /// <summary>The gun is a crossbow, and there are no supplies beside it.</summary>
    public virtual bool LendsArrows => false;

    /// <summary>Reloading takes nothing from the stock, and a gun that has none is given some.</summary>
    public virtual bool HasFreeBullets => false;

    /// <summary>Each arrow counts: they cost tickets, and stay where they have hit.</summary>
    public virtual bool CountsArrows => false;

    /// <summary>A gun has come into the hands: lent ones bring bullets.</summary>
    public virtual void Load(GunController gun) { }

    // The end

    /// <summary>How often the player may still be revived; null for as often as he pays.</summary>
    public virtual int? RevivesLeft(Gameplay battle) => null;

    /// <summary>A video revives the player, too.</summary>
    public virtual bool RevivesForVideo => true;

    /// <summary>Whether the battle can be lost; others just end.</summary>
    public virtual bool KnowsDefeat(Gameplay battle) => true;

    /// <summary>The battle itself pays, besides what is won in it.</summary>
    public virtual bool PaysItself => true;

    /// <summary>What is paid of cash that is won on the way, as the fight shows it.</summary>
    public virtual int PaidOf(int cash) => cash;

    /// <summary>Its name on the sheet of the result, by number.</summary>
    protected virtual int Title => TextId.Mission;

    public virtual string Caption(BattleConfig battle) => QUtil.GetString(Title);

    /// <summary>What the dead may leave.</summary>
    public virtual ConfigGiftReward Gifts => Tables.configGiftReward;

    /// <summary>Somebody has died: some modes give points for it.</summary>
    public virtual void PayKill(ZombieBase zombie) { }

    /// <summary>Fills the sheet of the result.</summary>
    public virtual void ShowResult(ControlResult sheet) => sheet.ShowMainResult();

    /// <summary>What the end means for records, quests and streaks.</summary>
    public virtual void Settle() => Settlement.SettleMission();

    /// <summary>A battle was won: takes it off the map, or the mode one step on.</summary>
    public virtual void TakeStep(BattleConfig battle) { }

    /// <summary>The battle was lost, or given up.</summary>
    public virtual void Fail(TrackingManager.BattleResult result) { }

    /// <summary>A video may follow.</summary>
    public virtual bool OffersVideo(bool isWon) => isWon;
}
