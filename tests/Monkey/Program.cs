using System.Globalization;
using Morvane.Engine;
using Morvane.Monkey;

const string Usage = """
    Plays the game with random clicks and keys, as fast as the processor allows, and reports errors with the steps that led to them.
    Put one of these after "dotnet run -c Release --project tests/Monkey --":

      7 120 [rich] [developer] [EVENT]    plays 120 minutes of game time with the random seed 7: with a rich player, the developer
                                          tools, a live event; with "trial" most battles are games of the crossbow trial
      battles 1000                        plays 1000 battles of all kinds in one process, and prints its memory use
      interrupted 300 1 [boss endless …]  kills 300 games, one after each write, and closes 300 at random moments, with the random
                                          seed 1; during all actions that it knows, or only these
      buttons [EVENT] [poor] [new]        clicks every button, each in a new game

    The log of a run is a file such as monkey-7.txt in the folder for temporary files. The exit code is 1 if anything went wrong.

    """;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is ["battles", var count, .. var from])
    return BattleSeries.Run(int.Parse(count), from is [var first] ? int.Parse(first) : 0);
if (args is ["interrupted", var gameCount, var runSeed, .. var actionNames])
    return new Interruptions(int.Parse(gameCount), int.Parse(runSeed), actionNames).Run() ? 0 : 1;
if (args is ["buttons", .. var buttonOptions])
{
    using var buttonLog = new RunLog(Path.Combine(Path.GetTempPath(), $"{string.Join('-', args)}.txt"));
    return new ButtonTest(buttonLog, buttonOptions).Run() ? 0 : 1;
}
if (args is not [var seed, var minutes, .. var options])
{
    Console.Error.Write(Usage);
    return 2;
}
using var log = new RunLog(Path.Combine(Path.GetTempPath(), $"monkey-{string.Join('-', [seed, .. options])}.txt"));
return new MonkeySessions(log, int.Parse(seed), options).Play(float.Parse(minutes) * 60) ? 0 : 1;
