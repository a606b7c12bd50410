using Morvane.Engine;
using Morvane.Game.Tests.Battle;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Rewards;

/// <summary>The result screen completes the mission, pays what the battle has earned, and shows exactly that.</summary>
public class ResultTests : BattleTest
{
    const float SecondsUntilResult = 5, SecondsUntilTotal = 10;

    /// <summary>What is found in the battles of these tests: cash, gold, grenades and aid kits.</summary>
    static readonly (eTypeLuckyGift Kind, byte Value, int Number)[] foundItems =
        [(eTypeLuckyGift.GameMoney, 0, 1000), (eTypeLuckyGift.PayMoney, 0, 10), (eTypeLuckyGift.Consumable, 0, 2), (eTypeLuckyGift.Consumable, 1, 1)];

    static BattleConfig Mission => ConfigManager.instance.configBattle.GetConfigByID(1)!;

    static ControlResult Result => GuiManager.instance.uiResultControl!.controlResult!;

    (int Cash, int Gold, int Grenades, int AidKits) Balance => (Game.gameMoney, Game.payMoney, Game.grenadesCount, Game.aidKitCount);

    void EndBattle(bool isWon)
    {
        StartBattle();
        Game.gameCurState = GameState.GAME_STATE_ACTION_PHRASE;
        foreach (var (kind, value, number) in foundItems)
            Battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = kind, value = value, number = number });
        Game.IsWin = isWon;
        if (isWon)
            Battle.Win();
        else
            Battle.Lose();
    }

    static int GetShownAmount(string icon) => GetShownAmount(icon, Result.listLuckyItem);

    static int GetShownAmount(string icon, SceneObject list) => list.GetComponentsInChildren<EndBattleItemAlignment>()
        .Where(item => item.icon.SpriteName == icon).Sum(item => ParseNumber(item.number));

    static int ParseNumber(Label label) => int.Parse(label.Text.Replace(",", ""));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_amount_on_the_result_screen_is_what_the_player_gained(bool isWon)
    {
        ConfigManager.instance.configLuckyMissionGift.records.ForEach(static gift => gift.percent = 100);
        var (cash, gold) = isWon ? (1000 + Mission.gamemoney, 10) : (300, 3);
        var before = Balance;
        Game.countLose = isWon ? 1 : 0;       // a win resets the number of defeats
        EndBattle(isWon);
        (ControlResult.headShots, ControlResult.comboKillBonus) = (998, 2);
        RunFor(SecondsUntilResult + SecondsUntilTotal);
        Assert.Equal(cash, ParseNumber(Result.lbHS) + ParseNumber(Result.lbCKB) + ParseNumber(Result.lbMissionPay));
        Assert.Equal((before.Cash + GetShownAmount("Icon_Money1"), before.Gold + GetShownAmount("Icon_Gold1"),
            before.Grenades + GetShownAmount("ItemGra"), before.AidKits + GetShownAmount("ItemAID")), Balance);
        // Lucky gifts only ever add to the amounts, and are listed among the finds. A defeat leaves
        // a fraction of each amount, rounded down.
        Assert.InRange(GetShownAmount("Icon_Money1") - cash - GetShownAmount("Icon_Money1", Result.listBonusItem), 0, 1);
        Assert.True(Game.gameMoney >= before.Cash + cash && Game.payMoney >= before.Gold + gold);
        Assert.Equal((isWon ? 1 : 0, isWon ? 0 : 1), (Game.consWin, Game.countLose));
    }

    [Theory]
    [InlineData(0.1f)]                  // the banner has just appeared
    [InlineData(SecondsUntilResult + 1)]        // the numbers are counting up
    [InlineData(SecondsUntilResult + SecondsUntilTotal)] // everything is shown
    public void Killing_the_game_on_the_result_screen_pays_exactly_once(float seconds)
    {
        Record.dicMission[Mission.idPosition] = new MisssionInfo(1, 1, (byte)Mission.idPosition);
        Game.curMissionSelect = Mission.idPosition;
        FastPlay.missionID = 0;
        ConfigManager.instance.configLuckyMissionGift.records.Clear();
        var balanceBefore = Balance;
        EndBattle(isWon: true);
        RunFor(seconds);
        var balanceWhenKilled = Balance;
        RestartGame();
        Game.PayPendingRewards();
        var balanceWithRewards =
            (balanceBefore.Cash + 1000 + Mission.gamemoney, balanceBefore.Gold + 10, balanceBefore.Grenades + 2, balanceBefore.AidKits + 1);
        Assert.Equal(balanceWhenKilled == balanceBefore ? balanceWithRewards : balanceWhenKilled, Balance);
        Assert.Empty(Record.dicMission);
        var paid = Balance;
        RestartGame();
        Game.PayPendingRewards();
        Assert.Equal(paid, Balance);
    }

    [Fact]
    public void A_video_doubles_the_amounts_on_the_result_screen()
    {
        EndBattle(isWon: true);
        RunFor(SecondsUntilResult + SecondsUntilTotal);
        var (balance, cash, gold) = (Balance, GetShownAmount("Icon_Money1"), GetShownAmount("Icon_Gold1"));
        AdsManager.instance.OnVideoFinished(AdsManager.MEDIATION_STATE.WINGAME);
        RunFor(2);
        Assert.Equal((balance.Cash + cash, balance.Gold + gold), (Game.gameMoney, Game.payMoney));
        Assert.Equal((2 * cash, 2 * gold), (GetShownAmount("Icon_Money1"), GetShownAmount("Icon_Gold1")));
    }

    [Fact]
    public void Leaving_before_the_total_is_shown_still_pays()
    {
        StartBattle();
        Battle.AddItemDrop(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.Consumable, number = 2 });
        Battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.Consumable, number = 2 });
        int before = Game.grenadesCount;
        Battle.Lose();
        RunFor(SecondsUntilResult + 2.7f);
        Result.OnCloseClick();
        Assert.True(Result.isClosing && Game.grenadesCount >= before + 2);
        int paid = Game.grenadesCount;
        RunFor(1);
        Assert.Equal(paid, Game.grenadesCount);
    }

    [Fact]
    public void Bullets_in_the_magazine_are_saved_with_the_others()
    {
        StartBattle();
        int gun = Player.gun!.gunID, totalBullets = Game.GetCurBulletGun(gun) + Player.gun.curBullet;
        Assert.True(Player.gun.curBullet > 0);
        Game.SaveGameLocal();
        RestartGame();
        Assert.Equal(totalBullets, Game.GetCurBulletGun(gun));
    }

    [Fact]
    public void Clicks_close_the_banner_but_not_those_left_over_from_shooting()
    {
        EndBattle(isWon: true);
        foreach (bool isAccepted in (bool[])[false, true])
        {
            RunFor(1);
            Mouse.Press(PointerButton.Left);
            Input.BeginFrame();
            RunFor(2 * FrameSeconds);
            Input.BeginFrame();
            Assert.Equal(isAccepted, Result.goMain.ActiveSelf);
        }
    }

    [Fact]
    public void The_close_button_appears_last_and_leads_to_the_map_once()
    {
        EndBattle(isWon: true);
        RunFor(SecondsUntilResult + 3);
        Result.OnCloseClick();
        Assert.False(Result.isClosing);
        RunFor(1);
        Result.OnCloseClick();
        Result.OnCloseClick();
        Assert.Equal((1, GameState.GAME_STATE_LOADING_MAP), (Record.playBatleTime, Game.gameNextState));
    }

    [Theory]
    [InlineData(true, 12)]
    [InlineData(false, 0)]
    public void Kills_count_for_the_trial_crates_while_their_game_is_open(bool isGameOpen, int tokens)
    {
        EventStatics.miniEventInfos = [new MiniEventInfo(week: 1, form: 3, 0, 0, 0, 0, 0)];
        Record.crossbowminieventdata = [new MiniEventStoreData()];
        ServerConfigManager.instance.miniGames[0].isVisible = isGameOpen;
        EndBattle(isWon: false);
        ControlResult.zombieKilled = 12;
        RunFor(SecondsUntilResult + SecondsUntilTotal);
        Result.OnCloseClick();
        Assert.Equal(tokens, Record.crossbowminieventdata[0].token);
    }
}

/// <summary>Endless modes keep the best run.</summary>
public class EndlessResultTests() : BattleTest(MissionType.Endless)
{
    [Theory]
    [InlineData(true, 8, 26, 6)]        // the first run always counts
    [InlineData(false, 8, 100, 8)]
    [InlineData(false, 4, 26, 6)]
    public void Only_a_better_run_replaces_the_best_one(bool isFirst, int best, int kills, int wave)
    {
        StartBattle();
        (Record.FirstTimeEndlessMission, Record.CurrentEndlessWave, Record.CurrentEndlessZombieKilled) = (isFirst, best, 100);
        (Battle.currWaveBattle, ControlResult.zombieKilled) = (6, 26);
        Battle.Lose();
        RunFor(6);
        Assert.Equal((kills, wave), (Record.CurrentEndlessZombieKilled, Record.CurrentEndlessWave));
        Assert.Equal((6, MissionType.Normal), (Record.CurrentBonusEndlessWave, Game.missiontype));
        Assert.Equal("Wave 7", GuiManager.instance.uiResultControl!.controlResult!.lbXp.Text);
    }

    [Fact]
    public void The_best_run_includes_a_wave_that_ends_a_moment_after_the_battle()
    {
        StartBattle();
        Battle.currWaveBattle = 6;
        Battle.Lose();
        Battle.currWaveBattle++;
        RunFor(6);
        Assert.Equal(7, Record.CurrentEndlessWave);
    }

    [Theory]
    [InlineData(0, "Mission failed")]
    [InlineData(1, "Mission complete")]
    public void A_run_that_ends_in_its_first_wave_has_failed(int wave, string title)
    {
        StartBattle();
        Battle.currWaveBattle = wave;
        Battle.Lose();
        RunFor(6);
        Assert.Equal(title, GuiManager.instance.uiResultControl!.controlResult!.lbtitle.Text);
    }

    [Fact]
    public void A_headshot_pop_up_shows_the_amount_paid()
    {
        var popup = new SceneObject("Popup").AddComponent<ShotPopup>();
        popup.CreateShotEffect(ePopup.HeadShort10, default, 110);
        Assert.Equal(33, popup.dicListShotInfo[(int)ePopup.HeadShort10]![0].number);
    }
}

/// <summary>At home a run has waves as well.</summary>
public class HomeResultTests() : BattleTest(MissionType.AR)
{
    const float UntilEnd = 15;

    [Fact]
    public void A_fight_at_home_can_be_the_best_run_but_uses_up_no_bonuses_of_the_endless_mode()
    {
        StartBattle();
        (Record.CurrentEndlessWave, Record.CurrentBonusEndlessWave) = (4, 0);
        Battle.currWaveBattle = 6;
        Battle.Lose();
        RunFor(6);
        Assert.Equal((6, 0), (Record.CurrentEndlessWave, Record.CurrentBonusEndlessWave));
    }

    [Theory]
    [InlineData(0, 700, 750, TextId.HighScore)]
    [InlineData(720, 720, 750, TextId.HighScore)]
    [InlineData(800, 800, 800, TextId.Score)]
    public void The_best_score_includes_the_last_kills_as_the_result_does(int before, int scoreAtEnd, int best, int caption)
    {
        Preferences.SetInt("gameServiceSignedIn", 1);
        var score = new SceneObject("Score").AddComponent<ARScoreUI>();
        StartBattle();
        Record.highScoreAR = before;
        score.SetAppendScore(700);
        Battle.Lose();
        RunFor(0.1f);                                 // most points are still being counted up
        Assert.Equal(scoreAtEnd, Record.highScoreAR);
        score.SetAppendScore(50);                   // the last shot kills a moment later
        RunFor(UntilEnd);
        var result = GuiManager.instance.uiResultControl!.controlResult!;
        Assert.Equal((best, caption, "750"), (Record.highScoreAR, result.lbZBKillTitle.TextId, result.lbZBKill.Text));
    }
}

/// <summary>Leaving an endless run counts as having played it.</summary>
public class AbandonedRunTests() : BattleTest(MissionType.Endless)
{
    [Fact]
    public void Closing_the_window_during_an_endless_run_keeps_its_pay_and_record()
    {
        Game.isShowFirstPlay = false;
        StartBattle();
        Game.gameCurState = GameState.GAME_STATE_ACTION_PHRASE;
        Gameplay.instance.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.Consumable, number = 4 });
        Battle.currWaveBattle = 7;
        int grenades = Game.grenadesCount;
        Game.DoPreApplicationQuit();
        RestartGame();
        Game.PayUnpaidBattle();                       // and shows a message
        Assert.True(Game.grenadesCount >= grenades + 4);
        Assert.Equal((7, 7), (Record.CurrentEndlessWave, Record.CurrentBonusEndlessWave));
    }
}

/// <summary>Other modes have their own progress, and do not change that of the campaign.</summary>
public class SniperResultTests() : BattleTest(MissionType.Sniper, 0)
{
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void The_pay_and_the_progress_are_in_the_same_save(bool isWon, int next)
    {
        Record.CurMissionSniper = 1;
        StartBattle();
        (Game.gameCurState, Game.IsWin) = (GameState.GAME_STATE_ACTION_PHRASE, isWon);
        if (isWon)
            Battle.Win();
        else
            Battle.Lose();
        RunFor(0.1f);
        Assert.Equal((0, MissionType.Sniper), (Game.countLose, Game.missiontype));
        RunFor(6);
        Assert.Equal((MissionType.Normal, false), (Game.missiontype, Game.Mode.IsCampaign));
        Battle.SceneObject.DestroyNow();
        Assert.True(Game.Mode.IsCampaign);
        RestartGame();
        Assert.Equal(next, Record.CurMissionSniper);
    }
}

/// <summary>Challenges pay pieces of a skin.</summary>
public class ChallengeResultTests() : BattleTest(MissionType.Challenge)
{
    [Theory]
    [InlineData(0.1f)]
    [InlineData(6)]
    [InlineData(15)]
    public void Killing_the_game_on_the_result_screen_pays_the_pieces_exactly_once(float seconds)
    {
        const int Pistol = (int)GunInfos.GUNID.M1911;
        Game.CreateMissingChallengeMission();
        (Game.curChallengeSelect, Game.curChallengeDiffSelect) = (Game.GetCurrentChallengeMissionId(Pistol), ChallengeDif.Hard);
        Game.currentSkinRecord = ConfigManager.instance.configItemSkin.GetSkinRecord("M1911", 1);
        int pieces = Game.GetCurPieceNum(ChallengeDif.Hard);
        StartBattle();
        (Game.gameCurState, Game.IsWin) = (GameState.GAME_STATE_ACTION_PHRASE, true);
        Battle.Win();
        RunFor(seconds);
        for (int start = 0; start < 2; start++)
        {
            RestartGame();
            Game.PayPendingRewards();
            Assert.Equal(pieces, Game.GetCurrentSkinPiece("M1911", 1));
        }
    }
}
