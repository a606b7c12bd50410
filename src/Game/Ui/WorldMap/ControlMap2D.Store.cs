using Morvane.Engine;

namespace QProject;

// Opens the store from the map.
public sealed partial class ControlMap2D
{
    public GuiPayment controlPayment => Screens.guiPayment;

    [Message] public void OpenStore() => OpenStore(GuiPayment.BankShopTab.Pack, "Payment");
    [Message] public void OpenSale() => OpenStore(GuiPayment.BankShopTab.Pack, $"RecommendPack_{Record.curPromo}");
    [Message] public void AddMoreClickGold() => OpenStore(GuiPayment.BankShopTab.PayMoney, "AddMoreClickGold");
    [Message] public void AddMoreClickCash() => OpenStore(GuiPayment.BankShopTab.GameMoney, "AddMoreClickCash");

    [Message]
    public void OpenSaleoffEvent()
    {
        if (!IsInputBlocked && !QTutorialManager.isTutorialPlay)
            Screens.eventSaleoff.Show();
    }

    void OpenStore(GuiPayment.BankShopTab tab, string button)
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2)
            return;
        controlPayment.ShowPayment(tab);
        Report(button);
    }
}
