using Morvane.Engine;

namespace QProject;

// Each reel of the gift machine has a free spin, which is refilled after a while.
public sealed partial class QSystem
{
    /// <summary>Whether a free spin is missing.</summary>
    public bool IsNeedCheckFreeSpin()
    {
        for (int reel = 0; reel < TGConst.maxFreeSpin.Count; reel++)
            if (FreeSpins[reel] < TGConst.maxFreeSpin[reel])
                return true;
        return false;
    }

    int[] FreeSpins => userData.numOfFreeSpin ??= [.. TGConst.maxFreeSpin];

    float[] FreeSpinWaits => userData.remainFreeSpinTime ??= new float[TGConst.maxFreeSpin.Count];

    /// <summary>Returns the seconds until a reel's free spin is refilled; negative if it can be refilled now.</summary>
    public float GetFreeSpinWait(int reel) => FreeSpinWaits[reel] - (Clock.RealTime - lastRealTimeFreeSpin[reel]);

    /// <summary>Refills the free spins whose waiting time is over. Returns whether there were any.</summary>
    internal bool RefillFreeSpins()
    {
        bool isChanged = false;
        for (int reel = 0; reel < TGConst.maxFreeSpin.Count; reel++)
        {
            if (FreeSpins[reel] >= TGConst.maxFreeSpin[reel] || GetFreeSpinWait(reel) >= 0)
                continue;
            FreeSpins[reel]++;
            isChanged = true;
        }
        return isChanged;
    }

    /// <summary>Uses a reel's free spin, which is refilled after the given number of seconds.</summary>
    internal void UseFreeSpin(int reel, int waitSeconds)
    {
        FreeSpins[reel]--;
        FreeSpinWaits[reel] = waitSeconds;
        lastRealTimeFreeSpin[reel] = Clock.RealTime;
    }

    /// <summary>Ends the waiting time of all free spins when a new day starts.</summary>
    public void SetFreeSpinInNewDay(bool isFirstDay) => Array.Clear(FreeSpinWaits);

    /// <summary>Refills the free spins of all reels now.</summary>
    public void ResetFreeSpin()
    {
        Array.Fill(FreeSpins, 1);
        Array.Clear(FreeSpinWaits);
        Screens.timingGiftController.OrNull()?.controlTimingGift.OrNull()?.ShowPaymentButtons();
    }

    public void SetFreeVideoWatched(int count) => userData.watchedVideoCount = count;
}
