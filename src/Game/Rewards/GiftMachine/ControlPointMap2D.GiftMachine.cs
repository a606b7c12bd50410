using System.Globalization;

namespace QProject;

// The label of the gift machine on the map. It shows the number of free spins, or the time until the next one, and whether a
// spin is available for a video.
public sealed partial class ControlPointMap2D
{
    void UpdateFreeSpins()
    {
        int free = 0;
        float shortestWait = float.PositiveInfinity;
        for (int reel = 0; reel < TGConst.maxFreeSpin.Count; reel++)
        {
            free += Record.numOfFreeSpin?[reel] ?? 0;
            shortestWait = Math.Min(shortestWait, Game.GetFreeSpinWait(reel));
        }
        numR.Text = free > 0 ? free.ToString(CultureInfo.InvariantCulture) : "";
        bool hasVideo = free == 0 && !QTutorialManager.isTutorialPlay && ControlTimingGift.IsVideoReady;
        pic.Icon = hasVideo ? "video" : "reel";
        pic.Note = free == 0 && shortestWait >= 1 ? QUtil.TimeToString((int)shortestWait) : "";
    }
}
