using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests the windows that open on the map during an event, and the survey, each by its own buttons.</summary>
public class EventNoticeTests : PlayTest
{
    static bool HasClosed => PopupController.Instance!.CurPopup == null;

    static void Play(string events, params Func<bool>[] steps) => PlayOnMap(3000, null, new GameOptions { Events = events }, steps);

    [Fact]
    public void The_login_gift_of_an_event_is_paid_once()
    {
        int before = 0;
        Play("ladder",
            () =>
            {
                before = Game.payMoney;
                return Click("LoginReward(Clone)/All/Dialog_Reward/Claim");
            },
            () => Game.userData.hadGetLoginReward && HasClosed && Game.payMoney == before + 10);
    }

    [Fact]
    public void The_event_s_skins_are_offered_until_one_is_bought() => Play("crates",
        static () => Click("LoginReward(Clone)/All/Dialog_Reward/Claim"),
        static () =>
        {
            if (SceneObject.FindFirst<DialogSkinPack>() is not { IsOpen: true })
                return false;
            Assert.False(HasClosed);
            PaymentController.instance.ApplyPurchaseItemText("r.undead.toxic2017.p1");
            return true;
        },
        static () => HasClosed);

    [Fact]
    public void The_banner_of_the_server_can_be_hidden_for_the_day() => Play("offers",
        static () => Click("Banner(Clone)/All/Content/Skip"),
        static () => Click("Banner(Clone)/All/Content/Exit"),
        static () => Game.userData.skipEventPopupToday && HasClosed && !$"{PointerEvents.FindAt(UiRoot.WindowSize / 2)}".Contains("Banner"));

    /// <summary>The text must be in the language that was chosen at this start.</summary>
    [Fact]
    public void Rewards_paid_after_an_event_name_the_event()
    {
        string folder = Directory.CreateTempSubdirectory("morvane").FullName, title = "", text = "";
        PlayOnMap(3000, folder, new GameOptions { Events = "ladder" }, static () => Do(static () =>
        {
            Game.userData.lazyEventTokens = 100;
            Game.SaveGameLocal();
        }));
        PlayOnMap(3000, folder, new GameOptions { Events = "crates", Language = "de" }, () =>
        {
            if (PopupController.Instance!.CurPopup?.PopupName != PopupController.POPUP_NAME.EVENTBANNER)
                return false;
            (title, text) = (QMessageBox.instance.txtTitle.Text, QMessageBox.instance.Caption);
            return true;
        });
        Directory.Delete(folder, true);
        Assert.Equal("Glückssträhne", title);
        Assert.EndsWith("Cash ×5.000\nMedikits ×3", text);
    }

    [Fact]
    public void A_survey_is_shown_once()
    {
        Play("offers",
            static () =>
            {
                GuiManager.instance.feedBackSniper.Open();
                return true;
            },
            static () => Click("SniperSurvey(Clone)/Dialog/Box/Questions/2/Stars/4"),
            static () =>
            {
                Assert.Equal([0, 4, 0, 0], GuiManager.instance.feedBackSniper.question.Select(static row => row.score));
                return Click("SniperSurvey(Clone)/Dialog/Box/Submit");
            },
            static () => !GuiFeedBackSniper.IsShowFeedBackSniper(),
            static () => GuiManager.FindMap()!.goSniperIcon == null);
    }
}
