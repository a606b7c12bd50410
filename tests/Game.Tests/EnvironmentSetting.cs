namespace Morvane.Game.Tests;

/// <summary>Sets an environment variable that the game reads, until the end of the test.</summary>
sealed class EnvironmentSetting : IDisposable
{
    readonly string name;

    public EnvironmentSetting(string name, string value) => Environment.SetEnvironmentVariable(this.name = name, value);

    public void Dispose() => Environment.SetEnvironmentVariable(name, null);
}
