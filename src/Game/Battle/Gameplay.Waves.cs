using Morvane.Engine;

namespace QProject;

/// <summary>Runs one wave after the other, each after a pause, until the battle is won.</summary>
public sealed partial class Gameplay
{
    /// <summary>Seconds that an alert stays on the screen, and its appearance.</summary>
    const int AlertSeconds = 3, AlertSize = 32;
    const float AlertHeight = 55;
    const string AlertColor = "FF0000";

    /// <summary>Seconds between checks of the field in a boss battle, and before its wave spawns again.</summary>
    const float FieldCheckSeconds = 3, RefillDelaySeconds = 2;

    /// <summary>Index of the current wave, -1 before the first.</summary>
    [Runtime] public int currWaveBattle = -1;
    [Runtime] public bool isKilledBoss;

    GPWave? CurrentWave => currWaveBattle >= 0 && currWaveBattle < gamePlayWaves.Count ? gamePlayWaves[currWaveBattle] : null;

    bool HasBoss => currBattle is { bossID: not 0 };

    /// <summary>Called when the battle begins or a wave has ended. Decides what comes next.</summary>
    public void ShowGuiCooldown()
    {
        if (currWaveBattle < 0)
            startedAt = Clock.Time;
        if (Game.Mode.HasTargets)
            return;
        currWaveBattle = HasBoss ? numberWaveBattle - 1 : currWaveBattle + 1;
        if (currWaveBattle < numberWaveBattle)
        {
            if (!Game.IsWin)
                EndGuiCooldown(currBattle!.timeRelaxPerWave);
            return;
        }
        if (Game.Mode is OpenEndedMode mode)
        {
            StartRoutine(LoadNextBlock(mode.EndBlock(this)));
            return;
        }
        if (challengeChecker?.challengeType == ChallengeType.KillZombieAsMostAsPossible)
            Game.IsWin = true;
        WinUnlessShotIsShown();
    }

    /// <summary>Starts the current wave after a delay in seconds.</summary>
    public void EndGuiCooldown(float time)
    {
        Game.Mode.PrepareWave(this, currWaveBattle);
        if (HasBoss)
            StartRoutine(StartWaveBoss(time));
        else
            StartRoutine(StartWaveNormal(time));
    }

    IEnumerator<Wait> StartWaveNormal(float time)
    {
        int number = currWaveBattle;
        while (!Game.isGameStarted)
            yield return Wait.Frame;
        if ((Game.Mode.GetWaveAnnouncement(number) ?? (gamePlayWaves[number].alert ? QUtil.GetString(TextId.Alert) : null)) is { } alert)
        {
            if (gamePlayWaves[number].alert)
                SoundManager.instance.PlayAudio2D(EffectID.Alarm);
            BattleScreen?.ActiveAlert(AlertSeconds, alert, AlertSize, AlertColor, AlertHeight);
            yield return Wait.Seconds(AlertSeconds);
        }
        yield return Wait.Seconds(time);
        Trace.Event("wave", $"number={number + 1} zombies={gamePlayWaves[number].totalAmountZombie}");
        CalculateSpawnZombie(time, number);
        if (gamePlayWaves[number].zombieList.Count == 0)
            EndWaveNormal();                        // an empty wave would never end by itself
    }

    IEnumerator<Wait> StartWaveBoss(float time)
    {
        while (!Game.isGameStarted)
            yield return Wait.Frame;
        int last = gamePlayWaves.Count - 1;
        var boss = gamePlayWaves[last].zombileBoss!;
        Enter(boss, null);
        Trace.Event("boss", $"kind={boss.zombieType}");
        // The troll calls its servants itself.
        if (boss.zombieBase is ZombieTroll)
            yield break;
        isKilledBoss = false;
        bool isComing = false;
        while (!isKilledBoss)
        {
            if (gamePlayWaves[last].remainZombie > 0 && !isComing)
            {
                CalculateSpawnZombie(time, last);
                isComing = true;
            }
            yield return Wait.Seconds(FieldCheckSeconds);
            if (currZombieActive > 1)
                continue;
            yield return Wait.Seconds(RefillDelaySeconds);
            if (currZombieActive > 1)
                continue;                           // another zombie has spawned meanwhile, and none may spawn twice
            gamePlayWaves[last].remainZombie = gamePlayWaves[last].totalAmountZombie;
            isComing = false;
        }
    }

    public void EndWaveNormal()
    {
        currZombieAlive = currZombieActive = 0;
        ShowGuiCooldown();
    }

    /// <summary>Ends the wave after a delay in seconds, even if zombies are left.</summary>
    public IEnumerator<Wait> EndWaveNormalByTime(float time)
    {
        yield return Wait.Seconds(time);
        EndWaveNormal();
    }
}
