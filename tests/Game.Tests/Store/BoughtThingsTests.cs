using QProject;
using Xunit;

namespace Morvane.Game.Tests.Store;

/// <summary>What was bought is there however the game ends.</summary>
public class BoughtThingsTests : GameRun
{
    const int Shotgun = 7, Rifle = 10;

    static void Grant(string product) => PaymentController.instance.ApplyPurchaseItemText("r.undead." + product);

    [Fact]
    public void A_gun_that_is_owned_keeps_its_upgrades()
    {
        Record.inventory[Rifle] = 7;
        int bullets = Record.ammoInventory.GetValueOrDefault(Rifle);
        Grant("permanentpack10");
        Start();
        Assert.Equal(7, Record.inventory[Rifle]);
        Assert.Equal(bullets + 1000, Record.ammoInventory[Rifle]);
    }

    [Fact]
    public void A_bought_skin_survives_a_crash()
    {
        Record.inventory[Shotgun] = 3;
        Grant("summer2017skin.p1");
        Start();
        Assert.True(Record.gunSkinData["XM1014"].IsEnable(5));
        Assert.Equal(3, Record.inventory[Shotgun]);
    }
}
