using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>The quest screen claims completed quests, and their skulls raise the rank.</summary>
public class QuestScreenTests : PlayedGame
{
    const string Screen = "0GuiQuest(Clone)/All/Frame/";

    static bool Open()
    {
        GuiManager.FindMap()!.OpenQuest();
        return true;
    }

    static Func<bool> Finish(params int[] quests) => () =>
    {
        foreach (int quest in quests)
            Game.questManager!.SetCompletedQuest(quest);
        return true;
    };

    static string Text(string label) => SceneObject.Find(Screen + label)!.GetComponent<Label>()!.Text;

    [Fact]
    public void Completed_quests_pay_once_are_replaced_and_raise_the_rank()
    {
        int before = 0;
        PlayOnMap(3000,
            () => { before = Game.gameMoney; return true; },
            Finish(1, 2, 3),
            Open,
            () => Click("3UnlockItemUI(Clone)/Go/All/Continue"),
            () => !GuiManager.instance.guiQuest.RunningEffect,
            () => Text("Rank/Number") == "2",
            () => true);
        int rank = ConfigManager.instance.configLevelUp.GetConfigByLevel(2)!.gameMoney;
        Assert.Equal((before + 180 + rank, 0, 2), (Game.gameMoney, Game.currSkull, Game.level));
        Assert.Equal([4, 5, 6], Game.userData.questMissionData!.Keys.Order());
        Sound(Log.Errors);
    }

    [Fact]
    public void A_quest_completed_while_the_screen_is_open_shows_its_full_count()
    {
        PlayOnMap(1500, Open, Finish(1), () => GuiManager.instance.guiQuest.RunningEffect);
        Assert.Equal("1 / 1", Text("Quests/1/QuestItem(Clone)/Row/Paper/Count"));
    }

    [Fact]
    public void A_quest_completed_by_the_reward_of_another_is_claimed_after_it()
    {
        PlayOnMap(1500, Finish(3), Open, () => GuiManager.instance.guiQuest.RunningEffect, Finish(1),
            () => !GuiManager.instance.guiQuest.RunningEffect && Game.currSkull == 2);
        Assert.Equal([2, 4, 5], Game.userData.questMissionData!.Keys.Order());
    }

    [Theory]
    [InlineData(5, 0, 1)]
    [InlineData(4, 4, 0)]               // one gold too little
    public void A_quest_can_be_skipped_for_gold(int gold, int left, int done)
    {
        PlayOnMap(1500,
            () => { Game.payMoney = gold; return true; },
            Open,
            () => !GuiManager.instance.guiQuest.RunningEffect && Click("0GuiQuest(Clone)/All/Frame/Quests/1/QuestItem(Clone)/Row/Paper/Skip"),
            () => Click("SkipQuest(Clone)/Box/Yes"),
            () => true);
        Assert.Equal((left, done), (Game.payMoney, Game.userData.questMissionData!.Values.Count(quest => quest.currCounter > 0)));
    }

    /// <summary>
    /// An offer to skip a quest for gold waits while others are being claimed, and opens with the screen the next time. It
    /// opens again after further battles.
    /// </summary>
    [Fact]
    public void No_offer_covers_what_a_quest_pays()
    {
        bool covered = false;
        PlayOnMap(3000, Finish(1),
            OpenWhenDue,
            () =>
            {
                covered |= IsAsked();
                return !GuiManager.instance.guiQuest.RunningEffect && Game.currSkull == 1;
            },
            Open,
            IsAsked,
            () => Click("SkipQuest(Clone)/Box/No"),
            () => !IsAsked() && OpenWhenDue(),
            IsAsked);
        Assert.False(covered);

        static bool OpenWhenDue()
        {
            Game.userData.questMissionData![2].oneTimeOffer = int.MaxValue;
            return Open();
        }

        static bool IsAsked() => SceneObject.Find("SkipQuest(Clone)/Box") is { ActiveInHierarchy: true };
    }

    /// <summary>A screen that is opened again shows new quests in rows that are still sliding out.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(130)]
    [InlineData(170)]
    [InlineData(200)]
    public void Reopening_the_screen_during_the_skull_animation_loses_no_quest(int frames)
    {
        int filledAt = 0;
        PlayOnMap(3000, Finish(1), Open,
            () =>
            {
                filledAt = filledAt == 0 ? Clock.Frame + frames : filledAt;
                return Clock.Frame >= filledAt && Open();
            },
            () => Clock.Frame > filledAt + 400);
        Assert.Equal([2, 3, 4], Game.userData.questMissionData!.Keys.Order());
        Assert.Equal(1, Game.currSkull);
    }

    [Fact]
    public void Notifications_wait_until_the_quest_screen_is_closed()
    {
        bool covered = false;
        PlayOnMap(3000, Finish(1), Open,
            () => GuiManager.instance.guiQuest.RunningEffect,
            () =>
            {
                QNofitication.instance.ShowDailyQuest("Quest", "done");
                return true;
            },
            () =>
            {
                var quests = GuiManager.instance.guiQuest;
                covered |= quests.SceneObject.ActiveInHierarchy && QNofitication.instance is { isShow: true, txtCaption.Text: "done" };
                if (!quests.RunningEffect && quests.SceneObject.ActiveInHierarchy)
                    quests.OnBtnExitClick();
                return !quests.SceneObject.ActiveInHierarchy && QNofitication.instance.isShow;
            });
        Assert.False(covered);
    }

    /// <summary>They may be completed by playing time, by the reward of another quest, or in the store that is open over the quests.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Daily_quests_completed_while_their_screen_is_open_are_updated(bool isInStore)
    {
        PlayOnMap(1500,
            () => Do(() =>
            {
                (Record.level, Record.dailyQuestNewFeature) = (QDefine.MAX_DAILY_MISSION_SHOW, false);
                Game.dailyQuestManager!.Init(force: true);
                Screens.guiQuest.ShowQuest(GuiQuestEvent.QuestSubTab.Daily);
                if (isInStore)
                    Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.PayMoney);
            }),
            () => Do(() => Game.dailyQuestManager!.Counter(Record.dailyQuestData[0].questType, int.MaxValue)),
            () => !isInStore || Do(Screens.guiPayment.OnCloseClick),
            () => Screens.guiQuest.dailytask.GetComponentsInChildren<DrawnQuestItem>().Exists(static row => row.btnClaim.SceneObject.ActiveInHierarchy));
        Assert.Equal($"{DailyQuestManager.CountFinishedQuestButNotClaimed()}", Screens.guiQuest.lbNotify_Daily.Text);
    }

    /// <summary>The next quest moves into the row of the claimed one, and its button leads to where it can be done.</summary>
    [Fact]
    public void A_double_click_on_a_claim_does_not_open_the_next_quest()
    {
        PlayOnMap(1500,
            () => Do(() =>
            {
                (Record.level, Record.dailyQuestNewFeature) = (QDefine.MAX_DAILY_MISSION_SHOW, false);
                Game.dailyQuestManager!.Init(force: true);
                Game.dailyQuestManager!.Counter(Record.dailyQuestData[0].questType, int.MaxValue);
                Screens.guiQuest.ShowQuest(GuiQuestEvent.QuestSubTab.Daily);
            }),
            () =>
            {
                Mouse.TryPress(SceneObject.Find("0GuiQuest(Clone)/All/Frame/Daily/List/Scroll/Rows/DailyQuest(Clone)/Claim"));
                return Record.dailyQuestData.Exists(static quest => quest.IsClaimed);
            },
            () => Do(() => Mouse.Press(Input.Pointer)),
            () => true);
        Assert.Equal("0GuiQuest(Clone)", Screens.curDialogShow?.Name);
    }

    /// <summary>Rewards that were paid and counted when the game was killed must be neither lost nor doubled.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(130)]
    [InlineData(190)]
    public void An_interrupted_claim_continues_at_the_next_start(int frames)
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName, copy = Directory.CreateTempSubdirectory("morvane").FullName;
        int diesAt = 0;
        PlayOnMap(1500, profile, Finish(1), Open,
            () =>
            {
                diesAt = diesAt == 0 ? Clock.Frame + frames : diesAt;
                return Clock.Frame >= diesAt;
            },
            () =>
            {
                File.Copy(Path.Combine(profile, "preferences"), Path.Combine(copy, "preferences"));
                return true;
            });
        Assert.Equal(2, PlayOnMap(1500, copy, Open, () => Game.userData.questMissionData!.Values.All(quest => !quest.rewarded) && Game.currSkull == 1));
        Assert.Equal((DataPlayerDefault.Default_GameMoney + 60, 1), (Game.gameMoney, Game.currSkull));
        Directory.Delete(profile, true);
        Directory.Delete(copy, true);
    }
}
