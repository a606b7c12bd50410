using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config.Rules;

/// <summary>Checks references between tables, and values that the game cannot handle.</summary>
public abstract class TableRules : IsolatedTest
{
    protected TableRules() => new SceneObject("System").AddComponent<QSystem>();

    protected static ConfigManager Tables => ConfigManager.instance;

    protected static bool HasText(int id) => !QUtil.GetLogString(id).StartsWith("E:", StringComparison.Ordinal);

    /// <summary>Whether the numbers increase by one from the first, without a gap.</summary>
    protected static bool AreConsecutive(int first, IEnumerable<int> numbers) =>
        numbers.Select((number, i) => number - i).All(start => start == first);
}
