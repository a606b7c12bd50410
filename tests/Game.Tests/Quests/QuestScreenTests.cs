using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>The quest screen claims completed quests, and their skulls raise the rank.</summary>
public class QuestScreenTests : PlayTest
{
    const string Screen = "0GuiQuest(Clone)/All/Frame/";

    static bool OpenQuests()
    {
        GuiManager.FindMap()!.OpenQuest();
        return true;
    }

    static Func<bool> CompleteQuests(params int[] quests) => () =>
    {
        foreach (int quest in quests)
            Game.questManager!.SetCompletedQuest(quest);
        return true;
    };

    static string GetText(string label) => SceneObject.Find(Screen + label)!.GetComponent<Label>()!.Text;

    [Fact]
    public void Completed_quests_pay_once_are_replaced_and_raise_the_rank()
    {
        int before = 0;
        PlayOnMap(3000,
            () => { before = Game.gameMoney; return true; },
            CompleteQuests(1, 2, 3),
            OpenQuests,
            () => Click("3UnlockItemUI(Clone)/Go/All/Continue"),
            () => !GuiManager.instance.guiQuest.RunningEffect,
            () => GetText("Rank/Number") == "2",
            () => SceneObject.Find(Screen + "Quests/1/QuestItem(Clone)/Row")!.GetComponent<Widget>()!.Alpha == 1,
            DoNothing);
        int rank = ConfigManager.instance.configLevelUp.GetConfigByLevel(2)!.gameMoney;
        Assert.Equal((before + 180 + rank, 0, 2), (Game.gameMoney, Game.currSkull, Game.level));
        Assert.Equal([4, 5, 6], Game.userData.questMissionData!.Keys.Order());
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_quest_completed_while_the_screen_is_open_shows_its_full_count()
    {
        PlayOnMap(1500, OpenQuests, CompleteQuests(1), () => GuiManager.instance.guiQuest.RunningEffect);
        Assert.Equal("1 / 1", GetText("Quests/1/QuestItem(Clone)/Row/Paper/Count"));
    }

    [Fact]
    public void A_quest_completed_by_the_reward_of_another_is_claimed_after_it()
    {
        PlayOnMap(1500, CompleteQuests(3), OpenQuests, () => GuiManager.instance.guiQuest.RunningEffect, CompleteQuests(1),
            () => !GuiManager.instance.guiQuest.RunningEffect && Game.currSkull == 2);
        Assert.Equal([2, 4, 5], Game.userData.questMissionData!.Keys.Order());
    }

    [Theory]
    [InlineData(5, 0, 1)]
    [InlineData(4, 4, 0)]               // one gold too little
    public void A_quest_can_be_skipped_for_gold(int gold, int goldLeft, int completed)
    {
        PlayOnMap(1500,
            () => { Game.payMoney = gold; return true; },
            OpenQuests,
            () => !GuiManager.instance.guiQuest.RunningEffect && Click("0GuiQuest(Clone)/All/Frame/Quests/1/QuestItem(Clone)/Row/Paper/Skip"),
            () => Click("SkipQuest(Clone)/Box/Yes"),
            DoNothing);
        Assert.Equal((goldLeft, completed), (Game.payMoney, Game.userData.questMissionData!.Values.Count(quest => quest.currCounter > 0)));
    }

    /// <summary>
    /// An offer to skip a quest for gold waits while others are being claimed, and opens with the screen the next time. It
    /// opens again after further battles.
    /// </summary>
    [Fact]
    public void No_offer_opens_while_quests_are_being_claimed()
    {
        bool isCovered = false;
        PlayOnMap(3000, CompleteQuests(1),
            OpenWhenDue,
            () =>
            {
                isCovered |= IsOfferOpen();
                return !GuiManager.instance.guiQuest.RunningEffect && Game.currSkull == 1;
            },
            OpenQuests,
            IsOfferOpen,
            () => Click("SkipQuest(Clone)/Box/No"),
            () => !IsOfferOpen() && OpenWhenDue(),
            IsOfferOpen);
        Assert.False(isCovered);

        static bool OpenWhenDue()
        {
            Game.userData.questMissionData![2].oneTimeOffer = int.MaxValue;
            return OpenQuests();
        }

        static bool IsOfferOpen() => SceneObject.Find("SkipQuest(Clone)/Box") is { ActiveInHierarchy: true };
    }

    /// <summary>A screen that is opened again shows new quests in rows that are still sliding out.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(130)]
    [InlineData(170)]
    [InlineData(200)]
    public void Reopening_the_screen_during_the_skull_animation_loses_no_quest(int frames)
    {
        int reopenFrame = 0;
        PlayOnMap(3000, CompleteQuests(1), OpenQuests,
            () =>
            {
                reopenFrame = reopenFrame == 0 ? Clock.Frame + frames : reopenFrame;
                return Clock.Frame >= reopenFrame && OpenQuests();
            },
            () => Clock.Frame > reopenFrame + 400);
        Assert.Equal([2, 3, 4], Game.userData.questMissionData!.Keys.Order());
        Assert.Equal(1, Game.currSkull);
    }

    [Fact]
    public void Notifications_wait_until_the_quest_screen_is_closed()
    {
        bool isCovered = false;
        PlayOnMap(3000, CompleteQuests(1), OpenQuests,
            () => GuiManager.instance.guiQuest.RunningEffect,
            () =>
            {
                QNofitication.instance.ShowDailyQuest("Quest", "done");
                return true;
            },
            () =>
            {
                var quests = GuiManager.instance.guiQuest;
                isCovered |= quests.SceneObject.ActiveInHierarchy && QNofitication.instance is { isShow: true, txtCaption.Text: "done" };
                if (!quests.RunningEffect && quests.SceneObject.ActiveInHierarchy)
                    quests.OnBtnExitClick();
                return !quests.SceneObject.ActiveInHierarchy && QNofitication.instance.isShow;
            });
        Assert.False(isCovered);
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
            DoNothing);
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
        int killFrame = 0;
        PlayOnMap(1500, profile, CompleteQuests(1), OpenQuests,
            () =>
            {
                killFrame = killFrame == 0 ? Clock.Frame + frames : killFrame;
                return Clock.Frame >= killFrame;
            },
            () =>
            {
                File.Copy(Path.Combine(profile, "preferences"), Path.Combine(copy, "preferences"));
                return true;
            });
        PlayOnMap(1500, copy, OpenQuests, () => Game.userData.questMissionData!.Values.All(quest => !quest.rewarded) && Game.currSkull == 1);
        Assert.Equal((DataPlayerDefault.Default_GameMoney + 60, 1), (Game.gameMoney, Game.currSkull));
        Directory.Delete(profile, true);
        Directory.Delete(copy, true);
    }
}
