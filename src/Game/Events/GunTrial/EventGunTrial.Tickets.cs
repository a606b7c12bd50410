using Morvane.Engine;
using static QProject.DialogNotEnough;

namespace QProject;

/// <summary>The tickets. Each battle costs one. Some are free every day, more can be bought.</summary>
public sealed partial class EventGunTrial
{
    /// <summary>
    /// One of these is visible: the start button, the button that sells tickets, or the button for
    /// packs if no more tickets are sold today.
    /// </summary>
    public SceneObject btnStart, outOfTicketInfo;
    public TagButton btnGetTicket;
    public Label lbRemainTime;

    /// <summary>Whether the player can start a battle: only on another day, only after buying a ticket, or now.</summary>
    enum ticketInfo { EMPTY_OUTOFTIME, EMPTY_GET, NORMAL }

    /// <summary>Tickets for the bull's-eye game cost real money, and their number is not limited.</summary>
    static ticketInfo GetTicketInfo(MiniEventInfo terms, MiniEventStoreData progress) => progress.ticket > 0 ? ticketInfo.NORMAL
        : terms.form == Bullseye || progress.buytime < terms.maxtimebuy ? ticketInfo.EMPTY_GET
        : ticketInfo.EMPTY_OUTOFTIME;

    void UpdateTicketButton(MiniEventInfo terms, MiniEventStoreData progress)
    {
        var tickets = GetTicketInfo(terms, progress);
        btnStart.SetActive(tickets == ticketInfo.NORMAL);
        btnGetTicket.SceneObject.SetActive(tickets == ticketInfo.EMPTY_GET);
        outOfTicketInfo.SetActive(tickets == ticketInfo.EMPTY_OUTOFTIME);
        btnGetTicket.Kind = terms.form == Bullseye ? ButtonKind.Paper : ButtonKind.Gold;
        btnGetTicket.Price = terms.form == Bullseye ? "" : QUtil.GetStringFormatNum(terms.price);
        lbRemainTime.Text = $"{QUtil.GetStringFormatNum(progress.ticket)}/{QUtil.GetStringFormatNum(terms.ticketperday)}";
        lbRemainTime.Color = tickets == ticketInfo.NORMAL ? Ink.Cash : Ink.Blood;
    }

    [Message]
    public void ByTicketOnClick()
    {
        var (terms, box) = (curminieventinfo!, QMessageBox.instance);
        if (terms.form == Bullseye)
        {
            Screens.dialogNotEnoughController.ShowMe(eTypeMoney.BullseyeTicket);
        }
        else if (curuserData!.buytime < terms.maxtimebuy)
        {
            box.Show(QMessageType.QuestionBuyWithPrice_Simple, QUtil.GetString(TextId.Purchase), QUtil.ParseString(TextId.BuyTickets, terms.ticketonetimebuy),
                () => { BuyTicket(terms); box.Hide(); },
                () => { ReportTickets(0, 0, "USER_CANCEL"); box.Hide(); },
                null, priceQuestion: terms.price, priceTypeQuestion: (int)PriceType.PriceTypePay);
        }
        else
        {
            ReportTickets(0, 0, "LIMITTED_BUYING");
            box.ShowNotice(QUtil.ParseString(TextId.TicketLimit, terms.maxtimebuy));
        }
    }

    void BuyTicket(MiniEventInfo terms)
    {
        if (!Game.Pay(terms.price, PriceType.PriceTypePay))
        {
            ReportTickets(0, 0, "NOTENOUGH_MONEY");
            return;
        }
        curuserData!.ticket += terms.ticketonetimebuy;
        curuserData.buytime++;
        UpdateCurrentScore();
        ReportTickets(terms.price, terms.ticketonetimebuy, "n/a");
    }

    /// <param name="tickets">0 when none were bought.</param>
    static void ReportTickets(int gold, int tickets, string reason)
    {
        var (name, code, form, week) = EventStatics.PlayedMiniEvent;
        Game.trackingManager.OrNull()?.LogFBLazyEventBuyTicket(name, code, form, week, gold, tickets, tickets > 0, reason);
        Game.deltaDNATrackingManager.OrNull()?.LazyEventBuyTickets(name, code, week, gold, tickets, tickets > 0, reason);
    }

    /// <summary>Opens the packs, which contain tickets, too.</summary>
    [Message]
    public void ShowPromoTicket() => Screens.dialogNotEnoughController.ShowMe(Form == 1 ? eTypeMoney.Ticket_CrossBow_F1 : eTypeMoney.Ticket_CrossBow_F2);

    /// <summary>
    /// Starts a new day, with tickets and prizes, when the countdown ends or the screen opens.
    /// Returns false if it had already started.
    /// </summary>
    public static bool BeginDay()
    {
        int today = QUtil.GetNumberOfDayFromMilestoneFMaster(DateTime.FromFileTime(Server.lServerTime));
        if (Game.dayOfTrialTickets == today)
            return false;
        Game.dayOfTrialTickets = today;
        if (Server.isMonkeyEventValid)
            MonkeyEventResetDaily();
        if (!IsHuntPrizeLeft)
            Game.dayOfHuntPrizes = today;
        return true;
    }

    /// <summary>Called when a day starts. Refills the tickets, and resets the number of crates opened that day.</summary>
    public static void MonkeyEventResetDaily()
    {
        // Games that the player has not opened yet start with a day's tickets anyway.
        foreach (var (terms, progress) in Game.GetSeenMiniEvents())
            switch (terms.form)
            {
                case 1 or 2:
                    progress.buytime = 0;
                    progress.ticket = Math.Max(progress.ticket, terms.ticketperday);
                    break;
                case Crates:
                    progress.ForgetOpeningsOfDay();
                    break;
                case Bullseye when LiveEvents.GetMiniEventStatus((MiniEventWeek)terms.week) == MiniEventStatus.Active:
                    progress.ticket += terms.ticketperday;
                    break;
            }
    }
}
