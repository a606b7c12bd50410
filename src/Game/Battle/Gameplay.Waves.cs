using Morvane.Engine;

namespace QProject;

// Runs one wave after the other, each after a pause, until the battle is won.
public sealed partial class Gameplay
{
    /// <summary>Seconds that an alert stays on the screen.</summary>
    const int AlertSeconds = 3;

    // The appearance of an alert
    const int AlertSize = 32;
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
            startTime = Clock.Time;
        if (Game.Mode.HasTargets)
            return;
        currWaveBattle = HasBoss ? numberWaveBattle - 1 : currWaveBattle + 1;       // bosses repeat the last wave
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
        int wave = currWaveBattle;
        while (!Game.isGameStarted)
            yield return Wait.Frame;
        bool hasAlarm = gamePlayWaves[wave].alert;
        string? alert = Game.Mode.GetWaveAnnouncement(wave) ?? (hasAlarm ? QUtil.GetString(TextId.Alert) : null);
        if (alert != null)
        {
            if (hasAlarm)
                SoundManager.instance.PlayAudio2D(EffectID.Alarm);
            BattleScreen?.ActiveAlert(AlertSeconds, alert, AlertSize, AlertColor, AlertHeight);
            yield return Wait.Seconds(AlertSeconds);
        }
        yield return Wait.Seconds(time);
        Trace.Event("wave", $"number={wave + 1} zombies={gamePlayWaves[wave].totalAmountZombie}");
        CalculateSpawnZombie(time, wave);
        if (gamePlayWaves[wave].zombieList.Count == 0)
            EndWaveNormal();                        // an empty wave would never end by itself
    }

    IEnumerator<Wait> StartWaveBoss(float time)
    {
        while (!Game.isGameStarted)
            yield return Wait.Frame;
        int last = gamePlayWaves.Count - 1;
        var boss = gamePlayWaves[last].zombileBoss!;
        TryStartZombie(boss, plane: null);
        Trace.Event("boss", $"kind={boss.zombieType}");
        // The troll calls its servants itself.
        if (boss.zombieBase is ZombieTroll)
            yield break;
        isKilledBoss = false;
        bool isSpawning = false;
        while (!isKilledBoss)
        {
            if (gamePlayWaves[last].remainZombie > 0 && !isSpawning)
            {
                CalculateSpawnZombie(time, last);
                isSpawning = true;
            }
            yield return Wait.Seconds(FieldCheckSeconds);
            if (currZombieActive > 1)
                continue;                           // one is the boss, the others are its servants
            yield return Wait.Seconds(RefillDelaySeconds);
            if (currZombieActive > 1)
                continue;                           // another zombie has spawned meanwhile, and none may spawn twice
            gamePlayWaves[last].remainZombie = gamePlayWaves[last].totalAmountZombie;
            isSpawning = false;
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
