using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests the crossbow trial, from its list through a battle and back to it.</summary>
public class TrialEventTests : PlayTest
{
    const string List = "EventGunTrial(Clone)/Content/All/List/View/Games/", Start = "EventGunTrial(Clone)/Content/All/Game/Frame/Play/Start";

    static EventGunTrial Screen => GuiManager.instance.eventGunTrial;

    static MiniEventStoreData Progress => EventGunTrial.curuserData!;

    static OpenBoxScreen BoxScreen => GuiManager.instance.openBoxScreen;

    static ControlResult? Result => GuiManager.instance.uiResultControl!.controlResult;

    static int Possessions => Game.gameMoney + Game.payMoney + Game.GetCurrentSkinPiece("Crossbow 001", 0);

    static void Play(string? folder, params Func<bool>[] steps)
    {
        PlayOnMap(20_000, folder, new GameOptions { Events = "trial", AutoFight = true }, steps);
        AssertNoFaults(Log.Errors);
    }

    static Func<bool>[] OpenGame(int week) => [() => Do(() => PointerEvents.Click(GuiManager.FindMap()!.eventCrossBowBtn)), () => Click($"{List}{week}/Enter")];

    /// <summary>The steps from the start of a battle to its end, and back to the trial's screen.</summary>
    static Func<bool>[] PlayBattle() =>
    [
        () => !SkipBattlePrompts() && Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true },
        () => Game.isGameEnded && Result?.goBtnQuit.ActiveInHierarchy == true,
        () => Do(() => Result!.OnCloseClick()),
        () => IsMapReady && Screen.eventInfo.ActiveInHierarchy,
    ];

    [Fact]
    public void Scores_of_the_target_game_are_claimed_rank_by_rank()
    {
        int before = 0;
        Play(null,
        [
            .. OpenGame(1),
            () => Click(Start),
            .. PlayBattle(),
            () => Do(() =>
            {
                Assert.True(Progress.token > 0);
                Progress.token = 150;               // the sum of several battles
                Screen.MiniGameClick(1);
            }),
            () => Screen.rankPanel[0].ScrollPosition.Y > 0.99f,
            () => Do(() =>
            {
                var first = Screen.rankGrid[0].GetComponentsInChildren<EventGunTrialItem>()[^1];
                Assert.True(first.IsClaimable);
                before = Possessions;
                first.OnClaimClick();
                Assert.Equal(before + 1000 + 1 + 1, Possessions);
                Assert.Equal((4, false), (Progress.ticket, first.IsClaimable));
            }),
            () => Screen.rankPanel[0].ScrollPosition.Y < 0.6f,       // scrolls on to the next rank
        ]);
    }

    [Fact]
    public void Closing_the_window_during_a_battle_costs_no_ticket()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        int tickets = 0;
        Play(profile,
        [
            .. OpenGame(1),
            () => Do(() => tickets = Progress.ticket),
            () => Click(Start),
            PlayBattle()[0],
            () => Do(() => Assert.Equal(tickets - 1, Progress.ticket)),
        ]);
        Play(profile, [.. OpenGame(1), () => Do(() => Assert.Equal(tickets, Progress.ticket))]);
        Directory.Delete(profile, true);
    }

    [Fact]
    public void The_rewards_of_a_hunt_are_paid_when_the_next_one_starts()
    {
        Play(null,
        [
            .. OpenGame(2),
            () => Click(Start),
            .. PlayBattle(),
            () => Do(() => Assert.True(Progress.token >= 10)),
            () => Click(Start),
            () => Do(() => Assert.Equal((0, 4, true), (Progress.token, Progress.ticket, QMessageBox.instance.isMessageBoxShowing))),
            () => Do(() => QMessageBox.instance.OnBtnOK()),
            () => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE,
            () => Do(() => Assert.Equal(3, Progress.ticket)),
        ]);
    }

    [Fact]
    public void A_bullseye_hit_pays_immediately()
    {
        int before = 0;
        Play(null,
        [
            .. OpenGame(4),
            () => Do(() => before = Possessions),
            () => Click(Start),
            .. PlayBattle(),
            () => Do(() => Assert.True(Possessions > before)),
        ]);
    }

    [Fact]
    public void A_trial_crate_pays_exactly_once_even_if_the_game_ends_before_it_bursts()
    {
        string folder = Directory.CreateTempSubdirectory("morvane").FullName;
        int before = 0, paid = 0;
        Func<bool> openCrate = () => Click("EventGunTrial(Clone)/Content/All/Game/Frame/Crates/1/Open");
        Play(folder,
        [
            .. OpenGame(3),
            () => Do(() => before = Possessions),
            openCrate,
            () =>
            {
                if (BoxScreen.btnClaim.GetComponent<Button>() is { Enabled: true })
                    BoxScreen.OnBtnClaim();
                return !BoxScreen.goContent.ActiveInHierarchy;
            },
            () => Do(() =>
            {
                Assert.True(Possessions > before);
                Game.payMoney = 15;
                before = Possessions;
            }),
            openCrate,                                   // a second claim
            () => Do(() => Assert.Equal(before, Possessions)),
            () => !BoxScreen.IsOnCooldown,
            openCrate,
            () => Do(() => Assert.Equal(before - 15, Possessions)),
        ]);
        Play(folder, () => Do(() => paid = Possessions));
        Assert.True(paid > before - 15);
        Play(folder, () => Do(() => Assert.Equal(paid, Possessions)));
        Directory.Delete(folder, true);
    }
}
