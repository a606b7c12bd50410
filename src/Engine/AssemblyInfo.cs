using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Morvane.Engine.Desktop")]
[assembly: InternalsVisibleTo("Engine.Tests")]
[assembly: InternalsVisibleTo("Game.Tests")]
[assembly: InternalsVisibleTo("Benchmarks")]
[assembly: InternalsVisibleTo("Monkey")]
