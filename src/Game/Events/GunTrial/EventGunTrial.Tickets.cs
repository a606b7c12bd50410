using Morvane.Engine;
using static QProject.DialogNotEnough;

namespace QProject;

// The tickets. Each battle costs one. Some are free every day, more can be bought.
public sealed partial class EventGunTrial
{
    /// <summary>
    /// The start button, and the button for packs if no more tickets are sold today. Only one of these two and
    /// <see cref="btnGetTicket"/> is visible.
    /// </summary>
    public SceneObject btnStart, outOfTicketInfo;

    /// <summary>The button that sells tickets.</summary>
    public TagButton btnGetTicket;

    /// <summary>The player's tickets, and the number that is free every day.</summary>
    public Label lbRemainTime;

    /// <summary>Whether the player can start a battle: only on another day, only after buying a ticket, or now.</summary>
    enum ticketInfo { EMPTY_OUTOFTIME, EMPTY_GET, NORMAL }

    /// <summary>Tickets for the bull's-eye game cost real money, and their number is not limited.</summary>
    static ticketInfo GetTicketInfo(MiniEventInfo settings, MiniEventStoreData progress) => progress.ticket > 0 ? ticketInfo.NORMAL
        : settings.form == BullseyeForm || progress.buytime < settings.maxtimebuy ? ticketInfo.EMPTY_GET
        : ticketInfo.EMPTY_OUTOFTIME;

    void UpdateTicketButton(MiniEventInfo settings, MiniEventStoreData progress)
    {
        var tickets = GetTicketInfo(settings, progress);
        btnStart.SetActive(tickets == ticketInfo.NORMAL);
        btnGetTicket.SceneObject.SetActive(tickets == ticketInfo.EMPTY_GET);
        outOfTicketInfo.SetActive(tickets == ticketInfo.EMPTY_OUTOFTIME);
        btnGetTicket.Kind = settings.form == BullseyeForm ? ButtonKind.Paper : ButtonKind.Gold;
        btnGetTicket.Price = settings.form == BullseyeForm ? "" : QUtil.GetStringFormatNum(settings.price);
        lbRemainTime.Text = $"{QUtil.GetStringFormatNum(progress.ticket)}/{QUtil.GetStringFormatNum(settings.ticketperday)}";
        lbRemainTime.Color = tickets == ticketInfo.NORMAL ? Palette.Cash : Palette.Blood;
    }

    [Message]
    public void ByTicketOnClick()
    {
        var (settings, box) = (curminieventinfo!, QMessageBox.instance);
        if (settings.form == BullseyeForm)
        {
            Screens.dialogNotEnoughController.ShowMe(eTypeMoney.BullseyeTicket);
        }
        else if (curuserData!.buytime < settings.maxtimebuy)
        {
            box.Show(QMessageType.QuestionBuyWithPrice_Simple, QUtil.GetString(TextId.Purchase),
                QUtil.ParseString(TextId.BuyTickets, settings.ticketonetimebuy),
                () => { BuyTicket(settings); box.Hide(); },
                () => { ReportTickets(0, 0, "USER_CANCEL"); box.Hide(); },
                null, priceQuestion: settings.price, priceTypeQuestion: (int)PriceType.PriceTypePay);
        }
        else
        {
            ReportTickets(0, 0, "LIMITTED_BUYING");
            box.ShowNotice(QUtil.ParseString(TextId.TicketLimit, settings.maxtimebuy));
        }
    }

    void BuyTicket(MiniEventInfo settings)
    {
        if (!Game.Pay(settings.price, PriceType.PriceTypePay))
        {
            ReportTickets(0, 0, "NOTENOUGH_MONEY");
            return;
        }
        curuserData!.ticket += settings.ticketonetimebuy;
        curuserData.buytime++;
        UpdateCurrentScore();
        ReportTickets(settings.price, settings.ticketonetimebuy, "n/a");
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
    public static bool StartDay()
    {
        int today = QUtil.GetNumberOfDayFromMilestoneFMaster(DateTime.FromFileTime(Server.lServerTime));
        if (Game.dayOfTrialTickets == today)
            return false;
        Game.dayOfTrialTickets = today;
        if (Server.isMonkeyEventValid)
            MonkeyEventResetDaily();
        if (!HasUnclaimedHuntPrize)
            Game.dayOfHuntPrizes = today;
        return true;
    }

    /// <summary>Called when a day starts. Refills the tickets, and resets the number of crates opened that day.</summary>
    public static void MonkeyEventResetDaily()
    {
        // Games that the player has not opened yet start with a day's tickets anyway.
        foreach (var (settings, progress) in Game.GetSeenMiniEvents())
            switch (settings.form)
            {
                case 1 or 2:
                    progress.buytime = 0;
                    progress.ticket = Math.Max(progress.ticket, settings.ticketperday);
                    break;
                case CratesForm:
                    progress.ResetDailyOpenings();
                    break;
                case BullseyeForm when LiveEvents.GetMiniEventStatus((MiniEventWeek)settings.week) == MiniEventStatus.Active:
                    progress.ticket += settings.ticketperday;
                    break;
            }
    }
}
