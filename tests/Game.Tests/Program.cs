using System.Globalization;
using System.Runtime.CompilerServices;

namespace Morvane.Game.Tests;

/// <summary>
/// The test runner only runs the tests. Started as a program, this assembly is the game that
/// <see cref="UserData.KilledSaveTests"/> kills.
/// </summary>
static class Program
{
    /// <summary>
    /// The game must not depend on the culture. Tests therefore start with the invariant one on
    /// every computer, and set others explicitly.
    /// </summary>
    [ModuleInitializer]
    internal static void UseInvariantCulture() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

    static void Main(string[] args)
    {
        if (args is ["save", var profile])
            SavingGame.SaveRepeatedly(profile);
        else if (args is ["buy", var buyer])
            SavingGame.BuyRepeatedly(buyer);
    }
}
