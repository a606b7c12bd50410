using Morvane.Engine;

namespace QProject;

/// <summary>The screens that can be opened by name.</summary>
public sealed partial class GameDriver
{
    static readonly Dictionary<string, Action> Screens = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Map"] = static () => { },
        ["Mission"] = static () => Map?.Battle(QSystem.instance.userData.dicMission.Keys.First()),
        ["NewZombies"] = static () =>
        {
            QSystem.instance.curMissionSelect = QSystem.instance.userData.dicMission.Keys.First();
            if (GuiManager.instance.uiZombie3DController.CheckPreview())
                GuiManager.instance.uiZombie3DController.ShowPreview();
        },
        ["Endless"] = static () => Map?.GotoEndlessMission(),
        ["Sniper"] = static () => Map?.OpenSniper(),
        ["Equipment"] = static () => Map?.QuickPlay(),
        ["Shop"] = static () => Map?.OpenShop(),
        ["Store"] = static () => Map?.OpenStore(),
        ["StoreGold"] = static () => Map?.AddMoreClickGold(),
        ["StoreCash"] = static () => Map?.AddMoreClickCash(),
        ["SaleOff"] = static () => GuiManager.instance.eventSaleoff.Show(),
        ["Quests"] = static () => Map?.OpenQuest(),
        ["DailyQuests"] = static () => GuiManager.instance.guiQuest.ShowQuest(GuiQuestEvent.QuestSubTab.Daily),
        ["EventQuests"] = static () => GuiManager.instance.guiQuest.ShowQuest(GuiQuestEvent.QuestSubTab.Event),
        ["Achievements"] = static () => Map?.OpenAchievement(),
        ["Challenges"] = static () => Map?.OpenChallenge(),
        ["Gifts"] = static () => Map?.OpenCasino(),
        ["DailyGift"] = static () => GuiManager.instance.Show(GuiManager.instance.dailyBonusGuiController),
        ["GiftCode"] = static () => Map?.GiftCode(),
        ["Payment"] = static () => PaymentController.instance.purchaseItemClick(PurchaseItems.PayMoney005USD),
        ["EventCrates"] = static () => GuiManager.instance.halloweenEvent.ShowEvent(),
        ["EventLadder"] = static () => GuiManager.instance.stpatrickEvent.ShowEvent(),
        ["EventExchange"] = static () => Map?.EventIconClick(),
        ["EventLogin"] = static () => GuiManager.instance.Show(GuiManager.instance.dialogLoginRewardController),
        ["EventBanner"] = static () => GuiManager.instance.Show(GuiManager.instance.eventPopupController),
        ["News"] = static () => QSystem.instance.goPopup.SetActive(true),
        ["OfferWall"] = static () => QSystem.instance.ApplyResponseGoldFromOfferWall("test", 25),
        ["SniperSurvey"] = static () => GuiManager.instance.feedBackSniper.Open(),
        ["Rating"] = static () => QSystem.instance.AskForRating(),
        ["FreeGold"] = static () => Map?.FreeCashOpen(),
        ["VideoOffer"] = static () => GuiManager.instance.guiWatchVideo2.ShowWatchVideoOffer(),
        ["Video"] = static () => AdsManager.instance.AskForVideo(AdsManager.MEDIATION_STATE.WORLDMAP),
        ["BossChallenge"] = static () => GuiManager.instance.frankensteinEvent.ShowEvent(),
        ["Trial"] = static () => GuiManager.instance.eventGunTrial.ShowEvent(),
        ["TrialTargets"] = static () => GuiManager.instance.eventGunTrial.ShowEventWeek(1),
        ["TrialHunt"] = static () => GuiManager.instance.eventGunTrial.ShowEventWeek(2),
        ["TrialCrates"] = static () => GuiManager.instance.eventGunTrial.ShowEventWeek(3),
        ["TrialBullseye"] = static () => GuiManager.instance.eventGunTrial.ShowEventWeek(4),
        ["Options"] = static () => Map?.OptionBtnClick(),
        ["Developer"] = static () => SceneObject.FindFirst<FastPlay>()?.ShowHide(),
        ["Friends"] = static () => GuiManager.instance.guiFriendListEvent.ShowFriendList(forceShowWithoutFB: true),
        ["Notifications"] = static () =>
        {
            Map?.OptionBtnClick();
            SceneObject.FindFirst<OptionController>()?.OnOpenNotifyClick();
        },
        ["SignInReminder"] = static () => GuiManager.instance.remindLoginFB.Show(),
        ["CloudCompare"] = static () =>
        {
            GuiManager.instance.Show(GuiManager.instance.compareDataGuiController);
            GuiManager.instance.compareDataGuiController.SetData(isLoad: true, UserData.SummaryOf(QSystem.instance.userData.ToBinayData()));
        },
        ["Support"] = static () => GuiManager.instance.customerSupport.Show(),
        ["Feedback"] = static () => GuiManager.instance.guiFeedback.ShowFeedbackPopup(),
        ["CloudCopy"] = static () => QSystem.instance.QuickRemindUserSyncData(),
        ["GameServiceAwards"] = static () => QSystem.instance.OpenAchievement(),
        ["Leaderboard"] = static () => QSystem.instance.OpenLeaderBoard(),
    };

    public static IEnumerable<string> ScreenNames => Screens.Keys;

    /// <summary>Opens one over the map.</summary>
    public static void Open(string screen) => Screens[screen]();

    static ControlMap2D? Map => GuiManager.FindMap();
}
