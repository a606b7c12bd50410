using Morvane.Engine;

namespace QProject;

// The rewards of two forms of mini games: form 3 pays in crates, form 4 for each ring of the target.
public sealed partial class EventGunTrial
{
    const string Source = "trial crate";

    /// <summary>The reward of a crate for which nothing was drawn.</summary>
    static readonly EventReward fallbackReward = new((int)LazyEventRewardEnum.CASH, 1000);

    public EventGunTrialGachaBox[] gachaboxs = [];
    public Label lbTicketForm3;

    /// <summary>Rewards of the crate that is being opened.</summary>
    List<EventReward> curGachaRewards = [];

    /// <summary>The rings of the target, from the centre outwards.</summary>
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

    /// <summary>Removes the daily tickets of a new mini game, because tickets for crates are only sold.</summary>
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
    /// Opens a crate that was paid for. The rewards are drawn, counted and saved as pending together with the price.
    /// They are paid when the animation has ended.
    /// </summary>
    public void OpenGacha(ConfigForm3GachaBoxRecord box, MiniEventGachaOpenType openType)
    {
        curGachaRewards = Draw(box, openType, curuserData!);
        Game.SavePendingReward(Source, RewardsOf(curGachaRewards));
        Screens.openBoxScreen.StartOpenBox(curGachaRewards, box.boxsprite, box.boxopensprite, OpenBoxScreenDone);
    }

    static List<EventReward> Draw(ConfigForm3GachaBoxRecord box, MiniEventGachaOpenType openType, MiniEventStoreData progress)
    {
        int opening = progress.CountOpening(box.BoxType, openType);
        var drawn = LiveEvents.GetGachaRewardFrom3(Tables.configForm3GachaReward.GetRewardList(box.BoxType, (int)openType, opening));
        return drawn.Count > 0 ? drawn : [fallbackReward];
    }

    static IEnumerable<Reward> RewardsOf(List<EventReward> entries) =>
        entries.Select(static entry => RewardCodes.FromEvent(entry.id, entry.number, nameof(ConfigForm3GachaReward), entry.id)).OfType<Reward>();

    /// <summary>Called when the mini game has ended. Opens crates that were earned with time, kills or tickets.</summary>
    static List<Reward> OpenCrates(MiniEventStoreData progress)
    {
        var rewards = new List<Reward>();
        foreach (var box in Tables.configForm3GachaBox.records)
            while (progress.UseEarnedOpening(box) is { } openType)
                rewards.AddRange(RewardsOf(Draw(box, openType, progress)));
        return rewards;
    }

    void OpenBoxScreenDone()
    {
        Game.DiscardPendingReward(Source);
        LiveEvents.GiveEventReward(curGachaRewards);
        ShowCrates();
    }
}
