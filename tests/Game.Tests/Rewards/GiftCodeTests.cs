using Morvane.Engine;
using QProject;
using Xunit;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Rewards;

/// <summary>Gift codes pay what the server says, each code once, and several wrong codes cause a cooldown.</summary>
public class GiftCodeTests : PlayTest
{
    const string Window = "Code(Clone)/ObjPopup/";

    static (int, byte[]?) CreateResponse(int status, int kind, int amount, string gun = "")
    {
        var response = new FBEncode();
        response.addInt(QXKeys.QX_RESP_KEY_SUCCESS, status);
        response.addInt(QXKeys.QX_RESP_KEY_GIFTCODE_TYPE, kind);
        response.addInt(QXKeys.QX_RESP_KEY_GIFTCODE_AMOUNT, amount);
        response.addString(QXKeys.QX_RESP_KEY_GIFTCODE_NAME, gun);
        return (HttpClient.Success, response.toByteArray());
    }

    static Func<bool> Redeem(string code, (int, byte[]?) response) => () =>
    {
        HttpClient.instance.server = (_, _) => response;
        SceneObject.Find(Window + "Code")!.GetComponent<InputField>()!.Text = code;
        GuiManager.instance.giftCodeGuiController.giftcodeEvent!.BtnOKClick();
        return true;
    };

    static Func<bool> ExpectMessage(int text, params object[] values) => () =>
    {
        Assert.Equal(QUtil.ParseString(text, values), QMessageBox.instance.Caption);
        QMessageBox.instance.Hide();
        return true;
    };

    [Fact]
    public void Each_server_response_shows_its_message_and_pays_once()
    {
        int gold = 0, cash = 0;
        var rejected = CreateResponse(1, 1, 0);
        PlayOnMap(3000,
            () => { (gold, cash) = (Game.payMoney, Game.gameMoney); GuiManager.FindMap()!.GiftCode(); return true; },
            () => SceneObject.Find(Window + "Code") != null,
            Redeem("TEETH", (HttpClient.NoNetwork, null)), ExpectMessage(5639),
            // The end of the message is missing, although the part that promises gold is complete.
            Redeem("TEETH", (HttpClient.Success, CreateResponse(1, 1, 30, "Magnum").Item2![..^1])), ExpectMessage(5639),
            Redeem("TEETH", CreateResponse(0, 1, 30)), ExpectMessage(5091),
            Redeem("TEETH", CreateResponse(1, 1, 30)), ExpectMessage(5092, 30),
            Redeem("TEETH", CreateResponse(1, 1, 30)), ExpectMessage(5090),
            Redeem("BONES", CreateResponse(1, 2, 500)), ExpectMessage(5093, 500),
            Redeem("GUN", CreateResponse(1, 4, 1, "Magnum")), ExpectMessage(5304, "Gold tooth", "(Second Opinion)"),
            Redeem("GUN", CreateResponse(1, 4, 99, "Magnum")), ExpectMessage(5090),
            Redeem("GUN", CreateResponse(1, 4, 1, "Crossbow 001")), ExpectMessage(5304, 1, "String Section"),
            Redeem("GUN", CreateResponse(1, 4, 1, "Toothpick")), ExpectMessage(5090),
            Redeem("A", rejected), ExpectMessage(5090), Redeem("B", rejected), ExpectMessage(5090), Redeem("C", rejected), ExpectMessage(5090),
            Redeem("D", rejected), ExpectMessage(5090), Redeem("E", rejected), ExpectMessage(5090),
            Redeem("LATE", CreateResponse(1, 1, 30)), ExpectMessage(5098, 30),
            () =>
            {
                Assert.Equal((gold + 30, cash + 500), (Game.payMoney, Game.gameMoney));
                Assert.True(Game.CheckHaveGun((int)GunInfos.GUNID.Magnum));
                return true;
            });
    }
}
