namespace QProject;

/// <summary>A mini game of the crossbow trial.</summary>
public abstract class CrossbowMode : BattleMode
{
    const int Crossbow = 18, LentArrows = 1000;

    /// <summary>The mini game that plays a week of the trial; null when there is none.</summary>
    public static CrossbowMode? Of(MiniEventGameplay gameplay) =>
        (CrossbowMode?)Array.Find(all, mode => mode is CrossbowMode game && game.Gameplay == gameplay);

    protected abstract MiniEventGameplay Gameplay { get; }

    /// <summary>Texts of its name and of what is to be done, by number.</summary>
    public abstract (int Name, int Rules) Texts { get; }

    /// <summary>The mini game's battles, one of which is drawn for each ticket.</summary>
    public abstract ConfigBattle Battles { get; }

    /// <summary>Begins a battle by its number.</summary>
    public virtual void Start(int battle) => EventGunTrial.Start(Type, battle);

    /// <summary>The battle that was drawn.</summary>
    protected virtual ref int Drawn => ref Game.curBattleCrossbowTrial1;

    public sealed override BattleConfig? Battle(int number) => Battles.GetConfigByID(Drawn);

    public sealed override void Select(int number) => Drawn = number;

    public override ConfigLoadingTipRecord? Tip(ConfigLoadingTip tips) => tips.GetRecordForGun(Crossbow);

    public override bool HasCutScene => false;

    public override bool IntroducesZombies => false;

    public override UpgradeWeaponRecord? Gun(int slot) => QSystem.GunAtLevel(Crossbow, 1);

    public override bool HasOneGun => true;

    public override bool LendsArrows => true;

    public override void Load(GunController gun) => gun.LendBullets(gun.clipSize, LentArrows);

    protected override int Title => TextId.CrossbowTrial;
}
