namespace QProject;

/// <summary>Base of the crossbow trial's mini games.</summary>
public abstract class CrossbowMode : BattleMode
{
    const int Crossbow = (int)GunInfos.GUNID.Crossbow_001, LentArrows = 1000;

    /// <summary>Returns the mini game for a week of the trial; null if there is none.</summary>
    public static CrossbowMode? Of(MiniEventGameplay gameplay) =>
        (CrossbowMode?)Array.Find(allModes, mode => mode is CrossbowMode game && game.Gameplay == gameplay);

    protected abstract MiniEventGameplay Gameplay { get; }

    /// <summary>Text ids of the game's name and rules.</summary>
    public abstract (int Name, int Rules) Texts { get; }

    /// <summary>The mini game's battles. One of them is chosen at random for each ticket.</summary>
    public abstract ConfigBattle Battles { get; }

    public virtual void Start(int battle) => EventGunTrial.Start(Type, battle);

    protected virtual ref int SelectedBattle => ref Game.curBattleCrossbowTrial1;

    public sealed override BattleConfig? Battle(int number) => Battles.GetConfigByID(SelectedBattle);

    public sealed override void Select(int number) => SelectedBattle = number;

    public override ConfigLoadingTipRecord? GetLoadingTip(ConfigLoadingTip tips) => tips.GetRecordForGun(Crossbow);

    public override bool HasCutScene => false;

    public override bool IntroducesZombies => false;

    public override UpgradeWeaponRecord? GetGun(int slot) => QSystem.GetGunRow(Crossbow, level: 1);

    public override bool HasOneGun => true;

    public override bool LendsArrows => true;

    public override void LoadGun(GunController gun) => gun.LendBullets(gun.clipSize, LentArrows);

    protected override int Title => TextId.CrossbowTrial;
}
