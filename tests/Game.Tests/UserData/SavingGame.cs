using Morvane.Engine;
using QProject;

namespace Morvane.Game.Tests;

/// <summary>
/// A game that loads its save, prints what it has found, and then keeps saving until it is killed or the test ends.
/// </summary>
static class SavingGame
{
    const string Product = "r.undead.005paymoney";

    static QSystem Load(string profile)
    {
        new Thread(ExitWithTest) { IsBackground = true }.Start();
        Device.Folder = profile;
        var game = new SceneObject("System").AddComponent<QSystem>();
        game.InitDataPlayerDefault();
        game.isDataLoadOK = game.LoadGameLocal() == 1;
        return game;
    }

    /// <summary>
    /// Buys one pack of gold after the other. Purchases that were paid before the last game was killed are granted first.
    /// </summary>
    public static void BuyRepeatedly(string profile)
    {
        var game = Load(profile);
        game.gameCurState = GameState.GAME_STATE_MAP;
        var record = game.userData;
        int gold = ConfigManager.instance.configBasicGamePack.GetConfigByPaymentIdx((short)PurchaseItems.PayMoney005USD)!.value;
        PendingOrders.All.ForEach(PaymentController.instance.ApplyPurchaseItemText);
        Console.WriteLine(record.payMoney == record.lifeIAPCounter * gold ? record.lifeIAPCounter : "torn");
        while (true)
        {
            PendingOrders.Add(Product);
            PaymentController.instance.ApplyPurchaseItemText(Product);
            game.SaveGame();                        // as at the end of a frame
            Console.WriteLine(record.lifeIAPCounter);
        }
    }

    public static void SaveRepeatedly(string profile)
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

    /// <summary>Exits when the test ends, because the standard input then closes.</summary>
    static void ExitWithTest()
    {
        using var input = Console.OpenStandardInput();
        input.ReadByte();
        Environment.Exit(0);
    }
}
