using Morvane.Engine;

namespace QProject;

/// <summary>
/// The battle screen: bars, counts, rage, notices and buttons. The trigger and what becomes of shots lie with the weapons.
/// </summary>
[FrameOrder(FrameOrders.BattleScreen)]
public sealed partial class MainUIEvent : Component
{
    public EndlessProcessUI? endlessProcess;
    public WaveBonusDialog? waveBonusDialog;

    [Runtime] public int specialWeaponChallengeScore;

    public void Show() { }

    /// <summary>Shows or hides the whole screen.</summary>
    public void VisibleAll(bool istrue) => Transform.LocalScale = istrue ? System.Numerics.Vector3.One : System.Numerics.Vector3.Zero;

    /// <summary>A line that pulses.</summary>
    public void ActiveAlert(int time, string str, int size, string color, float y) { }

    /// <summary>Chooses between the bar of the mission's progress and those of a boss.</summary>
    public void SetProgressVisible(bool value) { }

    public void ShowWaveBonus(int wave) { }

    public void HideWaveBonus() => waveBonusDialog.OrNull()?.HideWaveBonus();

    public void UpdateAnchor() { }

    public void UpdateChallengeStatus(ChallengeChecker? status) { }

    public void AddSpecialWeaponTrialScore(int score) => specialWeaponChallengeScore += score;

    protected override void OnFirstFrame()
    {
        tt = Clock.Time;
        lenghtTest = GunController.ReachOfAim();
        overHeat.OrNull()?.GetDataIngame();
    }

    protected override void OnFrame()
    {
        UpdateLastHit();
        UpdateBars();
        UpdateAutoAim();
        UpdateCountFireRate();
        UpdateHeldButton();
        DrawTrails();
        ZombieEffect.instance.Update();
        UpdateCheckZombieDeadAtOneShot();
        UpdateCheckZombieDeadAtOneSkill();
        UpdatePlaneSearch();
    }
}
