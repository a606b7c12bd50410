using Morvane.Engine;

namespace QProject;

// The windows that sell for real money. Each is created when it is first needed.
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

    public GuiPayment guiPayment => GetOrCreate(ref _guiPayment, "Prefab/UI/GuiManager/_UICamera/90BigBank", static store => store.Init());

    /// <summary>The store; null until it has been created.</summary>
    public GuiPayment? ExistingStore => _guiPayment.OrNull();

    public DialogNotEnough dialogNotEnoughController => GetOrCreate(ref _notEnough, "Prefab/UI/Store/NotEnough");
    public DialogPromoPack dialogPromoPackController => GetOrCreate(ref _promoPack, "Prefab/UI/Store/PromoPackDialog");
    public DialogDailyPack dialogDailyPackController => GetOrCreate(ref _dailyPack, "Prefab/UI/Store/DailyPack");
    public PiggyBankUI piggyBankUI => GetOrCreate(ref piggybankui, "Prefab/UI/PiggyBank/PiggyBankUI");
    public SaleoffEventController eventSaleoff => GetOrCreate(ref _eventSaleoff, "Prefab/UI/GuiManager/_UICamera/221QEventDialogs");
    public SaleUI saleUIController => GetOrCreate(ref _gunSale, "Prefab/UI/Map/GunSale");

    public void HidePiggyBank() => piggybankui.OrNull()?.Hide();

    /// <summary>Called when a purchase was granted. Closes the dialogs that offered it, and updates the window below.</summary>
    public void OnPurchaseGranted()
    {
        _notEnough.OrNull()?.HideMe();
        _promoPack.OrNull()?.HideMe();
        _specialOffer.OrNull()?.HideMe();
        _specialOfferForm2.OrNull()?.HideMe();
        dialogLoginRewardController.OrNull()?.CloseOffer();
        HidePiggyBank();
        RefreshContents();
        if (Game.subMapState == SubMapState.MAP_STATE_RECOMMENDPACK)
            _recommendPacks.OrNull()?.Init();
        bigMap.OrNull()?.CheckRecommendPackBtn();
    }
}
