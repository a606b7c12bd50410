using System.Globalization;
using Morvane.Engine;
using Morvane.Monkey;

// Plays the game without sense, as fast as the processor allows, and tells what went wrong with the steps that led there:
//   dotnet run -c Release --project tests/Monkey -- 7 120              chance 7, for 120 minutes of the game's time
//   dotnet run -c Release --project tests/Monkey -- 7 120 rich developer crates     with a rich player, developer's tools, a live event
//   dotnet run -c Release --project tests/Monkey -- 7 120 rich trial    most of its battles are games of the crossbow trial
//   dotnet run -c Release --project tests/Monkey -- battles 1000       so many battles of all kinds in one process, with the memory in use
//   dotnet run -c Release --project tests/Monkey -- interrupted 300 1  so many games killed, after each write, and as many closed at random moments, with chance 1; behind that: only "boss", "endless" …
//   dotnet run -c Release --project tests/Monkey -- buttons crates     every button there is, each in a fresh game; also: poor, new
// The whole story of the run lies in monkey-7.txt in the folder for temporary files. The answer is 1 if anything went wrong.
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
    Console.Error.WriteLine("Name a chance and the minutes to play.");
    return 2;
}
using var story = new Story(Path.Combine(Path.GetTempPath(), $"monkey-{string.Join('-', [seed, .. habits])}.txt"));
return new Visits(story, int.Parse(seed), habits).Play(float.Parse(minutes) * 60) ? 0 : 1;
