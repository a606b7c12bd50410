using Morvane.Engine;

namespace QProject;

// Reports of the battle to analytics, sales offers and the trace.
public sealed partial class Gameplay
{
    const string Killed = "KILLED", NoReason = "NONE";

    /// <summary>Game time at which the first wave was started.</summary>
    float startTime;

    /// <summary>Number of zombies that have died since then.</summary>
    int kills;

    /// <summary>Distance in metres at which a zombie counts as close.</summary>
    const float CloseDistance = 5;

    /// <summary>Seconds for which at least one zombie was close.</summary>
    float closeSeconds;

    /// <summary>The name of the place in reports.</summary>
    internal string PlaceName => Tables.configPosition.GetConfigByID(Game.Mode.PlaceId ?? currBattle!.idPosition) is { } position
        ? QUtil.GetLogString(position.nameIDAtPos)
        : "";

    void ReportStart()
    {
        var battle = currBattle!;
        Game.deltaDNATrackingManager.OrNull()?.MissionStarted(
            QTutorialManager.isTutorialPlay, battle.missionID, battle.difficultInfo, battle.battleInfoID, PlaceName);
        Game.trackingManager.OrNull()?.StartMission();
        AppsflyerEventTracking.TrackEventStartBattle(battle.battleInfoID, battle.missionID, battle.difficultInfo, PlaceName);
        Game.trackingManager.OrNull()?.LogGA_StartBattle(PlaceName, battle.battleInfoID);
    }

    void ReportWin()
    {
        var battle = currBattle!;
        MyTools.CheckLog($"LEVEL_{battle.battleInfoID}", null);
        bool isChallenge = Game.Mode is ChallengeMode;
        string? gun = isChallenge ? CountChallengeBattle() : null;
        Game.deltaDNATrackingManager.OrNull()?.MissionCompleted(QTutorialManager.isTutorialPlay, battle.missionID,
            isChallenge ? Game.curChallengeDiffSelect.ToString() : QUtil.getMissionDifficulty(battle.difficultInfo),
            isChallenge ? Record.challengeMode_curbattleCounter : battle.battleInfoID,
            PlaceName, Game.level, rewards: null, DNABattleStatus.WIN, NoReason, isChallenge ? "Challenge_" + gun : null);
        Game.trackingManager.OrNull()?.LogGA_WinBattle(PlaceName, battle.battleInfoID);
        Game.trackingManager.OrNull()?.EndMission(TrackingManager.BattleResult.WON);
        ReportResult(TrackingManager.BattleResult.WON);
        if (HasBoss)
            MyTools.CommLog($"successful_{battle.battleInfoID}", null);
        if (Game.Mode.HasLimitedArrows)
            ReportMiniGame(0);
    }

    void ReportLoss()
    {
        var battle = currBattle!;
        if (Game.Mode is ChallengeMode)
            CountChallengeBattle();
        Game.deltaDNATrackingManager.OrNull()?.MissionFailed(QTutorialManager.isTutorialPlay, battle.missionID, battle.difficultInfo,
            battle.battleInfoID, PlaceName, Game.level, Killed);
        Game.trackingManager.OrNull()?.EndMission(TrackingManager.BattleResult.LOST);
        Game.trackingManager.OrNull()?.LogGA_LoseBattle(PlaceName, battle.battleInfoID);
        ReportResult(TrackingManager.BattleResult.LOST);
    }

    /// <summary>Reports the result to the offers, which react to wins and losses.</summary>
    void ReportResult(TrackingManager.BattleResult result)
    {
        int winCount = result == TrackingManager.BattleResult.WON ? 1 : 0;
        if (Game.Mode is LentGunMode)
        {
            if (Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId) is not { } trial)
                return;
            string gun = Tables.configItem.GetConfigByID(trial.suggestGun)?.picName ?? "";
            if (Game.trackingManager.OrNull() is { } tracking && tracking.isMissionGunTrain())
                tracking.LogFBEndGuntrialBattle(result, Record.MissionTrialId, gun);
            Game.UpdateBattleResultForPromoTrigger(trial.missionID, winCount);
        }
        else if (!Game.Mode.IsOpenEnded)
        {
            Game.UpdateBattleResultForPromoTrigger(currBattle!.missionID, winCount);
        }
    }

    /// <summary>Reports that a battle of a mini game is over.</summary>
    public static void ReportMiniGame(int points)
    {
        var (name, code, form, week) = EventStatics.PlayedMiniEvent;
        Game.trackingManager.OrNull()?.LogFBLazyEventEndMiniGameBattle(name, code, form, week, points);
        Game.deltaDNATrackingManager.OrNull()?.LazyEventEndMiniBattle(name, code, week, points);
    }

    /// <summary>Reports which ring of a bull's-eye an arrow has hit.</summary>
    /// <param name="ring">The ring, or a fixed text if the arrow has hit something else.</param>
    public static void ReportBullseye(string ring)
    {
        var (name, code, form, week) = EventStatics.PlayedMiniEvent;
        Game.trackingManager.OrNull()?.LogFBLazyEventBulleyesShotTarget(name, code, form, week, ring);
        Game.deltaDNATrackingManager.OrNull()?.LazyEventBulleyesShotTarget(name, code, week, ring);
    }

    /// <summary>Counts how many battles in a row were fought with the challenge's gun. Returns the gun's name.</summary>
    string CountChallengeBattle()
    {
        string gun = Tables.configItem.GetConfigByID(Game.GetCurChallenge()?.gunid ?? 0)?.picName ?? "";
        UpdateForChallengeLogs(gun);
        return gun;
    }

    public void UpdateForChallengeLogs(string challengeGunName)
    {
        if (Game.Mode is not ChallengeMode)
            return;
        Record.challengeMode_curbattleCounter = challengeGunName == Record.challengeMode_curGunName ? Record.challengeMode_curbattleCounter + 1 : 1;
        Record.challengeMode_curGunName = challengeGunName;
    }

    void TrackCloseZombies()
    {
        if (Game.isGameAskRevive || Game.player.OrNull() is not { } player)
            return;
        foreach (var zombie in Game.zombilePool.OrNull()?.zombiesSpawned ?? [])
        {
            var offset = zombie.Transform.Position - player.Transform.Position;
            if (zombie.isDeadAlready || !zombie.HasEnteredBattle || offset.X * offset.X + offset.Z * offset.Z > CloseDistance * CloseDistance)
                continue;
            closeSeconds += Clock.Delta;
            return;
        }
    }

    void TraceEnd()
    {
        var player = Game.player.OrNull();
        string battle = $"battle={currBattle!.battleInfoID} boss={currBattle.bossID} won={Game.IsWin}";
        string shots = $"kills={kills} shots={numberOfShootedAmmo} hits={numberOfShootedAmmoOnZombie} headshots={CounterHeadShotPerBattle}";
        string state = $"hurt={isAttacked} health={player?.curHP}";
        Trace.Event("battle-end", $"{battle} seconds={Clock.Time - startTime:F1} close={closeSeconds:F1} {shots} {state}");
    }
}
