using System.Diagnostics;
using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Ends games in the middle of battles, results, claims, purchases and spins, restarts them, and compares the player's
/// belongings with those of a run that was not interrupted. The action must have been completed either fully or not at all,
/// and must not be lost once it was saved. A killed game continues from its last write, so there is one restart for each
/// write. The window is closed at random moments, and as often between the winning kill of a battle and its result.
/// </summary>
/// <param name="count">Number of games to kill, and number of windows to close.</param>
/// <param name="names">Names of the actions to test; empty for all.</param>
sealed class Interruptions(int count, int seed, string[] names)
{
    /// <summary>
    /// Number of random moments at which the window is closed during each action, and of others after a battle has been won.
    /// </summary>
    const int ClosesPerAction = 10;

    /// <summary>Frames until the preparations of the plan have been saved.</summary>
    const int FirstSave = 3;

    readonly Random random = new(seed);
    int killedCount, closedCount, faultCount;

    /// <summary>Returns whether nothing was lost or doubled.</summary>
    public bool Run()
    {
        string profile = NewFolder();
        var startTimestamp = Stopwatch.GetTimestamp();
        GameSession.Run(profile, 1, null, new Queue<Func<bool>>([PreparePlayer]));
        var actions = TestedAction.All.Where(action => names.Length == 0 || names.Contains(action.Name)).ToArray();
        for (int round = 0; killedCount < count || closedCount < count; round++)
            InterruptAction(actions[round % actions.Length], profile, random.Next(1000));
        Directory.Delete(profile, recursive: true);
        double minutes = Stopwatch.GetElapsedTime(startTimestamp).TotalMinutes;
        Console.WriteLine($"{killedCount} games killed and {closedCount} closed in {minutes:F0} minutes: {faultCount} lost or duplicated something");
        return faultCount == 0;
    }

    /// <summary>
    /// Creates a player who has something to win and to lose, and whose quests do not depend on events in a battle.
    /// </summary>
    static bool PreparePlayer()
    {
        var (game, record) = (Game, Record);
        record.tutorialStep = Tables.configTutorial.GetEndTuto();
        game.levelQuestMission = 12;
        (record.gameMoney, record.payMoney, record.grenadesCount, record.aidKitCount) = (100_000, 1000, 10, 10);
        foreach (int gun in record.equipedItems.Values)
            record.inventory[gun] = 12;
        record.inventory[(int)GunInfos.GUNID.Crossbow_001] = 1;             // its arrows are separate from those of the trials
        foreach (int gun in record.inventory.Keys)
            game.AddBulletGun(gun, 3000);                                   // so that none have to be bought in a battle
        game.AddArmor();
        foreach (var boost in (BoostItems[])[BoostItems.IncreaseDamage50, BoostItems.DoubleFatalRate])
            game.AddBoostItems(boost, 5, invi: true);
        game.AddBoostItemTrial(BoostItems.NoLimitBullet, 5);
        // Each is completed in the middle of another action.
        record.dailyQuestData = [.. new[] { DailyQuestType.WinBattle, DailyQuestType.PlayCasino, DailyQuestType.MakeGold, DailyQuestType.UpRank }
            .Select(static type => new DailyQuestData { questType = type, counterObjective = 1, rewardGold = 3 })];
        return true;
    }

    void InterruptAction(TestedAction action, string profile, int variant)
    {
        int runSeed = random.Next();
        var initial = Play(profile, runSeed, action, new(action.Plan(variant).Take(1))).FinalPlayer!;        // only prepared, not carried out
        List<(int Frame, string Folder)> savedCopies = [];
        string folder = CreateCopy(profile);
        int currentFrame = 0;
        List<int> wonFrames = [];
        var uninterrupted = GameSession.Run(folder, runSeed, action.Events, new(action.Plan(variant)), frame =>
        {
            currentFrame = frame;
            if (IsBattleWon)
                wonFrames.Add(frame);
        }, () =>
        {
            if (currentFrame >= FirstSave)
                savedCopies.Add((currentFrame, CreateCopy(folder)));
        });
        Directory.Delete(folder, recursive: true);
        if (uninterrupted.FinalPlayer is { } complete)
        {
            if (action.IsAbandoned && complete.GetGainsSince(initial) is { Length: > 0 } gains)
                ReportFault($"{action.Name} {variant} was abandoned, but changed: {gains}");
            CheckKills(action, variant, runSeed, savedCopies, initial, complete);
            if (closedCount < count)
                CheckCloses(action, variant, runSeed, profile, uninterrupted.Frames, wonFrames, initial, complete);
        }
        else
        {
            ReportFault($"{action.Name} {variant} did not end");
        }
        foreach (var (_, copy) in savedCopies)
            Directory.Delete(copy, recursive: true);
        Console.WriteLine($"{action.Name} {variant}: {uninterrupted.Frames} frames, {killedCount} killed, {closedCount} closed, {faultCount} faults");
    }

    /// <summary>Whether the last zombie has been killed, but the result is not shown yet.</summary>
    static bool IsBattleWon =>
        Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameEnded: false } game && Gameplay.IsInstanceValid()
        && (game.IsWin || Battle.isKilledBoss);

    void CheckKills(TestedAction action, int variant, int runSeed,
        List<(int Frame, string Folder)> savedCopies, PlayerSnapshot initial, PlayerSnapshot complete)
    {
        bool wasSaved = false;
        foreach (var (frame, copy) in savedCopies)
        {
            var result = GameSession.Run(copy, runSeed, action.Events, new()).FinalPlayer!;
            killedCount++;
            CheckResult(action, variant, $"killed at {frame}", result, initial, complete, isClosed: false, ref wasSaved);
        }
    }

    /// <param name="wonFrames">The frames in which the battle was already won but still running.</param>
    void CheckCloses(TestedAction action, int variant, int runSeed, string profile,
        int frames, List<int> wonFrames, PlayerSnapshot initial, PlayerSnapshot complete)
    {
        bool wasSaved = false;
        var closeFrames = Enumerable.Range(0, ClosesPerAction).Select(_ => random.Next(FirstSave, frames));
        if (wonFrames.Count > 0)
            closeFrames = closeFrames.Concat(Enumerable.Range(0, ClosesPerAction).Select(_ => wonFrames[random.Next(wonFrames.Count)]));
        foreach (int frame in closeFrames.Order().ToArray())
        {
            var result = CloseAt(frame, action, variant, runSeed, profile, isResultComputed: false);
            closedCount++;
            wasSaved |= wonFrames.Contains(frame);
            // The player does not get gifts that a boss and its minions had not dropped yet. The expected result is
            // therefore that of a battle which ends at this moment.
            var expected = wonFrames.Contains(frame) && result.GetDifferences(complete) != ""
                ? CloseAt(frame, action, variant, runSeed, profile, isResultComputed: true)
                : complete;
            CheckResult(action, variant, $"closed at {frame} of {frames}", result, initial, expected, isClosed: true, ref wasSaved);
        }
    }

    /// <param name="isResultComputed">
    /// Whether to win the battle at that moment, and close the window after its result has been computed.
    /// </param>
    static PlayerSnapshot CloseAt(int closeFrame, TestedAction action, int variant, int runSeed, string profile, bool isResultComputed)
    {
        string copy = CreateCopy(profile);
        GameSession.Run(copy, runSeed, action.Events, new(action.Plan(variant)), frame =>
        {
            if (frame != closeFrame)
                return;
            if (isResultComputed)
            {
                Game.IsWin = true;
                Battle.Win();
            }
            Host.Current!.Quit();
        });
        var result = GameSession.Run(copy, runSeed, action.Events, new()).FinalPlayer!;
        Directory.Delete(copy, recursive: true);
        return result;
    }

    static GameSession Play(string profile, int runSeed, TestedAction action, Queue<Func<bool>> steps)
    {
        string folder = CreateCopy(profile);
        var session = GameSession.Run(folder, runSeed, action.Events, steps);
        Directory.Delete(folder, recursive: true);
        return session;
    }

    /// <param name="wasSaved">Whether an earlier interruption already had the complete result.</param>
    void CheckResult(TestedAction action, int variant, string interruption, PlayerSnapshot result,
        PlayerSnapshot initial, PlayerSnapshot complete, bool isClosed, ref bool wasSaved)
    {
        string fault;
        if (action.PaysForProgress)
        {
            // Endless battles pay for the progress so far.
            fault = result.GetAmountsOutside(initial, complete);
        }
        else
        {
            bool isComplete = result.GetDifferences(complete) == "",
                isUnchanged = result.GetDifferences(initial) == ""
                    || (isClosed && result.GetGoodsDifferences(initial) == "" && result.HasAtMostSuppliesOf(initial));
            fault = isComplete || (isUnchanged && !wasSaved) ? ""
                : isUnchanged ? "lost what was already saved"
                : $"{result.GetDifferences(complete)} | {result.GetDifferences(initial)}";
            wasSaved |= isComplete && !isUnchanged;
        }
        if (fault != "")
            ReportFault($"{action.Name} {variant}, {interruption}: {fault}");
    }

    void ReportFault(string fault)
    {
        faultCount++;
        Console.WriteLine("  " + fault);
    }

    static string NewFolder() => Directory.CreateTempSubdirectory("interrupted").FullName;

    static string CreateCopy(string folder)
    {
        string copy = NewFolder();
        Copy(folder, copy);
        return copy;
    }

    static void Copy(string from, string to)
    {
        foreach (string file in Directory.EnumerateFiles(from))
            if (!file.EndsWith("lock", StringComparison.Ordinal))
                File.Copy(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true);
    }
}
