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
    const int Each = 10;

    /// <summary>Frames until the preparations of the plan have been saved.</summary>
    const int FirstSave = 3;

    readonly Random chance = new(seed);
    int killed, closed, faults;

    /// <summary>Returns whether nothing was lost or doubled.</summary>
    public bool Run()
    {
        string player = NewFolder();
        var begun = Stopwatch.GetTimestamp();
        Sitting.On(player, 1, null, new Queue<Func<bool>>([MakePlayer]));
        var things = Undertaking.All.Where(thing => names.Length == 0 || names.Contains(thing.Name)).ToArray();
        for (int round = 0; killed < count || closed < count; round++)
            Interrupt(things[round % things.Length], player, chance.Next(1000));
        Directory.Delete(player, recursive: true);
        Console.WriteLine($"{killed} games killed and {closed} closed in {Stopwatch.GetElapsedTime(begun).TotalMinutes:F0} minutes: {faults} lost or doubled something");
        return faults == 0;
    }

    /// <summary>
    /// Creates a player who has something to win and to lose, and whose quests do not depend on events in a battle.
    /// </summary>
    static bool MakePlayer()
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
            game.AddBoostItems(boost, 5, true);
        game.AddBoostItemTrial(BoostItems.NoLimitBullet, 5);
        // Each is completed in the middle of another action.
        record.dailyQuestData = [.. new[] { DailyQuestType.WinBattle, DailyQuestType.PlayCasino, DailyQuestType.MakeGold, DailyQuestType.UpRank }
            .Select(static type => new DailyQuestData { questType = type, counterObjective = 1, rewardGold = 3 })];
        return true;
    }

    void Interrupt(Undertaking what, string player, int variant)
    {
        int luck = chance.Next();
        var before = Play(player, luck, what, new(what.Plan(variant).Take(1))).Had!;        // only prepared, not carried out
        List<(int Frame, string Folder)> dead = [];
        string folder = CopyOf(player);
        int now = 0;
        List<int> won = [];
        var twin = Sitting.On(folder, luck, what.Events, new(what.Plan(variant)), frame =>
        {
            now = frame;
            if (IsBattleWon)
                won.Add(frame);
        }, () =>
        {
            if (now >= FirstSave)
                dead.Add((now, CopyOf(folder)));
        });
        Directory.Delete(folder, recursive: true);
        if (twin.Had is { } whole)
        {
            if (what.IsLeft && whole.WonOrBoughtSince(before) is { Length: > 0 } gain)
                Blame($"{what.Name} {variant} was left, and yet: {gain}");
            Kill(what, variant, luck, dead, before, whole);
            if (closed < count)
                Close(what, variant, luck, player, twin.Frames, won, before, whole);
        }
        else
        {
            Blame($"{what.Name} {variant} did not end");
        }
        foreach (var (_, copy) in dead)
            Directory.Delete(copy, recursive: true);
        Console.WriteLine($"{what.Name} {variant}: {twin.Frames} frames, {killed} killed, {closed} closed, {faults} faults");
    }

    /// <summary>Whether the last zombie has been killed, but the result is not shown yet.</summary>
    static bool IsBattleWon =>
        Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameEnded: false } game && Gameplay.IsInstanceValid()
        && (game.IsWin || Battle.isKilledBoss);

    void Kill(Undertaking what, int variant, int luck, List<(int Frame, string Folder)> dead, Belongings before, Belongings whole)
    {
        bool isSafe = false;
        foreach (var (frame, copy) in dead)
        {
            var had = Sitting.On(copy, luck, what.Events, new()).Had!;
            killed++;
            Judge(what, variant, $"killed at {frame}", had, before, whole, isClosed: false, ref isSafe);
        }
    }

    /// <param name="won">The frames in which the battle was already won but still running.</param>
    void Close(Undertaking what, int variant, int luck, string player, int frames, List<int> won, Belongings before, Belongings whole)
    {
        bool isSafe = false;
        var moments = Enumerable.Range(0, Each).Select(_ => chance.Next(FirstSave, frames));
        if (won.Count > 0)
            moments = moments.Concat(Enumerable.Range(0, Each).Select(_ => won[chance.Next(won.Count)]));
        foreach (int moment in moments.Order().ToArray())
        {
            var had = CloseAt(moment, what, variant, luck, player, isResultThere: false);
            closed++;
            isSafe |= won.Contains(moment);
            // The player does not get gifts that a boss and its minions had not dropped yet. The expected result is
            // therefore that of a battle which ends at this moment.
            var due = won.Contains(moment) && had.Against(whole) != "" ? CloseAt(moment, what, variant, luck, player, isResultThere: true) : whole;
            Judge(what, variant, $"closed at {moment} of {frames}", had, before, due, isClosed: true, ref isSafe);
        }
    }

    /// <param name="isResultThere">
    /// Whether to win the battle at that moment, and close the window after its result has been computed.
    /// </param>
    static Belongings CloseAt(int moment, Undertaking what, int variant, int luck, string player, bool isResultThere)
    {
        string own = CopyOf(player);
        Sitting.On(own, luck, what.Events, new(what.Plan(variant)), frame =>
        {
            if (frame != moment)
                return;
            if (isResultThere)
            {
                Game.IsWin = true;
                Battle.Win();
            }
            Host.Current!.Quit();
        });
        var had = Sitting.On(own, luck, what.Events, new()).Had!;
        Directory.Delete(own, recursive: true);
        return had;
    }

    static Sitting Play(string player, int luck, Undertaking what, Queue<Func<bool>> plan)
    {
        string folder = CopyOf(player);
        var sitting = Sitting.On(folder, luck, what.Events, plan);
        Directory.Delete(folder, recursive: true);
        return sitting;
    }

    /// <param name="isSafe">Whether an earlier interruption already had the complete result.</param>
    void Judge(Undertaking what, int variant, string how, Belongings had, Belongings before, Belongings whole, bool isClosed, ref bool isSafe)
    {
        string wrong;
        if (what.IsRun)
        {
            // Endless battles pay for the progress so far.
            wrong = had.Outside(before, whole);
        }
        else
        {
            bool isWhole = had.Against(whole) == "", isNothing = had.Against(before) == "" || (isClosed && had.GoodsAgainst(before) == "" && had.HasNoMoreSupplies(before));
            wrong = isWhole || (isNothing && !isSafe) ? "" : isNothing ? "lost what was safe before" : $"{had.Against(whole)} | {had.Against(before)}";
            isSafe |= isWhole && !isNothing;
        }
        if (wrong != "")
            Blame($"{what.Name} {variant}, {how}: {wrong}");
    }

    void Blame(string fault)
    {
        faults++;
        Console.WriteLine("  " + fault);
    }

    static string NewFolder() => Directory.CreateTempSubdirectory("interrupted").FullName;

    static string CopyOf(string folder)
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
