namespace Morvane.Game.Tests;

/// <summary>The test runner calls the tests; started by itself this program plays a part in one of them.</summary>
static class Program
{
    static void Main(string[] args)
    {
        if (args is ["save", var profile])
            SavingGame.Run(profile);
        else if (args is ["buy", var buyer])
            SavingGame.Buy(buyer);
    }
}
