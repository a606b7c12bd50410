using Morvane.Engine;

namespace QProject;

// The screens that can be opened by name.
public sealed partial class GameDriver
{
    static readonly Dictionary<string, Action> screens = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Map"] = static () => { },
        ["Mission"] = static () => Map?.Battle(Record.dicMission.Keys.First()),
        ["NewZombies"] = static () =>
        {
            Game.curMissionSelect = Record.dicMission.Keys.First();
            if (Screens.uiZombie3DController.CheckPreview())
                Screens.uiZombie3DController.ShowPreview();
        },
        ["Endless"] = static () => Map?.GotoEndlessMission(),
        ["Sniper"] = static () => Map?.OpenSniper(),
        ["Equipment"] = static () => Map?.QuickPlay(),
        ["Shop"] = static () => Map?.OpenShop(),
        ["Store"] = static () => Map?.OpenStore(),
        ["StoreGold"] = static () => Map?.AddMoreClickGold(),
        ["StoreCash"] = static () => Map?.AddMoreClickCash(),
        ["SaleOff"] = static () => Screens.eventSaleoff.Show(),
        ["Quests"] = static () => Map?.OpenQuest(),
        ["DailyQuests"] = static () => Screens.guiQuest.ShowQuest(GuiQuestEvent.QuestSubTab.Daily),
        ["EventQuests"] = static () => Screens.guiQuest.ShowQuest(GuiQuestEvent.QuestSubTab.Event),
        ["Achievements"] = static () => Map?.OpenAchievement(),
        ["Challenges"] = static () => Map?.OpenChallenge(),
        ["Gifts"] = static () => Map?.OpenCasino(),
        ["DailyGift"] = static () => Screens.Show(Screens.dailyBonusGuiController),
        ["GiftCode"] = static () => Map?.GiftCode(),
        ["Payment"] = static () => PaymentController.instance.purchaseItemClick(PurchaseItems.PayMoney005USD),
        ["EventCrates"] = static () => Screens.halloweenEvent.ShowEvent(),
        ["EventLadder"] = static () => Screens.stpatrickEvent.ShowEvent(),
        ["EventExchange"] = static () => Map?.EventIconClick(),
        ["EventLogin"] = static () => Screens.Show(Screens.dialogLoginRewardController),
        ["EventBanner"] = static () => Screens.Show(Screens.eventPopupController),
        ["News"] = static () => Game.goPopup.SetActive(true),
        ["OfferWall"] = static () => Game.ApplyResponseGoldFromOfferWall("test", balance: 25),
        ["SniperSurvey"] = static () => Screens.feedBackSniper.Open(),
        ["Rating"] = static () => Game.AskForRating(),
        ["FreeGold"] = static () => Map?.FreeCashOpen(),
        ["VideoOffer"] = static () => Screens.guiWatchVideo2.ShowWatchVideoOffer(),
        ["Video"] = static () => AdsManager.instance.RequestVideo(AdsManager.MEDIATION_STATE.WORLDMAP),
        ["BossChallenge"] = static () => Screens.frankensteinEvent.ShowEvent(),
        ["Trial"] = static () => Screens.eventGunTrial.ShowEvent(),
        ["TrialTargets"] = static () => Screens.eventGunTrial.ShowEventWeek(1),
        ["TrialHunt"] = static () => Screens.eventGunTrial.ShowEventWeek(2),
        ["TrialCrates"] = static () => Screens.eventGunTrial.ShowEventWeek(3),
        ["TrialBullseye"] = static () => Screens.eventGunTrial.ShowEventWeek(4),
        ["Options"] = static () => Map?.OptionBtnClick(),
        ["Developer"] = static () => SceneObject.FindFirst<FastPlay>()?.ShowHide(),
        ["Friends"] = static () => Screens.guiFriendListEvent.ShowFriendList(forceShowWithoutFB: true),
        ["Notifications"] = static () =>
        {
            Map?.OptionBtnClick();
            SceneObject.FindFirst<OptionController>()?.OnOpenNotifyClick();
        },
        ["SignInReminder"] = static () => Screens.remindLoginFB.Show(),
        ["CloudCompare"] = static () =>
        {
            Screens.Show(Screens.compareDataGuiController);
            Screens.compareDataGuiController.SetData(isLoad: true, UserData.CreateSummary(Record.ToBinayData()));
        },
        ["Support"] = static () => Screens.customerSupport.Show(),
        ["Feedback"] = static () => Screens.guiFeedback.ShowFeedbackPopup(),
        ["CloudCopy"] = static () => Game.QuickRemindUserSyncData(),
        ["GameServiceAwards"] = static () => Game.OpenAchievement(),
        ["Leaderboard"] = static () => Game.OpenLeaderBoard(),
    };

    /// <summary>The live events that screens need, because they would be empty otherwise.</summary>
    static readonly Dictionary<string, string> events = new(StringComparer.OrdinalIgnoreCase)
    {
        ["EventCrates"] = "crates", ["EventQuests"] = "crates", ["EventLogin"] = "crates",
        ["EventLadder"] = "ladder",
        ["EventExchange"] = "exchange",
        ["EventBanner"] = "offers",
        ["BossChallenge"] = "boss",
        ["Trial"] = "trial", ["TrialTargets"] = "trial", ["TrialHunt"] = "trial", ["TrialCrates"] = "trial", ["TrialBullseye"] = "trial",
    };

    public static IEnumerable<string> ScreenNames => screens.Keys;

    /// <summary>Returns the live event that a screen or a battle needs; null for most.</summary>
    public static string? GetRequiredEvent(GameOptions options) =>
        nameof(MissionType.Frankenstein).Equals(options.Mode, StringComparison.OrdinalIgnoreCase) ? "boss"
        : options.Screen is { } screen ? events.GetValueOrDefault(screen)
        : null;

    /// <summary>Opens a screen over the map.</summary>
    public static void Open(string screen) => screens[screen]();

    static ControlMap2D? Map => GuiManager.FindMap();
}
