using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Developer;

/// <summary>Presses every button that only developers see.</summary>
public class DeveloperPanelTests : PlayTest
{
    const string Panel = "WorldMap/MainMenu/Developer/";

    static Func<bool> PressButton(string button, Func<bool> isDone) => () =>
    {
        Assert.True(Click(Panel + button), button);
        Assert.True(isDone(), button);
        return true;
    };

    static Func<bool> PressButton(string button) => PressButton(button, static () => true);

    static string GetText(string label) => SceneObject.Find(Panel + label)!.GetComponent<Label>()!.Text;

    static void PlayAsDeveloper(int frames, params Func<bool>[] steps)
    {
        int next = 0;
        Play(frames, frame =>
        {
            if (frame % 3 != 0)
                return;
            if (Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
                Game.EnterMap();
            else if (next < steps.Length && (next > 0 || IsMapReady) && steps[next]())
                next++;
            if (next == steps.Length)
                Host.Current!.Quit();
        }, options: new GameOptions { Developer = true });
        Assert.True(next == steps.Length, $"the game stopped at step {next + 1} of {steps.Length}");
    }

    [Fact]
    public void Players_do_not_see_the_developer_panel()
    {
        PlayOnMap(2000, DoNothing, () => { Assert.Null(SceneObject.Find(Panel + "Show")); return true; });
        Assert.False(FastPlay.isGunTrial || FastPlay.isCheatAchievement);
    }

    [Fact]
    public void Every_button_on_the_map_does_what_it_says()
    {
        const string Buttons = "Functions/Buttons/";
        PlayAsDeveloper(3000,
            () => SceneObject.Find(Panel + "Functions") is not { ActiveInHierarchy: true },
            PressButton("Show", () => SceneObject.Find(Panel + "Functions") is { ActiveInHierarchy: true }
                && GetText("Functions/Page/Text").Contains("REWARD AdsWorldMap:")),
            () =>
            {
                SceneObject.Find(Panel + "Functions/Mission")!.GetComponent<InputField>()!.Text = "12";
                Assert.Equal(12, FastPlay.missionID);
                SceneObject.Find(Panel + "Functions/Mission")!.GetComponent<InputField>()!.Text = "0";
                Assert.Equal(0, FastPlay.missionID);
                return true;
            },
            PressButton("Functions/Trial", () => FastPlay.isGunTrial), PressButton("Functions/Trial", () => !FastPlay.isGunTrial),
            PressButton("Functions/Achievements", () => FastPlay.isCheatAchievement), PressButton("Functions/Achievements", () => !FastPlay.isCheatAchievement),
            () => { Record.boughtMoneyCount = [499, 999, 499, 499]; return true; },
            PressButton(Buttons + "ShowPaymentHistory", () => GetText("Functions/Payments/Text") == "4.99$ X 3\n9.99$ X 1\n"),
            () => { Game.ChangeLang(Country_Use_Lang.TUR); return true; },
            PressButton(Buttons + "ChangeLanguage", () => Record.langUse == (int)Country_Use_Lang.US),
            () => { Record.dicVideoAdsInfo!.adsWorldMap = Record.playGoldSpinTime = 5; Game.SetInvitedFriends("a;b"); return true; },
            PressButton(Buttons + "ResetRecommendDays", () => Record.dicVideoAdsInfo!.adsWorldMap == 0),
            PressButton(Buttons + "ResetCasinoGoldCost", () => Record.playGoldSpinTime == 0),
            PressButton(Buttons + "ResetFriendInvite", () => Game.listToInviteByUniqueId.Count == 0),
            PressButton(Buttons + "RequestInterstitialAds"), PressButton(Buttons + "RequestInterstitialAds"),
            PressButton(Buttons + "ShowAllAdsNetWork"), PressButton(Buttons + "NextCountryDirectBilling"), PressButton(Buttons + "ResetAchievement"),
            PressButton(Buttons + "ShowRatingGame", () => QMessageBox.instance.isMessageBoxShowing),
            () => Click("OK/Ok"),
            PressButton(Buttons + "AutoPlayClick", () => Game.autoPlay.isAutoProcessMission),
            PressButton("Show"), PressButton(Buttons + "AutoPlayClick", () => !Game.autoPlay.isAutoProcessMission),
            PressButton(Buttons + "SniperMap", () => (Record.CurMissionSniper, Game.missiontype) == (6, MissionType.Sniper)),
            PressButton(Buttons + "SniperMap2", () => Record.CurMissionSniper == 7),
            () => { Record.purchasedmoney = 999; Record.inventory[10] = 3; return true; },
            PressButton(Buttons + "SetUserType", () => Record is { purchasedmoney: 0, level: 4, inventory.Count: 2 }),
            PressButton(Buttons + "ClearAllData", () => !Preferences.Has("level")));
    }

    [Fact]
    public void Every_button_over_a_battle_does_what_it_says()
    {
        const string Screen = "BattleScreen(Clone)/Developer/";
        bool IsBattleRunning() => Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true } && Clock.Scale > 0;

        Func<bool> OpenDialog(string button) => () => IsBattleRunning() && Click(Screen + button);

        static Func<bool> PressAndCheck(string path, Action? check = null) => () =>
        {
            if (!Click(path))
                return false;
            check?.Invoke();
            return true;
        };

        PlayAsDeveloper(9000,
            () => { FastPlay.missionID = 1; Game.missiontype = MissionType.Normal; Game.SwitchState(GameState.GAME_STATE_LOADING_SENCE); return true; },
            () => { SkipBattlePrompts(); return IsBattleRunning(); },
            OpenDialog("BtnPlayerSetting"),
            () =>
            {
                if (SceneObject.Find("DeveloperPlayer(Clone)/MaxHP") is not { } health)
                    return false;
                Assert.Equal(0, Clock.Scale);
                health.GetComponent<InputField>()!.Text = "500";
                SceneObject.Find("DeveloperPlayer(Clone)/Cash")!.GetComponent<InputField>()!.Text = "77";
                return true;
            },
            PressAndCheck("DeveloperPlayer(Clone)/Gun2",
                static () => Assert.True(SceneObject.Find("DeveloperPlayer(Clone)/Gun2")!.GetComponent<Toggle>()!.IsOn)),
            PressAndCheck("DeveloperPlayer(Clone)/BtnOK", static () => Assert.Equal((500, 500, 77), (Game.player!.maxHP, Game.player.curHP, Game.gameMoney))),
            OpenDialog("BtnMovingSetting"),
            PressAndCheck("DeveloperTurning(Clone)/Type3"),
            PressAndCheck("DeveloperTurning(Clone)/Type2",
                static () => Assert.False(SceneObject.Find("DeveloperTurning(Clone)/Type3")!.GetComponent<Toggle>()!.IsOn)),
            PressAndCheck("DeveloperTurning(Clone)/BtnOK", static () => Assert.Equal(SmoothType.SMOOTH_TYPE_2, Game.inputManager!.smoothType)),
            OpenDialog("BtnShowHideSetting"),
            PressAndCheck("DeveloperScene(Clone)/ZombieOKBtn"), PressAndCheck("DeveloperScene(Clone)/FenceOKBtn"),
            PressAndCheck("DeveloperScene(Clone)/GunOKBtn"), PressAndCheck("DeveloperScene(Clone)/WallOKBtn"),
            PressAndCheck("DeveloperScene(Clone)/SoundEffOKBtn"), PressAndCheck("DeveloperScene(Clone)/SoundBkgOKBtn"),
            PressAndCheck("DeveloperScene(Clone)/OptionOKBtn", static () => Assert.False(
                Game.zombilePool!.SceneObject.ActiveSelf || Game.player!.gun!.SceneObject.ActiveSelf
                || Record.isEnableSoundBG || Record.isEnableSoundEffect || SceneObject.FindFirst<BattlePlace>() != null)),
            OpenDialog("BtnShowHideSetting"),
            PressAndCheck("DeveloperScene(Clone)/ZombieOKBtn"), PressAndCheck("DeveloperScene(Clone)/WallOKBtn"),
            PressAndCheck("DeveloperScene(Clone)/OptionOKBtn",
                static () => Assert.True(Game.zombilePool!.SceneObject.ActiveSelf && SceneObject.FindFirst<BattlePlace>() != null)),
            OpenDialog("BtnReplay"),
            PressAndCheck("DeveloperReplay(Clone)/OKBtn", static () => Assert.Equal(0, Gameplay.instance.currZombieAlive)),
            OpenDialog("BtnSpawnZombie"),
            PressAndCheck("DeveloperZombies(Clone)/LowPoly"), PressAndCheck("DeveloperZombies(Clone)/MidPoly"),
            PressAndCheck("DeveloperZombies(Clone)/HighPoly"), PressAndCheck("DeveloperZombies(Clone)/BtnOK"),
            OpenDialog("BtnSpawnZombie"),
            PressAndCheck("DeveloperZombies(Clone)/MidPoly"),
            PressAndCheck("DeveloperZombies(Clone)/BtnOK", static () => Assert.Equal(ZombieQuality.Mid, Game.zombieQuality)),
            () => IsMapReady);
    }

    [Fact]
    public void Zombies_are_despawned_with_their_scene_although_the_battle_continues() => PlayAsDeveloper(9000,
        () => { FastPlay.missionID = 12; Game.missiontype = MissionType.Normal; Game.SwitchState(GameState.GAME_STATE_LOADING_SENCE); return true; },
        () => { SkipBattlePrompts(); return Gameplay.IsInstanceValid() && Gameplay.instance.currZombieActive > 3; },
        () => { Game.zombilePool!.SceneObject.SetActive(false); Game.zombieQuality = ZombieQuality.Mid; return true; },
        () =>
        {
            if (!IsMapReady)
                return false;
            Assert.Empty(Game.zombilePool!.Zombies);
            Assert.Empty(Game.explorerPool!.Spawned);
            return Game.zombilePool.SceneObject.ActiveSelf;
        });
}
