using System.Globalization;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class SaveTests : GameTest
{
    /// <summary>Fields that the save does not contain, or that change when it is loaded.</summary>
    static readonly HashSet<string> changedFields =
    [
        nameof(UserData.sessionId), nameof(UserData.lastLocalTimePlaying), nameof(UserData.lastTimeFreeSpin), nameof(UserData.skippedQuest),
        nameof(UserData.dataPreviewZombieTemp), nameof(UserData.piggyBank_BuyingTime), nameof(UserData.isFlaggedCheatUser),
        nameof(UserData.abTestingManager), "isBoughtCurrentSpeicalOfferPack1", "isBoughtCurrentSpeicalOfferPack2",
        "isBoughtCurrentSpeicalOfferForm2Pack1", "isBoughtCurrentSpeicalOfferForm2Pack2", nameof(UserData.claimRankRewardEvent2),
    ];

    [Theory]
    [InlineData("")]
    [InlineData("th-TH")]
    [InlineData("tr-TR")]
    [InlineData("de-DE")]
    public void A_full_record_survives_saving_in_every_culture(string culture)
    {
        var before = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(culture);
            FullRecord.Fill(Record);
            var saved = FullRecord.GetFieldTexts(Record);
            Game.SaveGameLocal();

            Assert.Equal(1, RestartGame());

            _ = Record.dicMission;
            var loaded = FullRecord.GetFieldTexts(Record);
            Assert.Empty(saved.Where(field => !changedFields.Contains(field.Key) && loaded[field.Key] != field.Value)
                .Select(field => $"{field.Key}: {field.Value} became {loaded[field.Key]}"));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void A_completed_tutorial_does_not_restart_when_steps_are_added()
    {
        Record.tutorialStep = ConfigManager.instance.configTutorial.GetEndTuto() - 1;
        Game.SaveGameLocal();

        Assert.Equal(1, RestartGame());

        Assert.True(Game.IsFirstTutorialDone);
    }

    void SaveCash(int cash)
    {
        Record.gameMoney = cash;
        Game.SaveGameLocal();
    }

    static void Truncate(string file) => File.WriteAllBytes(file, File.ReadAllBytes(file)[..^40]);

    static void ClearFile(string file) => File.WriteAllBytes(file, []);

    static void Corrupt(string file)
    {
        byte[] bytes = File.ReadAllBytes(file);
        bytes[bytes.Length / 2] ^= 1;
        File.WriteAllBytes(file, bytes);
    }

    public static TheoryData<Action<string>> Damages => [Truncate, ClearFile, Corrupt];

    [Theory]
    [MemberData(nameof(Damages))]
    public void The_previous_save_is_loaded_instead_of_a_damaged_one(Action<string> damage)
    {
        Game.langUseByCountry = Country_Use_Lang.DE;
        SaveCash(111);
        SaveCash(222);
        damage(SaveFile);

        Assert.Equal(1, RestartGame());

        Assert.Equal(111, Record.gameMoney);
        Assert.StartsWith("Dein neuester Spielstand", QMessageBox.instance.Caption);
        SaveCash(333);
        Assert.Equal((1, 333), (RestartGame(), Record.gameMoney));
        Assert.False(QMessageBox.instance.isMessageBoxShowing);
    }

    /// <summary>The file is complete, but contains an invalid value.</summary>
    [Fact]
    public void The_previous_save_is_loaded_instead_of_an_invalid_one()
    {
        SaveCash(111);
        Preferences.SetText("lootBoxData", "2;x;1|");
        Preferences.SetText("gameMoney", "222");
        Preferences.Save();

        Assert.Equal((1, 111), (RestartGame(), Record.gameMoney));
        Assert.True(QMessageBox.instance.isMessageBoxShowing);
        SaveCash(333);
        Assert.Equal((1, 333), (RestartGame(), Record.gameMoney));
    }

    [Fact]
    public void Unreadable_saves_are_not_overwritten()
    {
        SaveCash(111);
        SaveCash(222);
        string previous = SaveFile + ".previous";
        Corrupt(SaveFile);
        Corrupt(previous);
        byte[][] before = [File.ReadAllBytes(SaveFile), File.ReadAllBytes(previous)];

        Assert.Equal(0, RestartGame());
        SaveCash(5);
        Game.isGameResourceChanged = true;
        Game.SaveGame();

        Assert.Equal(before, [File.ReadAllBytes(SaveFile), File.ReadAllBytes(previous)]);
    }

    /// <summary>A virus scanner or a backup locks the save itself, a running instance of the game the file beside it.</summary>
    [Theory]
    [InlineData("", 0, 0)]
    [InlineData(".lock", 1, 222)]
    public void A_locked_profile_is_reported_and_not_changed(string file, int isLoaded, int cash)
    {
        SaveCash(222);
        Preferences.Release();
        byte[] before = File.ReadAllBytes(SaveFile);
        using (new FileStream(SaveFile + file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Equal(isLoaded, RestartGame());
            Assert.True(QMessageBox.instance.isMessageBoxShowing);
            Assert.Equal(cash != 0, Record.gameMoney == cash);
            SaveCash(333);
        }
        Assert.Equal(before, File.ReadAllBytes(SaveFile));
    }

    [Fact]
    public void Saving_waits_until_it_is_allowed_and_something_has_changed()
    {
        SaveCash(111);
        Record.gameMoney = 222;
        Game.SaveGame();
        Game.gameCurState = GameState.GAME_STATE_SPLASH;
        Game.isGameResourceChanged = true;
        Game.SaveGame();
        Game.gameCurState = GameState.GAME_STATE_MAP;
        (Game.isShowFirstPlay, Record.tutorialStep) = (true, 1);
        Game.SaveGame();
        Game.SaveGameLocal();
        Assert.Equal("111", Preferences.GetText("gameMoney"));
        Assert.True(Game.isGameResourceChanged);

        Game.isShowFirstPlay = false;
        Game.SaveGame();
        Assert.Equal("222", Preferences.GetText("gameMoney"));
        Assert.False(Game.isGameResourceChanged);
    }

    [Fact]
    public void A_failed_save_is_retried()
    {
        Directory.CreateDirectory(SaveFile + ".new");
        Game.isGameResourceChanged = true;
        Game.SaveGame();
        Assert.True(Game.isGameResourceChanged);
        Directory.Delete(SaveFile + ".new");
        Game.SaveGame();
        Assert.False(Game.isGameResourceChanged);
    }

    /// <summary>The text formats in which saves store collections.</summary>
    [Fact]
    public void Collections_are_saved_in_their_fixed_formats()
    {
        Record.armor = new() { [2] = new() { level = 3, durability = 80 } };
        Record.EndlessGunUsed_v2 = new() { [7] = [3, 0], [8] = null };
        Record.remainFreeSpinTime = [0, 1.5f, 120.25f];
        Record.currAchievementActive = new() { [AchievementType.KillZombie] = true };
        Record.questMissionData = new() { [3] = QuestData.createQuestData(203, 4, 50, 12, 10, 0, 300, false, 0) };
        Record.boughtRecommendPack = new() { [RecommendPackMng.TYPE.STARTER] = new() { [3] = [7, 8], [5] = [] } };
        Record.dailyQuestData = [DailyQuestData.createDailyQuestData(3, 12, 0, 20, 5, 5, 500, 0, 1, 0)];
        Record.lootboxs = [new LootBox(LootBoxType.Silver, 900, LootBoxStatus.Waiting), null];
        Record.crossbowminieventdata =
            [new() { token = 120, ticket = 3, haveplayminievent = true, rankclaimed = [1, 2], timenextfree = new() { [5] = 900 } }];
        Game.SaveGameLocal();
        string[] texts =
        [
            "armor", "2|3|80|", "EndlessGunUsed_v2", "7:3:0:|8:0:0:|", "remainFreeSpinTime", "0|1.5|120.25|",
            "currAchievementActive", "1:True|", "questMissionData", "3:203;4;50;12;10;0;300;False;0|",
            "boughtRecommendPack", "1:3,7,8,;5,;|", "dailyQuestData", "0:1:3;12;0;20;5;5;500;0;1;0|", "lootBoxData", "2;900;1|null|",
            "0crossbowminieventstoredata", "120;3;0;1;1:2:;5:900:|", "eventItems", "", "gameMoney", "12500",
        ];
        Assert.Equal(texts, texts.Chunk(2).SelectMany(pair => new[] { pair[0], Preferences.GetText(pair[0], "missing") }));
    }

    /// <summary>Entries in other formats, and invalid ones that must be corrected.</summary>
    [Fact]
    public void Entries_in_other_formats_are_corrected()
    {
        Preferences.SetInt("SessionId", 7);
        Preferences.SetText("gameMoney", "-50");
        Preferences.SetText("payMoney", "-50");
        Preferences.SetInt("curHandSkin", -1);
        Preferences.SetInt("CurMissionSniper", 0);
        Preferences.SetInt("isEnableSoundBG", 2);
        Preferences.SetText("EndlessGunUsed", "5|2|");
        Preferences.SetText("abTestingStarterPackType", "B");
        Preferences.SetText("listBattleWaitInit", "3|x|7|");
        Preferences.SetText("questLoopCount", "1|5|2|");
        Preferences.SetText("boughtRecommendPack", "1:|2:3,4,;|");
        Preferences.SetText("dicMissionV2", "9|70000|2|4|4|12|1|4|");
        Preferences.Save();

        Assert.Equal(1, RestartGame());

        Assert.Equal((8, 0, -50), (Record.sessionId, Record.gameMoney, Record.payMoney));
        Assert.Equal((0, 1, false), (Record.curHandSkin, Record.CurMissionSniper, Record.isEnableSoundBG));
        Assert.Equal([2, 0], Record.EndlessGunUsed_v2[5]!);
        Assert.Empty(Record.EndlessGunUsed);
        Assert.Equal("B", Record.abTestingInfo["StarterPack"]);
        Assert.Equal([3, 7], Record.listBattleWaitInit);
        Assert.Equal(new Dictionary<int, int> { [1] = 5 }, Record.questLoopCount);
        Assert.Equal([4], Assert.Single(Record.boughtRecommendPack).Value[3]);
        Assert.Equal(12, Assert.Single(Record.dicMission).Value.battleInfoID);
    }

    [Fact]
    public void Progress_in_an_event_stays_with_that_event()
    {
        Record.lazyEventTokens = 9;
        Game.SaveGameLocal();
        EventStatics.currentEventCodeName = "other";
        LazyEventController.ReInitAllStaticVariables();
        Game.LoadEventDataInfos();
        Assert.Equal(0, Record.lazyEventTokens);
        RestartGame();
        Assert.Equal(9, Record.lazyEventTokens);
    }

    /// <summary>The gift machine has shown the time of the next free spin, and a reminder may have announced it.</summary>
    [Theory]
    [InlineData(-3600, 300), InlineData(0, 300), InlineData(200, 100), InlineData(400, 0)]
    public void Free_spins_recharge_while_the_game_is_closed(int secondsAway, float secondsLeft)
    {
        Game.UseFreeSpin(1, 300);
        Game.SaveGameLocal();
        Clock.StartAt(Clock.LocalNow.AddSeconds(secondsAway));
        Game.LoadGameLocal();
        Assert.Equal([0, secondsLeft, 0], Record.remainFreeSpinTime!);
    }

    /// <summary>Some players play one battle per session, and many quit after a defeat.</summary>
    [Fact]
    public void Win_and_loss_streaks_continue_after_a_restart()
    {
        (Game.consWin, Game.consWinFullHP, Game.countLose) = (3, 2, 1);
        Game.SaveGameLocal();
        RestartGame();
        Assert.Equal((3, 2, 1), (Game.consWin, Game.consWinFullHP, Game.countLose));
    }

    [Fact]
    public void Clearing_the_data_gives_a_new_player_at_the_next_start()
    {
        Record.sessionId = 4;
        Game.SaveGameLocal();
        Game.ClearData();
        Preferences.Save();
        RestartGame();
        Assert.Equal((0, DataPlayerDefault.Default_GameMoney), (Record.sessionId, Record.gameMoney));
    }
}
