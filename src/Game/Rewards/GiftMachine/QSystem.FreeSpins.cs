using Morvane.Engine;

namespace QProject;

/// <summary>Each reel of the gift machine has a free spin, which comes back after a while.</summary>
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

    /// <summary>Returns the seconds until a reel's free spin comes back; negative if it can come back now.</summary>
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

    /// <summary>Takes a reel's free spin, which comes back after the given seconds.</summary>
    internal void TakeFreeSpin(int reel, int wait)
    {
        FreeSpins[reel]--;
        FreeSpinWaits[reel] = wait;
        lastRealTimeFreeSpin[reel] = Clock.RealTime;
    }

    /// <summary>Ends the waiting time of all free spins when a new day starts.</summary>
    public void SetFreeSpinInNewDay(bool isFirstDay) => Array.Clear(FreeSpinWaits);

    /// <summary>Gives every reel a free spin now.</summary>
    public void ResetFreeSpin()
    {
        Array.Fill(FreeSpins, 1);
        Array.Clear(FreeSpinWaits);
        Screens.timingGiftController.OrNull()?.controlTimingGift.OrNull()?.ShowWaysToPay();
    }

    public void SetFreeVideoWatched(int count) => userData.watchedVideoCount = count;
}
