using Morvane.Engine;
using QProject;
using Xunit;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Services;

public class CloudClientTests : GameTest
{
    readonly CloudServer cloud = new();

    public CloudClientTests()
    {
        Game.client = Game.SceneObject.AddComponent<QClient>();
        HttpClient.instance.server = cloud.HandleRequest;
        Game.gPGSManager.SignIn(static _ => { });
    }

    int Load()
    {
        int result = 0;
        Game.client!.LoadUserData(code => result = code);
        return result;
    }

    /// <param name="miniEvents">The progress in the crossbow trial.</param>
    static byte[] CreateOlderSave(string miniEvents = "null")
    {
        var message = new FBEncode();
        message.addString(QXKeys.QX_USERDATA_KEY_FIRST_START_TIME, "5");
        message.addString(QXKeys.QX_USERDATA_KEY_AB_TESTING_TYPE, "A;B;B;");
        message.addString(QXKeys.QX_USERDATA_KEY_GAMEMONEY, "700");
        message.addString(LazyEventController.crtUserDataMiniEventStoreDataCodeNumber, miniEvents);
        return message.toByteArray();
    }

    byte[] CreateNewerSave()
    {
        Game.gameMoney = 700;
        var field = new FBEncode();
        field.addString(60000, "a field of a later version");
        return [.. Record.ToBinayData(), .. field.toByteArray()];
    }

    [Theory]
    [InlineData("truncated", -3, 12500)]
    [InlineData("foreign", -3, 12500)]
    [InlineData("none", -3, 12500)]
    [InlineData("duplicate crate", -3, 12500)]
    [InlineData("older", 1, 700)]
    [InlineData("newer", 1, 700)]
    public void A_cloud_save_is_loaded_completely_or_not_at_all(string kind, int result, int cash)
    {
        byte[] newer = CreateNewerSave();
        Game.gameMoney = 12500;
        if (kind != "none")
            cloud.Copies[Record.ggid!] = kind switch
            {
                "truncated" => newer[..(newer.Length / 2)],
                "foreign" => [1, 2, 3],
                "duplicate crate" => CreateOlderSave("1;2;3;1;null;5:900:5:901:|"),
                "older" => CreateOlderSave(),
                _ => newer,
            };

        Assert.Equal(result, Load());

        Assert.Equal((cash, result == 1), (Record.gameMoney, Record.isSynchonized));
    }

    /// <summary>A boost that was selected for a battle belongs to the player until the battle starts.</summary>
    [Fact]
    public void The_cloud_save_contains_selected_but_unused_boosts()
    {
        const int Damage = (int)BoostItems.IncreaseDamage50;
        Game.AddBoostItems(BoostItems.IncreaseDamage50, 3, invi: true);
        Game.curBoostItemUsed[Damage] = Game.SubBoostItems(BoostItems.IncreaseDamage50, 1);
        Game.client!.SaveUserData(static _ => { });
        Assert.Equal(2, Record.inventoryBoostItem[Damage]);

        Assert.Equal((1, 3), (Load(), Record.inventoryBoostItem[Damage]));
    }

    [Fact]
    public void A_synchronised_game_is_uploaded_after_saves_at_intervals()
    {
        Record.isSynchonized = true;
        GameLoop.Frame(0.1f);
        (Game.gameCurState, Game.gameNextState, Game.isShowFirstPlay) = (GameState.GAME_STATE_MAP, GameState.GAME_STATE_MAP, false);
        for (int frame = 0; frame < 900; frame++)
        {
            Game.gameMoney++;
            GameLoop.Frame(0.1f);
        }
        Assert.Equal(2, cloud.Uploads);
        Assert.Equal(-1, Game.crtLevelOnCloud);
        Game.HandleResponseAskUserData(1, QClient.DecodeResponse(cloud.HandleRequest(QXCmd.QX_CMD_ASK_USER_DATA_IS_VISIBLE, CreateRequest()).Item2));
        Assert.Equal(Record.level, Game.crtLevelOnCloud);

        byte[] CreateRequest()
        {
            var request = new FBEncode();
            request.addString(QXKeys.QX_PROTOCOL_KEY_USER_ID, Record.ggid);
            return request.toByteArray();
        }
    }
}
