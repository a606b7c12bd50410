using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Pays for multi-kills, and shows the last hit of a battle in slow motion.
public sealed partial class MainUIEvent
{
    public enum eLastHit { None = 0, Start = 1, Run = 2, End = 3 }

    const int MegaKills = 6, QuadraKills = 4;
    const float DeathDelaySeconds = 0.2f, LastHitTimeScale = 0.2f, LastHitSeconds = 4;

    static readonly Vector3 popupOffset = new(0.63f, -0.1f, 0);

    /// <summary>Frames in which the kills of the last shot and the last ability are counted.</summary>
    [Runtime] public int countFrameCheckShot, countFrameCheckSkill;

    /// <summary>Whether the kills of the last shot are still to be counted. Shock waves count their own.</summary>
    [Runtime] public bool isShotUncounted;
    [Runtime] public eLastHit lastHit;

    /// <summary>Seconds of slow motion so far, in real time.</summary>
    [Runtime] public float timeLastHit;

    void UpdateCheckZombieDeadAtOneShot()
    {
        if (Clock.Frame == countFrameCheckShot)
            StartRoutine(CheckZombieDeadAtOneShot());
    }

    IEnumerator<Wait> CheckZombieDeadAtOneShot()
    {
        yield return Wait.Seconds(DeathDelaySeconds);
        CountKillsOfShot();
    }

    /// <summary>Counts outstanding kills at the end of a battle, without waiting for deaths to be processed.</summary>
    public void CountLastKills()
    {
        if (isShotUncounted)
            CountKillsOfShot();
        if (Clock.Frame <= countFrameCheckSkill)
            CountKillsOfSkill();
        foreach (var shot in SceneObject.FindAll<IFlyingShot>())
            shot.CountKills();
    }

    void CountKillsOfShot()
    {
        if (Battle.IsLastShotShown)
            return;
        isShotUncounted = false;
        GetSocialManager.CaptureTriggerZombieDead(Battle.CountZBDeadAtOneShot, Battle.ZBHeadShotAtOneShot.Count, isLastShot: false);
        if (Gun is not { Kind: GunType.Crossbow or GunType.AutoAim })           // their shots are still in flight, and count their own kills
            CheckMultiKill(Battle.CountZBDeadAtOneShot);
        Battle.CountZBDeadAtOneShot = 0;
        PlayerActions.MultiHeadShotMade(Battle.ZBHeadShotAtOneShot.Count);
        Battle.ZBHeadShotAtOneShot.Clear();
    }

    void UpdateCheckZombieDeadAtOneSkill()
    {
        if (Clock.Frame == countFrameCheckSkill)
            CountKillsOfSkill();
    }

    void CountKillsOfSkill()
    {
        CheckMultiKill(Battle.CountZBDeadAtOneSkill);
        Battle.CountZBDeadAtOneSkill = 0;
    }

    public void CheckMultiKill(int kills)
    {
        if (kills >= QuadraKills)
            PlayerActions.QuadraKillsMade(kills / QuadraKills);
        if (kills < 2)
            return;
        PlayerActions.MultiKillMade();
        if (Player is { } player)
            player.countMultiMegaKill++;
        int amount = GetBonus(kills);
        Screens.shotPopupController.OrNull()?.shotPopup.OrNull()?.CreateShotEffect(
            kills < MegaKills ? ePopup.MultiKill : ePopup.MegaKill, Screens.AimPoint + popupOffset, amount);
        Battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, value = 0, number = amount });
        ControlResult.comboKillBonus += amount;
    }

    static int GetBonus(int kills)
    {
        int headshotCash = Game.headShotPlusGold + GunSkinManager.instance.GetHeadShotCashBonus(Gun?.gunID ?? 0);
        int bias = kills < MegaKills ? Game.biasMultiKill : Game.biasMegaKill;
        return headshotCash * kills * bias * Battle.GetBiasReward() * Game.CashFactor;
    }

    /// <summary>Called when the battle is won.</summary>
    public void SetLastHit()
    {
        if (lastHit is not (eLastHit.None or eLastHit.End))
            return;
        lastHit = eLastHit.Start;
        Gun?.SetLastHit();
    }

    void UpdateLastHit()
    {
        if (Clock.Scale <= 0)
            return;                                 // the battle is paused
        if (lastHit == eLastHit.Start)
        {
            (lastHit, timeLastHit) = (eLastHit.Run, 0);
            Game.SlowGame(this, LastHitTimeScale);
        }
        else if (lastHit == eLastHit.Run)
        {
            timeLastHit += Clock.Delta / Clock.Scale;
            if (timeLastHit < LastHitSeconds)
                return;
            (lastHit, timeLastHit) = (eLastHit.End, 0);
            Game.SlowGame(this, speed: 1);
        }
    }

    /// <summary>
    /// Whether the slow motion of the last hit is still to come or running. Until it has
    /// ended, zombies process hits one frame later.
    /// </summary>
    public bool IsRunLastHit() => lastHit != eLastHit.End;
}
