using Morvane.Engine;

namespace QProject;

/// <summary>The windows that sell for real money. Each is created when it is first needed.</summary>
public sealed partial class GuiManager
{
    GuiPayment? _guiPayment;
    DialogNotEnough? _notEnough;
    DialogPromoPack? _promoPack;
    DialogSpecialOffer? _specialOffer, _specialOfferForm2;
    DialogDailyPack? _dailyPack;
    GuiRecommendPackEvent? _recommendPacks;
    PiggyBankUI? piggybankui;
    SaleUI? _gunSale;
    SaleoffEventController? _eventSaleoff;

    public GuiPayment guiPayment => Make(ref _guiPayment, "Prefab/UI/GuiManager/_UICamera/90BigBank", static store => store.Init());

    /// <summary>The store; null until it has been created.</summary>
    public GuiPayment? ShownStore => _guiPayment.OrNull();

    public DialogNotEnough dialogNotEnoughController => Make(ref _notEnough, "Prefab/UI/Store/NotEnough");
    public DialogPromoPack dialogPromoPackController => Make(ref _promoPack, "Prefab/UI/Store/PromoPackDialog");
    public DialogDailyPack dialogDailyPackController => Make(ref _dailyPack, "Prefab/UI/Store/DailyPack");
    public PiggyBankUI piggyBankUI => Make(ref piggybankui, "Prefab/UI/PiggyBank/PiggyBankUI");
    public SaleoffEventController eventSaleoff => Make(ref _eventSaleoff, "Prefab/UI/GuiManager/_UICamera/221QEventDialogs");
    public SaleUI saleUIController => Make(ref _gunSale, "Prefab/UI/Map/GunSale");

    public void HidePiggyBank() => piggybankui.OrNull()?.Hide();

    /// <summary>Called when a purchase was granted. Closes the dialogs that offered it, and updates the window below.</summary>
    public void ShowPurchase()
    {
        _notEnough.OrNull()?.HideMe();
        _promoPack.OrNull()?.HideMe();
        _specialOffer.OrNull()?.HideMe();
        _specialOfferForm2.OrNull()?.HideMe();
        dialogLoginRewardController.OrNull()?.EndOffer();
        HidePiggyBank();
        RefreshContents();
        if (Game.subMapState == SubMapState.MAP_STATE_RECOMMENDPACK)
            _recommendPacks.OrNull()?.Init();
        bigMap.OrNull()?.CheckRecommendPackBtn();
    }
}
