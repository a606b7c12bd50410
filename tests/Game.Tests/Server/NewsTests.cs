using Morvane.Engine;
using QProject;
using Xunit;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Server;

/// <summary>Tests messages that do not come from the game's own server.</summary>
public class NewsTests : GameTest
{
    [Theory]
    [InlineData("""{"version": [7, 1, 1], "popup": [false, true, true], "imageurl": ["a", "b", "c"], "desturl": ["https://morvane.example", "", ""]}""", 7, 0)]
    [InlineData("", 0, 0), InlineData("{", 0, 1), InlineData("""{"version": [7], "popup": ["maybe"]}""", 0, 1)]
    public void News_are_applied_completely_or_not_at_all(string text, int version, int errorCount)
    {
        int before = Log.Errors.Count;
        Game.SetCommonConfig(text);
        Assert.Equal((version, version == 7 ? "https://morvane.example" : ""), (Game.serverVersion, Game.destURL));
        Assert.Equal(errorCount, Log.Errors.Count - before);
    }

    [Theory]
    [InlineData(25, 25), InlineData(0, 0), InlineData(-5, 0)]
    public void Gold_from_offers_is_added_immediately_in_a_battle(int paid, int added)
    {
        int before = Game.payMoney;
        Game.gameCurState = GameState.GAME_STATE_ACTION_PHRASE;
        Game.ApplyResponseGoldFromOfferWall("somebody", paid);
        Assert.Equal(before + added, Game.payMoney);
    }

    [Fact]
    public void Failed_payments_are_reported_to_the_server()
    {
        (int Command, string? Product) received = default;
        HttpClient.instance.server = (command, request) =>
        {
            var message = new FBDecode();
            Assert.True(message.decode(request));
            received = (command, message.getString(QXKeys.QX_PROTOCOL_KEY_PAYMENT_ID, null));
            return (HttpClient.NoNetwork, null);
        };
        PaymentController.OnPurchaseFailed("r.undead.gold1");
        Assert.Equal((QXCmd.QX_CMD_COMPLETE_PAYMENT, "r.undead.gold1"), received);
    }

    [Fact]
    public void Battles_without_reloading_can_be_offered_instead_of_a_trial_gun()
    {
        GunTrainManager.instance.CreateTrialNoReload();
        Assert.Equal((1, GunTrainManager.NO_RELOAD_TRIAL_NUMBER_OF_TIME), (Record.HaveTrialMissionInDay, Game.GetTimeOfTrialBoost(BoostItems.NeverReload)));
        GunTrainManager.instance.CheckCreateMissionByGunSaleOff((int)GunInfos.GUNID.AK47);
        Assert.Equal(0, Record.MissionTrialId);
    }
}
