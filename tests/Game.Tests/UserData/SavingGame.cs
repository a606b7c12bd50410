using Morvane.Engine;
using QProject;

namespace Morvane.Game.Tests;

/// <summary>A game that loads its save, says what it found, and then does nothing but save, until somebody kills it or the test is gone.</summary>
static class SavingGame
{
    const string Product = "r.undead.005paymoney";

    static QSystem Load(string profile)
    {
        new Thread(EndWithTest) { IsBackground = true }.Start();
        Device.Folder = profile;
        var game = new SceneObject("System").AddComponent<QSystem>();
        game.InitDataPlayerDefault();
        game.isDataLoadOK = game.LoadGameLocal() == 1;
        return game;
    }

    /// <summary>Pays for one pack of gold after the other. What was paid before the last game died is granted first.</summary>
    public static void Buy(string profile)
    {
        var game = Load(profile);
        game.gameCurState = GameState.GAME_STATE_MAP;
        var record = game.userData;
        int gold = ConfigManager.instance.configBasicGamePack.GetConfigByPaymentIdx((short)PurchaseItems.PayMoney005USD)!.value;
        UnfinishedOrders.All.ForEach(PaymentController.instance.ApplyPurchaseItemText);
        Console.WriteLine(record.payMoney == record.lifeIAPCounter * gold ? record.lifeIAPCounter : "torn");
        while (true)
        {
            UnfinishedOrders.Add(Product);
            PaymentController.instance.ApplyPurchaseItemText(Product);
            game.SaveGame();                        // as the end of the frame does
            Console.WriteLine(record.lifeIAPCounter);
        }
    }

    public static void Run(string profile)
    {
        var game = Load(profile);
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
