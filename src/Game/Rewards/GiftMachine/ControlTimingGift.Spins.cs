using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Free spins, spins for gold, and the draw at the start of each spin.
public sealed partial class ControlTimingGift
{
    /// <summary>Seconds for which clicks are ignored after a spin for gold has replaced a free one.</summary>
    const float PriceNoticeSeconds = 1;

    /// <summary>Index of the current waiting time for free spins, which grows with their number.</summary>
    [Runtime] public int timeIdx;

    /// <summary>Whole seconds until the next free spin.</summary>
    [Runtime] public int currentRemainTime = -1;

    Label? nextFreeTime;

    void UpdateWaitingTimeIndex() => timeIdx = Math.Clamp((Record.playFreeSpinTime - 1) / curPinItem.Count, 0, TGConst.timeToReSpin.Count - 1);

    void CheckFreeSpin()
    {
        bool isWaiting = Game.IsNeedCheckFreeSpin();
        if (isWaiting && !isRunVideoSpin)
        {
            if (Game.RefillFreeSpins())
                ShowPaymentButtons();
            ShowTimeToFreeSpin();
        }
        if (NextFree_Timer.ActiveSelf != isWaiting)
            NextFree_Timer.SetActive(isWaiting);
    }

    /// <summary>Shows the shortest wait for a free spin.</summary>
    void ShowTimeToFreeSpin()
    {
        float shortest = float.PositiveInfinity;
        for (int reel = 0; reel < curPinItem.Count; reel++)
            if (Record.numOfFreeSpin![reel] < TGConst.maxFreeSpin[reel])
                shortest = Math.Min(shortest, Game.GetFreeSpinWait(reel));
        if (!float.IsFinite(shortest) || (int)shortest == currentRemainTime)
            return;
        currentRemainTime = (int)shortest;
        nextFreeTime ??= NextFree_Timer.Transform.Find("Time")?.SceneObject.GetComponent<Label>();
        if (currentRemainTime > 0)
            nextFreeTime?.Text = QUtil.TimeToString(currentRemainTime);
    }

    internal void ShowPaymentButtons()
    {
        UpdateFreeSpinLabel();
        for (int reel = 0; reel < curPinItem.Count; reel++)
            if (!curPinItem[reel].isActive)
                ShowPaymentButton(reel);
    }

    /// <summary>Shows the button for a free spin, or the one for gold. Both are disabled while the reel spins.</summary>
    void ShowPaymentButton(int reel)
    {
        var spin = curPinItem[reel];
        spin.isFree = Record.numOfFreeSpin![reel] >= 1 && !spin.isActive;
        // A player who is still clicking for the free spin must first see that the next one costs gold.
        if (!spin.isFree && PointerEvents.Hovered == btnFreeSpin[reel].SceneObject)
            PointerEvents.IgnoreClicksFor(PriceNoticeSeconds);
        btnFreeSpin[reel].SceneObject.SetActive(spin.isFree);
        btnGoldSpin[reel].SceneObject.SetActive(!spin.isFree);
        EnabledButtonFreeSpin(!spin.isActive, reel);
        EnabledButtonGoldSpin(!spin.isActive, reel);
    }

    public void EnabledButtonFreeSpin(bool isEnabled, int reel) => SetEnabled(btnFreeSpin[reel], isEnabled);

    public void EnabledButtonGoldSpin(bool isEnabled, int reel) => SetEnabled(btnGoldSpin[reel], isEnabled);

    static void SetEnabled(TagButton button, bool isEnabled) => button.GetComponent<Button>()!.Enabled = isEnabled;

    public void UpdateFreeSpinLabel()
    {
        for (int reel = 0; reel < labelFreeSpin.Count; reel++)
            labelFreeSpin[reel].Text = $"({Record.numOfFreeSpin![reel]}/{TGConst.maxFreeSpin[reel]})";
    }

    public void UpdateGoldSpinLabel()
    {
        for (int reel = 0; reel < btnGoldSpin.Count; reel++)
            btnGoldSpin[reel].Price = TGConst.cost[reel].ToString(CultureInfo.InvariantCulture);
    }

    void SetFreeSpin(int reel)
    {
        if (Record.numOfFreeSpin![reel] < 1)
            return;
        trackObjects[reel] ??= new DNAObjectTrackTimeSpin((int)DNATimeSpinType.FREE, 0);
        Record.playFreeSpinTime++;
        UpdateWaitingTimeIndex();
        Game.UseFreeSpin(reel, TGConst.timeToReSpin[timeIdx]);
        SetSpin(reel, freeSpin: true);
        UpdateFreeSpinLabel();
    }

    void SetGoldSpin(int reel)
    {
        int price = TGConst.cost[reel];
        if (Game.payMoney < price)
        {
            Game.AddPayMoney(-price);               // shows how much is missing, and deducts nothing
            return;
        }
        trackObjects[reel] ??= new DNAObjectTrackTimeSpin((int)DNATimeSpinType.GOLD, price);
        trackObjects[reel]!.goldSpent = price;
        Game.AddPayMoney(-price);
        SetSpin(reel, freeSpin: false);
        if (Game.isSpentGoldSuccess)
            Game.trackingManager.OrNull()?.SpentGold("Casino", $"{(TGItemPanel)reel}", price);
    }

    /// <summary>
    /// Draws the gift of a reel, saves it as a pending reward, and starts the reel. The price has to be paid
    /// before, so that the same save contains both.
    /// </summary>
    /// <param name="freeSpin">Whether to use the probabilities of free spins, which also apply to videos.</param>
    public void SetSpin(int reel, bool freeSpin)
    {
        var spin = curPinItem[reel];
        if (spin.isActive)
            return;
        spin.isActive = true;
        spin.isFree &= isRunVideoSpin;              // a spin for a video does not use up a free one
        int[] counter = freeSpin ? Record.playFreeSpinCounter : Record.playGoldSpinCounter;
        int drawn = Draw(spin.configItems, freeSpin, isFirst: counter[reel]++ == 0);
        Record.totalSpinCount++;
        CountClaimable();
        Start(spin, drawn, QSystem.random.Next(TGConst.scrollMin, TGConst.scrollMax));
        SavePendingGift(reel, spin.configItems[drawn]);
        EnabledButtonFreeSpin(false, reel);
        EnabledButtonGoldSpin(false, reel);
        sprLight[reel].SceneObject.SetActive(false);
        foreach (var tween in armTweens)
        {
            tween.ResetToBeginning();
            tween.PlayForward();
        }
        UpdateProcessBar();
        PlayerActions.GiftMachineSpun();
    }

    /// <summary>Draws a gift of a reel by the probabilities in percent. Returns its index.</summary>
    static int Draw(List<ConfigTGItemData> gifts, bool freeSpin, bool isFirst)
    {
        float roll = QSystem.random.Range(0f, 100f);
        for (int index = 0; index < gifts.Count; index++)
        {
            var gift = gifts[index];
            float rate = (freeSpin, isFirst) switch
            {
                (true, true) => gift.freeSpinRate0,
                (true, false) => gift.freeSpinRate1,
                (false, true) => gift.goldSpinRate0,
                (false, false) => gift.goldSpinRate1,
            };
            if (rate > roll)
                return index;
            roll -= rate;
        }
        return gifts.Count - 1;
    }
}
