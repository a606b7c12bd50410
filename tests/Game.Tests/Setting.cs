namespace Morvane.Game.Tests;

/// <summary>An environment variable that the game reads, until the test is over.</summary>
sealed class Setting : IDisposable
{
    readonly string name;

    public Setting(string name, string value) => Environment.SetEnvironmentVariable(this.name = name, value);

    public void Dispose() => Environment.SetEnvironmentVariable(name, null);
}
