using Morvane.Engine;
using QProject;
using Xunit;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Services;

/// <summary>Simulates two computers of one player, with a server between them.</summary>
public sealed class CloudCopyTests : PlayTest, IDisposable
{
    const string Panel = "CloudCopy(Clone)/All/", Comparison = "CloudCompare(Clone)/Box/";

    readonly CloudServer cloud = new();
    readonly EnvironmentSetting address = new("MORVANE_CLOUD_SERVER", "localhost");
    readonly string firstProfile = Directory.CreateTempSubdirectory("morvane").FullName, secondProfile = Directory.CreateTempSubdirectory("morvane").FullName;

    public void Dispose()
    {
        address.Dispose();
        Directory.Delete(firstProfile, true);
        Directory.Delete(secondProfile, true);
    }

    Func<bool> SignIn(int cash) => () =>
    {
        HttpClient.instance.server = cloud.HandleRequest;
        Preferences.SetText("gameServicePlayer", "digby");
        Game.gPGSManager.SignIn(static _ => { });
        if (cash > 0)
            Game.gameMoney = cash;
        return true;
    };

    static Func<bool> Press(string button) => () => SceneObject.Find(button) is { ActiveInHierarchy: true } && Click(button);

    static bool OpenPanel()
    {
        Game.QuickRemindUserSyncData();
        return true;
    }

    static string GetText(string label) => SceneObject.Find(label)!.GetComponent<Label>()!.Text;

    [Fact]
    public void A_game_can_be_uploaded_and_loaded_in_the_cloud_panel()
    {
        PlayOnMap(2500, firstProfile, SignIn(cash: 4711), OpenPanel, Press(Panel + "Save"), Press("YesNo/Yes"), Press("OK/Ok"));
        Assert.Single(cloud.Copies);

        PlayOnMap(4000, secondProfile, SignIn(cash: 0), OpenPanel,
            () =>
            {
                Assert.Equal(("12,500", "4,711"), (GetText(Panel + "Local/Info/Cash"), GetText(Panel + "Cloud/Info/Cash")));
                return true;
            },
            Press(Panel + "Load"), Press("YesNo/Yes"), Press("OK/Ok"),
            // The game has restarted.
            () => Game.gameMoney == 4711 && Game.userData.isSynchonized);
    }

    [Fact]
    public void A_cloud_save_includes_unpaid_rewards_and_the_language()
    {
        int gold = 0;
        PlayOnMap(2500, firstProfile, SignIn(900), () => Do(() =>
        {
            gold = Game.payMoney;
            Game.ChangeLang(Country_Use_Lang.JP);
            Game.SavePendingReward("reel", [new Reward(RewardKind.Gold, 7)]);
            Game.client!.SaveUserData(static _ => { });
        }));
        PlayOnMap(2500, secondProfile, SignIn(cash: 0), () => Do(() =>
        {
            Game.SavePendingReward("battle", [new Reward(RewardKind.Gold, 5000)]);
            Game.client!.LoadUserData(static _ => { });
            Game.PayPendingRewards();
            Assert.Equal((gold + 7, "ja"), (Game.payMoney, Language.Code));
        }));
    }

    [Fact]
    public void The_map_s_reminder_leads_to_the_upload()
    {
        PlayOnMap(4000, firstProfile, SignIn(cash: 321), () => { Game.gPGSManager.SignOut(); GuiManager.FindMap()!.OpenPopupToRemindSyncData(); return true; },
            Press("YesNo/Yes"), () => QMessageBox.instance.isMessageBoxShowing && Click("YesNo/Yes"), Press("OK/Ok"));
        Assert.Equal("321", (string?)UserData.CreateSummary(cloud.Copies["digby"])!["gameMoney"]);
    }

    [Fact]
    public void The_older_dialog_saves_by_itself()
    {
        PlayOnMap(2500, firstProfile, SignIn(cash: 55), () =>
        {
            var dialog = SceneObject.FindFirst<GuiSyncDataController_Obsolete>()!;
            GuiManager.instance.Show(dialog);
            dialog.guiEvent!.SetData(false, null);
            return true;
        }, Press("CloudQuestion(Clone)/Box/Buttons/Go"), Press("OK/Ok"));
        Assert.Single(cloud.Copies);
    }

    /// <summary>
    /// If a player chose to load the cloud save at the end of the tutorial and the
    /// download fails, the current game continues.
    /// </summary>
    [Fact]
    public void A_load_that_fails_after_the_tutorial_leaves_the_map_open() => PlayOnMap(2500,
        () =>
        {
            Game.userData.tutorialStep = ConfigManager.instance.configTutorial.GetEndTuto();
            (Game.askLoadDataWhenDoneTutorial, QTutorialManager.isTutorialPlay) = (true, true);
            QTutorialManager.Finish(QTutorialManager.FirstCourse);
            return true;
        },
        Press("YesNo/Yes"), Press("OK/Ok"),
        () =>
        {
            Assert.False(QTutorialManager.isTutorialPlay || QTutorialManager.callLoadGameFromTutorial || GuiManager.FindMap()!.waitForPopupLoadData);
            return true;
        });

    /// <summary>On the start screen, both games are shown side by side, then the player chooses one.</summary>
    [Theory]
    [InlineData(true, 900, 900)]
    [InlineData(false, 900, 12500)]
    public void The_start_screen_compares_both_saves_before_replacing_one(bool isLoad, int cloudCash, int result)
    {
        PlayOnMap(2500, firstProfile, SignIn(cloudCash), () => { Game.client!.SaveUserData(static _ => { }); return true; });
        int step = 0;
        Play(2500, _ =>
        {
            if (Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME && step == 0)
            {
                SignIn(cash: 0)();
                Preferences.SetInt(GPGSHelper.KEY_IGNORE_ASK_SYNC_DATA, 1);
                if (isLoad)
                    Game.LoadFromCloud();
                else
                    Game.SaveToCloud();
                step++;
            }
            else if (step == 1 && Press("YesNo/Yes")())
            {
                step++;
            }
            else if (step == 2 && SceneObject.Find(Comparison + "Lines") is { ActiveInHierarchy: true })
            {
                Assert.Equal(("12,500", "900"), (GetText(Comparison + "Lines/Cash/Local"), GetText(Comparison + "Lines/Cash/Cloud")));
                Assert.Equal(isLoad ? (Palette.Bone, Palette.Blood) : (Palette.Cash, Palette.Bone),
                    (SceneObject.Find(Comparison + "Lines/Cash/Local")!.GetComponent<Label>()!.Color,
                        SceneObject.Find(Comparison + "Lines/Cash/Cloud")!.GetComponent<Label>()!.Color));
                Click(Comparison + "Buttons/Go");
                step++;
            }
            else if (step == 3 && Press("OK/Ok")())
            {
                step++;
            }
            else if (step == 4 && Game.gameCurState == GameState.GAME_STATE_MAP)
            {
                Assert.Equal(result, Game.gameMoney);
                step++;
                Host.Current!.Quit();
            }
        }, secondProfile);
        Assert.Equal(5, step);
        Assert.Equal($"{result}", (string?)UserData.CreateSummary(cloud.Copies["digby"])!["gameMoney"]);
    }

    [Fact]
    public void On_a_new_computer_the_player_is_asked_whether_to_load_the_cloud_save()
    {
        PlayOnMap(2500, firstProfile, SignIn(900), () => { Game.client!.SaveUserData(static _ => { }); return true; });
        int cash = 0;
        Play(2500, _ =>
        {
            if (Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            {
                Preferences.SetInt("GDPRCounter", 0);
                Preferences.SetText("gameServicePlayer", "digby");
                HttpClient.instance.server = cloud.HandleRequest;
                Press("YesNo/Yes")();
            }
            else if (Game.gameCurState == GameState.GAME_STATE_MAP)
            {
                cash = Game.gameMoney;
                Host.Current!.Quit();
            }
        }, secondProfile);
        Assert.Equal(900, cash);
    }
}
