using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A crate of the crossbow trial, with a button for the best way to open it: free of charge after some time or for
/// enough kills, otherwise for gold or tickets.
/// </summary>
public sealed partial class EventGunTrialGachaBox : Component
{
    /// <summary>Maximum width of the line about the contents.</summary>
    const float LineWidth = 270;

    /// <summary>Vertical position of the timer: above the button, or at its position if there is no button.</summary>
    const float TimerAboveButton = -110, TimerAlone = -176;

    public Sprite boxicon, picture;
    public TagButton btnOpen;
    public Label lbprice, lbboxdes, lbtimeremaining, lbmission;
    public Widget iconpiece;
    public ProgressBar missionprogress;
    public SceneObject goTickets, goTimer, goMission, goOr;

    EventGunTrial screen;
    ConfigForm3GachaBoxRecord? boxrecord;
    MiniEventGachaOpenType curopentype = MiniEventGachaOpenType.None;

    /// <summary>Number of openings that are free of charge now because enough time has passed.</summary>
    int totalfree;
    long shownSecond;

    static MiniEventStoreData Progress => EventGunTrial.curuserData!;

    static long Now => Server.lServerTime;

    public void SetUp(ConfigForm3GachaBoxRecord crate, EventGunTrial screen)
    {
        (this.boxrecord, this.screen) = (crate, screen);
        (boxicon.SpriteName, picture.SpriteName) = (crate.bannersprite, crate.boxsprite);
        UpdateBoxDes(crate.BoxType);
        UpdateStatus();
    }

    /// <summary>Shows how many pieces of the crossbow the crate may contain.</summary>
    void UpdateBoxDes(int boxType)
    {
        Tables.configForm3GachaReward.GetMinMaxPartReward(boxType, out int min, out int max);
        var line = lbboxdes.Transform.Parent!;
        line.SceneObject.SetActive(min <= max);
        lbboxdes.Text = QUtil.ParseString(TextId.MaxPiecesInCrate, min, max);
        line.LocalScale = new Vector3(Math.Min(1, LineWidth / (lbboxdes.Width + iconpiece.Width)));
    }

    void UpdateStatus()
    {
        shownSecond = 0;
        totalfree = boxrecord!.freebytime > 0 ? Progress.GetTotalFreeOpen(boxrecord, Now) : 0;
        int kills = Progress.GetRequiredZombies(boxrecord);
        bool isFreeByKills = boxrecord.freebykillzombies > 0 && Progress.token >= kills;
        curopentype = totalfree > 0 ? MiniEventGachaOpenType.FreeByTime
            : isFreeByKills ? MiniEventGachaOpenType.FreeByKillZombie
            : boxrecord.pricegold > 0 ? MiniEventGachaOpenType.PriceGold
            : boxrecord.pricetoken > 0 ? MiniEventGachaOpenType.PriceTicket
            : MiniEventGachaOpenType.None;
        UpdateBtnOpenStatus();
        UpdateShowHide(kills, isFreeByKills);
    }

    /// <summary>Updates the parts around the button.</summary>
    /// <param name="kills">Kills required for the next free opening.</param>
    void UpdateShowHide(int kills, bool isFreeByKills)
    {
        bool isSold = boxrecord!.pricegold > 0 || boxrecord.pricetoken > 0;
        goTimer.SetActive(boxrecord.freebytime > 0 && totalfree == 0 && !isFreeByKills);
        goTimer.Transform.LocalPosition = new Vector3(0, isSold ? TimerAboveButton : TimerAlone, 0);
        goMission.SetActive(boxrecord.freebykillzombies > 0);
        lbmission.Text = QUtil.ParseString(TextId.ZombiesToKill, $"{QUtil.GetStringFormatNum(Progress.token)}/{QUtil.GetStringFormatNum(kills)}");
        missionprogress.Value = kills > 0 ? (float)Progress.token / kills : 1;
        int openTypes = new[] { boxrecord.freebytime, boxrecord.freebykillzombies, boxrecord.pricegold, boxrecord.pricetoken }.Count(static price => price > 0);
        goOr.SetActive(openTypes > 1 && curopentype is not (MiniEventGachaOpenType.FreeByTime or MiniEventGachaOpenType.FreeByKillZombie));
    }

    void UpdateBtnOpenStatus()
    {
        btnOpen.SceneObject.SetActive(curopentype != MiniEventGachaOpenType.None);
        btnOpen.Kind = curopentype == MiniEventGachaOpenType.PriceGold ? ButtonKind.Gold : ButtonKind.Paper;
        btnOpen.Price = curopentype == MiniEventGachaOpenType.PriceGold ? QUtil.GetStringFormatNum(boxrecord!.pricegold) : "";
        btnOpen.Text = curopentype switch
        {
            MiniEventGachaOpenType.FreeByTime => $"{QUtil.GetString(TextId.Free)} ({SavedText.Format(totalfree)}/{SavedText.Format(boxrecord!.maxfree)})",
            MiniEventGachaOpenType.FreeByKillZombie => QUtil.GetString(TextId.Open),
            _ => "",
        };
        goTickets.SetActive(curopentype == MiniEventGachaOpenType.PriceTicket);
        lbprice.Text = QUtil.GetStringFormatNum(boxrecord!.pricetoken);
    }

    protected override void OnFrame() => UpdateRemainNextFree();

    /// <summary>Updates the timer. Free openings may become available while the screen is open.</summary>
    void UpdateRemainNextFree()
    {
        if (boxrecord is not { freebytime: > 0 } || totalfree == boxrecord.maxfree || Now / TimeSpan.TicksPerSecond == shownSecond)
            return;
        if (Progress.GetTotalFreeOpen(boxrecord, Now) != totalfree)
            UpdateStatus();
        shownSecond = Now / TimeSpan.TicksPerSecond;
        if (totalfree == 0)
            lbtimeremaining.Text = QUtil.TimeToStringFull(Progress.GetNextFreeByBoxId(boxrecord.BoxType, Now) - Now);
    }

    [Message]
    public void OpenBoxClick()
    {
        if (boxrecord == null || curopentype == MiniEventGachaOpenType.None || Screens.openBoxScreen.IsOnCooldown)
            return;
        var openType = curopentype;
        int kills = openType == MiniEventGachaOpenType.FreeByKillZombie ? Progress.GetRequiredZombies(boxrecord) : 0;
        if (Pay(openType))
            screen.OpenGacha(boxrecord, openType);
        Report(openType, kills);
    }

    /// <summary>Returns false if the player cannot pay. A dialog with offers has then been opened.</summary>
    bool Pay(MiniEventGachaOpenType openType)
    {
        switch (openType)
        {
            case MiniEventGachaOpenType.FreeByTime:
                Progress.UseFreeOpening(boxrecord!, Now);
                return true;
            case MiniEventGachaOpenType.FreeByKillZombie:
                Progress.token -= Progress.GetRequiredZombies(boxrecord!);
                return true;
            case MiniEventGachaOpenType.PriceGold:
                return Game.Pay(boxrecord!.pricegold, PriceType.PriceTypePay);
            case MiniEventGachaOpenType.PriceTicket when Progress.ticket >= boxrecord!.pricetoken:
                Game.AddMonkeyEventTicketFromIAP(-boxrecord.pricetoken, (int)MiniEventForm.Form3);
                return true;
            default:
                Screens.dialogNotEnoughController.ShowMe(DialogNotEnough.eTypeMoney.Ticket);
                return false;
        }
    }

    static void Report(MiniEventGachaOpenType openType, int kills)
    {
        var (name, code, form, week) = EventStatics.PlayedMiniEvent;
        Game.trackingManager.OrNull()?.LogFBLazyEventOpenLootbox(name, code, form, week, $"{openType}", kills);
        Game.deltaDNATrackingManager.OrNull()?.LazyEventOpenLootbox(name, code, week, $"{openType}", kills);
    }
}
