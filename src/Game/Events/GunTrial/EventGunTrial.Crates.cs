using Morvane.Engine;

namespace QProject;

/// <summary>The third form pays in crates, the fourth at each ring of the target.</summary>
public sealed partial class EventGunTrial
{
    const string Source = "trial crate";

    /// <summary>What a crate gives out of which nothing fell.</summary>
    static readonly EventReward consolation = new((int)LazyEventRewardEnum.CASH, 1000);

    public EventGunTrialGachaBox[] gachaboxs = [];
    public Label lbTicketForm3;

    /// <summary>What the crate holds that is being opened.</summary>
    List<EventReward> curGachaRewards = [];

    /// <summary>The rings of the target, from the middle.</summary>
    public EventGunTrialRing[] rings = [];

    void ShowCrates()
    {
        CorrectInforForm3();
        var boxes = Tables.configForm3GachaBox.records;
        for (int i = 0; i < gachaboxs.Length; i++)
        {
            gachaboxs[i].SceneObject.SetActive(i < boxes.Count);
            if (i < boxes.Count)
                gachaboxs[i].SetUp(boxes[i], this);
        }
    }

    /// <summary>Tickets for crates are only sold: nobody begins with those of a day.</summary>
    static void CorrectInforForm3()
    {
        if (curuserData is { haveplayminievent: false } progress)
            (progress.ticket, progress.haveplayminievent) = (Math.Max(0, progress.ticket - curminieventinfo!.ticketperday), true);
    }

    void ShowRings()
    {
        for (int i = 0; i < rings.Length; i++)
            rings[i].SetUp(Tables.configCrossbowBullseyeRewardInfo.GetRecordsById(i));
    }

    /// <summary>
    /// Opens a crate that is paid for. What it gives is drawn, counted and promised in the save that has the price; the player has
    /// it when the show is over.
    /// </summary>
    public void OpenGacha(ConfigForm3GachaBoxRecord box, MiniEventGachaOpenType way)
    {
        int opening = curuserData!.CountOpening(box.BoxType, way);
        curGachaRewards = LiveEvents.GetGachaRewardFrom3(Tables.configForm3GachaReward.GetRewardList(box.BoxType, (int)way, opening));
        if (curGachaRewards.Count == 0)
            curGachaRewards.Add(consolation);
        Game.Promise(Source, curGachaRewards.Select(static entry => RewardCodes.FromEvent(entry.id, entry.number, nameof(ConfigForm3GachaReward), entry.id)).OfType<Reward>());
        Screens.openBoxScreen.StartOpenBox(curGachaRewards, box.boxsprite, box.boxopensprite, OpenBoxScreenDone);
    }

    void OpenBoxScreenDone()
    {
        Game.ForgetPromise(Source);
        LiveEvents.GiveEventReward(curGachaRewards);
        ShowCrates();
    }
}
