using Morvane.Engine;

namespace QProject;

// The exit from a running battle. Open-ended modes end with their result, all others without one.
public sealed partial class PauseGameUI
{
    [Message]
    public void OnExitClick()
    {
        if (QTutorialManager.isTutorialPlay)
            QMessageBox.instance.Refuse(QUtil.GetString(TextId.FinishTutorialFirstInBattle));
        else if (Game.isGameEnded)
            OnResumeClick();                        // the battle ended in the frame of the pause, and the player leaves through its result screen
        else if (Battle.IsVictoryCertain)
            EndWon();
        else if (Game.Mode.IsOpenEnded)
            Confirm(TextId.ConfirmEndOfRun, EndWithResult);
        else
        {
            if (Game.Mode is ChallengeMode)
                Game.ReportChallenge(TrackingManager.BattleResult.CANCELLED);       // regardless of the answer
            Confirm(TextId.LeaveTheBattle, Abandon);
        }
    }

    static void Confirm(int question, Action onConfirmed) =>
        QMessageBox.instance.ConfirmLoss(QUtil.GetString(TextId.Confirm), QUtil.GetString(question), onConfirmed);

    void Abandon()
    {
        Game.player.OrNull()?.gun.OrNull()?.RestoreBullets();
        Battle.playingLastShotSniperStep = Gameplay.NoLastShot;
        Game.sniperBullet.OrNull()?.SetActive(false);
        ReportAbandoned(TrackingManager.BattleResult.CANCELLED);
        Game.Mode.OnFailed(TrackingManager.BattleResult.CANCELLED);
        Game.playedMode = Game.Mode;
        Game.SelectMode(MissionType.Normal);
        Game.endBattle = true;
        Screens.comboController.OrNull()?.combo.OrNull()?.EndCombo();
        BattleScreen?.DisableEffect();
        SoundManager.instance.StopSoundBack();
        Sounds.StopPausedEffects();
        Battle.StopAllRoutines();
        Game.player.OrNull()?.StopAllRoutines();
        // The bullets in the magazines belong to the player, and must be saved.
        Game.player.OrNull()?.gun.OrNull()?.ReAddBullet();
        ControlResult.ApplyGunHeat();
        Game.isGameResourceChanged = true;
        QMessageBox.instance.Hide();
        Game.SwitchState(GameState.GAME_STATE_LOADING_MAP);
        Game.isHoldPauseButton = false;
    }

    static void EndWon()
    {
        CloseMenu();
        Battle.EndIfWon();
    }

    static void EndWithResult()
    {
        Battle.StopAllSpawnZombieCoroutine();
        QMessageBox.instance.Hide();
        CloseMenu();
        if (Screens.uiResultControl.OrNull() is { } result)
            Screens.Show(result);
        ReportAbandoned(TrackingManager.BattleResult.LOST);
    }

    static void ReportAbandoned(TrackingManager.BattleResult result)
    {
        if (Game.trackingManager.OrNull() is not { } tracking || Battle.currBattle is not { } battle)
            return;
        tracking.EndMission(result);
        tracking.LogGA_AbandonBattle(Battle.PlaceName, battle.battleInfoID);
        if (result == TrackingManager.BattleResult.CANCELLED && tracking.isMissionGunTrain())
            tracking.LogFBEndGuntrialBattle(result, Record.MissionTrialId, Tables.configItem.GetConfigByID(battle.suggestGun)?.picName ?? "");
    }
}
