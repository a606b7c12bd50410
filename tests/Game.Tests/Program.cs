using System.Globalization;
using System.Runtime.CompilerServices;

namespace Morvane.Game.Tests;

/// <summary>The test runner calls the tests; started by itself this program plays a part in one of them.</summary>
static class Program
{
    /// <summary>The game knows no cultures, and on every computer the tests know only those that they ask for.</summary>
    [ModuleInitializer]
    internal static void ForgetCulture() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

    static void Main(string[] args)
    {
        if (args is ["save", var profile])
            SavingGame.Run(profile);
        else if (args is ["buy", var buyer])
            SavingGame.Buy(buyer);
    }
}
