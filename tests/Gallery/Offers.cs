using Morvane.Engine;
using QProject;

namespace Morvane.Gallery;

/// <summary>The windows of offers for real money, by name, optionally in a language: <c>Offers:skins-de</c>.</summary>
public sealed class Offers : Exhibit
{
    static readonly Dictionary<string, Action> windows = new()
    {
        ["packs"] = static () => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Pack),
        ["gold"] = static () => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.PayMoney),
        ["cash"] = static () => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.GameMoney),
        ["items"] = static () => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Item),
        ["extras"] = static () => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Extra, 12),
        ["skins"] = static () =>
        {
            Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Pack);
            Screens.guiPayment.TagSkinClick();
        },
        ["sale"] = static () =>
        {
            (Game.idBoostSale, Record.timeSaleBoostEnd) = ((int)BoostItems.NeverReload, QUtil.GetNumberOfSecondsFromMilestone() + 3600);
            Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Extra, 11);
        },
        ["starter"] = static () =>
        {
            Record.lastTimeOpenPromoPack = Clock.LocalNow.Ticks;
            Screens.dialogPromoPackController.ShowMe(RecommendPackMng.TYPE.STARTER, 0, 0);
        },
        ["map"] = static () =>
        {
            (Record.isShowingPromoPack, Record.lastTimeOpenPromoPack) = (true, Clock.LocalNow.Ticks);
            Screens.bigMap!.CheckRecommendPackBtn();
        },
        ["equipment"] = static () => Screens.bigMap!.QuickPlay(),
        ["permanent"] = static () => Screens.dialogPromoPackController.ShowMe(RecommendPackMng.TYPE.PERMANENT, 9, 0),
        ["short"] = static () => Screens.dialogNotEnoughController.ShowMe(DialogNotEnough.eTypeMoney.PayMoney, 400),
        ["short-cash"] = static () => Screens.dialogNotEnoughController.ShowMe(DialogNotEnough.eTypeMoney.GameMoney, 150000),
        ["upgrade"] = static () =>
        {
            Game.InventoryUpdate((int)GunInfos.GUNID.Minigun, 0);
            Screens.dialogNotEnoughController.ShowMe(DialogNotEnough.eTypeMoney.GameMoney, 150000, ePopupNotEnoughResourceOpenFrom.UpgradeWeapon);
        },
        ["daily"] = static () =>
        {
            var pack = Tables.configBasicGamePack.GetConfigByPaymentIdx((short)PurchaseItems.DailyGoldPack)!;
            Record.localTimeStartDailyPacks[pack.paymentIdx] = 5;
            Screens.dialogDailyPackController.ShowMe(pack);
        },
        ["first"] = static () => Screens.dialogFirstPurchaseController.ShowMe(),
        ["gun"] = static () => Screens.saleUIController.ShowSale((int)GunInfos.GUNID.Minigun, true),
        ["boost"] = static () => Screens.boostSaleUIController.ShowSale(BoostItems.NeverReload),
        ["clearance"] = static () => Screens.eventSaleoff.Show(),
        ["list"] = static () => Screens.guiRecommendPackController.Show(),
        ["special"] = static () => OpenSpecialOffer(Screens.dialogSpeicalOfferController),
        ["special2"] = static () => OpenSpecialOffer(Screens.dialogSpeicalOfferForm2Controller),
        ["piggy"] = static () =>
        {
            Record.piggyBank_CurStep = 4;
            Screens.piggyBankUI.Show();
        },
        ["piggy-full"] = static () =>
        {
            Record.piggyBank_CurStep = 29;
            Screens.piggyBankUI.Show();
        },
        ["back"] = static () => Screens.guiFreeGold.Show(isMesgYesNo: false, isLikeFB: false,
            QUtil.GetString(5178), QUtil.GetString(5080), NumOfGold: 10, NumOfCash: 5000, GiveGift: true),
        ["resting"] = static () =>
        {
            MyTools.ADGoldCDBegainTime = MyTools.Now;
            Screens.bigMap!.FreeCashOpen();
        },
        ["ways"] = static () => Screens.dialogNotEnoughController.ShowMe(DialogNotEnough.eTypeMoney.FreeGold),
        ["advice"] = static () =>
        {
            Game.countLoseToAd = 6;
            Screens.bigMap!.loseOffer.ShowItemByLoseCount();
        },
    };

    bool isOpen;

    static string Window => Choice == "" ? "packs" : Choice[..^(Language == "" ? 0 : 3)];

    static string Language => Choice.Length > 3 && Choice[^3] == '-' ? Choice[^2..] : "";

    public override int Frames => 500;

    protected override void Build()
    {
        SceneObject.KeepAcrossScenes = true;
        GameStart.Open(new GameOptions { Screen = "Map", Language = Language == "" ? "en" : Language });
    }

    protected override void OnFrame()
    {
        if (isOpen || SceneObject.FindFirst<QSystem>() is not { gameCurState: GameState.GAME_STATE_MAP } || !LoadingManager.instance.IsFinished()
            || Clock.Frame <= ControlMap2D.countFrameClick)
            return;
        isOpen = true;
        windows[Window]();
    }

    static void OpenSpecialOffer(DialogSpecialOffer dialog)
    {
        var server = Server;
        server.hasSpecialOfferFromServer = server.hasSpecialOfferForm2FromServer = true;
        server.beginSpecialOfferTimer = server.beginSpecialOfferForm2Timer = Clock.LocalNow;
        server.specialOfferRemainTimeInMilliseconds = server.specialOfferForm2RemainTimeInMilliseconds = 7_200_000;
        dialog.ShowMe();
    }

    public override void Check() => Expect(isOpen);
}
