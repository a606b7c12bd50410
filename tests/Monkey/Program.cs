using System.Globalization;
using Morvane.Engine;
using Morvane.Monkey;

const string Usage = """
    Plays the game without sense, as fast as the processor allows, and tells what went wrong with the steps that led there.
    After "dotnet run -c Release --project tests/Monkey --" comes one of these:

      7 120 [rich] [developer] [EVENT]    clicks and types with chance 7, for 120 minutes of the game's time: with a rich player,
                                          developer's tools, a live event; with "trial" most battles are games of the crossbow trial
      battles 1000                        so many battles of all kinds in one process, with the memory in use
      interrupted 300 1 [boss endless …]  so many games killed, after each write, and as many closed at random moments, with chance 1;
                                          all that can be interrupted, or only these
      buttons [EVENT] [poor] [new]        every button there is, each in a fresh game

    The whole story of a run lies in a file such as monkey-7.txt in the folder for temporary files. The answer is 1 if anything went wrong.

    """;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is ["battles", var count, .. var from])
    return Battles.Fight(int.Parse(count), from is [var first] ? int.Parse(first) : 0);
if (args is ["interrupted", var games, var luck, .. var things])
    return new Interruptions(int.Parse(games), int.Parse(luck), things).Run() ? 0 : 1;
if (args is ["buttons", .. var ways])
{
    using var told = new Story(Path.Combine(Path.GetTempPath(), $"{string.Join('-', args)}.txt"));
    return new EveryButton(told, ways).Press() ? 0 : 1;
}
if (args is not [var seed, var minutes, .. var habits])
{
    Console.Error.Write(Usage);
    return 2;
}
using var story = new Story(Path.Combine(Path.GetTempPath(), $"monkey-{string.Join('-', [seed, .. habits])}.txt"));
return new Visits(story, int.Parse(seed), habits).Play(float.Parse(minutes) * 60) ? 0 : 1;
