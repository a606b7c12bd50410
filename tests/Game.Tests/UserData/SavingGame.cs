using Morvane.Engine;
using QProject;

namespace Morvane.Game.Tests;

/// <summary>A game that loads its save, says what it found, and then does nothing but save, until somebody kills it or the test is gone.</summary>
static class SavingGame
{
    public static void Run(string profile)
    {
        new Thread(EndWithTest) { IsBackground = true }.Start();
        Device.Folder = profile;
        var game = new SceneObject("System").AddComponent<QSystem>();
        game.InitDataPlayerDefault();
        game.isDataLoadOK = game.LoadGameLocal() == 1;
        var record = game.userData;
        Console.WriteLine(record.gameMoney == record.playBatleTime + DataPlayerDefault.Default_GameMoney
            && record.usedGiftCode.Count == record.playBatleTime % 100 ? record.playBatleTime : "torn");
        while (true)
        {
            record.playBatleTime++;
            record.gameMoney++;
            record.usedGiftCode = [.. Enumerable.Repeat("code", record.playBatleTime % 100)];
            game.SaveGameLocal();
            Console.WriteLine(record.playBatleTime);
        }
    }

    /// <summary>The input stays open, and silent, for as long as the test holds the other end.</summary>
    static void EndWithTest()
    {
        using var input = Console.OpenStandardInput();
        input.ReadByte();
        Environment.Exit(0);
    }
}
