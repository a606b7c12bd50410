using LAdModule;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Services;

/// <summary>A video pays once, if it was watched to its end, whatever else happens.</summary>
public class VideoTests : PlayTest
{
    const string CloseButton = "Player(Clone)/Frame/Close", ContinueButton = "Player(Clone)/Frame/Continue";
    const string WatchButton = "220QMessageBox(Clone)/Main/Box/FreeGold/Video";
    const string Machine = "Machine(Clone)/All/Middle/Machine/Reel";

    static ControlTimingGift Reels => GuiManager.instance.timingGiftController.controlTimingGift!;

    /// <summary>Clicks a button if it is visible and enabled.</summary>
    static bool Press(string path) =>
        SceneObject.Find(path) is { ActiveInHierarchy: true } button && button.GetComponent<Button>()!.Enabled && Click(path);

    static string GetWatchText() => SceneObject.Find(WatchButton)!.GetComponent<TagButton>()!.Text;

    static readonly Func<bool> openFreeCash = () => Do(() =>
    {
        (Record.curIndexMission, Record.payMoney) = (5, 1000);
        GuiManager.FindMap()!.FreeCashOpen();
    });

    [Theory]
    [InlineData(ContinueButton, 1100)]
    [InlineData(CloseButton, 1000)]
    public void Gold_is_paid_only_for_a_complete_video(string button, int gold) => PlayOnMap(3_000, openFreeCash, () => Press(WatchButton),
        () => Do(() => Assert.Equal(0, Clock.Scale)),
        () => Press(button),
        () => Do(() => Assert.Equal((gold, 1f), (Record.payMoney, Clock.Scale))),
        // After leaving a video early, the player may start again immediately. After a video
        // that has paid, the button has a cooldown.
        () => SceneObject.Find(WatchButton)!.GetComponent<Button>()!.Enabled == (button == CloseButton));

    /// <summary>The game gets no callback for a video that was left early, so the player has to continue it.</summary>
    [Theory]
    [InlineData(ContinueButton, false), InlineData(CloseButton, true)]
    public void The_game_pauses_for_videos_of_the_mediation(string button, bool isPaused) => PlayOnMap(4_000,
        () => Do(() => Assert.True(AdsManager.instance.irsManager!.Show(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO))),
        () => Do(() => Assert.True(Game.isSoftPauseGame)),
        () => Press(button),
        () => Do(() => Assert.Equal((isPaused, isPaused), (Game.isSoftPauseGame, QMessageBox.instance.isMessageBoxShowing))),
        () => Do(() => QMessageBox.instance.OnBtnBack()),
        () => Do(() => Assert.False(Game.isSoftPauseGame)));

    [Fact]
    public void Without_a_network_the_player_is_told_why_there_is_no_video() => PlayOnMap(2_000, openFreeCash,
        () => Do(() => Device.HasNetwork = false),
        () => Press(WatchButton),
        () => Do(() => Assert.Equal((1000, QUtil.GetString(5233), false),
            (Record.payMoney, QMessageBox.instance.Caption, GuiManager.instance.videoPlayer.SceneObject.ActiveSelf))),
        () => Do(() => GuiManager.FindMap()!.OpenCasino()),
        () => Do(() => Assert.False(Press(Machine + "1/btnVideoSpin1"))));

    [Fact]
    public void Three_videos_a_day_pay_gold() => PlayOnMap(8_000, openFreeCash,
        () => Press(WatchButton), () => Press(ContinueButton), () => GetWatchText().Contains(':'), endCooldown,
        () => GetWatchText() == QUtil.GetString(5475), () => Press(WatchButton), () => Press(ContinueButton), endCooldown,
        () => Press(WatchButton), () => Press(ContinueButton), endCooldown,
        () => Do(() => Assert.Equal((1300, false), (Record.payMoney, Press(WatchButton)))),
        () => Do(() => Assert.Equal(QUtil.GetString(10505), SceneObject.Find("220QMessageBox(Clone)/Main/Box/FreeGold/Left")!.GetComponent<Label>()!.Text)),
        () => GuiManager.FindMap() is { } map && Do(map.OpenCasino),
        () => Press(Machine + "1/btnVideoSpin1"));

    /// <summary>Players who are exempt from videos have the same number of spins.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void After_the_last_video_spin_of_the_day_a_countdown_is_shown(bool isFreeOfVideos) => PlayOnMap(8_000, openFreeCash,
        () => Do(() => GuiManager.FindMap()!.OpenCasino()),
        () => Do(() =>
        {
            if (isFreeOfVideos)
                Preferences.SetInt("NoAD", 1);
            while (AdHelper.GetPlaysLeftToday(ControlTimingGift.VideoPlacement) > 1)
                AdHelper.AddAdPlayedTimesToDayAtPosition(ControlTimingGift.VideoPlacement);
        }),
        () => Press(Machine + "1/btnVideoSpin1"), () => isFreeOfVideos || Press(ContinueButton), () => !Reels.isSpinning(),
        () => Do(() => Assert.Equal((1, false), (Record.totalSpinCount, Press(Machine + "2/btnVideoSpin2")))),
        () => Do(() => Assert.Contains(":", SceneObject.Find(Machine + "2/grayBtn2")!.GetComponent<TagButton>()!.Text)));

    static readonly Func<bool> endCooldown = () => Do(() => MyTools.ADGoldCDBegainTime = 0);

    [Fact]
    public void A_video_spin_can_start_while_another_reel_is_spinning()
    {
        int spins = 0;
        PlayOnMap(6_000, openFreeCash,
            () => Do(() => GuiManager.FindMap()!.OpenCasino()),
            () => Press(Machine + "1/btnVideoSpin1"), () => Press(ContinueButton),
            () => Do(() => Assert.True(Reels.curPinItem[0].isActive)),
            () => Press(Machine + "2/btnVideoSpin2"),
            () => Do(() => Assert.True(Reels.curPinItem[0].isActive)),
            () => Press(ContinueButton),
            () => Do(() => Assert.Equal((true, true), (Reels.curPinItem[0].isActive, Reels.curPinItem[1].isActive))),
            () => !Reels.isSpinning(),
            () => Do(() => spins = Record.totalSpinCount));
        Assert.Equal(2, spins);
        AssertNoFaults(Log.Errors);
    }

    [Theory]
    [InlineData(false, 1000)]
    [InlineData(true, 1100)]
    public void Closing_the_window_during_a_video_pays_only_if_it_was_watched(bool isOver, int gold)
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        PlayOnMap(3_000, profile, openFreeCash, () => Press(WatchButton), () => !isOver || SceneObject.Find(ContinueButton) != null);
        PlayOnMap(2_000, profile, DoNothing);
        Directory.Delete(profile, true);
        Assert.Equal(gold, Record.payMoney);
    }

    [Fact]
    public void A_spin_earned_by_a_video_is_paid_although_the_window_closes()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        int cash = 0;
        PlayOnMap(3_000, profile, openFreeCash, () => Do(() => GuiManager.FindMap()!.OpenCasino()),
            () => Press(Machine + "1/btnVideoSpin1"), () => SceneObject.Find(ContinueButton) != null, () => Do(() => cash = Record.gameMoney));
        PlayOnMap(2_000, profile, DoNothing);
        Directory.Delete(profile, true);
        Assert.Equal((1, true), (Record.totalSpinCount, Record.gameMoney > cash));
    }

    [Fact]
    public void Videos_still_pay_after_a_restart_within_the_window()
    {
        QSystem? previousGame = null;
        int before = 0;
        PlayOnMap(6_000, openFreeCash,
            () => Do(() =>
            {
                previousGame = Game;
                Game.RestartGame(0);
            }),
            () => Game != previousGame && IsMapReady,
            () => Do(() =>
            {
                before = Record.payMoney;
                GuiManager.FindMap()!.FreeCashOpen();
            }),
            () => Press(WatchButton), () => Press(ContinueButton),
            () => Do(() => Assert.Equal(before + 100, Record.payMoney)));
    }

    /// <summary>Plays a battle from its first frame on.</summary>
    static void PlayBattle(int mission, params Func<bool>[] steps)
    {
        int next = 0;
        Play(6_000, frame =>
        {
            SkipBattlePrompts();
            if (frame % 3 == 0 && next < steps.Length && steps[next]())
                next++;
            if (next == steps.Length)
                Host.Current!.Quit();
        }, options: new GameOptions { Mission = mission });
        Assert.True(next == steps.Length, $"the battle stopped at step {next + 1} of {steps.Length}");
    }

    static readonly Func<bool> waitForBattle = () =>
    {
        (Record.curIndexMission, Record.payMoney) = (5, 0);
        return Game.isGameStarted && !CutSceneManager.isPlayingCutScene;
    };

    [Fact]
    public void The_revive_countdown_stops_while_a_video_plays()
    {
        float secondsLeft = 0;
        bool isGoldSaved = false;
        ReviveUI GetReviveDialog() => GuiManager.instance.reviveUIController!.reviveUI!;
        PlayBattle(3, waitForBattle,
            () => Do(() => GuiManager.instance.Show(GuiManager.instance.reviveUIController!)),
            () => Press("Revive(Clone)/All/Video"),
            () => Do(() => secondsLeft = GetReviveDialog().currTime),
            () => Do(() => Preferences.Written = () => isGoldSaved |= Record.payMoney == 100),
            () => Press(ContinueButton),
            () => Do(() => Assert.Equal((100, true), (Record.payMoney, Game.isGameAskRevive))),
            () => Do(() => Assert.True(isGoldSaved)),
            () => Do(() => Assert.InRange(secondsLeft - GetReviveDialog().currTime, 0, 0.5f)),
            () => Press("Revive(Clone)/All/Pay"),
            () => Do(() => Assert.Equal((90, false), (Record.payMoney, Game.isGameAskRevive))));
    }

    [Fact]
    public void The_result_screen_can_be_closed_after_a_video()
    {
        int before = 0;
        PlayBattle(4, waitForBattle,
            () => Do(() =>
            {
                Game.IsWin = true;
                Gameplay.instance.Win();
            }),
            () => SceneObject.Find("Result(Clone)/Offer/Tag/Watch") != null,
            () => Do(() => before = Record.payMoney),
            () => Press("Result(Clone)/Offer/Tag/Watch"),
            () => Press(ContinueButton),
            () => Do(() => Assert.Equal(before + 100, Record.payMoney)),
            () => Press("Result(Clone)/Continue"),
            () => Game.gameCurState == GameState.GAME_STATE_MAP);
    }
}
