using Morvane.Engine;

namespace QProject;

/// <summary>
/// The dialog after the last arrow in the bull's-eye game. The battle is paused while the player trades a ticket for
/// another arrow, buys tickets first, or gives up.
/// </summary>
public sealed class BuyArrowUI : Component
{
    /// <summary>Price of a purchase in gold, and the number of tickets in it. One of them is used at once.</summary>
    public const int PRICE = 300, AMOUNT = 3;

    sealed class State
    {
        public bool IsShowing;
        public int Magazine, Reserve;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>Whether the dialog is open, or about to open. Nothing is reloaded meanwhile.</summary>
    public static bool isShowing { get => state.Value.IsShowing; set => state.Value.IsShowing = value; }

    /// <summary>Number of bullets in the magazine before arrows were lent.</summary>
    public static int tempCurBullet { get => state.Value.Magazine; set => state.Value.Magazine = value; }

    /// <summary>Number of bullets in the reserve before arrows were lent.</summary>
    public static int tempUserBullet { get => state.Value.Reserve; set => state.Value.Reserve = value; }

    /// <summary>Views for players with a ticket, and without one.</summary>
    public SceneObject go_convertTicket, go_buyTicket;
    public Tag lbl_title;
    public Label lbl_content, lbl_ticketInfo, lbl_amount;
    public TagButton lbl_price;

    int ticket;

    public void Show()
    {
        ticket = EventGunTrial.GetTicketData();
        bool hasTicket = ticket > 0;
        go_convertTicket.SetActive(hasTicket);
        go_buyTicket.SetActive(!hasTicket);
        lbl_title.Text = QUtil.GetString(hasTicket ? TextId.NoticeCaption : TextId.OutOfArrows);
        lbl_content.Text = QUtil.GetString(hasTicket ? TextId.TradeTicketForArrow : TextId.BuyArrows);
        lbl_ticketInfo.Text = $"{ticket}/1";
        lbl_amount.Text = $"+{AMOUNT}";
        lbl_price.Price = QUtil.GetStringFormatNum(PRICE);
        SoundManager.instance.PauseSoundBack();
        Game.PauseGame(this);
        SceneObject.SetActive(true);
    }

    [Message]
    public void BtnClick_OK()
    {
        if (ticket < 1 && Game.payMoney < PRICE)
        {
            QMessageBox.instance.ShowNotEnoughMoney();
            return;
        }
        if (ticket >= 1 || Game.Pay(PRICE, PriceType.PriceTypePay))
            ReserveArrow(ticket >= 1 ? -1 : AMOUNT - 1);
        Close();
    }

    /// <summary>Adds or removes tickets, and puts one arrow into the reserve. The gun reloads it by itself.</summary>
    static void ReserveArrow(int ticketChange)
    {
        Game.AddMonkeyEventTicketFromIAP(ticketChange, EventGunTrial.BullseyeForm);
        if (Game.player.OrNull()?.gun.OrNull() is not { } gun)
            return;
        gun.curBullet = 0;
        Record.ammoInventory[gun.gunID] = 1;
    }

    [Message]
    public void BtnClick_Cancel()
    {
        Battle.DisableAllObject();
        Close();
    }

    static void Close() => Screens.Hide(Screens.buyArrowUIController!);

    public void Hide()
    {
        isShowing = false;
        SoundManager.instance.SetEnableSoundBG();
        Game.ResumeGame(this);
        SceneObject.SetActive(false);
    }
}
