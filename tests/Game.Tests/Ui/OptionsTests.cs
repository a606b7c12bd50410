using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

public class OptionsTests : PlayTest
{
    const string Box = "Options(Clone)/All/Box/";

    [Theory]
    [InlineData("Accept", false, 0, 3f)]
    [InlineData("Cancel", true, 1, 1f)]
    public void Changes_apply_immediately_and_are_kept_or_reverted_on_closing(string button, bool hasSound, float volume, float sensitivity)
    {
        PlayOnMap(2000,
            () => Click("WorldMap/MainMenu/Buttons/Options"),
            () => Click(Box + "Rows/Sound/Switch"),
            () =>
            {
                SceneObject.Find(Box + "Rows/Sensitivity/Slider")!.GetComponent<Slider>()!.Value = 1;
                return Sounds.GetVolume(SoundGroup.Effects) == 0 && Record.sensitivity == 3;
            },
            () => Click(Box + button));
        Assert.Equal(hasSound, Record.isEnableSoundEffect);
        Assert.Equal(volume, Sounds.GetVolume(SoundGroup.Effects));
        Assert.Equal(sensitivity, Record.sensitivity, 3);
        Assert.Equal(hasSound ? 1 : 0, Preferences.GetInt("isEnableSoundEffect", 1));
        Assert.Equal(SubMapState.MAP_STATE_NONE, QSystem.instance.subMapState);
    }

    [Fact]
    public void Music_starts_when_it_is_switched_on_later() => PlayOnMap(2000,
        () => Do(static () =>
        {
            Record.isEnableSoundBG = false;
            Game.ApplySoundOption();                // as at the start of the game
        }),
        () => Click("WorldMap/MainMenu/Buttons/Options"),
        () => Click(Box + "Rows/Music/Switch"),
        () => SoundManager.instance.bgAuSourceSound is { IsPlaying: true, Volume: > 0 } && Sounds.GetVolume(SoundGroup.Music) > 0);

    [Fact]
    public void A_deleted_account_is_not_saved_again_on_quitting()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        int done = CountStepsOnMap(2000, profile, null,
            () =>
            {
                QSystem.instance.gameMoney = 4711;
                QSystem.instance.SaveGameLocal();
                QSystem.instance.gPGSManager.SignIn(static _ => { });       // most players are signed in shortly after the start
                return Click("WorldMap/MainMenu/Buttons/Options");
            },
            () => Click(Box + "Delete"),
            () => Click("Exit/Yes"),
            () => Click("OK/Ok"),
            () => false);                           // the game quits by itself
        Assert.Equal(4, done);
        string[] saved = Directory.GetFiles(profile, "preferences*");
        Assert.NotEmpty(saved);
        Assert.All(saved, file => Assert.DoesNotContain("4711", File.ReadAllText(file)));
        Directory.Delete(profile, true);
    }

    [Fact]
    public void Reminder_options_are_applied_on_confirm_and_reverted_on_cancel()
    {
        const string Kinds = "Options(Clone)/Notifications/Box/";
        PlayOnMap(2000,
            () => Click("WorldMap/MainMenu/Buttons/Options"),
            () => Click(Box + "Rows/Notifications/Open"),
            () => Click(Kinds + "Rows/Daily/Switch") && !Record.isNotifyDaily,
            () => Click(Kinds + "Cancel") && Record.isNotifyDaily,
            () => Click(Box + "Rows/Notifications/Open"),
            () => Click(Kinds + "Rows/Event/Switch"),
            () => Click(Kinds + "Accept"));
        Assert.False(Record.isNotifyEvent);
    }

    const string Account = "Options(Clone)/All/Account/Buttons/";

    [Fact]
    public void Server_features_are_offered_only_with_a_server()
    {
        bool IsVisible(string button) => SceneObject.Find(Account + button) is { ActiveInHierarchy: true };
        PlayOnMap(4000,
            () => Click("WorldMap/MainMenu/Buttons/Options"),
            () => IsVisible("GiftCode") && !IsVisible("Support") && !IsVisible("Sync"));
    }

    [Fact]
    public void Every_account_button_works()
    {
        using var support = new EnvironmentSetting("MORVANE_FEEDBACK_MAIL", "support@localhost");
        using var cloud = new EnvironmentSetting("MORVANE_CLOUD_SERVER", "localhost");
        PlayOnMap(4000,
            () => Click("WorldMap/MainMenu/Buttons/Options"),
            () => Click(Account + "GameService") && QSystem.instance.gPGSManager.isSignedIn(),
            // Nothing is deleted without the server's confirmation.
            () => Do(static () => QProject.HttpClient.instance.server = static (_, _) => (QProject.HttpClient.Success, [])),
            () => Click(Box + "Delete"), () => Click("Exit/Yes"), () => Click("OK/Ok") && Record.gameMoney > 0 && QSystem.instance.isDataLoadOK,
            () => Click(Account + "GameService") && !QSystem.instance.gPGSManager.isSignedIn(),
            () => Click(Account + "Support"),
            () => Click("CustomerSupport(Clone)/Box/Topics/Bug"), () => Click("CustomerSupport(Clone)/Box/Exit"),
            () => Click("WorldMap/MainMenu/Buttons/Options"), () => Click(Account + "GiftCode"),
            () => SceneObject.Find("Code(Clone)/ObjPopup/Code") != null);
    }

    [Fact]
    public void The_tutorial_notices_a_slider_drag_wherever_it_is_released()
    {
        TutorialNode? hint = null;
        PlayOnMap(2000,
            () => Click("WorldMap/MainMenu/Buttons/Options"),
            () => SceneObject.Find(Box + "Rows/Sensitivity/Slider") is { } slider && Do(() =>
            {
                hint = slider.AddComponent<TutorialNode>();
                (hint.myconfig, hint.isShowing) = (new TutorialConfig { useCount = 3 }, true);
            }),
            () => ClickUntil(hint!.useCount == 1, () => Mouse.TryPress(hint.SceneObject)),      // a dialog ignores clicks while it opens
            () => Do(static () => Input.ReportButton(PointerButton.Left, true)),
            () => Do(static () => Input.ReportPointer(default)),
            () => Do(static () => Input.ReportButton(PointerButton.Left, false)),
            () => hint!.useCount == 2);
    }
}
