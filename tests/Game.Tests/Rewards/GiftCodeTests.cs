using Morvane.Engine;
using QProject;
using Xunit;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Rewards;

/// <summary>Gift codes pay what the server says, each code once, and several wrong codes cause a cooldown.</summary>
public class GiftCodeTests : PlayedGame
{
    const string Window = "Code(Clone)/ObjPopup/";

    static (int, byte[]?) Answer(int status, int kind, int amount, string gun = "")
    {
        var answer = new FBEncode();
        answer.addInt(QXKeys.QX_RESP_KEY_SUCCESS, status);
        answer.addInt(QXKeys.QX_RESP_KEY_GIFTCODE_TYPE, kind);
        answer.addInt(QXKeys.QX_RESP_KEY_GIFTCODE_AMOUNT, amount);
        answer.addString(QXKeys.QX_RESP_KEY_GIFTCODE_NAME, gun);
        return (HttpClient.Success, answer.toByteArray());
    }

    static Func<bool> Redeem(string code, (int, byte[]?) answer) => () =>
    {
        HttpClient.instance.server = (_, _) => answer;
        SceneObject.Find(Window + "Code")!.GetComponent<InputField>()!.Text = code;
        GuiManager.instance.giftCodeGuiController.giftcodeEvent!.BtnOKClick();
        return true;
    };

    static Func<bool> Says(int text, params object[] values) => () =>
    {
        Assert.Equal(QUtil.ParseString(text, values), QMessageBox.instance.Caption);
        QMessageBox.instance.Hide();
        return true;
    };

    [Fact]
    public void Each_server_response_shows_its_message_and_pays_once()
    {
        int gold = 0, cash = 0;
        var refused = Answer(1, 1, 0);
        PlayOnMap(3000,
            () => { (gold, cash) = (Game.payMoney, Game.gameMoney); GuiManager.FindMap()!.GiftCode(); return true; },
            () => SceneObject.Find(Window + "Code") != null,
            Redeem("TEETH", (HttpClient.NoNetwork, null)), Says(5639),
            // The end of the message is missing, although the part that promises gold is complete.
            Redeem("TEETH", (HttpClient.Success, Answer(1, 1, 30, "Magnum").Item2![..^1])), Says(5639),
            Redeem("TEETH", Answer(0, 1, 30)), Says(5091),
            Redeem("TEETH", Answer(1, 1, 30)), Says(5092, 30),
            Redeem("TEETH", Answer(1, 1, 30)), Says(5090),
            Redeem("BONES", Answer(1, 2, 500)), Says(5093, 500),
            Redeem("GUN", Answer(1, 4, 1, "Magnum")), Says(5304, "Gold tooth", "(Second Opinion)"),
            Redeem("GUN", Answer(1, 4, 99, "Magnum")), Says(5090),
            Redeem("GUN", Answer(1, 4, 1, "Crossbow 001")), Says(5304, 1, "String Section"),
            Redeem("GUN", Answer(1, 4, 1, "Toothpick")), Says(5090),
            Redeem("A", refused), Says(5090), Redeem("B", refused), Says(5090), Redeem("C", refused), Says(5090),
            Redeem("D", refused), Says(5090), Redeem("E", refused), Says(5090),
            Redeem("LATE", Answer(1, 1, 30)), Says(5098, 30),
            () =>
            {
                Assert.Equal((gold + 30, cash + 500), (Game.payMoney, Game.gameMoney));
                Assert.True(Game.CheckHaveGun(3));
                return true;
            });
    }
}
