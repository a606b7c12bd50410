using Morvane.Engine;

namespace QProject;

// The results of the endless modes: how far the player came, and whether this is a record.
public sealed partial class ControlResult
{
    /// <summary>Seconds from the total to the leaderboard button, and to the exit button.</summary>
    const float LeaderboardDelay = 0.5f, QuitDelay = 1;

    public void ShowMainResultEndless() => ShowEndlessResult(zombieKilled);

    /// <summary>Shows the result of the fight at home. It counts points instead of kills, and has a leaderboard.</summary>
    public void ShowMainResultAR()
    {
        needToShowNewText |= SaveBestScore();       // some kills are counted a moment after the battle has ended
        lbZBKillTitle.TextId = needToShowNewText ? TextId.HighScore : TextId.Score;
        float totalDelay = ShowEndlessResult(ARScoreUI.instance.OrNull()?.GetCurrentScore() ?? 0);
        StartRoutine(ShowBtnLeaderboard(totalDelay + LeaderboardDelay));
    }

    /// <summary>Returns the delay in seconds before the total.</summary>
    float ShowEndlessResult(int score)
    {
        ShowResultScreen(hasWaves: true);
        SetTitle(Settlement.IsWon);
        if (Battle.GetBattleConfig() is { } battle)
            ReportBattleEnd(battle, isWon: false);
        lbXp.Text = QUtil.ParseString(TextId.Wave, Battle.GetCurrentWave() + 1);
        if (Battle.GetCurrentWave() > Record.CurrentEndlessWave)
            SaveEndlessHighScore();                 // a wave can end a moment after the battle
        SortByKind(Battle.itemDrops, Battle.waveRewards);

        bool hasDrops = GetCollectedItems().Any();
        // Seconds until each part appears: the collected items, the wave rewards, the total, and then the exit button.
        float totalDelay = hasDrops ? 3 : 2.5f;
        CountUp(score);
        StartRoutine(CreateItemDrop(2));
        StartRoutine(CreateWaveBonus(hasDrops ? 2.5f : 2));
        StartRoutine(CreateTotalReward(totalDelay, isEndlessMission: true));
        StartRoutine(ShowBtnQuit(totalDelay + QuitDelay));
        CleanUpBattlefield();
        return totalDelay;
    }

    /// <summary>Saves this run as the best one: its wave, its kills, and the guns that were used.</summary>
    public static void SaveEndlessHighScore()
    {
        Record.CurrentEndlessWave = Battle.GetCurrentWave();
        Record.CurrentEndlessZombieKilled = zombieKilled;
        Record.EndlessGunUsed.Clear();
        Record.EndlessGunUsed_v2.Clear();
        foreach (int slot in (ReadOnlySpan<int>)[DataPlayerDefault.Default_SlotEqui1, DataPlayerDefault.Default_SlotEqui2])
        {
            if (!Record.equipedItems.TryGetValue(slot, out int gun))
                continue;
            int level = QUtil.GetLevelItem(gun);
            string name = Tables.configItem.GetConfigByID(gun)?.picName ?? "";
            Record.EndlessGunUsed[gun] = level;
            Record.EndlessGunUsed_v2[gun] = [level, Game.SkinInUse(name)];
        }
    }

    /// <summary>Saves the highest wave whose bonus was paid in this reward period.</summary>
    public static void SaveEndlessBonusWave() =>
        Record.CurrentBonusEndlessWave = Math.Max(Record.CurrentBonusEndlessWave, Battle.GetCurrentWave());

    /// <summary>
    /// Saves the score if it is a new record, and returns whether it is. Only for players who are signed in to a game service.
    /// </summary>
    public static bool SaveBestScore()
    {
        int score = ARScoreUI.instance.OrNull()?.GetCurrentScore() ?? 0;
        if (!Game.gPGSManager.isSignedIn() || Record.highScoreAR >= score)
            return false;
        Record.highScoreAR = score;
        return true;
    }
}
