using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Analytics;

/// <summary>Tests what the game reports during a whole session.</summary>
public class SessionReportTests : PlayTest
{
    const string YesButton = "220QMessageBox(Clone)/Main/Box/YesNo/Yes";

    /// <summary>Plays a session with an upgrade, a purchase, a spin, a won battle and one that is abandoned.</summary>
    static void PlaySession() => PlayOnMap(6000,
        () => Do(() => (Record.gameMoney, Record.FirstTimeShowUnlockGunTrial) =
            (100_000, false)),     // has seen the message about trial guns, so that a pack is offered
        () => Do(() => GuiManager.instance.controlShop.ShowShop(Game.userData.equipedItems[0])),
        () => Click("0BigShop(Clone)/All/Info/Numbers/Owned/Upgrade"),
        () => Click(YesButton),
        () => Game.userData.inventory[Game.userData.equipedItems[0]] == 1,
        () => Do(() => MyTools.PurchaseProduct("r.undead.002paymoney")),
        () => Click("PaymentWindow(Clone)/Box/Pay"),
        () => Game.purchasedCount == 1,
        () => Do(GuiManager.FindMap()!.OpenCasino),
        () => Click("Machine(Clone)/All/Middle/Machine/Reel1/btnFreeSpin1"),
        () => !SceneObject.FindFirst<ControlTimingGift>()!.isSpinning(),
        () => Click("Machine(Clone)/btnExit") || Click("Machine(Clone)/All/btnExit"),
        EnterBattle,
        IsBattleRunning,
        () => Do(() =>
        {
            Game.IsWin = true;
            Gameplay.instance.Win();
        }),
        () => ReportLog.Latest.Any(static report => report.Name == "qx_end_battle"),
        CloseResult,
        EnterBattle,
        IsBattleRunning,
        () => Do(() => GuiManager.instance.Show(GuiManager.instance.pauseGameUIController!)),
        () => Do(() => SceneObject.FindFirst<PauseGameUI>()!.OnExitClick()),
        () => Do(QMessageBox.instance.OnBtnYes),
        () => IsMapReady,
        () => Do(Game.DoPreApplicationQuit));

    static bool EnterBattle() => Do(() =>
    {
        GuiManager.FindMap()!.QuickPlay();
        GuiManager.instance.battleEquip.EnterBattle();
    });

    /// <summary>Called until the map is ready, because the close button of the result screen appears last.</summary>
    static bool CloseResult()
    {
        SceneObject.FindFirst<ControlResult>()?.OnCloseClick();
        return IsMapReady;
    }

    static bool IsBattleRunning() =>
        ClickUntil(Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true }, SkipBattlePrompts);

    /// <summary>Whether the report is about the random gold bonus that one of eight won battles pays.</summary>
    static bool IsRandomBonus(Report report) => report.Values.Any(static entry => entry.Value is nameof(TrackingManager.GoldReceivedSource.NORMAL_MISSION_WIN));

    /// <summary>Returns the channel and name of a report, and the names and types of its values.</summary>
    static string GetFormat(Report report) => string.Join(' ', new[] { $"{report.Channel} {report.Name}" }
        .Concat(report.Values.Any() ? ["|"] : [])
        .Concat(report.Values.Select(static entry => $"{entry.Key.Replace(' ', '_')}:{GetTypeName(entry.Value)}")));

    static string GetTypeName(object? value) => value switch
    {
        null => "none",
        int => "int",
        long => "long",
        float => "float",
        bool => "bool",
        string => "text",
        _ => value.GetType().Name,
    };

    const string Expected = """
        Social Ask Game Time From 3rd | PlaceToAsk:text DeltaTimeToAsk:float IsSuccess:bool ErrorMsg:text
        Social ABTesting PromoPack CreateRole | UserId:text Function:text ABType:text UserVersion:int
        Social ABTesting PromoPack CreateRole | UserId:text Function:text ABType:text UserVersion:int
        Social ABTesting PromoPack CreateRole | UserId:text Function:text ABType:text UserVersion:int
        Social Enter Game | NetworkStatus:text UserID:text UserLevel:int NRUABType:text NRUNewMissionBalanceABType:text
            WMVideoAdsOfferFromDeltaDNA:text UserVersion:int UserValue:float PaidTimes:int TotalGoldReceived:int TotalCashesReceived:int
            TotalGrenadesReceived:int TotalAidKitReceived:int TotalEndlessPlayedCounter:int TotalChallengePlayedCounter:int
            TotalMainMissionPlayedCounter:int TotalSessionPerDay:int TotalGrenadesUsed:int TotalAidKitUsed:int TotalSkipQuest:int
            TotalCompletedDailyQuest:int TotalRebornCounter:int TimeFromStart:float
        Attribution qx_enter_game | af_level:text
        Publisher Video_FirstHit | param:text
        Social First Time WorldMap | TimeFromStart:float
        Social Upgrade Gun All | UserRank:int NRUABType:text NRUNewMissionBalanceABType:text UserVersion:int UserGolds:int UserCash:int
            PaidTimes:int Playing_Minutes:long CurBattleIDs:text GunSlot1:text GunSlot2:text GunName:text GunLevel:int UpgradePrice:int
        Resources source | currency:text amount:float itemType:text itemId:text
        Social Receive gold | UserLevel:int ReceiveSource:text ReceiveValue:int MaybeCheatUser:bool NRUABType:text
            NRUNewMissionBalanceABType:text UserVersion:int
        Attribution af_purchase_first_time | af_success:text af_description:text af_content_type:text af_content_id:text af_currency:text
            af_price:text
        Publisher r.undead.002paymoney_success | param:text
        Publisher r.undead.002paymoney_success | param:text
        Social Payment Status | UserId:text Status:text PaymentFlow:text Error:text
        Resources source | currency:text amount:float itemType:text itemId:text
        Social Start Battle | NetworkStatus:text UserId:text UserRank:int NRUABType:text NRUNewMissionBalanceABType:text UserVersion:int
            BattleType:text GunSlot1:text GunSlot2:text
        Social Start Gameplay | NetworkStatus:text UserId:text UserRank:int NRUABType:text NRUNewMissionBalanceABType:text
            UserVersion:int BattleType:text GunSlot1:text GunSlot2:text
        Attribution qx_enter_battle | qx_battle_id:text qx_level_design_id:text qx_mission_type:text qx_mission_diff:text af_level:text
            qx_location_name:text
        Resources start | progression01:text progression02:text progression03:text score:int
        Publisher FristGame | param:none
        Publisher FristGame | param:text
        Publisher LEVEL_1 | param:none
        Publisher LEVEL_1 | param:text
        Resources complete | progression01:text progression02:text progression03:text score:int
        Social End Battle | NetworkStatus:text UserId:text UserRank:int NRUABType:text NRUNewMissionBalanceABType:text UserVersion:int
            BattleId:int BattleType:text BattleDifficulty:text BattleResult:text GrenadeUsed:int AiKitUsed:int ReviveCounter:int
            BoosterFireRate:int BoosterCritical:int BoosterDamage:int BoosterDoubleCash:int BoosterInfinityBullets:int
            BoosterNoReloead:int BoosterUnbreakable:int IsBoosterNoReloeadOnTrial:bool GunSlot1:text GunSlot2:text
            InBattleChangeGunCounter:int
        Attribution qx_end_battle | qx_battle_win:text qx_battle_id:text qx_level_design_id:text qx_mission_type:text qx_mission_diff:text
            af_level:text qx_location_name:text
        Social Start Battle | NetworkStatus:text UserId:text UserRank:int NRUABType:text NRUNewMissionBalanceABType:text UserVersion:int
            BattleType:text GunSlot1:text GunSlot2:text
        Social Start Gameplay | NetworkStatus:text UserId:text UserRank:int NRUABType:text NRUNewMissionBalanceABType:text
            UserVersion:int BattleType:text GunSlot1:text GunSlot2:text
        Attribution qx_enter_battle | qx_battle_id:text qx_level_design_id:text qx_mission_type:text qx_mission_diff:text af_level:text
            qx_location_name:text
        Resources start | progression01:text progression02:text progression03:text score:int
        Social End Battle | NetworkStatus:text UserId:text UserRank:int NRUABType:text NRUNewMissionBalanceABType:text UserVersion:int
            BattleId:int BattleType:text BattleDifficulty:text BattleResult:text GrenadeUsed:int AiKitUsed:int ReviveCounter:int
            BoosterFireRate:int BoosterCritical:int BoosterDamage:int BoosterDoubleCash:int BoosterInfinityBullets:int
            BoosterNoReloead:int BoosterUnbreakable:int IsBoosterNoReloeadOnTrial:bool GunSlot1:text GunSlot2:text
            InBattleChangeGunCounter:int
        Resources undefined | progression01:text progression02:text progression03:text score:int
        Social PromoPack showed | PromoID:int
        Social Stop game
        """;

    [Fact]
    public void A_session_is_reported_in_the_right_order_and_format()
    {
        PlaySession();
        string[] expected = Expected.ReplaceLineEndings("\n").Replace("\n    ", " ").Split('\n');
        Assert.Equal(expected, ReportLog.Latest.Where(static report => !IsRandomBonus(report)).Select(GetFormat));
        AssertNoFaults(Log.Errors);
    }
}
